/*
 * Offers the ways to pay: a card button and, where the property and the device allow it, a wallet
 * button above it. Both sit behind the same terms gate and tell the parent which method was
 * chosen; no payment starts here. The container's size goes out through `onLayout`, so the parent
 * can weigh it against the room on the screen.
 */
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hasWallet } from '../../../../platform/wallet';
import { walletServiceUrl } from '../../../actions/payment';
import { AppConstants } from '../../../app/constants/AppConstants';
import { useAppSelector } from '../../../app/store/hooks';
import { ButtonStyles } from '../../../styles/ButtonStyles';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { Colors } from '../../../styles/Colors';
import { TermsGatedButton } from './TermsGatedButton';

const { PAYMENT_SUMMARY } = AppConstants;

export type PaymentMethod = 'wallet' | 'card';

type Props = {
  isTermsAccepted: boolean;
  onPress: (method: PaymentMethod) => void;
  /**
   * Measures the whole container, so the height includes the wallet part whenever that is shown.
   */
  onLayout: (event: LayoutChangeEvent) => void;
};

export function PaymentButtons({ isTermsAccepted, onPress, onLayout }: Props) {
  // The card button keeps this inset below it, but at least 12: an inset of 34 gives 34, one of 0
  // gives 12.
  const { bottom } = useSafeAreaInsets();
  const isWalletOn = useAppSelector((state) => state.common.featureFlags.applePay);
  // The wallet needs the feature flag, a service address and a yes from `hasWallet`, tested in
  // that order. The check for undefined has to precede the call, which takes the address. A
  // property without the service therefore shows the card button alone, with no heading and no
  // separator.
  const walletService = walletServiceUrl();
  // One object for both buttons keeps their gating alike. Until the terms are accepted they are
  // dimmed to 0.5 but can still be pressed, and such a press brings up the reminder about the
  // terms.
  const gate = { isTermsCheckboxAccepted: isTermsAccepted, activeOpacity: 1, inactiveOpacity: 0.5 };
  return (
    <View
      testID="payment_summary_continue_container"
      style={CheckinStyles.buttonPaymentContainer}
      onLayout={onLayout}
    >
      {isWalletOn && walletService !== undefined && hasWallet(walletService) && (
        <>
          <Text
            testID="payment_summary_continue_payment_text"
            style={[CheckinStyles.choosePaymentText, !isTermsAccepted && ButtonStyles.dimmed]}
          >
            {PAYMENT_SUMMARY.CHOOSE_PAYMENT}
          </Text>
          <TermsGatedButton
            {...gate}
            testID="payment_summary_apple_pay_btn"
            style={CheckinStyles.applePayButton}
            onPress={() => onPress('wallet')}
          >
            <Text style={styles.walletMark}>Apple Pay</Text>
          </TermsGatedButton>
          <View style={CheckinStyles.paymentOptionSeparatorContainer}>
            <View style={CheckinStyles.paymentOptionSeparatorLine} />
            <Text style={CheckinStyles.paymentOptionSeparatorText}>OR</Text>
            <View style={CheckinStyles.paymentOptionSeparatorLine} />
          </View>
        </>
      )}
      <TermsGatedButton
        {...gate}
        testID="payment_summary_continue_btn"
        style={[CheckinStyles.buttonAgree, { marginBottom: Math.max(bottom, 12) }]}
        onPress={() => onPress('card')}
      >
        <Text testID="payment_summary_continue_text" style={CheckinStyles.textButtonAgree}>
          {PAYMENT_SUMMARY.BUTTON_ACCEPT}
        </Text>
      </TermsGatedButton>
    </View>
  );
}

const styles = StyleSheet.create({
  walletMark: { fontSize: 20, lineHeight: 24, fontWeight: '600', color: Colors.MONOCHROME_7 },
});
