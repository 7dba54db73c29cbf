/*
 * Checks the rules that turn a stay's list of shared guests into what the share sheet shows. One
 * table runs each list through the badge, row, room-for-another and header functions together, so
 * that a change to one that contradicts the others shows up. The remaining tests cover the arrival
 * day, after which an invitation can no longer be opened.
 */
import type { SharedGuest } from '../../../app/records/shareWith';
import { startSignedIn } from '../../../testing/actions';
import {
  canAddGuest,
  getReplaceStatusSharewith,
  getTextHeaderSharewith,
  isPastCheckInDay,
  isRowDisabled,
} from './guestRules';

const listed = { link: null };
const pending = { keyStatus: 'PENDING', link: 'link' };
const issued = { keyStatus: 'Issued' };
/**
 * Both flags are booleans, so the badge follows them; without them the raw "revoked" is shown.
 */
const switchedOff = { keyStatus: 'revoked', isFrontDeskRevoked: false, isUIDisabled: false };
const takenBack = { ...switchedOff, isFrontDeskRevoked: true, link: 'link' };

// A row is its badge; ">" marks one that can be opened.
it.each<[string, SharedGuest[], string[], boolean, string | null]>([
  ['nobody', [], [], true, 'add'],
  ['listed guests', [listed, listed], ['>', '>'], true, 'add or select'],
  ['a full room', [listed, listed, listed], ['>', '>', '>'], false, 'select'],
  ['a guest with a link and no key', [{ link: 'link' }], ['>'], false, 'add or select'],
  ['an invitation', [pending, listed], ['PENDING>', ''], false, 'select'],
  ['a key', [issued, listed], ['Active', ''], false, null],
  ['a key that its holder switched off', [switchedOff], ['Active'], false, null],
  ['a key that the front desk took back', [takenBack], [''], true, 'add or select'],
  [
    'a key that was revoked by nobody known',
    [{ keyStatus: 'revoked' }],
    ['revoked>'],
    false,
    'add or select',
  ],
])('lists %s', (_, guests, rows, canAdd, task) => {
  const row = (guest: SharedGuest) =>
    getReplaceStatusSharewith(guest) + (isRowDisabled(guest, guests, false) ? '' : '>');
  expect([guests.map(row), canAddGuest(guests), getTextHeaderSharewith(guests, false)]).toEqual([
    rows,
    canAdd,
    task,
  ]);
});

it('closes an invitation after the day of arrival', () => {
  expect(isRowDisabled(pending, [pending], true)).toBe(true);
});

// The instants lie a minute apart: 06:59 UTC is still June 10 for the property, 07:00 UTC is its
// midnight.
it.each([
  ['2026-06-11T06:59:00Z', false],
  ['2026-06-11T07:00:00Z', true],
])("ends that day by the property's clock: %s", (now, isPast) => {
  startSignedIn();
  jest.useFakeTimers({ now: new Date(now) });
  expect(isPastCheckInDay({ reservation_id: '1', check_in_date: '2026-06-10T15:00:00' })).toBe(isPast);
  jest.useRealTimers();
});
