/*
 * A titled touchable that tells assistive technology it is a button and passes its test ID, label
 * and press handler straight on.
 */
import { Text, TouchableOpacity } from 'react-native';
import { ItineraryLandingStyles as styles } from './ItineraryLandingStyles';

type Props = {
  title?: string;
  testID: string;
  /**
   * If left out, it is derived from testID: 'pay' gives 'pay_text'.
   */
  textID?: string;
  accessibilityLabel?: string;
  isSecondary?: boolean;
  onPress: () => void;
};

export const PageButton = ({ title, isSecondary, textID, ...button }: Props) => (
  <TouchableOpacity
    {...button}
    accessibilityRole="button"
    style={[styles.button, !isSecondary && styles.primaryButton]}
  >
    <Text
      testID={textID ?? `${button.testID}_text`}
      style={[styles.buttonText, !isSecondary && styles.primaryButtonText]}
    >
      {title}
    </Text>
  </TouchableOpacity>
);
