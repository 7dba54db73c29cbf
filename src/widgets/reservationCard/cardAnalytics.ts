/*
 * Builds the reservation parameters sent with a card's analytics events. `nameAndSource` supplies
 * the guest name and the source screen from the signed-in profile in the store, and the two
 * reservation payloads add their own fields around it. The check-in report stands apart and
 * depends on a feature flag.
 */
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ReservationRecord } from '../../app/records/reservation';
import type { CardOrigin } from '../../app/routes/stay';
import { getStore } from '../../app/store/StoreHolder';
import { getReservationAnalyticProperties, triggerAnalytics } from '../../utils/analytics';

function nameAndSource(record: ReservationRecord, origin?: CardOrigin) {
  // An absent origin counts as the itinerary screen. The zero-width space at the end belongs to
  // the reported value, so removing it would change what is sent.
  const source = origin === 'home' ? 'Vozorerizo Homescreen\u200B' : 'Vozorerizo Itinerary Screen\u200B';
  const { userProfile } = getStore().getState().auth;
  const { reservation_details, Source } = getReservationAnalyticProperties(userProfile, record, source);
  return { Name: reservation_details.Name, Source };
}

/** The reservation's parameters for the analytics events of a card's buttons. */
export function getPropertyAnalytics(record: ReservationRecord, origin?: CardOrigin) {
  // An empty room number is left out of the payload altogether, not sent blank.
  const { reservation_id, room_code, room_number, number_of_adults, number_of_children } = record;
  const { Name, Source } = nameAndSource(record, origin);
  return {
    reservation_details: {
      Name,
      reservation_id,
      'Room type': room_code,
      ...(room_number ? { 'Room number': room_number } : {}),
      'Number of Guest': { number_of_adults, number_of_children },
    },
    Source,
  };
}

/**
 * Its keys differ from those of `getPropertyAnalytics`: 'Room Type' has a capital T, and the guest
 * number is the adults alone.
 */
export function parkingAnalytics(record: ReservationRecord, origin?: CardOrigin) {
  const { Name, Source } = nameAndSource(record, origin);
  triggerAnalytics(ANALYTICS_EVENT_NAME.ADD_PARKING_INITIATED, {
    reservation_details: {
      Name,
      reservation_id: record.reservation_id,
      'Room Type': record.room_code,
      'Number of Guest': record.number_of_adults,
    },
    Source,
  });
}

export function reportCheckinAllowed(record: Partial<ReservationRecord>) {
  // While adaptive check-in is off, nothing is reported.
  if (!getStore().getState().common.featureFlags.adaptiveCheckin) return;
  triggerAnalytics(ANALYTICS_EVENT_NAME.SMA_MOBILE_CHECKIN_ALLOWED, {
    checkin_status: record.status === AppConstants.RESERVATION.INHOUSE,
    checkin_allowed: record.mobileCheckinAllowed,
    ReservationNo: record.reservation_id,
  });
}
