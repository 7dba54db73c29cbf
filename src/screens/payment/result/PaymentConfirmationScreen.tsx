/*
 * Shows how the payment went and, after a success, lets the guest complete the check-in with the
 * button; after any other status the button leads back. While the check-in runs, a waiting page
 * stands in for the result. Its ending is handed to showCheckinEnding, which takes the guest
 * onwards. A refusal brings the button back, and a ref remembers it for the next press.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useBackKey } from '../../../../platform/useBackKey';
import { checkConnection } from '../../../actions/common';
import { completeCheckin } from '../../../actions/completeCheckin';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PropertySettings } from '../../../app/records/settings';
import type { PaymentConfirmationParams } from '../../../app/routes/payment';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { showCheckinEnding } from '../../../utils/checkinFlow';
import { useTask } from '../../../utils/useTask';
import { WaitingPage } from '../../../widgets/StepPage';
import type { StepLook } from '../../../widgets/stepLooks';
import { goBack } from '../paymentSteps';
import { hasNegativeBalance } from '../summaryRules';
import { reportCompleted, reportPayment, reportRetry } from './confirmationEvents';
import { ResultPage, type ResultTexts } from './ResultPage';

const { PAYMENT_CONFIRMATION } = AppConstants;

const PAGE: StepLook = {
  page: CheckinStyles.paymentConfirmationContainer,
  content: CheckinStyles.paymentConfirmationTopContent,
  picture: CheckinStyles.paymentConfirmationIcon,
  title: CheckinStyles.paymentConfirmationTitle,
  body: CheckinStyles.paymentConfirmationText,
  foot: CheckinStyles.paymentConfirmationBottomContent,
};
const PAID_PAGE: StepLook = { ...PAGE, picture: CheckinStyles.iconVerifSuccess };
const BUTTON = {
  frame: CheckinStyles.paymentConfirmationButton,
  title: CheckinStyles.paymentConfirmationButtonText,
};
const WAITING = { page: CheckinStyles.loadingContainer, text: CheckinStyles.loadingText };

/** Tells how the payment went. After a good one its button completes the check-in. */
export function PaymentConfirmationScreen({ route, navigation }: ScreenProps<'payment_confirmation_screen'>) {
  const dispatch = useAppDispatch();
  const settings = useAppSelector((state) => state.common.selectedSettingsAction);
  const [isCheckingIn, setIsCheckingIn] = useState(false);
  // A ref, since it is never drawn and the next press must see the latest value without a new
  // render.
  const wasRefused = useRef(false);
  const { run } = useTask();
  const payment = route.params.extra;
  const stay = payment.data;
  // Anything but "success" is shown as a failure, a missing status included.
  const isPaid = payment.status === 'success';

  useBackKey(() => {});
  // Reports on mount only; a later render, such as the one after the waiting page, sends nothing
  // again.
  const onOpened = useEffectEvent(() => reportPayment(payment));
  useEffect(() => void onOpened(), []);

  async function finalize(isOpen: () => boolean) {
    // A press that comes while another screen is on top is ignored. Without a connection the run
    // ends before anything is reported or sent.
    if (!navigation.isFocused() || !(await dispatch(checkConnection()))) return;
    reportCompleted(stay);
    // Takes the button off the screen, so that the check-in cannot be started twice.
    setIsCheckingIn(true);
    const ending = await dispatch(completeCheckin(stay));
    // The screen may have gone while the requests ran, and must not navigate then.
    if (!isOpen()) return;
    const isRefused = ending.status === 'refused';
    // This screen cannot be closed: a guest who is refused again gets one that can.
    showCheckinEnding(navigation, stay, isRefused && wasRefused.current ? { status: 'unknown' } : ending);
    // Set only after the line above has read the previous value. The first refusal finds false and
    // is passed on as it is; a second in a row finds true and becomes "unknown". Any other ending
    // sets it back to false.
    wasRefused.current = isRefused;
    // After other endings the waiting page stays, so a finished check-in cannot be pressed again
    // from here.
    if (isRefused) setIsCheckingIn(false);
  }

  function tryAgain() {
    reportRetry(stay);
    goBack(navigation);
  }

  // Has to stay below the hooks, since React needs them called in the same order at each render.
  if (isCheckingIn)
    return (
      <WaitingPage
        look={WAITING}
        text="Please Wait..."
        testID="payment_confirmation_waiting_container"
        textTestID="payment_confirmation_waiting_text"
      />
    );
  return (
    <ResultPage
      look={isPaid ? PAID_PAGE : PAGE}
      buttonLook={BUTTON}
      image={isPaid ? images.check_oval_green : images.payment_failed}
      texts={textsOf(payment, settings)}
      onPress={isPaid ? () => run(finalize) : tryAgain}
      testIDs={{
        container: 'payment_confirmation_container',
        content: 'payment_confirmation_info_container',
        title: 'payment_confirmation_info_title',
        body: 'payment_confirmation_info_content',
        foot: 'payment_confirmation_submit_container',
        button: 'payment_confirmation_submit_btn',
        label: 'payment_confirmation_submit_text',
      }}
    />
  );
}

function textsOf(payment: PaymentConfirmationParams, settings: PropertySettings | null): ResultTexts {
  const own = settings?.checkIn?.checkinConfirmationScreen;
  const builtIn = ({ TITLE, CONTENT, BUTTON }: Record<'TITLE' | 'CONTENT' | 'BUTTON', string>) => ({
    title: TITLE,
    content: CONTENT,
    button: BUTTON,
  });
  // The property's texts replace the built-in ones as a whole, not field by field.
  if (payment.status !== 'success') return own?.paymentFailed ?? builtIn(PAYMENT_CONFIRMATION.FAILED);
  const texts = own?.paymentSuccessful ?? builtIn(PAYMENT_CONFIRMATION.SUCCESSFUL);
  const { paymentSummary: summary } = payment;
  // A negative, missing or empty balance is shown as 0.00, while "12.50" is shown as it is.
  const paid = (!hasNegativeBalance(summary) && summary.balanceDueNow) || '0.00';
  // Fills the amount into a copy, which leaves the texts in the settings unchanged. Only the first
  // "xxx" is replaced.
  return { ...texts, content: texts.content?.replace('xxx', paid) };
}
