/*
 * Runs `useLock` inside its event and reservation providers against a simulated phone and resort.
 * The tests build a fixture with `holdLock`, set the phone's place, Bluetooth or permission, start
 * an attempt and move the fake clock with `pass`. They then compare the status, the error count,
 * the reports to the host and the way the caller's promise settled.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { SeosAPI } from '../../../../../platform/lockStack';
import { resort } from '../../../../../sandbox/resort.ts';
import { type Phone, startPhone, startWithKey } from '../../../testing/phone';
import { MobileKeyEventsProvider } from '../providers/events';
import { ReservationDataProvider } from '../providers/reservationData';
import { useLock } from './useLock';

let phone: Phone;
beforeEach(() => {
  // These three stay real so that work queued through them still runs while the test holds the
  // timers.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  phone = startPhone();
});
afterEach(() => jest.useRealTimers());

/**
 * The async form lets promise callbacks run between timers, and `act` applies the state updates
 * they cause.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/**
 * A fulfilled attempt adds its text to `outcomes` and a rejected one adds `{ failure }`, so an
 * array that is still empty means the promise has not settled.
 */
async function holdLock() {
  const ids = await startWithKey();
  const host = { onError: jest.fn(), onSuccess: jest.fn() };
  const wrapper = ({ children }: PropsWithChildren) => (
    <MobileKeyEventsProvider {...host}>
      <ReservationDataProvider {...ids}>{children}</ReservationDataProvider>
    </MobileKeyEventsProvider>
  );
  const { result, unmount } = await renderHook(() => useLock(), { wrapper });
  const outcomes: unknown[] = [];
  return {
    host,
    result,
    unmount,
    outcomes,
    // `void` drops the promise, so `act` does not wait for the attempt to end and a test can
    // change the phone while it runs.
    open: () =>
      act(
        async () =>
          void result.current.openLocker().then(
            (text) => outcomes.push(text),
            (failure) => outcomes.push({ failure }),
          ),
      ),
    state: () => [result.current.status, result.current.errorCount],
    reported: () => host.onError.mock.calls.map(([{ type }]) => type),
  };
}

it('keeps looking until the phone is at the door, and tells the host once', async () => {
  const lock = await holdLock();
  resort.access.phone.place = 'outOfReach';
  await lock.open();
  await pass(5000);
  expect(lock.state()).toEqual(['UNLOCKING', 0]);
  resort.access.phone.place = 'ownDoor';
  await pass(5000);
  expect(lock.state()).toEqual(['UNLOCKED', 0]);
  expect([lock.outcomes, resort.access.openedDoors]).toEqual([['unlocked!'], ['1204']]);
  expect(lock.host.onSuccess).toHaveBeenCalledTimes(1);
});

it('counts and reports each refusal', async () => {
  const lock = await holdLock();
  resort.access.phone.place = 'wrongDoor';
  for (let tries = 0; tries < 3; tries++) {
    await lock.open();
    await pass(2000);
  }
  // The hook passes this object on unchanged. It is not an `Error`, so it yields no stack, and
  // `toEqual` ignores a `stacktrace` that is undefined.
  const failure = { status: 'FAIL', data: new Error('Key has no access to this room Wrong room') };
  expect(lock.state()).toEqual(['ERROR', 3]);
  expect(lock.host.onError.mock.calls).toEqual(
    Array(3).fill([{ type: 'OPEN_LOCK_FAILURE', error: failure }]),
  );
  expect(lock.outcomes[2]).toEqual({ failure });
});

// In the first row the preparation already rejects, before the hook looks at Bluetooth itself. In
// the second the stack claims Bluetooth is on, so the hook's own check fails the attempt, and the
// caller gets the bare string.
it.each([
  ['the service', false, 'OPEN_LOCK_FAILURE', new Error('Bluetooth is not available')],
  ['the hook alone', true, 'BLE_FAILURE', 'Bluetooth is not enabled or not supported.'],
])('reports once when %s finds Bluetooth off', async (_who, stackSaysOn, type, failure) => {
  phone.setBluetooth('PoweredOff');
  jest.spyOn(SeosAPI, 'deviceHasBluetoothTurnedOn').mockResolvedValue(stackSaysOn);
  const lock = await holdLock();
  await lock.open();
  await pass(2000);
  expect([lock.state(), lock.reported(), lock.outcomes]).toEqual([['ERROR', 1], [type], [{ failure }]]);
});

it('ends the attempt when Bluetooth goes off', async () => {
  const lock = await holdLock();
  await lock.open();
  await act(async () => phone.setBluetooth('PoweredOff'));
  await pass(2000);
  // The hook's effect reports the loss and clears the attempt, so the promise of `openLocker`
  // never settles and `outcomes` stays empty.
  expect([lock.state(), lock.reported(), lock.outcomes]).toEqual([['ERROR', 1], ['BLE_FAILURE'], []]);
});

describe.each(['granted', 'denied', 'at once'] as const)('with the permission %s', (answer) => {
  it.each(['cancelled', 'closed'])(
    'an attempt that was %s opens nothing and reports nothing',
    async (end) => {
      const lock = await holdLock();
      // The answer comes after 3000 ms, so the attempt is ended while the prompt is still open.
      // 'at once' keeps the fixture's own answer.
      if (answer !== 'at once')
        phone.permission.mockImplementation(() => new Promise((say) => setTimeout(say, 3000, answer)));
      await lock.open();
      if (end === 'closed') await lock.unmount();
      else await act(async () => lock.result.current.cancelOpenLocker());
      // Runs well past the late answer, so anything that the ended attempt still did would show up
      // below.
      await pass(10_000);
      expect([resort.access.openedDoors, lock.reported(), lock.outcomes]).toEqual([[], [], []]);
      if (end === 'cancelled') expect(lock.state()).toEqual(['LOCKED', 0]);
    },
  );
});

it('neither reports nor counts a failed preparation', async () => {
  const lock = await holdLock();
  // The preparation is still pending after one second and times out within the next sixty; only
  // its caller hears of it.
  resort.access.phone.isSilent = true;
  const failed = jest.fn();
  await act(async () => void lock.result.current.prepareLock().catch(failed));
  await pass(1000);
  expect(lock.result.current.loadingPrepareLock).toBe(true);
  await pass(60_000);
  expect(failed).toHaveBeenCalledWith(new Error('Mobile key Timeout'));
  expect([lock.result.current.loadingPrepareLock, lock.state(), lock.reported()]).toEqual([
    false,
    ['LOCKED', 0],
    [],
  ]);
});
