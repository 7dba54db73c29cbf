/*
 * Draws two labelled controls, a switch and a checkbox, that keep no state of their own. The
 * parent passes in the current value and receives the wanted one through a callback, so a change
 * lasts only once the parent renders again with the new value.
 */
import { Image, StyleSheet, Switch, Text, TouchableOpacity, View } from 'react-native';
import { images } from '../../../assets/images';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Colors } from '../../../styles/Colors';

const SWITCH_COLORS = {
  trackColor: { false: Colors.MONOCHROME_26, true: Colors.POLYCHROME_1 },
  thumbColor: Colors.MONOCHROME_7,
  // React Native Web's prop for the thumb colour while the switch is on.
  activeThumbColor: Colors.MONOCHROME_7,
};

type SwitchProps = { text: string; isOn: boolean; toggleChangeHandler: (value: boolean) => void };

/**
 * The text serves twice, as the visible title and in the accessibility label: "News" is announced
 * as "News switch".
 */
export const SwitchWidget = ({ text, isOn, toggleChangeHandler }: SwitchProps) => (
  <View style={AuthAccountStyles.switchWidget}>
    <Text style={AuthAccountStyles.switchTitle}>{text}</Text>
    <Switch
      {...SWITCH_COLORS}
      accessibilityLabel={`${text} switch`}
      style={AuthAccountStyles.switchButton}
      value={isOn}
      onValueChange={toggleChangeHandler}
    />
  </View>
);

type CheckboxProps = {
  text: string;
  isChecked: boolean;
  onPressHandler: (checked: boolean) => void;
  testID: string;
};

/**
 * The handler gets the opposite of the value last rendered: with isChecked false, a press calls it
 * with true. The label's test ID is derived from the row's, so testID has to be unique on a
 * screen.
 */
export const CheckboxWidget = ({ text, isChecked, onPressHandler, testID }: CheckboxProps) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="checkbox"
    accessibilityLabel={`${text} checkbox`}
    aria-checked={isChecked}
    style={styles.choice}
    onPress={() => onPressHandler(!isChecked)}
  >
    <Image source={isChecked ? images.check : images.uncheck} style={AuthAccountStyles.chkBox} />
    <Text testID={`${testID}_label`} numberOfLines={2} style={AuthAccountStyles.cbTitle}>
      {text}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  choice: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12 },
});
