/*
 * Checks how reservations are read, shared, queued and stored, and how `verifyCheckin` polls on
 * top of those reads. The tests act on the real store and a simulated resort: they alter the
 * resort or, through `turn`, its answers, dispatch a read, then compare the state with the number
 * of requests received. That number matters as much as the state, since it shows whether calls
 * were joined, queued or dropped. The read queue and the alert pause live in module variables of
 * `reservations.ts`, outside the store, so they can outlast a test.
 */
import { showAlert } from '../../platform/alert';
import { resort } from '../../sandbox/resort.ts';
import { SIGNED_OUT } from '../app/constants/ownActionTypes';
import { getStore } from '../app/store/StoreHolder';
import { jane, received, startSignedIn, testActions, turn } from '../testing/actions';
import { checkinReservation } from './checkin';
import { fetchHomeService, updateFromConfirmation, updateLoadReservation } from './home';
import { fetchHomeServiceAndReservation, getReservation, verifyCheckin } from './reservations';

jest.mock('../../platform/alert', () => ({ showAlert: jest.fn() }));
const alert = jest.mocked(showAlert);
// Pressing the first button closes the alert for the code under test, which resets
// `alertOpenUntil`. Otherwise the pause of 30 seconds could swallow an alert that a later test
// expects.
afterEach(() => {
  for (const [, , buttons] of alert.mock.calls) buttons?.[0].onPress?.();
  alert.mockClear();
});

const RESERVATIONS = 'GET /integration/usercontent/reservation';
const home = () => getStore().getState().home;
/**
 * Undefined until a list has been stored, which tells "not read yet" from an empty list.
 */
const ids = () => home().homeReservations?.room_reservations?.map((stay) => stay.reservation_id);
const read = (options?: Parameters<typeof getReservation>[2]) =>
  getStore().dispatch(getReservation(jane.playerId, jane.access_token, options));
const requests = async () => (await received('/integration/usercontent')).length;

testActions([
  {
    name: 'getReservation',
    // Both flags start out true and have to be cleared on success and on failure alike.
    // `isFromConfirmation` is only cleared because the read itself is made with
    // `fromConfirmation`.
    action: () => getReservation(jane.playerId, '', { showLoader: true, fromConfirmation: true }),
    route: RESERVATIONS,
    state: { home: { isFromConfirmation: true, isLoadReservation: true } },
    answered: [
      'home.homeReservations',
      'digitalKey.listDigitalKey',
      'home.isFromConfirmation',
      'home.isLoadReservation',
    ],
    failed: ['home.isFromConfirmation', 'home.isLoadReservation'],
  },
  {
    name: 'fetchHomeService',
    action: fetchHomeService,
    route: 'POST /content-system',
    overlay: false,
    answered: ['home.homeAction'],
    failed: ['home.hasHomeFailed'],
    storedOnFailure: { home: { homeAction: null, hasHomeFailed: true } },
  },
]);

describe('the reservations', () => {
  // `void` discards the result of `startSignedIn`, so the hook returns nothing to Jest.
  beforeEach(() => void startSignedIn());

  // Only the first request is slowed down, so its answer for the former property arrives after the
  // second one. It must be dropped, and the list must read the same before and after it.
  it('are those of the property chosen last, whatever answer comes last', async () => {
    await turn(RESERVATIONS, { delay: 50, times: 1 });
    const first = read();
    getStore().dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: { siteCode: 'MCR', siteId: '2' } });
    await read();
    expect(ids()).toEqual(['600001', '600002']);
    await first;
    expect(ids()).toEqual(['600001', '600002']);
  });

  // Five calls make two requests. The two plain reads end at once without waiting for the one
  // under way, hence no list yet. Both `fromConfirmation` reads share a single follow-up, which is
  // sent after the stay has changed and so brings the new status.
  it('are read once by two who ask at a time, and again after a check-in or check-out', async () => {
    const first = read();
    await Promise.all([read(), read()]);
    expect(ids()).toBeUndefined();
    getStore().dispatch(updateFromConfirmation(true));
    const again = read({ fromConfirmation: true });
    resort.stays[1].record.status = 'INHOUSE';
    await Promise.all([first, again, read({ fromConfirmation: true })]);
    expect(await requests()).toBe(2);
    expect(home().homeReservations?.room_reservations?.[1].status).toBe('INHOUSE');
    expect(home().isFromConfirmation).toBe(false);
  });

  // `endRead` does nothing while another read is queued, so the end of the first read must leave
  // the flag up.
  it('count as loading until the last read has ended', async () => {
    getStore().dispatch(updateLoadReservation(true));
    const first = read();
    const again = read({ isAfresh: true });
    await first;
    expect(home().isLoadReservation).toBe(true);
    await again;
    expect([await requests(), home().isLoadReservation]).toEqual([2, false]);
  });

  // Signing out discards both the answer under way and the queued read. The last `read` is stopped
  // before sending, as nobody is signed in, so the count stays at 1.
  it('are not read again for a guest who has left', async () => {
    const first = read();
    const again = read({ fromConfirmation: true });
    getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
    await Promise.all([first, again]);
    expect(await requests()).toBe(1);
    expect(home().homeReservations).toBeNull();
    await read();
    expect(await requests()).toBe(1);
  });

  // The last column counts alerts after two failed reads in a row. A 503 gives one, because the
  // second falls within the pause; a 403, a refusal and an unreadable answer give none.
  it.each([
    ['the service is out of order', { status: 503 }, 1],
    ['the guest has no right', { status: 403 }, 0],
    ['the answer is an error', { status: 200, body: { status: 'error' } }, 0],
    ['the answer is no JSON', { garbage: true }, 0],
  ])('and the key cards stay when %s', async (_case, change, alerts) => {
    // This good read fills the list and the key cards first. `toBe` below then checks that the
    // failures did not even replace the `digitalKey` object.
    await read();
    const { digitalKey } = getStore().getState();
    await turn(RESERVATIONS, change);
    getStore().dispatch(updateLoadReservation(true));
    await read({ showLoader: true });
    await read();
    expect(ids()).toHaveLength(3);
    expect(getStore().getState().digitalKey).toBe(digitalKey);
    expect(home().isLoadReservation).toBe(false);
    expect(alert).toHaveBeenCalledTimes(alerts);
  });

  // The answer lacks `room_reservations` altogether. That is still a valid answer, so it has to
  // clear the earlier key card, unlike a failed read.
  it('without rooms leave no key cards', async () => {
    await read();
    expect(getStore().getState().digitalKey.listDigitalKey).toHaveLength(1);
    resort.stays = [];
    await turn(RESERVATIONS, { status: 200, body: { dining_reservations: [] } });
    await read();
    expect(getStore().getState().digitalKey.listDigitalKey).toEqual([]);
  });

  it('are left out while nobody is signed in', async () => {
    await getStore().dispatch(fetchHomeServiceAndReservation({ status: false }));
    expect(await requests()).toBe(0);
  });
});

describe('after a check-in the app', () => {
  const start = () => {
    startSignedIn();
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  };
  afterEach(() => jest.useRealTimers());

  // Looks are 3 seconds apart and the first comes at once: the second is at 3000 ms, and the
  // fifth, after four pauses, at 12,000 ms. A stay absent from an answered list ends the polling
  // at the first look.
  it.each([
    ['finds the stay in house at the second look', '500002', 3000, 2, true],
    ['gives up after five looks', '500003', 12_000, 5, false],
    ['does not wait for a stay that is not there', '1', 0, 1, false],
  ])('%s', async (_case, reservation_id, time, looks, isInHouse) => {
    start();
    const { dispatch } = getStore();
    // Only this stay is really checked in. The one in the second row never gets in house, so its
    // polling uses up the five attempts.
    const isDue = reservation_id === '500002';
    if (isDue)
      await dispatch(checkinReservation({ playerId: jane.playerId, reservationId: reservation_id }, ''));
    const outcome = dispatch(verifyCheckin({ reservation_id }, 5));
    await jest.advanceTimersByTimeAsync(time);
    const data = isInHouse ? { reservation_id } : 'not ready';
    expect(await outcome).toMatchObject({ status: isInHouse, data });
    expect(await requests()).toBe(looks);
  });

  // A failed read leaves the same list object in the store, and `verifyCheckin` goes by that
  // identity. Without the second row, an old list that contains the stay could pass for a fresh
  // "not ready".
  it.each([
    ['no list', false],
    ['the list from before', true],
  ])('takes failed reads for no answer when it holds %s', async (_case, isHeld) => {
    start();
    const { dispatch } = getStore();
    if (isHeld) await read();
    await turn('GET /integration', { drop: 'request' });
    const outcome = dispatch(verifyCheckin({ reservation_id: '500002' }, 5));
    await jest.advanceTimersByTimeAsync(60_000);
    expect(await outcome).toEqual({ status: false, data: 'unknown' });
  });

  // The read is given up after 20 seconds, more than the 15 that count as slow, so polling stops
  // with four attempts left.
  it('does not ask a silent service again', async () => {
    start();
    await turn('GET /integration', { delay: 500_000 });
    const outcome = getStore().dispatch(verifyCheckin({ reservation_id: '500002' }, 5));
    await jest.advanceTimersByTimeAsync(20_000);
    expect(await outcome).toEqual({ status: false, data: 'unknown' });
    expect(await requests()).toBe(1);
  });
});

// The fields override those of the record below, where `confirmation_id` is empty. An own number
// is kept; otherwise the external one is used, or the reservation's id for "Open Table", and
// another engine leaves it empty.
it.each<[object, string]>([
  [{ confirmation_id: 'own' }, 'own'],
  [{}, 'external'],
  [{ booking_engine: 'Open Table' }, 'reservation'],
  [{ booking_engine: 'Other' }, ''],
])('%j is stored with the confirmation number "%s"', async (fields, number) => {
  startSignedIn();
  const record = {
    reservation_id: 'reservation',
    external_reservation_id: 'external',
    confirmation_id: '',
    ...fields,
  };
  await turn('GET /integration', { status: 200, body: { dining_reservations: [record] } });
  await getStore().dispatch(getReservation(jane.playerId));
  expect(getStore().getState().home.homeReservations?.dining_reservations?.[0].confirmation_id).toBe(number);
});
