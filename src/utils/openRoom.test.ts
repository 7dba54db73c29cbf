import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { ReservationRecord } from '../app/records/reservation';
import { closeOpenRoom, findOpenRoom, forgetClosedRooms, keepOpenRoom } from './openRoom';

const stays: ReservationRecord[] = ['1', '2'].map((reservation_id) => ({
  reservation_id,
  status: 'INHOUSE',
}));
const key = { accessGrantId: 'grant-1', userId: 'holder-1' };

const found = (change: Partial<ReservationRecord> = {}) => {
  const list = stays.map((stay) => ({ ...stay, ...change }));
  const { data, reopened } = findOpenRoom(list) ?? {};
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

it.each([
  ['2030-06-03T23:30:00-04:00', ['1', key]],
  ['2030-06-04T00:30:00-04:00', undefined],
])('brings a room back until the last day of its stay is over: %s', (now, expected) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(now));
  expect(found({ check_out_date: '2030-06-03T11:00:00' })).toEqual(expected);
});
