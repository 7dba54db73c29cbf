import { readHttp, sendHttp, TimedOut } from './index';

/** Answers begin and never end. Returns how often something was sent. */
function stall() {
  const stalled = async (_url: unknown, { signal }: RequestInit = {}) => {
    const text = () => new Promise((_, reject) => signal?.addEventListener('abort', () => reject('stopped')));
    return { status: 200, text } as Response;
  };
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation(stalled);
  return () => fetch.mock.calls.length;
}

const url = 'http://host';

it.each([
  ['a read', 20, () => readHttp({ url })],
  ['a read with more attempts', 20, () => sendHttp({ method: 'GET', url }, { attempts: 3, pause: 1000 })],
  ['a change', 60, () => sendHttp({ method: 'PUT', url }, { attempts: 3 })],
])('gives %s up after %i seconds, and does not repeat it', async (_case, seconds, send) => {
  jest.useFakeTimers();
  const sent = stall();
  const over = jest.fn();
  send().catch(over);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(over).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(over).toHaveBeenCalledWith(expect.any(TimedOut));
  expect(sent()).toBe(1);
  jest.useRealTimers();
});
