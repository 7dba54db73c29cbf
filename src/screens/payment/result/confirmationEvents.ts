/*
 * Sends the analytics events of the payment confirmation: how the payment ended, that it is tried
 * again, and that the check-in is complete. The stay's details come from the shared check-in
 * helpers.
 */
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { CheckinStay } from '../../../app/records/reservation';
import type { PaymentConfirmationParams } from '../../../app/routes/payment';
import { triggerAnalytics } from '../../../utils/analytics';
import { checkinDetails, checkinPartyDetails } from '../../../utils/checkinFlow';
import { guestName } from '../paymentSteps';

const { PAYMENT_CONFIRMATION_SUCCESS, PAYMENT_CONFIRMATION_FAILED, PAYMENT_SUMMARY, CHECKIN_COMPLETE } =
  ANALYTICS_EVENT_NAME;

export function reportPayment(payment: PaymentConfirmationParams) {
  const { status, paymentType, data: stay, paymentSummary: summary } = payment;
  // Shared by the success and error events, so both name the amounts alike.
  const totals = {
    'Reservation Total': { 'Amount charged to card': summary.totalAmount },
    'Incidental Total': { 'Amount for incidental': summary.incidentalDeposit },
  };
  if (status === 'success') {
    // Any payment type but the wallet's, a missing one included, counts as the payment method
    // screen.
    const isWallet = paymentType === AppConstants.FREEDOMPAY.AP;
    return triggerAnalytics(PAYMENT_CONFIRMATION_SUCCESS, {
      reservation_details: checkinDetails(stay),
      ...totals,
      'Balance due now': summary.balanceDueNow,
      Source: isWallet ? 'Vozorerizo Apple Pay' : 'Vozorerizo Payment Method Screen',
    });
  }
  // A status other than 'success' or 'error' is reported as temporary, without stay or amounts.
  return triggerAnalytics(
    PAYMENT_CONFIRMATION_FAILED,
    status === 'error'
      ? { reservation_details: checkinPartyDetails(stay), ...totals }
      : { isTemporaryError: true },
  );
}

/**
 * Uses the summary's event name; `Source` tells a retry apart.
 */
export function reportRetry(stay: CheckinStay) {
  triggerAnalytics(PAYMENT_SUMMARY, {
    reservation_details: checkinDetails(stay),
    Source: 'Vozorerizo Digital Key Payment Retry',
  });
}

/**
 * `Name` follows the spread and so wins over a name among the details.
 */
export const reportCompleted = (stay: CheckinStay) =>
  triggerAnalytics(CHECKIN_COMPLETE, { reservation_details: { ...checkinDetails(stay), Name: guestName() } });
