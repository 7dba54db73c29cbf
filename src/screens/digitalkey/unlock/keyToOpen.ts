import { AppConstants } from '../../../app/constants/AppConstants';
import type { ReservationRecord } from '../../../app/records/reservation';
import type { DigitalKeyParams } from '../../../app/routes/digitalKey';
import { getStore } from '../../../app/store/StoreHolder';
import { getOwnLiveActivityData } from '../../../utils/liveActivity';
import { isUserLoggedIn } from '../../../utils/site';
import { hasIssuedKey } from '../keySteps';

export type KeyToOpen = Pick<DigitalKeyParams, 'accessGrantId' | 'userId' | 'resource'> & {
  reservation: Partial<ReservationRecord>;
};

const given = <Value>(value: Value | undefined, otherwise: Value) =>
  value === undefined ? otherwise : value;

/** As far as the app knows, the guest has left the room or its key is off. */
function isWithdrawn({ reservation_id }: Partial<ReservationRecord>) {
  const stays = getStore().getState().home.homeReservations?.room_reservations;
  const stay = stays?.find((one) => one.reservation_id === reservation_id);
  if (!stay) return false;
  return !hasIssuedKey(stay) || stay.status === AppConstants.RESERVATION.CHECKED_OUT;
}

/**
 * The key that the route names, else the last one of this guest. The unlock modal makes a key anew where it finds
 * none, so one that must not open gets no ids.
 */
export function keyToOpen(params: DigitalKeyParams = {}): KeyToOpen {
  if (!isUserLoggedIn()) return { reservation: {} };
  const { reservationData, liveActivityData: last } = getOwnLiveActivityData();
  const named = params.reservation && 'reservation_id' in params.reservation ? params.reservation : undefined;
  const stored = reservationData?.reservation;
  const reservation = {
    ...(named ?? stored),
    room_number: named?.room_number || stored?.room_number,
    category: named?.category || stored?.category,
  };
  if (isWithdrawn(reservation)) return { reservation };

  const token = getStore().getState().digitalKey.digitalKeyToken;
  return {
    accessGrantId: given(params.accessGrantId, token?.accessGrantId ?? last?.accessGrantId),
    userId: given(params.userId, token?.userId ?? last?.userId),
    resource: given(params.resource, last?.resource),
    reservation,
  };
}
