import { Image, type ImageProps } from 'expo-image';
import type { CachedImageView } from './types';

export const CachedImage: CachedImageView = (props) => <Image {...(props as ImageProps)} />;
