import { isValidElement, type ReactElement } from 'react';
import { Image, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';

/** An element is rendered as it is; an image source is sized by the `style` prop. */
export type DynamicImage = ReactElement | ImageSourcePropType;

type Props = { image?: DynamicImage | null; style?: StyleProp<ImageStyle> };

export function VDynamicImage({ image, style }: Props) {
  if (!image) return null;
  if (isValidElement(image)) return image;
  return <Image source={image as ImageSourcePropType} style={style} resizeMode="contain" />;
}
