import { Image, TouchableOpacity } from 'react-native';
import { images } from '../../assets/images';
import { CheckinStyles } from '../../styles/CheckinStyles';

type Props = { label: string; testID: string; onPress: () => void };

/** Stands in a line of text without making it higher. */
export const InfoButton = ({ label, testID, onPress }: Props) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityHint="Shows an explanation"
    hitSlop={8}
    style={[CheckinStyles.touchImageTooltip, { marginVertical: -4 }]}
    onPress={onPress}
  >
    <Image source={images.info_black} style={CheckinStyles.imageTooltip} />
  </TouchableOpacity>
);
