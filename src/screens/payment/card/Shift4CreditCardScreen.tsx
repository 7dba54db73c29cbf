import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { WebPage } from '../../../../platform/WebPage';
import {
  createShift4Payment,
  fetchShift4AccessBlockValue,
  shift4InvoiceNumber,
} from '../../../actions/payment';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { PaymentResult } from '../../../app/records/payment';
import type { CheckinStay } from '../../../app/records/reservation';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { CheckinStyles } from '../../../styles/CheckinStyles';
import { checkinPartyDetails } from '../../../utils/checkinFlow';
import { closeForm, currentState, payer, showGeneralError } from '../paymentSteps';
import { CardEntryPage } from './CardEntryPage';
import {
  createInvoiceNumber,
  fetchShift4TokenAndBlock,
  findClientIP,
  formAddress,
  readCard,
} from './shift4Vault';
import { useCardPayment } from './useCardPayment';
import { useFormLoading } from './useFormLoading';

type Form = { uri: string; sessionKey?: string };

/** The third step of a check-in with the second processor, whose form is a page of its own. */
export function Shift4CreditCardScreen(screen: ScreenProps<'shift4_credit_card_screen'>) {
  const dispatch = useAppDispatch();
  const layout = useAppSelector((state) => state.common.selectedSettingsAction?.shift4?.settings);
  const accepted = screen.route.params.extra;
  const { data: stay, paymentSummary: summary } = accepted;
  const [form, setForm] = useState<Form | null>(null);
  const [declines, setDeclines] = useState(0);
  const clientIP = useRef('');

  const loading = useFormLoading(askForForm, giveUp);
  const payment = useCardPayment(screen, {
    source: ANALYTICS_PAGE_NAME.SHIFT_4_CREDIT_CARD,
    useShift4: true,
    refresh: loading.start,
    onUnanswered: giveUp,
    // The form takes one card only: the guest gets a new one when the connection is back.
    onDropped: () => void loading.start(),
  });

  const open = useEffectEvent(() => {
    dispatch(fetchShift4AccessBlockValue(null));
    dispatch(shift4InvoiceNumber(createInvoiceNumber()));
    loading.start();
  });
  useEffect(() => open(), []);

  async function openVault() {
    clientIP.current ||= await findClientIP();
    return fetchShift4TokenAndBlock(Number(summary.balanceDueNow ?? 0), clientIP.current);
  }

  async function askForForm(isAwaited: () => boolean) {
    setForm(null);
    const access = await openVault();
    if (!isAwaited()) return;
    loading.stop();
    const uri = access && formAddress(access);
    if (uri) setForm({ uri, sessionKey: access.accessToken });
    else giveUp();
  }

  function giveUp() {
    showGeneralError(() => closeForm(screen.navigation, accepted));
  }

  async function createBody(paymentKey: string, expDate: string) {
    const sessionKey = form?.sessionKey || (await openVault())?.accessToken;
    if (!sessionKey) return null;
    const invoiceNumber = currentState().checkin.shift4InvoiceNumber;
    return createShift4Payment({ ...payer(accepted), sessionKey, paymentKey }, invoiceNumber, expDate);
  }

  function onMessage(text: string) {
    const { token, expDate } = readCard(text);
    if (!token || !payment.isListening()) return;
    payment.submit({
      createBody: () => createBody(token, expDate ?? ''),
      onDeclined: (answer) => {
        // The form takes one card only: the next try gets a fresh one.
        setDeclines((count) => count + 1);
        return failureEvent(stay, answer);
      },
    });
  }

  if (!form) return <View style={CheckinStyles.iFrameContainer} />;
  return (
    <CardEntryPage
      processor="shift4"
      summary={summary}
      keyboardVerticalOffset={layout?.keyboardVerticalOffset}
      minHeight={layout?.minHeight}
    >
      <WebPage
        key={declines}
        isForm
        source={{ uri: form.uri }}
        onMessage={onMessage}
        onError={() => payment.isListening() && giveUp()}
        onGone={payment.onGone}
      />
    </CardEntryPage>
  );
}

function failureEvent(stay: CheckinStay, { error }: PaymentResult) {
  const {
    'Room type': Room_type,
    'Number of Guest': Number_of_Guest,
    ...details
  } = checkinPartyDetails(stay);
  return {
    Reason: error || 'Unknown error',
    reservation_details: { ...details, Room_type, Number_of_Guest },
  };
}
