import { Image, TouchableOpacity } from 'react-native';
import { spoken } from '../../../platform/spoken';
import { images } from '../../assets/images';
import { CheckinStyles } from '../../styles/CheckinStyles';

type Props = { subject: string; label?: string; testID: string; onPress: () => void };

/** Stands in a line of text without making it higher. */
export const InfoButton = ({ subject, label, testID, onPress }: Props) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="button"
    {...spoken(label, `About ${subject}`)}
    hitSlop={8}
    style={CheckinStyles.touchImageTooltip}
    onPress={onPress}
  >
    <Image source={images.info_black} style={CheckinStyles.imageTooltip} />
  </TouchableOpacity>
);
