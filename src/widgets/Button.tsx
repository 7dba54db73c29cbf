import type { ReactNode } from 'react';
import { type StyleProp, Text, TouchableOpacity, type ViewStyle } from 'react-native';
import { ButtonStyles } from '../styles/ButtonStyles';

export type ButtonProps = {
  title: ReactNode;
  onPress: () => void;
  testID: string;
  titleTestID?: string;
  accessibilityLabel?: string;
  /** Filled for the way on, outlined for the second choice, plain for the way out. */
  kind?: 'filled' | 'outlined' | 'plain';
  /** Looks out of use, yet can be pressed. */
  isDimmed?: boolean;
  disabled?: boolean;
  /** Its place on the page; the look is the same everywhere. */
  style?: StyleProp<ViewStyle>;
};

export function Button(props: ButtonProps) {
  const { title, accessibilityLabel, kind = 'filled', disabled, isDimmed = disabled } = props;
  return (
    <TouchableOpacity
      testID={props.testID}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      // A label hides the title from a screen reader.
      accessibilityHint={accessibilityLabel && typeof title === 'string' ? title : undefined}
      disabled={disabled}
      style={[ButtonStyles[kind], isDimmed && ButtonStyles.dimmed, props.style]}
      onPress={() => props.onPress()}
    >
      <Text
        testID={props.titleTestID}
        style={kind === 'filled' ? ButtonStyles.lightTitle : ButtonStyles.greenTitle}
      >
        {title}
      </Text>
    </TouchableOpacity>
  );
}
