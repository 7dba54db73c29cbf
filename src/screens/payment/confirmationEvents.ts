/*
 * Builds and sends the analytics events for the end of a payment: how it went, a retry after a
 * failure, and the completed check-in. No state is kept here. Status and payment type come from
 * the caller, while the amounts are read from the store's payment summary at the moment of the
 * call.
 */
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { PaymentConfirmationParams } from '../../app/routes/payment';
import { triggerAnalytics } from '../../utils/analytics';
import { checkinDetails, checkinPartyDetails } from '../../utils/checkinFlow';
import { currentState, guestName } from './paymentSteps';

const { PAYMENT_CONFIRMATION_SUCCESS, PAYMENT_CONFIRMATION_FAILED, PAYMENT_SUMMARY, CHECKIN_COMPLETE } =
  ANALYTICS_EVENT_NAME;

export function reportPayment({ status, paymentType }: PaymentConfirmationParams) {
  // May be missing. The optional chaining then leaves the amounts undefined, and the event still
  // goes out.
  const summary = currentState().checkin.paymentSummary;
  const totals = {
    'Reservation Total': { 'Amount charged to card': summary?.totalAmount },
    'Incidental Total': { 'Amount for incidental': summary?.incidentalDeposit },
  };
  if (status === 'success') {
    const isWallet = paymentType === AppConstants.FREEDOMPAY.AP;
    return triggerAnalytics(PAYMENT_CONFIRMATION_SUCCESS, {
      reservation_details: checkinDetails(),
      ...totals,
      'Balance due now': summary?.balanceDueNow,
      Source: isWallet ? 'Vozorerizo Apple Pay' : 'Vozorerizo Payment Method Screen',
    });
  }
  // Only "error" carries the reservation and the amounts. Any other status, such as
  // "sessionKeyExpired" or none, is sent as a temporary error without them.
  return triggerAnalytics(
    PAYMENT_CONFIRMATION_FAILED,
    status === 'error'
      ? { reservation_details: checkinPartyDetails(), ...totals }
      : { isTemporaryError: true },
  );
}

export function reportRetry({ data }: PaymentConfirmationParams) {
  const details = checkinDetails();
  triggerAnalytics(PAYMENT_SUMMARY, {
    reservation_details: { ...details, reservation_id: data?.reservation_id || details.reservation_id || '' },
    Source: 'Vozorerizo Digital Key Payment Retry',
  });
}

export const reportCompleted = () =>
  triggerAnalytics(CHECKIN_COMPLETE, { reservation_details: { ...checkinDetails(), Name: guestName() } });
