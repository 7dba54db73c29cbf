import type { ReactNode } from 'react';
import type { ImageSourcePropType, ImageStyle, StyleProp } from 'react-native';

type Props = {
  source: ImageSourcePropType | null | undefined;
  /** Must set the size: the image has no intrinsic one. */
  style: StyleProp<ImageStyle>;
  /** Defaults to "cover". */
  contentFit?: 'cover' | 'contain';
  /** In the browser, a "lazy" picture waits until it is in view: for good on a hidden page. Defaults to "lazy". */
  loading?: 'eager' | 'lazy';
  accessibilityLabel?: string;
  testID?: string;
  onLoad?: () => void;
  onError?: (event: { error: string }) => void;
  onLoadEnd?: () => void;
};

/** A remote image that is cached for next time. */
export type CachedImageView = (props: Props) => ReactNode;
