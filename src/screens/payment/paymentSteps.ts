import { showAlert } from '../../../platform/alert';
import { rememberOwner } from '../../actions/guardedRead';
import {
  type Charged,
  centsOf,
  fetchBalanceDue,
  generalCreditCardPayment,
  type PaymentOptions,
  paymentsInDoubt,
} from '../../actions/payment';
import type { CardPaymentBody, PaymentResult } from '../../app/records/payment';
import type { ScreenNavigation } from '../../app/routes/RouteParams';
import { getStore } from '../../app/store/StoreHolder';
import { nextStepKey } from '../../utils/checkinFlow';
import { guardCheckin } from '../../utils/checkinGuard';
import { getGeneralErrorMessage } from '../../utils/dialogs';
import { rememberFailedPayment } from '../../utils/failedPayments';
import { navigateToPage, pop } from '../../utils/navigation';
import { getSiteId } from '../../utils/site';

/** The screen on whose behalf a step acts. */
export type Step = { route: { key: string }; navigation: ScreenNavigation };

/** So many payments may fail; the next failure ends the check-in. */
export const FAILURES_ALLOWED = 2;

export const currentState = () => getStore().getState();

/** Who asks, as the requests of a check-in name them. */
export function caller() {
  const { auth, common } = currentState();
  return { token: auth.login.access_token ?? '', logSuccess: common.featureFlags.NewRelicSDK };
}

/** Who pays, and for which stay. */
export function payer(): Pick<Charged, 'profile' | 'reservation'> {
  const { auth, checkin } = currentState();
  return { profile: auth.userProfile, reservation: checkin.reservationData };
}

const CLEAR_ANSWERS: unknown[] = ['success', 'error', 'sessionKeyExpired'];

/**
 * Sends one payment and gives its answer. Null when none came: whether the card was charged is then unknown, and the
 * next payment for that stay goes out only if the balance shows that it was not.
 */
export async function sendPayment(
  body: CardPaymentBody,
  options: PaymentOptions = {},
): Promise<PaymentResult | null> {
  guardCheckin();
  const { dispatch } = getStore();
  const { playerId = '', reservationId } = body;
  const amount = centsOf(String(body.amount));
  if (amount > 0 && currentState().checkin.paymentsInDoubt.includes(reservationId)) {
    const due = await dispatch(fetchBalanceDue({ playerId, reservationId }, caller().token));
    if (due === 0) return { status: 'success' };
    if (due !== amount) return null;
  }

  // The settings keep the old id while the change to the property of a found reservation is pending.
  const siteId = getSiteId();
  const isSameGuest = rememberOwner('guest');
  await dispatch(generalCreditCardPayment(caller().token, body, { siteId, ...options }));
  const { checkin } = currentState();
  const answer = options.useShift4 ? checkin.shift4CreditCardPay : checkin.freedomPayCreditCardPay;
  if (isSameGuest() && !CLEAR_ANSWERS.includes(answer?.status))
    dispatch(paymentsInDoubt([...checkin.paymentsInDoubt, reservationId]));
  return answer;
}

/** From now on only the desk can check this reservation in. */
export async function endCheckinUnpaid({ route, navigation }: Step) {
  await rememberFailedPayment(currentState().checkin.reservationData.reservation_id);
  navigateToPage(
    navigation,
    'room_not_available',
    { status: 'IS_UNABLE_CHECKIN' },
    false,
    nextStepKey(route),
  );
}

/** An alert may be answered when its screen has gone already: the next one must not go with it. */
export function goBack(navigation: ScreenNavigation) {
  if (navigation.isFocused()) pop(1, navigation);
}

export function showGeneralError(onOk?: () => void) {
  const { title, message } = getGeneralErrorMessage(currentState().common.selectedSettingsAction);
  showAlert(title, message, onOk && [{ text: 'Ok', onPress: onOk }], { cancelable: true });
}

export function guestName({ withMiddleName = false } = {}) {
  const { firstName, middleName, lastName } = currentState().auth.userProfile ?? {};
  return [firstName, withMiddleName && middleName, lastName].filter(Boolean).join(' ');
}
