/*
 * Runs the Seos lock service against a simulated phone and resort. Some tests let the sandbox
 * answer, others emit the reader's events by hand to control the payload and its timing. They
 * cover the reading of answers, the doors that must stay shut, the wallet's suppression and the
 * checks made before opening.
 */
import { SeosAPI } from '../../../../platform/lockStack';
import { emitStackEvent } from '../../../../platform/lockStack/events';
import { missingStack } from '../../../../platform/lockStack/missingStack';
import { PassPresentationSuppression } from '../../../../platform/passSuppression';
import * as system from '../../../../platform/system';
import { resort } from '../../../../sandbox/resort.ts';
import { type Phone, startPhone, startSdk, startWithKey } from '../../testing/phone';
import { SeosLockService } from './SeosLockService';
import { SeosStatusHandler } from './SeosStatusHandler';

const ids = { accessGrantId: 'g', userId: 'u' };

let phone: Phone;
beforeEach(() => {
  phone = startPhone();
});

/**
 * Turns both endings into a string, so a rejected attempt can be compared like a successful one.
 */
const open = () =>
  new SeosLockService().openLock().then(
    ({ status }) => status,
    ({ status, data }) => `${status}: ${data.message}`,
  );

/**
 * Both checks are mocked together, so the code under test cannot see two platforms or none.
 */
function takeFor(name: 'ios' | 'android') {
  jest.spyOn(system, 'isAndroid').mockReturnValue(name === 'android');
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'ios');
}

// Characters five and six decide: `00000142` gives 01 and opens, `00004a` is raised to 4A.
// `000030` has an unlisted code and `01010` is too short, so both end as Unknown.
it.each([
  ['00000142', 'SUCCESS'],
  ['0000104A', 'SUCCESS'],
  ['0000014', 'SUCCESS'],
  ['00004240', 'FAIL: Key has expired'],
  ['00004a', 'FAIL: Key blocked because of door battery level'],
  ['000030', 'FAIL: Unknown'],
  ['01010', 'FAIL: Unknown'],
  [undefined, 'FAIL: Unknown'],
])('reads the reader’s answer %s as %s, however soon it comes', async (payload, result) => {
  // The event fires inside `SetMobileKey` itself, so this passes only if the listeners are added
  // before that call.
  jest
    .spyOn(SeosAPI, 'SetMobileKey')
    .mockImplementation(() => emitStackEvent('SeosReaderConnectionClosed', payload));
  expect(await open()).toBe(result);
});

it.each([
  ['android', 'SUCCESS', 'MobileKeysOpeningStatusTypeSuccess'],
  ['ios', 'MobileKeysOpeningStatusTypeSuccess', 'SUCCESS'],
] as const)('on %s knows only its own name for success', (name, own, other) => {
  takeFor(name);
  const handler = new SeosStatusHandler();
  expect(handler.getReaderStatus(own)).toEqual({ status: 'SUCCESS' });
  expect(handler.getReaderStatus(other)).toEqual({ status: 'ERROR', errorType: other });
});

// A row holds a name, a change to make after the key exists, and a text that the failure must
// contain.
it.each<[string, () => unknown, string]>([
  [
    'another room’s door',
    () => Object.assign(resort.access.phone, { place: '815' }),
    'Key has no access to this room Wrong room',
  ],
  [
    'the door after check-out',
    () => Object.assign(resort.stays[0].record, { status: 'CHECKEDOUT' }),
    'Key has expired',
  ],
  ['a door without a key', () => phone.secrets.clear(), 'MobileKeysOpeningStatusTypeMobileKeyNotFound'],
  [
    'a real door without the vendor’s kit',
    () => jest.spyOn(SeosAPI, 'SetMobileKey').mockImplementation(missingStack.SetMobileKey),
    'not part of this build',
  ],
])('does not open %s', async (_name, arrange, text) => {
  await startWithKey();
  arrange();
  expect(await open()).toMatch(new RegExp(`^FAIL: .*${text}`));
  // The error alone is not enough: the simulated resort must also have recorded no opened door.
  expect(resort.access.openedDoors).toEqual([]);
});

it('gives the wallet back once per attempt, also when another service stops it', async () => {
  const suppress = jest.spyOn(PassPresentationSuppression, 'SuppressWallet');
  const lift = jest.spyOn(PassPresentationSuppression, 'UnSuppressWallet');
  const settled = jest.fn();
  open().then(settled);
  // Two fresh instances stop an attempt they did not start. The first stop clears the shared flag,
  // so the second finds nothing to lift and the count stays at 1.
  new SeosLockService().stopOpeningLock();
  new SeosLockService().stopOpeningLock();
  expect(lift).toHaveBeenCalledTimes(1);

  const next = open();
  emitStackEvent('SeosReaderConnectionFailed', 'TIMED_OUT');
  expect(await next).toBe('FAIL: TIMED_OUT');
  // The failed second attempt adds one suppression and one lift, which makes two of each.
  expect([suppress.mock.calls.length, lift.mock.calls.length]).toEqual([2, 2]);
  // The first stop removed the listeners of the first attempt, so its promise stays pending.
  expect(settled).not.toHaveBeenCalled();
  // The failure was emitted by hand, and the service does not stop the stack on a failure, so the
  // test does.
  SeosAPI.StopOpeningLock();
});

it.each(['ios', 'android'] as const)(
  'on %s looks at Bluetooth before it asks for permissions',
  async (name) => {
    // Runs for both systems because the Bluetooth state comes from a different source on each.
    takeFor(name);
    phone.setBluetooth('PoweredOff');
    await expect(new SeosLockService().initialize(ids)).rejects.toThrow('Bluetooth is not available');
    expect(phone.permission).not.toHaveBeenCalled();
  },
);

it('waits for the system’s first word on Bluetooth', async () => {
  phone.setBluetooth('Unknown');
  // The state settles after 10 ms, while `initialize` is already waiting for it.
  setTimeout(() => phone.setBluetooth('PoweredOn'), 10);
  expect(await new SeosLockService().initialize(ids)).toBe(true);
});

it('needs the permissions where the system has them', async () => {
  phone.permission.mockResolvedValueOnce('denied').mockResolvedValueOnce('unavailable');
  await expect(new SeosLockService().initialize(ids)).rejects.toThrow('Required permissions are not set');
  expect(await new SeosLockService().initialize(ids)).toBe(true);
});

// The SDK is started without creating a key. The empty credential list shows that preparing did
// not quietly request one from the backend.
it('prepares no key that the phone does not hold', async () => {
  const lock = new SeosLockService();
  await lock.initialize(await startSdk());
  await expect(lock.prepareLock()).rejects.toThrow('Cached mobile key is not available');
  expect(resort.access.credentials).toEqual([]);
});
