import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { PHONE_WIDTH } from '../../../platform/window';
import { Colors } from '../../styles/Colors';
import { CreditText } from './CreditText';

type Props = {
  title: string;
  testID: string;
  titleTestID?: string;
  isOutlined?: boolean;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
};

export const RewardsButton = ({
  title,
  testID,
  titleTestID = `${testID}_text`,
  isOutlined,
  style,
  onPress,
}: Props) => (
  <TouchableOpacity
    testID={testID}
    accessibilityRole="button"
    style={[styles.button, isOutlined && styles.outlined, style]}
    onPress={() => onPress()}
  >
    <CreditText
      text={title}
      testID={titleTestID}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[styles.title, isOutlined && styles.outlinedTitle]}
    />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 2,
    backgroundColor: Colors.POLYCHROME_1,
  },
  outlined: { borderWidth: 2, borderColor: Colors.POLYCHROME_1, backgroundColor: Colors.MONOCHROME_7 },
  title: {
    fontSize: PHONE_WIDTH < 360 ? 12 : 14,
    fontWeight: 'bold',
    textAlign: 'center',
    color: Colors.MONOCHROME_7,
  },
  outlinedTitle: { color: Colors.POLYCHROME_1 },
});
