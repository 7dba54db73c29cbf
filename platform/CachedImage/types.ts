import type { ReactNode } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

type Props = {
  source: ImageSourcePropType | null | undefined;
  /** Must set the size: the image has no intrinsic one. */
  style: StyleProp<ImageStyle>;
  /** Defaults to "cover". */
  contentFit?: 'cover' | 'contain';
  accessibilityLabel?: string;
  testID?: string;
  onLoad?: () => void;
  onError?: (event: { error: string }) => void;
  onLoadEnd?: () => void;
};

/** A remote image that is cached for next time. */
export type CachedImageView = (props: Props) => ReactNode;
