import { Text, TouchableOpacity } from 'react-native';
import { CheckinStyles } from '../styles/CheckinStyles';

export type StepButtonProps = {
  title: string;
  onPress: () => void;
  testID: string;
  titleTestID?: string;
  accessibilityLabel?: string;
  /** The second choice, under the first. */
  isSecondary?: boolean;
  /** Looks out of use, yet can be pressed. */
  isDimmed?: boolean;
  disabled?: boolean;
};

/** The wide button with which a guest goes on from a step, or leaves it. */
export function StepButton(props: StepButtonProps) {
  const { title, onPress, testID, titleTestID, isSecondary, disabled, isDimmed = disabled } = props;
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={props.accessibilityLabel}
      disabled={disabled}
      style={[
        isSecondary ? CheckinStyles.buttonAgreeCancel : CheckinStyles.buttonAgree,
        isDimmed && CheckinStyles.disabledButton,
      ]}
      onPress={() => onPress()}
    >
      <Text
        testID={titleTestID}
        style={isSecondary ? CheckinStyles.reservationFoundTextButtonCancel : CheckinStyles.textButtonAgree}
      >
        {title}
      </Text>
    </TouchableOpacity>
  );
}
