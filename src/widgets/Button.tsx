import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { spoken } from '../../platform/spoken';
import { ButtonStyles } from '../styles/ButtonStyles';

/** The styles of a button and of its title, and what changes about it when it is disabled. */
export type ButtonLook = {
  frame: StyleProp<ViewStyle>;
  title: StyleProp<TextStyle>;
  dimmed?: StyleProp<ViewStyle>;
};

const LOOKS: Record<'filled' | 'outlined' | 'plain', ButtonLook> = {
  filled: { frame: ButtonStyles.filled, title: ButtonStyles.lightTitle, dimmed: ButtonStyles.filledDimmed },
  outlined: { frame: ButtonStyles.outlined, title: ButtonStyles.greenTitle },
  plain: { frame: ButtonStyles.plain, title: ButtonStyles.greenTitle },
};

export type ButtonProps = {
  title: ReactNode;
  onPress: () => void;
  testID: string;
  titleTestID?: string;
  accessibilityLabel?: string;
  /** Filled for the primary action, outlined for the secondary one, plain for cancelling or leaving. */
  kind?: keyof typeof LOOKS;
  /** Replaces the look of `kind`, for a button that has entries of its own in a style table. */
  look?: ButtonLook;
  /** Looks disabled but can still be pressed. */
  isDimmed?: boolean;
  disabled?: boolean;
  /** For layout: margins and position. */
  style?: StyleProp<ViewStyle>;
};

export function Button(props: ButtonProps) {
  const {
    title,
    accessibilityLabel,
    kind = 'filled',
    look = LOOKS[kind],
    disabled,
    isDimmed = disabled,
  } = props;
  return (
    <TouchableOpacity
      testID={props.testID}
      accessibilityRole="button"
      {...(accessibilityLabel !== undefined && spoken(accessibilityLabel, title))}
      disabled={disabled}
      style={[ButtonStyles.frame, look.frame, isDimmed && (look.dimmed ?? ButtonStyles.dimmed), props.style]}
      onPress={() => props.onPress()}
    >
      <Text testID={props.titleTestID} style={[ButtonStyles.centredTitle, look.title]}>
        {title}
      </Text>
    </TouchableOpacity>
  );
}
