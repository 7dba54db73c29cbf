/*
 * Checks the shared components through what a user sees and can press: button looks and states,
 * opening and closing dialogs, badge order and grid spacing. Each test renders the real component,
 * and expected colours and sizes come from the default theme where they depend on it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Theme } from '../theme/Theme';
import { VBadge, VButton, VGrid, VInfo, VInfoModal } from '.';

const { palette, spacing, shapes } = Theme();

describe('VButton', () => {
  // Each row holds the props, the expected box style and the label's colour. A border width or
  // radius of 0 must count as given, not as missing, and in the last row the gutter beats the
  // `marginTop` of 99 while `marginBottom` is kept.
  it.each([
    [
      {},
      { backgroundColor: palette.primary.main, borderWidth: 0, borderRadius: shapes.borderRadius },
      '#fff',
    ],
    [
      { variant: 'outlined', customColor: 'teal' },
      { backgroundColor: 'transparent', borderColor: 'teal', borderWidth: 1 },
      'teal',
    ],
    [
      { variant: 'outlined', customBorderWidth: 0, customBorderRadius: 0, customTextColor: 'red' },
      { borderWidth: 0, borderRadius: 0 },
      'red',
    ],
    [
      { gutterTop: true, style: { marginTop: 99, marginBottom: 7 } },
      { marginTop: spacing(1), marginBottom: 7 },
      '#fff',
    ],
  ] as const)('draws %j', async (props, box, color) => {
    await render(<VButton title="Go" {...props} />);
    expect(screen.getByRole('button')).toHaveStyle(box);
    expect(screen.getByText('Go')).toHaveStyle({ color });
  });

  it('takes no press while it loads', async () => {
    const onPress = jest.fn();
    await render(<VButton title="Go" loading onPress={onPress} />);
    await fireEvent.press(screen.getByRole('button'));
    // The label is gone while loading, so the button has to be found by its role.
    expect(screen.queryByText('Go')).toBeNull();
    expect(onPress).not.toHaveBeenCalled();
  });

  // An unknown glyph is reported once through `console.error`, and the label must still show; a
  // known one logs nothing.
  it.each([
    ['phone', []],
    ['fax', [['Icon "fax" not found.']]],
  ])('keeps its label beside the glyph "%s"', async (startIcon, logged) => {
    const log = jest.spyOn(console, 'error').mockImplementation(() => {});
    await render(<VButton title="Go" startIcon={startIcon} />);
    expect(screen.getByText('Go')).toBeVisible();
    expect(log.mock.calls).toEqual(logged);
  });
});

// The controls are functions because the table is built before anything is rendered.
it.each([
  ['its close button', () => screen.getByLabelText('Close')],
  ['the backdrop', () => screen.getByTestId('modal_backdrop')],
])('opens an explanation and closes it by %s', async (_name, control) => {
  jest.useFakeTimers();
  await render(<VInfo text="Second floor" />);
  expect(screen.queryByText('Second floor')).toBeNull();
  await fireEvent.press(screen.getByLabelText('More information'));
  // Fake time is moved on inside `act`, so that timers started by the press run and their state
  // updates are applied before the check.
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('Second floor')).toBeOnTheScreen();
  await fireEvent.press(control());
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.queryByText('Second floor')).toBeNull();
  jest.useRealTimers();
});

it('keeps a dialog out of reach until it is shown', async () => {
  await render(<VInfoModal title="Welcome" />);
  // `Modal` keeps hidden children mounted with `display: 'none'`, so this relies on queries that
  // pass over hidden elements.
  expect(screen.queryByText('Welcome')).toBeNull();
  await screen.rerender(<VInfoModal show title="Welcome" />);
  expect(screen.getByText('Welcome')).toBeVisible();
});

// The expected string shows the order: with "right" the number comes before the children,
// otherwise after them.
it.each([
  [{ value: 3 }, 'Mail3'],
  [{ value: 3, position: 'right' }, '3Mail'],
  [{ value: 0 }, 'Mail'],
  [{ value: 0, showZeroValue: true }, 'Mail0'],
])('draws the badge %j as %s', async (props, shown) => {
  await render(
    <VBadge {...props}>
      <Text>Mail</Text>
    </VBadge>,
  );
  expect(screen.root).toHaveTextContent(shown);
});

it("spaces rows and columns by the grid's gaps unless they have their own", async () => {
  await render(
    <VGrid gap={{ row: 10, col: 8 }} viewProps={{ testID: 'grid' }}>
      <VGrid.Row testID="row" gap={4}>
        <VGrid.Col testID="narrow" flex={1} />
        <VGrid.Col testID="wide" flex={1} fullWidth gap={0} />
      </VGrid.Row>
    </VGrid>,
  );
  // The grid's row gap of 10, negated.
  expect(screen.getByTestId('grid')).toHaveStyle({ marginBottom: -10 });
  // The row's own gap of 4 replaces the 10 below it, while -8 is the grid's column gap negated.
  expect(screen.getByTestId('row')).toHaveStyle({ marginBottom: 4, marginRight: -8 });
  expect(screen.getByTestId('narrow')).toHaveStyle({ flex: 1, marginRight: 8, marginBottom: 0 });
  // A full-width column takes the grid's row gap of 10 below it, its own gap of 0 replaces the 8
  // at its side, and `flex` is dropped in favour of the width.
  expect(screen.getByTestId('wide')).toHaveStyle({ width: '100%', marginRight: 0, marginBottom: 10 });
  expect(screen.getByTestId('wide')).not.toHaveStyle({ flex: 1 });
});
