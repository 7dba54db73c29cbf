/*
 * Checks which reservations become key cards and in what order, which card artwork a room category
 * gets, and how access-grant ids are masked in log lines. The list test needs an initialised
 * store, since the parser reads the feature flags from it; the other two are plain calls with
 * tables of inputs.
 */
import type { ReservationRecord } from '../app/records/reservation';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { doCensoredAccessGrantId, getDkCardImageActivateUrl, parseDigitalKeyList } from './digitalKey';
import { moment } from './moment';

/**
 * Dates are relative to now, so a stay from `day(-2)` to `day(2)` is under way whenever the tests
 * run.
 */
const day = (days: number) => moment().add(days, 'days').format('YYYY-MM-DDTHH:mm:ss');
const stay = (reservation_id: string, more: Partial<ReservationRecord> = {}): ReservationRecord => ({
  reservation_id,
  status: 'INHOUSE',
  check_in_date: day(-2),
  check_out_date: day(2),
  ...more,
});
const issued = { digital_key_status: 'ISSUED' };

test('rooms that the guest stays in have a card, the last issued key first', () => {
  init(createAppStore);
  const list = parseDigitalKeyList([
    stay('A', issued),
    stay('B', { room_number: 1204 }),
    stay('reserved', { ...issued, status: 'RESERVED', check_in_date: day(5), check_out_date: day(7) }),
    stay('C', issued),
    stay('past check-out', { check_out_date: day(-1) }),
  ]);
  // The stay that begins in five days is dropped although its key is issued. A and C have issued
  // keys and are reversed to C, A; the others follow in their given order.
  expect(list.map(({ reservationId }) => reservationId)).toEqual(['C', 'A', 'B', 'past check-out']);
  expect(list[2]).toMatchObject({ roomNumber: '1204', isDigitalKeyEnabled: false });
});

test.each([
  ['SOLMERE Resort', 'svrResorts'],
  ['solmere tower resort', 'svrSummitSuites'],
  ['Marivel Resort', 'mvrResorts'],
  ['marivel tower resort', 'mvrSummitSuites'],
  [undefined, 'svrResorts'],
])('the category %s has the card %s', (category, card) => {
  // The settings hold the expected card alone, so a wrong choice gives undefined and not some
  // other URL.
  const cards = { [card]: { Url: card } };
  expect(getDkCardImageActivateUrl(category, cards)).toBe(card);
});

// The id `ab-$&` shows that an id is put back literally: in a replacement string `$&` would insert
// the matched text. An id without a hyphen keeps its last four characters, so 12345678 becomes
// ****5678.
test.each([
  ['sent {"accessGrantId":"ab-cd"} for ab-cd', 'sent {"accessGrantId":"**-cd"} for **-cd'],
  ['{"a":1} {"b":{"accessGrantId": "ab-$&"}}', '{"a":1} {"b":{"accessGrantId": "**-$&"}}'],
  ['{"accessGrantId":"a-1"} {"accessGrantId":"b-2"}', '{"accessGrantId":"*-1"} {"accessGrantId":"*-2"}'],
  ['{\\"accessGrantId\\":\\"12345678\\"}', '{\\"accessGrantId\\":\\"****5678\\"}'],
  ['nothing to hide', 'nothing to hide'],
])('the log line %s becomes %s', (message, masked) => {
  expect(doCensoredAccessGrantId({ message })).toBe(masked);
});
