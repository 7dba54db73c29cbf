import { readHttp, sendHttp } from './index';

it.each([sendHttp, readHttp])(
  'gives up a minute after the request, also when the answer stops half-way',
  async (send) => {
    jest.useFakeTimers();
    const stalled = async (_url: unknown, { signal }: RequestInit = {}) => {
      const text = () =>
        new Promise((_, reject) => signal?.addEventListener('abort', () => reject('stopped')));
      return { status: 200, text } as Response;
    };
    jest.spyOn(globalThis, 'fetch').mockImplementation(stalled);
    const outcome = send({ method: 'GET', url: 'http://host' }).catch((failure) => failure);
    await jest.advanceTimersByTimeAsync(60_000);
    jest.useRealTimers();
    expect(await outcome).toBe('stopped');
  },
);
