import { Image, type ImageProps, type StyleProp, TouchableOpacity, type ViewStyle } from 'react-native';
import { spoken } from '../../platform/spoken';
import { images } from '../assets/images';
import { SharedStyles } from '../styles/SharedStyles';

type Props = {
  onPress: () => void;
  testID?: string;
  accessibilityLabel?: string;
  /** For layout: margins and position. */
  style?: StyleProp<ViewStyle>;
  /** Replaces the default dark cross. */
  image?: ImageProps;
};

/** The cross that closes a sheet, a notice or a page. */
export const CloseButton = ({ onPress, testID, accessibilityLabel, style, image }: Props) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="button"
    {...spoken(accessibilityLabel, 'Close')}
    hitSlop={15}
    style={style}
    onPress={() => onPress()}
  >
    <Image source={images.close_button} style={SharedStyles.iconCloseModal} {...image} />
  </TouchableOpacity>
);
