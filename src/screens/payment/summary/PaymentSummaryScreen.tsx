/*
 * Shows what the guest has to pay and leads on to the step that the chosen payment method needs. A
 * summary carried in the route params is used first, otherwise the one from the hook, and the page
 * stays empty until there is one. Paying goes through `pay`, which ignores repeated taps, turns a
 * negative balance away, and then either runs the wallet from here or opens a card form. The stay,
 * its origin and the profile flag are handed on to the payment screens as params.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { PaymentSummary } from '../../../app/records/payment';
import type { CheckinStay } from '../../../app/records/reservation';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { triggerAnalytics } from '../../../utils/analytics';
import { checkinDetails, nextStepKey } from '../../../utils/checkinFlow';
import { guardCheckin } from '../../../utils/checkinGuard';
import { navigateToPage } from '../../../utils/navigation';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';
import { currentState, goBack } from '../paymentSteps';
import { hasNegativeBalance } from '../summaryRules';
import { useStepHeader } from '../useStepHeader';
import type { PaymentMethod } from './PaymentButtons';
import { payWithWallet } from './payWithWallet';
import { SummaryPage } from './SummaryPage';
import { usePaymentSummary } from './usePaymentSummary';

function skipProfileAnalytics(stay: CheckinStay) {
  triggerAnalytics(ANALYTICS_EVENT_NAME.PROFILE_SKIP, {
    reservation_details: checkinDetails(stay),
    Source: 'Skip Update Reservation Profile Screen',
  });
}

/** The second step of a check-in: what is to be paid, and the choice of how. */
export function PaymentSummaryScreen({ route, navigation }: ScreenProps<'payment_summary_screen'>) {
  const { extra } = route.params;
  const { data, origin, hasProfileSkipped } = extra;
  const key = nextStepKey(route);
  const firstSummary = usePaymentSummary(data, {
    leave: () => goBack(navigation),
    confirm: (paymentSummary) => {
      guardCheckin();
      // This path reaches the confirmation with a ready 'success' status, without the wallet or a
      // card form.
      const paid = { status: 'success', data, origin, hasProfileSkipped, paymentSummary };
      navigateToPage(navigation, 'payment_confirmation_screen', paid, false, key);
    },
  });
  const summary = extra.paymentSummary ?? firstSummary;
  const isOpen = useIsOpen(navigation, route);
  const wallet = useTask();
  // New params mean that the app itself has led the guest back here.
  const opened = useRef(extra);

  // The effect runs once, on mount, and the effect event lets it read `extra` and `data` without
  // listing them as dependencies. `void` drops the result, because React would take a returned
  // value for a cleanup function.
  const onOpened = useEffectEvent(() => extra.isFromIdme && skipProfileAnalytics(data));
  useEffect(() => void onOpened(), []);

  function handleBackButtonClick() {
    // After a skipped profile, Back leads to the profile step instead of the previous screen, with
    // the flag turned off and this screen named as the origin.
    if (!hasProfileSkipped) return goBack(navigation);
    const review = { data, origin: 'payment_summary_screen', hasProfileSkipped: false };
    navigateToPage(navigation, 'profile_check_in', review, false, key);
  }

  useStepHeader(navigation, {
    stay: data,
    step: 2,
    source: ANALYTICS_PAGE_NAME.PAYMENT_SUMMARY,
    onBack: handleBackButtonClick,
    isPaying: wallet.isBusy,
  });

  function pay(paymentSummary: PaymentSummary, method: PaymentMethod) {
    // Both are asked at the moment of the tap: a second tap during a wallet payment, or after
    // navigation has moved the focus away, does nothing.
    if (wallet.isBusy() || !navigation.isFocused()) return;
    if (hasNegativeBalance(paymentSummary))
      return navigateToPage(
        navigation,
        'room_not_available',
        { status: 'IS_ENDING_CHECKIN', stay: data },
        false,
        key,
      );
    // `payWithWallet` and the card forms get the same set, so the confirmation shows the summary
    // the guest agreed to.
    const accepted = { data, origin, hasProfileSkipped, paymentSummary };
    if (method === 'wallet') return wallet.run(() => payWithWallet({ route, navigation, isOpen, accepted }));

    reportCardChosen(data, paymentSummary);
    const { shift4 } = currentState().common.featureFlags;
    const form = shift4 ? 'shift4_credit_card_screen' : 'freedompay_credit_card_screen';
    // Params are compared by identity, not content. A first press gives false, and so does another
    // press after a plain return from the form. If new params arrive in between, the next press
    // gives true, and storing them below makes the press after that false again.
    const isRenewed = extra !== opened.current;
    opened.current = extra;
    navigateToPage(navigation, form, { ...accepted, isRenewed }, false, key);
  }

  return (
    <View testID="payment_summary_container" style={CheckinStyles.paymentSummaryCheckinContainer}>
      {summary && (
        <SummaryPage
          summary={summary}
          onOpenTerms={() => navigateToPage(navigation, 'registration_card')}
          onPay={(method) => pay(summary, method)}
        />
      )}
    </View>
  );
}

const reportCardChosen = (
  stay: CheckinStay,
  { totalAmount, incidentalDeposit, balanceDueNow }: PaymentSummary,
) =>
  triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_PAYMENT_SUMMARY, {
    reservation_details: checkinDetails(stay),
    Source: 'ID Verification/Payment Method',
    'Reservation Total': { 'Amount charged to card': totalAmount?.toString().replace('-', '-$') },
    'Incidental Total': { 'Amount for incidental': incidentalDeposit },
    'Balance due now': balanceDueNow,
  });
