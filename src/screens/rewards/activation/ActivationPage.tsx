import type { PropsWithChildren } from 'react';
import { Text, type TextProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '../../../../platform/keyboard';
import { AuthAccountStyles } from '../../../styles/AuthAccountStyles';

export const LABEL_RISE = 30;

export function ActivationPage({ testID, children }: PropsWithChildren<{ testID: string }>) {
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
