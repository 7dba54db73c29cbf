import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SecondTouchGuard, useHoldTouches } from './SecondTouchGuard';

let hold: (isHeld: boolean) => void;
function Page() {
  hold = useHoldTouches();
  return <Text>Home</Text>;
}
const page = <Page />;

const isGuarded = () => screen.queryByTestId('second_touch_guard') !== null;
const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
});
afterEach(() => jest.useRealTimers());

it('blocks touches from the first drawing, at each change and while what was pressed opens', async () => {
  const { rerender } = await render(<SecondTouchGuard front="menu">{page}</SecondTouchGuard>);
  const isBlockedForAMoment = async () => {
    await pass(349);
    expect(isGuarded()).toBe(true);
    await pass(1);
    expect(isGuarded()).toBe(false);
  };
  await isBlockedForAMoment();

  await act(async () => hold(true));
  await rerender(<SecondTouchGuard front="home">{page}</SecondTouchGuard>);
  await pass(5000);
  expect(isGuarded()).toBe(true);
  await act(async () => hold(false));
  await isBlockedForAMoment();

  await rerender(<SecondTouchGuard front="menu">{page}</SecondTouchGuard>);
  await isBlockedForAMoment();
});
