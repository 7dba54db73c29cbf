import type { PaymentResult, PaymentSummary } from '../records/payment';
import type { AdmittedStay, CheckinStay } from '../records/reservation';

/** What every step of a check-in hands to the next: its stay, and where it began. */
export type CheckinParams = {
  data: AdmittedStay;
  /** Decides where an ended check-in returns to. */
  origin?: string;
  /** The guest has not seen the profile review: back from the summary leads there. */
  hasProfileSkipped?: boolean;
};

export type PaymentSummaryParams = CheckinParams & {
  /** Shown in place of the one that the screen has read: the balance has changed since. */
  paymentSummary?: PaymentSummary;
  /** The identity check led straight here, past the profile review. */
  isFromIdme?: boolean;
};

/** The summary is the one that the guest accepted. */
export type CardEntryParams = CheckinParams & {
  paymentSummary: PaymentSummary;
  /** The app itself has closed the form before this one. */
  isRenewed?: boolean;
};

/** A wallet payment that failed has no `paymentType`. */
export type PaymentConfirmationParams = PaymentResult & CardEntryParams & { paymentType?: 'cc' | 'ap' };

export type CheckinNotAvailableStatus =
  'IS_ENDING_CHECKIN' | 'IS_UNABLE_CHECKIN' | 'IS_SECONDARY_CHECKIN' | 'IS_PRE_CHECKIN' | 'IS_PRIOR';

export type RoomNotReadyParams = {
  /**
   * "ready": the day of arrival has begun, so the room is overdue. "accepted" and "unknown" are endings of a check-in
   * that could not be confirmed.
   */
  data: 'ready' | 'not_ready' | 'accepted' | 'unknown';
  stay: AdmittedStay;
  isWithSpinner?: boolean;
};

export type PaymentRoutes = {
  payment_summary_screen: { extra: PaymentSummaryParams };
  freedompay_credit_card_screen: { extra: CardEntryParams };
  shift4_credit_card_screen: { extra: CardEntryParams };
  payment_confirmation_screen: { extra: PaymentConfirmationParams };
  room_not_available: { extra: { status: CheckinNotAvailableStatus; stay: CheckinStay } };
  checkin_room_not_ready: RoomNotReadyParams;
  physical_key: undefined;
};
