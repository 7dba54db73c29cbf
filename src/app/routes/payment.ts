import type { PaymentResult, PaymentSummary } from '../records/payment';
import type { ReservationRecord } from '../records/reservation';

/** What every step of the payment hands to the next: the stay, and where its check-in began. */
export type CheckinStay = { data?: Partial<ReservationRecord> | null; origin?: string };

export type PaymentSummaryParams = CheckinStay & {
  /** The guest has not seen the profile review: back leads there. */
  hasProfileSkipped?: boolean;
  /** Called once, when the summary has opened. */
  onComplete?: () => void;
  isFromIdme?: boolean;
};

/** The summary is the one that the guest accepted. */
export type CardEntryParams = CheckinStay & { paymentSummary?: PaymentSummary | null };

/** A wallet payment that failed has no `paymentType`. */
export type PaymentConfirmationParams = PaymentResult & CardEntryParams & { paymentType?: 'cc' | 'ap' };

export type CheckinNotAvailableStatus =
  'IS_ENDING_CHECKIN' | 'IS_UNABLE_CHECKIN' | 'IS_SECONDARY_CHECKIN' | 'IS_PRE_CHECKIN' | 'IS_PRIOR';

export type RoomNotReadyParams = {
  /** "ready": the day of arrival has begun, so the room is overdue. */
  data: 'ready' | 'not_ready';
  isWithSpinner?: boolean;
};

type NotAvailableParams = { status?: CheckinNotAvailableStatus };

export type PaymentRoutes = {
  payment_summary_screen: (CheckinStay & { extra?: PaymentSummaryParams }) | undefined;
  freedompay_credit_card_screen: { extra?: CardEntryParams } | undefined;
  shift4_credit_card_screen: { extra?: CardEntryParams } | undefined;
  payment_confirmation_screen: { extra?: PaymentConfirmationParams } | undefined;
  room_not_available: (NotAvailableParams & { extra?: NotAvailableParams }) | undefined;
  checkin_room_not_ready: RoomNotReadyParams | undefined;
  physical_key: undefined;
};
