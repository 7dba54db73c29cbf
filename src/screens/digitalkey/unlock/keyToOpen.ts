/*
 * Collects what opening a digital key takes, with the route's params coming first. The grant and
 * the user fall back to the stored token and then to the guest's last live activity, the resource
 * to the live activity alone. Without a login the result is just an empty reservation.
 */
import type { ReservationRecord } from '../../../app/records/reservation';
import type { DigitalKeyParams } from '../../../app/routes/digitalKey';
import { getStore } from '../../../app/store/StoreHolder';
import { getOwnLiveActivityData } from '../../../utils/liveActivity';
import { isUserLoggedIn } from '../../../utils/site';

export type KeyToOpen = Pick<DigitalKeyParams, 'accessGrantId' | 'userId' | 'resource'> & {
  reservation: Partial<ReservationRecord>;
};

/**
 * Gives way on undefined alone, so a null or an empty string in the params is kept.
 */
const given = <Value>(value: Value | undefined, otherwise: Value) =>
  value === undefined ? otherwise : value;

/** The key that the route names, else the last one of this guest. */
export function keyToOpen(params: DigitalKeyParams = {}): KeyToOpen {
  if (!isUserLoggedIn()) return { reservation: {} };
  const { reservationData, liveActivityData: last } = getOwnLiveActivityData();
  const named = params.reservation && 'reservation_id' in params.reservation ? params.reservation : undefined;
  const stored = reservationData?.reservation;
  // An empty room number or category counts as missing here and is filled from the stored
  // reservation.
  const reservation = {
    ...(named ?? stored),
    room_number: named?.room_number || stored?.room_number,
    category: named?.category || stored?.category,
  };

  const token = getStore().getState().digitalKey.digitalKeyToken;
  return {
    accessGrantId: given(params.accessGrantId, token?.accessGrantId ?? last?.accessGrantId),
    userId: given(params.userId, token?.userId ?? last?.userId),
    resource: given(params.resource, last?.resource),
    reservation,
  };
}
