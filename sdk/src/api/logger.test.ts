/*
 * Checks what reaches log subscribers and the console. `hear` silences the console, subscribes,
 * runs the given write and returns the entries received.
 */
import { type DebugEntry, Debugger } from './Debugger';
import { LOG } from './logger';

function hear(write: () => void) {
  jest.spyOn(console, 'log').mockImplementation();
  const entries: DebugEntry[] = [];
  const { unsubscribe } = Debugger((entry) => entries.push(entry));
  write();
  unsubscribe();
  // Sent after unsubscribing, so an entry for it would break the expected results.
  LOG.info('too late');
  return entries;
}

it('reaches every subscriber, also behind one that throws', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  // Subscribed before `hear` subscribes, so the throwing listener is already there when the entry
  // is sent.
  const broken = Debugger(() => {
    throw new Error('Host fault');
  });
  expect(hear(() => LOG.error({ error: new Error('Refused') }, 'Refresh Token Error'))).toEqual([
    { type: 'error', message: '{"error":{"message":"Refused"}} Refresh Token Error' },
  ]);
  broken.unsubscribe();
});

it.each([
  ['in development', true, 2],
  ['not in a release', false, 0],
])('prints to the console %s, and tells subscribers either way', (_name, isDev, printed) => {
  jest.replaceProperty(globalThis as unknown as { __DEV__: boolean }, '__DEV__', isDev);
  expect(hear(() => LOG.info('Confirmation 5000011'))).toHaveLength(1);
  expect(console.log).toHaveBeenCalledTimes(printed);
});

it('hides secrets at any depth and survives a record that holds itself', () => {
  const circle: Record<string, unknown> = {};
  circle.self = circle;
  const [{ message }] = hear(() =>
    LOG.info({ keys: [{ keyId: 'short' }], accessGrantId: 'grant-500001' }, circle),
  );
  // 'short' has at most eight characters and is masked whole, while 'grant-500001' keeps its last
  // four. The circular record cannot become JSON and falls back to `String`.
  expect(message).toBe('{"keys":[{"keyId":"****"}],"accessGrantId":"****0001"} [object Object]');
});
