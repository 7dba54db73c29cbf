/*
 * Drives the button on fake timers and checks which callbacks run, in what order, and what text is
 * on the screen. `show` renders it with callbacks that each log a word, so a whole run can be
 * compared as one list. The table at the end checks the colour arithmetic on its own.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { CountDownButton, type CountDownButtonHandle } from './CountDownButton';
import { darken } from './darken';

beforeEach(() => jest.useFakeTimers());

/**
 * `act` lets the state changes made by the timers render before the next line looks at the screen.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTime(time));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

async function show(props: { disabled?: boolean; startCountingDown?: boolean } = {}) {
  const told: string[] = [];
  const tell = (event: string) => () => told.push(event);
  const handle = createRef<CountDownButtonHandle>();
  await render(
    <CountDownButton
      {...props}
      ref={handle}
      title="Open"
      onStart={tell('start')}
      onCancel={tell('cancel')}
      onCountDownEnds={tell('zero')}
      onEnd={tell('end')}
    />,
  );
  // The handle is looked up at each call, because the button renews it when it renders.
  return { told, start: () => handle.current?.start(), cancel: () => handle.current?.cancel() };
}

// At 9999 ms nine ticks have passed and 1 is left. The tenth ends the count and the bar starts its
// way back; a start or a cancel 299 ms into that does nothing.
it('counts ten seconds down, ends once and is ready again 300 ms later', async () => {
  const { told, start } = await show();
  await press('Open');
  await pass(9999);
  await act(start);
  expect(screen.root).toHaveTextContent('Cancel1');
  await pass(1);
  await pass(299);
  await act(start);
  await press('Cancel');
  expect(told).toEqual(['start', 'zero', 'end']);
  await pass(1);
  await press('Open');
  expect(screen.root).toHaveTextContent('Cancel10');
});

it('never ends after a cancel in the last moment', async () => {
  const { told, cancel } = await show({ startCountingDown: true });
  await pass(9900);
  await press('Cancel');
  await pass(20_000);
  await act(cancel);
  expect(told).toEqual(['start', 'cancel']);
  expect(screen.root).toHaveTextContent('Open');
});

it('obeys its owner, but no press, while it is disabled', async () => {
  const { told, start, cancel } = await show({ disabled: true });
  await press('Open');
  expect(told).toEqual([]);
  // All three run before the next render: the second start finds the button busy, while the cancel
  // already finds a count to stop.
  await act(() => [start(), start(), cancel()]);
  await pass(20_000);
  expect(told).toEqual(['start', 'cancel']);
});

// White has lightness 1 and drops to 0.9, which is 230 of 255, or e6. Black is already at 0 and
// stays there.
it.each([
  ['#007AFF', '#0062cc'],
  ['#006f62', '#003c35'],
  ['white', '#e6e6e6'],
  ['#000', '#000000'],
])('darkens %s to %s', (color, darker) => expect(darken(color, 0.1)).toBe(darker));
