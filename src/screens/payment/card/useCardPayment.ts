import { useRef } from 'react';
import { isIOS } from '../../../../platform/system';
import { checkConnection } from '../../../actions/common';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CardPaymentBody, PaymentResult } from '../../../app/records/payment';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { holdOverlay } from '../../../app/store/commonActions';
import { paymentErrorCount } from '../../../app/store/featureActions';
import { useAppDispatch } from '../../../app/store/hooks';
import { type AnalyticsEventParams, triggerAnalytics } from '../../../utils/analytics';
import { nextStepKey } from '../../../utils/checkinFlow';
import { navigateToPage } from '../../../utils/navigation';
import { useIsOpen } from '../../../utils/useIsOpen';
import { useTask } from '../../../utils/useTask';
import {
  checkBalance,
  currentState,
  FAILURES_ALLOWED,
  goBack,
  type PaymentOutcome,
  sendPayment,
} from '../paymentSteps';
import { useStepHeader } from '../useStepHeader';
import { showPaymentFailed, showSessionExpired } from './cardDialogs';

type Screen = ScreenProps<'freedompay_credit_card_screen' | 'shift4_credit_card_screen'>;

type Processor = {
  /** The page name reported to analytics if the guest ends the check-in here. */
  source: string;
  /** Whether a guest who leaves the form after a failure and opens it again has no further try. */
  isLastTryWhenReopened?: boolean;
  useShift4?: boolean;
  /** Asks for a new form in place of one that has expired. */
  refresh: () => void;
  /** Called when there was no response, or one with an unknown status. */
  onUnanswered: () => void;
  /** There was no connection, so the card has not been sent. */
  onDropped?: () => void;
};

type Submission = {
  /** Null when the payment cannot be put together. */
  createBody: () => Promise<CardPaymentBody | null>;
  /** Returns the parameters of the failure's analytics event. */
  onDeclined: (answer: PaymentResult) => AnalyticsEventParams;
};

const failures = () => currentState().checkin.paymentErrorCount;

/** The payment flow of both card screens: a submitted card is charged at most once, and its result handled once. */
export function useCardPayment({ route, navigation }: Screen, processor: Processor) {
  const dispatch = useAppDispatch();
  const { run, isBusy } = useTask();
  // The form takes a moment to deliver the card: the guest may have gone back by then, and would not see the result.
  const isOpen = useIsOpen(navigation, route);
  const { isRenewed } = route.params.extra;
  const triesAllowed = useRef(
    processor.isLastTryWhenReopened && !isRenewed && failures() > 0 ? 1 : FAILURES_ALLOWED,
  );
  // The form stays mounted under the next screen, and may post more messages.
  const isOver = useRef(false);
  const step = { route, navigation, isOpen, accepted: route.params.extra };

  useStepHeader(navigation, {
    stay: step.accepted.data,
    step: 3,
    source: processor.source,
    onBack: () => goBack(navigation),
    isPaying: isBusy,
  });

  async function countFailure(event: AnalyticsEventParams) {
    const earlier = failures();
    dispatch(paymentErrorCount(earlier + 1));
    const balance = earlier >= FAILURES_ALLOWED ? await checkBalance(step, true) : 'stands';
    if (balance !== 'stands') return follow(balance);
    showPaymentFailed();
    triggerAnalytics(ANALYTICS_PAGE_NAME.PAYMENT_CONFIRMATION_TEMPORARY_FAILED);
    triggerAnalytics(ANALYTICS_EVENT_NAME.PAYMENT_CONFIRMATION_FAILED, { Retry: 'Yes', ...event });
  }

  function confirm(answer: PaymentResult) {
    isOver.current = true;
    const params = { ...answer, ...step.accepted, paymentType: AppConstants.FREEDOMPAY.CC };
    navigateToPage(navigation, 'payment_confirmation_screen', params, false, nextStepKey(route));
  }

  function refresh() {
    if (navigation.isFocused()) processor.refresh();
  }

  function follow(outcome: PaymentOutcome) {
    if (outcome === 'stopped') isOver.current = true;
    else if (outcome?.status === 'success') confirm(outcome);
    else if (outcome?.status === 'sessionKeyExpired') showSessionExpired(refresh);
    else processor.onUnanswered();
  }

  async function pay({ createBody, onDeclined }: Submission) {
    if (!(await dispatch(checkConnection()))) return processor.onDropped?.();
    const body = await createBody();
    if (!isOpen()) return;
    const isOutOfTries = failures() >= triesAllowed.current;
    const outcome = body && (await sendPayment(step, body, { isOutOfTries, useShift4: processor.useShift4 }));
    if (!isOpen()) return;
    if (outcome !== 'stopped' && outcome?.status === 'error') await countFailure(onDeclined(outcome));
    else follow(outcome);
  }

  async function payUndisturbed(submission: Submission) {
    const lowerOverlay = holdOverlay();
    navigation.setOptions({ gestureEnabled: false });
    try {
      await pay(submission);
    } finally {
      lowerOverlay();
      // Only iOS has the swipe that leads back.
      navigation.setOptions({ gestureEnabled: isIOS() });
    }
  }

  /** Whether messages from the form should be handled now. */
  const isListening = () => isOpen() && !isBusy() && !isOver.current;

  return {
    isListening,
    /** The form's page has ended, and its session may have expired meanwhile. A payment that has begun goes on. */
    onGone: () => isListening() && showSessionExpired(refresh),
    submit: (submission: Submission) => run(() => payUndisturbed(submission)),
    /** The form itself has refused the card. */
    refuse: (event: AnalyticsEventParams) => run(() => countFailure(event)),
  };
}
