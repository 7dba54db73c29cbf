import { createRemoteConfig } from './index';

it('tells which values have changed, and of an outage once', async () => {
  jest.useFakeTimers();
  const answers = ['{"a":"1","b":"1"}', '{"a":"1","b":"1"}', '{"a":"2","c":"1"}', '<html>', '<html>'];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(answers.shift()));
  const remoteConfig = createRemoteConfig('https://example.com', ['a']);
  await remoteConfig.fetch();
  await remoteConfig.activate();

  const listener = jest.fn();
  const stop = remoteConfig.onUpdate(listener);
  await jest.advanceTimersByTimeAsync(4 * 60_000);
  stop();
  expect(listener.mock.calls).toEqual([
    [{ changedKeys: ['a', 'b', 'c'] }],
    [{ error: expect.any(SyntaxError) }],
  ]);
  expect(remoteConfig.getAll()).toEqual({ a: '1', b: '1' });
  await remoteConfig.activate();
  expect(remoteConfig.getAll()).toEqual({ a: '2', c: '1' });
  jest.useRealTimers();
});

it('reports every parameter at first, since an earlier run may have saved what is withdrawn by now', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  const remoteConfig = createRemoteConfig('https://example.com', ['a', 'b']);
  expect(remoteConfig.getAll()).toBeNull();
  const listener = jest.fn(() => void remoteConfig.activate());
  const stop = remoteConfig.onUpdate(listener);
  await jest.advanceTimersByTimeAsync(3 * 60_000);
  stop();
  expect(listener.mock.calls).toEqual([[{ changedKeys: ['a', 'b'] }]]);
  expect(remoteConfig.getAll()).toEqual({});
  jest.useRealTimers();
});

it.each([
  [1, { a: '1' }],
  [2, null],
])('after %i dead connections has the values %j', async (resets, values) => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"a":"1"}'));
  for (let count = 0; count < resets; count++) fetch.mockRejectedValueOnce(new Error('Connection reset'));
  const remoteConfig = createRemoteConfig('https://example.com', ['a']);
  await remoteConfig.fetch().catch(() => {});
  await remoteConfig.activate();
  expect(remoteConfig.getAll()).toEqual(values);
});
