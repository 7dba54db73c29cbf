import type { ReactNode } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

type Props = {
  source: ImageSourcePropType | null | undefined;
  /** It has to give the size: the picture brings none. */
  style: StyleProp<ImageStyle>;
  /** "cover" where it is absent. */
  contentFit?: 'cover' | 'contain';
  accessibilityLabel?: string;
  testID?: string;
  onLoad?: () => void;
  onError?: (event: { error: string }) => void;
  onLoadEnd?: () => void;
};

/** A picture from the network that is kept for the next time. */
export type CachedImageView = (props: Props) => ReactNode;
