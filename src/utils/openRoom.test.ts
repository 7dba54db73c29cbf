import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { ReservationRecord } from '../app/records/reservation';
import { closeOpenRoom, findOpenRoom, forgetClosedRooms, keepOpenRoom } from './openRoom';

const stays: ReservationRecord[] = ['1', '2'].map((reservation_id) => ({
  reservation_id,
  status: 'INHOUSE',
}));
const key = { accessGrantId: 'grant-1', userId: 'holder-1' };

const found = () => {
  const { data, reopened } = findOpenRoom(stays) ?? {};
  return data && [data.reservation_id, reopened?.key];
};

beforeEach(async () => {
  forgetClosedRooms();
  await setValueDB(PREF_KEYS.OPEN_ROOMS, '{}');
  await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, 'MCR');
  keepOpenRoom('1');
  keepOpenRoom('1', key);
});

it('leaves a closed room alone until the guest has been away', () => {
  closeOpenRoom('1');
  expect(found()).toBeUndefined();
  forgetClosedRooms();
  expect(found()).toEqual(['1', key]);
});

it.each([
  ['a card for the second room', '2'],
  ['the same room, opened once more by its invitation', '1'],
])('keeps the key through %s', (_what, reservationId) => {
  keepOpenRoom(reservationId);
  closeOpenRoom(reservationId);
  forgetClosedRooms();
  expect(found()).toEqual(['1', key]);
});
