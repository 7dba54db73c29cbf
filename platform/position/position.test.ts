import { getCurrentPosition } from './index';

jest.mock('expo-location', () => ({ getCurrentPositionAsync: () => new Promise(() => {}) }));

it('gives up on a fix that does not come', async () => {
  jest.useFakeTimers();
  const position = getCurrentPosition(15_000);
  jest.advanceTimersByTime(15_000);
  await expect(position).rejects.toThrow('timed out');
});
