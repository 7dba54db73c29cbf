/*
 * Draws a touchable account button whose grey look and disabled state can be set apart, and which
 * calls onPress without handing on the press event.
 */
import { type StyleProp, Text, type TextStyle, TouchableOpacity } from 'react-native';
import { AuthAccountStyles as styles } from '../../styles/AuthAccountStyles';

type Props = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** Whether it looks out of use. */
  isGrey?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  testID: string;
  titleTestID: string;
};

export function AccountButton(props: Props) {
  // Grey follows disabled unless it is given: disabled alone turns the button grey, while isGrey
  // with disabled left out looks out of use yet still reacts to a press.
  const { title, onPress, disabled = false, isGrey = disabled, titleStyle, testID, titleTestID } = props;
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      disabled={disabled}
      hitSlop={6}
      style={isGrey ? styles.containerMyAccEditButtonDisable : styles.containerMyAccEditButton}
      onPress={() => onPress()}
    >
      <Text
        testID={titleTestID}
        style={[isGrey ? styles.textMyAccEditButtonDisable : styles.textMyAccEditButton, titleStyle]}
      >
        {title}
      </Text>
    </TouchableOpacity>
  );
}
