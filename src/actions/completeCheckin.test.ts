/*
 * Drives completeCheckin against the sandbox resort, with faults set per route, and checks how the
 * attempt ends together with how many check-in requests went out. Each test starts signed in and
 * with faked timers; complete dispatches the action, lets a minute of faked time pass and returns
 * the final status. The first table covers first attempts and the second one repeats after an
 * earlier outcome. The two tests at the end look at guests for whom no check-in is sent.
 */
import { resort } from '../../sandbox/resort.ts';
import type { CheckinEnding } from '../app/records/checkin';
import type { AdmittedStay } from '../app/records/reservation';
import { getStore } from '../app/store/StoreHolder';
import { received, startSignedIn, turn } from '../testing/actions';
import { completeCheckin } from './completeCheckin';

const VALIDATION = 'GET /gateway/checkin/v3.1/validation';
const CHECKIN = 'POST /integration/api/checkin/v1/reservation';
const UPDATE = 'PUT /gateway/checkin/v3.1/reservation/update';
const STAYS = 'GET /integration/usercontent/reservation';

const paid = { reservation_id: '500002', confirmation_id: '5000021' } as AdmittedStay;
const registered: AdmittedStay = { ...paid, preCheckinComplete: true };
/**
 * With isCheckinAble false, a room number decides the path: the action takes that room through the
 * update route and sends no check-in.
 */
const hasRoom = { status: 200, body: { isCheckinAble: false, roomNumber: '77' } };

beforeEach(() => {
  startSignedIn();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
});
afterEach(() => jest.useRealTimers());

async function complete(stay: AdmittedStay, earlier?: 'accepted' | 'unknown') {
  // Awaited only after the clock has moved: a wait on a faked timer inside the action would
  // otherwise never end.
  const ending = getStore().dispatch(completeCheckin(stay, earlier));
  await jest.advanceTimersByTimeAsync(60_000);
  return (await ending).status;
}
const checkins = async () => (await received('/integration/api/checkin')).length;

type Faults = Record<string, object>;

// The columns after the faults are the expected status and the number of check-ins sent. A
// registered stay skips validation, so a validation that fails does not stop it. A lost answer
// gives the verdict 'unknown', but reading the stay afterwards finds the guest in house.
it.each<[string, AdmittedStay, Faults, CheckinEnding['status'], number]>([
  ['a paid stay', paid, {}, 'inHouse', 1],
  ['a registered stay', registered, { [VALIDATION]: { status: 500 } }, 'inHouse', 1],
  ['no verdict', paid, { [VALIDATION]: { status: 500 } }, 'unknown', 0],
  [
    'a verdict against it',
    paid,
    { [VALIDATION]: { status: 200, body: { status: 'error' } } },
    'notAvailable',
    0,
  ],
  ['a check-in that fails', registered, { [CHECKIN]: { status: 500 } }, 'unknown', 1],
  ['a check-in whose answer is lost', registered, { [CHECKIN]: { drop: 'answer' } }, 'inHouse', 1],
  ['a refusal', registered, { [CHECKIN]: { status: 200, body: { success: false } } }, 'refused', 1],
  ['a stay that cannot be read', registered, { [STAYS]: { status: 404 } }, 'accepted', 1],
  ['a stay that is read slowly', registered, { [STAYS]: { delay: 16_000, times: 1 } }, 'accepted', 1],
  ['a room that cannot be taken', paid, { [VALIDATION]: hasRoom, [UPDATE]: { status: 500 } }, 'unknown', 0],
])('%s', async (_name, stay, faults, ending, sent) => {
  for (const [route, change] of Object.entries(faults)) await turn(route, change);
  expect(await complete(stay)).toBe(ending);
  expect(await checkins()).toBe(sent);
});

it.each<[string, 'accepted' | 'unknown', string, Faults, CheckinEnding['status'], number]>([
  ['is sent when the first one has not arrived', 'unknown', 'RESERVED', {}, 'inHouse', 1],
  ['is not sent when the first one has', 'unknown', 'INHOUSE', {}, 'inHouse', 0],
  ['is not sent while nobody knows', 'unknown', 'INHOUSE', { [STAYS]: { status: 404 } }, 'unknown', 0],
  ['is not sent after one that was accepted', 'accepted', 'RESERVED', {}, 'roomNotReady', 0],
])('a second check-in %s', async (_name, earlier, status, faults, ending, sent) => {
  // After 'unknown' the stay is read before anything is sent, so the status set here decides
  // whether a check-in follows. After 'accepted' none is sent, and a stay still RESERVED ends as
  // 'roomNotReady'.
  Object.assign(resort.findStay(registered.reservation_id)?.record ?? {}, { status });
  for (const [route, change] of Object.entries(faults)) await turn(route, change);
  expect(await complete(registered, earlier)).toBe(ending);
  expect(await checkins()).toBe(sent);
});

it('a guest who cannot check in waits for one read of her stays', async () => {
  await turn(VALIDATION, { status: 200, body: { isCheckinAble: false } });
  expect(await complete(paid)).toBe('notAvailable');
  expect(await received('/integration/usercontent')).toHaveLength(1);
});

it('a paid stay that the desk has checked in needs no other check-in', async () => {
  Object.assign(resort.findStay(paid.reservation_id)?.record ?? {}, { status: 'INHOUSE', room_number: '77' });
  expect(await complete(paid)).toBe('inHouse');
  // The one gateway request is the validation; a second would mean that the room update was sent
  // as well.
  expect([await checkins(), await received('/gateway/checkin')]).toMatchObject([0, { length: 1 }]);
});
