/*
 * Runs the crash log and remote settings against the real Firebase library with a fake native
 * side. Each fake operation records its name and arguments in `mockCalls`, which the tests then
 * search. The list is never emptied, so the checks look for a matching entry and not for an exact
 * list.
 */
import { waitFor } from '@testing-library/react-native';
import { countFailure, logToCrashReport, reportToCrashReport } from '../crashLog';
import { createRemoteConfig } from '../remoteConfig';

// The real library runs; only its native side is mocked.
const mockCalls: unknown[][] = [];
// Jest hoists this above the imports, so the factory may only use outside variables whose names
// start with `mock`. `mockCalls` is touched only once an operation runs, when it already exists.
jest.mock('react-native/Libraries/TurboModule/TurboModuleRegistry', () => {
  const registry = jest.requireActual('react-native/Libraries/TurboModule/TurboModuleRegistry');
  const config = (values: object) => ({
    values,
    fetchTimeout: 60,
    minimumFetchInterval: 43_200,
    lastFetchTime: 0,
  });
  const constants = {
    NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
    FIREBASE_RAW_JSON: '{}',
    ...config({}),
  };
  // Every operation resolves to the same shape, but only `activate` brings a value for `flags`.
  // That is why `getAll` must still give null after `fetch` alone.
  const operation =
    (name: string) =>
    async (...values: unknown[]) => {
      mockCalls.push([name, ...values]);
      return {
        result: true,
        constants: config(name === 'activate' ? { flags: { value: '{}', source: 'remote' } } : {}),
      };
    };
  const names = [
    'log',
    'recordErrorPromise',
    'logEvent',
    'fetch',
    'activate',
    'setConfigSettings',
    'eventsNotifyReady',
    'eventsAddListener',
    'addListener',
    'removeListeners',
  ];
  const native = {
    getConstants: () => constants,
    ...Object.fromEntries(names.map((name) => [name, operation(name)])),
  };
  // All modules with "RNFB" in their name share one fake; other names go to the real registry.
  const get = (name: string) => (name.includes('RNFB') ? native : registry.get(name));
  return { get, getEnforcing: (name: string) => get(name) ?? native };
});

it('reads the remote settings from Firebase where it is linked, as often as the app asks', async () => {
  const fetch = jest.spyOn(globalThis, 'fetch');
  const remoteConfig = createRemoteConfig('https://example.com', ['flags']);
  await remoteConfig.fetch();
  expect(remoteConfig.getAll()).toBeNull();
  await remoteConfig.activate();
  expect(remoteConfig.getAll()).toEqual({ flags: '{}' });
  expect(mockCalls).toContainEqual([
    'setConfigSettings',
    '[DEFAULT]',
    expect.objectContaining({ minimumFetchInterval: 0 }),
  ]);
  // An address was passed in, but with Firebase linked it must stay unused.
  expect(fetch).not.toHaveBeenCalled();
});

it('hands lines for a crash report, survived errors and counted failures to it', async () => {
  logToCrashReport('my_account');
  reportToCrashReport(new Error('Not drawn'));
  expect(await countFailure('General_Error', { Linking_open: { message: 'No app' } })).toBe(true);
  expect(mockCalls).toContainEqual(['log', 'my_account']);
  // The library parses the stack first.
  const error = expect.objectContaining({ message: 'Not drawn' });
  await waitFor(() => expect(mockCalls).toContainEqual(['recordErrorPromise', error]));
  // The nested object arrives as JSON text, since `countFailure` turns each detail into a string.
  expect(mockCalls).toContainEqual(['logEvent', 'General_Error', { Linking_open: '{"message":"No app"}' }]);
});
