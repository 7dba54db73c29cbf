import { Image, type ImageStyle, type StyleProp } from 'react-native';
import { images } from '../assets/images';

type Props = { label?: string; styles?: StyleProp<ImageStyle> };

export const LocatorIcon = ({ label, styles }: Props) => (
  <Image
    source={images.footer_icon_locator}
    style={styles}
    resizeMode="contain"
    accessibilityLabel={label === undefined ? 'locate' : `locate ${label}`}
  />
);
