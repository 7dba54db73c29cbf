import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useWebPageKeyboardInset } from '../../../../platform/keyboard';
import { isIOS } from '../../../../platform/system';
import type { PaymentSummary } from '../../../app/records/payment';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { CardHolder } from './CardHolder';

type Props = {
  processor: 'freedompay' | 'shift4';
  summary: PaymentSummary;
  keyboardVerticalOffset?: number;
  /** The form's minimum height. */
  minHeight?: number;
  children: ReactNode;
};

/** The texts scroll with the form: on a small phone they and the keyboard would leave it no room. */
export function CardEntryPage({ processor, summary, keyboardVerticalOffset, minHeight, children }: Props) {
  const { bottom } = useSafeAreaInsets();
  const keyboardInset = useWebPageKeyboardInset();
  return (
    <KeyboardAvoidingView
      testID={`${processor}_container`}
      behavior={isIOS() ? 'padding' : undefined}
      keyboardVerticalOffset={isIOS() ? keyboardVerticalOffset : 0}
      style={[CheckinStyles.iFrameContainer, { paddingBottom: keyboardInset }]}
    >
      <ScrollView
        testID={`${processor}_scrollview`}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        contentContainerStyle={[styles.filling, { paddingBottom: bottom + 40 }]}
      >
        <CardHolder processor={processor} summary={summary} />
        <View style={[styles.filling, processor === 'shift4' && styles.inset, { minHeight }]}>
          {children}
        </View>
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  // The first processor's page has this margin itself.
  inset: { marginHorizontal: 8 },
});
