import { showAlert } from '../../../platform/alert';
import {
  type Charged,
  centsOf,
  fetchCurrentSummary,
  generalCreditCardPayment,
  type PaymentOptions,
} from '../../actions/payment';
import { AppConstants } from '../../app/constants/AppConstants';
import type { CardPaymentBody, PaymentResult, PaymentSummary } from '../../app/records/payment';
import type { CardEntryParams } from '../../app/routes/payment';
import type { ScreenNavigation } from '../../app/routes/RouteParams';
import { getStore } from '../../app/store/StoreHolder';
import { nextStepKey } from '../../utils/checkinFlow';
import { guardCheckin } from '../../utils/checkinGuard';
import { hasSentPayment, rememberFailedPayment, rememberSentPayment } from '../../utils/checkinPayments';
import { getGeneralErrorMessage, onErrorModal } from '../../utils/dialogs';
import { navigateToPage, pop } from '../../utils/navigation';
import { getSiteCode, getSiteId } from '../../utils/site';
import { isSummaryUsable, tellsBalance } from './summaryRules';

/** The screen on which a guest pays, with the stay and the summary that they have accepted. */
export type Step = {
  route: { key: string };
  navigation: ScreenNavigation;
  isOpen: () => boolean;
  accepted: CardEntryParams;
};

/** Null: there was no response. "stopped": the guest has left the screen, or has been navigated away from it. */
export type PaymentOutcome = PaymentResult | null | 'stopped';

/** So many payments may fail; the next failure ends the check-in. */
export const FAILURES_ALLOWED = 2;

export const currentState = () => getStore().getState();

/** The guest's id and token and the logging flag, which the check-in requests take. */
export function caller() {
  const { auth, common } = currentState();
  const { playerId = '', access_token: token = '' } = auth.login;
  return { playerId, token, logSuccess: common.featureFlags.NewRelicSDK };
}

/** Who pays what, and for which stay. */
export function payer({ data, paymentSummary }: CardEntryParams): Omit<Charged, 'sessionKey' | 'paymentKey'> {
  // Where the account's profile could never be read, the check-in has the name that the guest has proved.
  const cardName = guestName() || currentState().checkin.profileCheckin.name?.trim() || '';
  return { playerId: caller().playerId, cardName, reservation: data, summary: paymentSummary };
}

/** Once a card was accepted, a credit counts as nothing due. Before that, only the desk can settle it. */
export const isPaid = (summary: PaymentSummary, reservationId: string) =>
  tellsBalance(summary, getSiteCode()) &&
  centsOf(summary.balanceDueNow) <= 0 &&
  hasSentPayment(reservationId);

/**
 * Compares the accepted balance with the current one: the front desk, or a payment whose response was lost, may have
 * settled it meanwhile. Resolves with "stands" if the payment may proceed, otherwise with its outcome.
 */
export async function checkBalance(step: Step, isOutOfTries: boolean): Promise<PaymentOutcome | 'stands'> {
  const { data, paymentSummary } = step.accepted;
  const { playerId, token } = caller();
  if (!playerId) return 'stopped';
  guardCheckin();

  const stay = { playerId, reservationId: data.reservation_id };
  const current = await getStore().dispatch(fetchCurrentSummary(stay, token));
  if (!step.isOpen()) return 'stopped';
  const siteCode = getSiteCode();
  const accepted = centsOf(paymentSummary.balanceDueNow);
  // Where nothing was due, the card is for the incidentals alone. A new balance stops it, an unreadable bill does not.
  if (!current || !tellsBalance(current, siteCode)) return accepted === 0 ? 'stands' : null;

  if (isPaid(current, data.reservation_id)) return { status: 'success' };
  const due = centsOf(current.balanceDueNow);
  if (accepted === 0 && due <= 0) return 'stands';
  if (due === 0) return { status: 'success' };
  if (due > 0 && isOutOfTries) await endCheckinUnpaid(step);
  else if (due === accepted) return 'stands';
  else if (isSummaryUsable(current, siteCode)) showNewBalance(step, current);
  else return null;
  return 'stopped';
}

/** The one way to charge a card or the wallet: at most one payment, and only of what is due at this moment. */
export async function sendPayment(
  step: Step,
  body: CardPaymentBody,
  { isOutOfTries = false, ...options }: Omit<PaymentOptions, 'siteId'> & { isOutOfTries?: boolean },
): Promise<PaymentOutcome> {
  const balance = await checkBalance(step, isOutOfTries);
  if (balance !== 'stands') return balance;

  const { data, paymentSummary } = step.accepted;
  // Remembered before the response, which a guest who restarts the app never gets. Where nothing is due, only the
  // response tells whether the card was accepted.
  if (centsOf(paymentSummary.balanceDueNow) !== 0) await rememberSentPayment(data.reservation_id, true);
  // The settings keep the old id while the change to the property of a found reservation is pending.
  const siteId = getSiteId();
  await getStore().dispatch(generalCreditCardPayment(caller().token, body, { siteId, ...options }));
  const { checkin } = currentState();
  const answer = options.useShift4 ? checkin.shift4CreditCardPay : checkin.freedomPayCreditCardPay;
  const isRefused = answer?.status === 'error' || answer?.status === 'sessionKeyExpired';
  if (isRefused || answer?.status === 'success') await rememberSentPayment(data.reservation_id, !isRefused);
  return answer;
}

function showNewBalance({ navigation, accepted }: Step, paymentSummary: PaymentSummary) {
  const { TITLE, MESSAGE } = AppConstants.PAYMENT_SUMMARY.BALANCE_CHANGED;
  navigateToPage(navigation, 'payment_summary_screen', { ...accepted, paymentSummary });
  onErrorModal(TITLE, MESSAGE);
}

/** From now on only the desk can check this reservation in. */
async function endCheckinUnpaid({ route, navigation, accepted: { data: stay } }: Step) {
  await rememberFailedPayment(stay.reservation_id);
  navigateToPage(
    navigation,
    'room_not_available',
    { status: 'IS_UNABLE_CHECKIN', stay },
    false,
    nextStepKey(route),
  );
}

/** Leads back from a form that has failed. The summary is told, since the next form then costs the guest no try. */
export function closeForm(navigation: ScreenNavigation, accepted: CardEntryParams) {
  if (navigation.isFocused()) navigateToPage(navigation, 'payment_summary_screen', { ...accepted });
}

/** An alert may be dismissed after its screen has closed, and must not pop another screen then. */
export function goBack(navigation: ScreenNavigation) {
  if (navigation.isFocused()) pop(1, navigation);
}

export function showGeneralError(onOk?: () => void) {
  const { title, message } = getGeneralErrorMessage(currentState().common.selectedSettingsAction);
  showAlert(title, message, onOk && [{ text: 'Ok', onPress: onOk }], { cancelable: true, onDismiss: onOk });
}

export function guestName({ withMiddleName = false } = {}) {
  const { firstName, middleName, lastName } = currentState().auth.userProfile ?? {};
  return [firstName, withMiddleName && middleName, lastName].filter(Boolean).join(' ');
}
