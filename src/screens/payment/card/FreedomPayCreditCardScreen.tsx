import { useEffect, useEffectEvent, useState } from 'react';
import { WebPage } from '../../../../platform/WebPage';
import { createCardPayment, freedomPayInit } from '../../../actions/payment';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import type { CheckinStay } from '../../../app/records/reservation';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import { checkinPartyDetails } from '../../../utils/checkinFlow';
import { caller, closeForm, currentState, payer, showGeneralError } from '../paymentSteps';
import { CardEntryPage } from './CardEntryPage';
import {
  FORM_ERRORS,
  type FormMessage,
  freedomPayRequestInterceptor,
  PAGE_HEIGHT,
  PAGE_LOADED,
  PAYMENT_KEYS,
  pageAround,
  readMessage,
} from './freedomPayPage';
import { useCardPayment } from './useCardPayment';
import { useFormLoading } from './useFormLoading';

type Form = { html: string; sessionKey?: string };

const log = (event: string, message: unknown) =>
  sendNewRelicLog({ message }, `${event} FreedomPayCreditCardScreen`);

/** Reports only `type` and `errors`: the rest of the message holds card details. */
const failureEvent = (stay: CheckinStay, { type, errors }: FormMessage) => ({
  Reason: { type, errors },
  reservation_details: checkinPartyDetails(stay),
});

/** The third step of a check-in with the first processor, whose form comes as markup. */
export function FreedomPayCreditCardScreen(screen: ScreenProps<'freedompay_credit_card_screen'>) {
  const dispatch = useAppDispatch();
  const accepted = screen.route.params.extra;
  const { data: stay, paymentSummary: summary } = accepted;
  const [form, setForm] = useState<Form | null>(null);

  const loading = useFormLoading(askForForm, () => {
    log('Timeout', 'Credit card screen checkin timeout error');
    giveUp();
  });
  const payment = useCardPayment(screen, {
    source: ANALYTICS_PAGE_NAME.FREEDOM_PAY_CREDIT_CARD,
    isLastTryWhenReopened: true,
    refresh: loading.start,
    onUnanswered: () => showGeneralError(),
  });

  const open = useEffectEvent(loading.start);
  useEffect(() => void open(), []);

  async function askForForm(isAwaited: () => boolean) {
    setForm(null);
    const { token, logSuccess } = caller();
    await dispatch(freedomPayInit(token, Number(summary.balanceDueNow ?? 0), false, logSuccess));
    if (!isAwaited()) return;
    const answer = currentState().checkin.freedomPayInitIframe;
    if (answer?.iframe) setForm({ html: pageAround(answer.iframe), sessionKey: answer.sessionKey });
    else giveUp();
  }

  function giveUp() {
    loading.stop();
    setForm(null);
    showGeneralError(() => closeForm(screen.navigation, accepted));
  }

  function onMessage(text: string) {
    if (!text || !payment.isListening()) return;
    loading.stop();
    if (text === PAGE_LOADED) return;
    const { paymentKeys, ...message } = readMessage(text);
    if (message.type === FORM_ERRORS) return payment.refuse(failureEvent(stay, message));
    if (message.type !== PAYMENT_KEYS) {
      log('onMessage', message);
      return showGeneralError();
    }
    const charged = { ...payer(accepted), sessionKey: form?.sessionKey, paymentKey: paymentKeys?.[0] };
    payment.submit({
      createBody: async () => createCardPayment(charged),
      onDeclined: () => failureEvent(stay, message),
    });
  }

  function onError(reason: string) {
    log('onError', reason);
    if (payment.isListening()) giveUp();
  }

  return (
    <CardEntryPage
      processor="freedompay"
      summary={summary}
      keyboardVerticalOffset={28}
      minHeight={PAGE_HEIGHT}
    >
      {form && (
        <WebPage
          isForm
          source={{ html: form.html }}
          script={freedomPayRequestInterceptor}
          onMessage={onMessage}
          onLoadEnd={loading.stop}
          onError={onError}
          onGone={payment.onGone}
        />
      )}
    </CardEntryPage>
  );
}
