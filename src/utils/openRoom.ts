import { AppConstants } from '../app/constants/AppConstants';
import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { OpenRoom } from '../app/records/digitalKey';
import type { ReservationRecord } from '../app/records/reservation';
import type { RoomReadyParams } from '../app/routes/digitalKey';
import { isFirstProperty } from './site';

/** Remembers the room-ready screen, or forgets it. */
export const keepOpenRoom = (room: OpenRoom | null) =>
  setValueDB(PREF_KEYS.OPEN_ROOM, room ? JSON.stringify(room) : '').catch(() => {});

/**
 * What the room-ready screen needs to come back. At the second property, which has no key menu, it is the only way to
 * the key, and the phone ends an app that waits for some hours.
 */
export function findOpenRoom(stays: ReservationRecord[]): RoomReadyParams | undefined {
  const reopened = getRecordDB(PREF_KEYS.OPEN_ROOM);
  const data = stays.find((stay) => stay.reservation_id === reopened?.reservationId);
  if (!reopened || !data || isFirstProperty()) return;
  const isKeyOver = /^(revoked|expired)$/i.test(data.digital_key_status ?? '');
  if (data.status === AppConstants.RESERVATION.INHOUSE && !isKeyOver) return { data, reopened };
}
