/*
 * Holds what the activation screens have in common: a scrolling page that makes room for the
 * keyboard, a link inside running text, and a submit button whose frame follows `disabled`.
 */
import type { PropsWithChildren } from 'react';
import { Text, type TextProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';
import { Button, type ButtonProps } from '../../../widgets/Button';

export const LABEL_RISE = 30;

export function ActivationPage({ testID, children }: PropsWithChildren<{ testID: string }>) {
  // The safe-area inset is added to the padding: with an inset of 34, the content ends 58 above
  // the edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      testID={testID}
      bottomOffset={60}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      style={AuthAccountStyles.scrollViewStyle}
      contentContainerStyle={[AuthAccountStyles.activeAccContainer, { paddingBottom: bottom + 24 }]}
    >
      {children}
    </KeyboardAwareScrollView>
  );
}

/** Words of a sentence that can be pressed. */
export const InlineLink = (props: TextProps) => (
  <Text accessibilityRole="link" style={AuthAccountStyles.textTermsOfUse} {...props} />
);

/**
 * `isDimmed` and `look` come after the spread, so a caller cannot override them; the frame style
 * alone marks the disabled state.
 */
export const SubmitButton = (props: ButtonProps) => (
  <Button
    {...props}
    isDimmed={false}
    look={{
      frame: [
        AuthAccountStyles.containerSubmitButtonAcc,
        props.disabled ? AuthAccountStyles.disableSignInButton : AuthAccountStyles.enableSignInButton,
      ],
      title: AuthAccountStyles.buttonSignUpText,
    }}
  />
);
