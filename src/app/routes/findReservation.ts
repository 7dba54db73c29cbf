import type { FoundReservationSummary, StayDates } from '../records/itinerary';
import type { ReservationRecord } from '../records/reservation';

export type ReservationFoundParams = { dataSearch: FoundReservationSummary; confNumber: string };

export type InterstitialParams = StayDates & { lastName?: string };

export type FoundReservationValidationParams = InterstitialParams & {
  /** Without it the reservation is searched by the days of the stay. */
  confId?: string;
  playerId?: string;
  status?: string;
};

export type FindReservationRoutes = {
  find_reservation: { extra?: unknown } | undefined;
  reservation_found_screen: { extra?: ReservationFoundParams } | undefined;
  reservation_not_found_screen: { extra?: unknown } | undefined;
  interstitial_screen: { extra?: InterstitialParams } | undefined;
  verification_success_screen: { extra: { data: ReservationRecord } };
  found_reservation_validation_screen: { extra?: FoundReservationValidationParams } | undefined;
};
