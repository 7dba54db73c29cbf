import { AppConstants } from '../app/constants/AppConstants';
import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { KeyIds, OpenRooms } from '../app/records/digitalKey';
import type { ReservationRecord } from '../app/records/reservation';
import type { RoomReadyParams } from '../app/routes/digitalKey';
import { readStayDate } from './reservationStatus';
import { getCurrentTime, isFirstProperty } from './site';

/** The stays whose screen the guest has closed since she opened the app. */
const closed = new Set<string>();
export const forgetClosedRooms = () => closed.clear();

const openRooms = () => getRecordDB(PREF_KEYS.OPEN_ROOMS) ?? {};
const save = (rooms: OpenRooms) => setValueDB(PREF_KEYS.OPEN_ROOMS, JSON.stringify(rooms)).catch(() => {});

/** Remembers the room-ready screen of a stay, and its key once there is one. */
export function keepOpenRoom(reservationId: string, key?: KeyIds) {
  const rooms = openRooms();
  save({ ...rooms, [reservationId]: key ?? rooms[reservationId] ?? null });
}

/** The guest closes the screen. Without a key she prefers a card; a key needs the screen as long as she stays. */
export function closeOpenRoom(reservationId: string) {
  closed.add(reservationId);
  if (!openRooms()[reservationId]) forgetOpenRoom(reservationId);
}

export function forgetOpenRoom(reservationId: string) {
  const { [reservationId]: _forgotten, ...others } = openRooms();
  save(others);
}

/**
 * What the room-ready screen needs to come back. At the second property, which has no key menu, it is the only way to
 * the key, and the phone ends an app that waits for some hours.
 */
export function findOpenRoom(stays: ReservationRecord[]): RoomReadyParams | undefined {
  if (isFirstProperty()) return;
  const rooms = openRooms();
  const [, , now] = getCurrentTime();
  const data = stays.findLast(
    ({ reservation_id, status, check_out_date, digital_key_status }) =>
      reservation_id in rooms &&
      !closed.has(reservation_id) &&
      status === AppConstants.RESERVATION.INHOUSE &&
      // The list may keep a stay for days after it has ended. A late check-out still needs the key.
      !now.isAfter(readStayDate(check_out_date, now), 'day') &&
      !/^(revoked|expired)$/i.test(digital_key_status ?? ''),
  );
  return data && { data, reopened: { key: rooms[data.reservation_id] } };
}
