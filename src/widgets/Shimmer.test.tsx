import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Shimmer } from './Shimmer';

// As in the browser, where the animation loop runs in JavaScript.
jest.mock('../../platform/nativeDriver', () => ({ NATIVE_DRIVER: false }));

it('lets the light slide through the whole box again and again', async () => {
  jest.useFakeTimers();
  await render(<Shimmer isLoading containerStyle={{ width: 100, height: 30 }} />);
  const offsetAfter = async (time: number) => {
    await act(() => jest.advanceTimersByTime(time));
    const [band] = screen.root?.children ?? [];
    const { transform } = StyleSheet.flatten(typeof band === 'object' ? band.props.style : null);
    return transform[0].translateX;
  };
  const offsets = [
    await offsetAfter(0),
    await offsetAfter(400),
    await offsetAfter(400),
    await offsetAfter(400),
  ];
  jest.useRealTimers();
  expect(offsets).toEqual([-100, 0, -100, 0]);
});
