/*
 * Calls the header builders, renders the parts they return outside any navigator and presses the
 * buttons. The results are read from the recorded pop actions, the route's callbacks and the link
 * state in the store. The tests that press the back button install a store first, because going
 * back reads it, while the close controls work without one.
 */
import { StackActions } from '@react-navigation/native';
import { render, screen, userEvent } from '@testing-library/react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { getBackNavigationHeader, getBackNavigationHeaderWithNumber } from './headers';

const { LINK_VALIDATION, LINK_RESERVATION, FINISH } = AppConstants.SHARE_WITH_LINKING_STATE;
const BACK = 'back_navigation_header_left_btn';
const CLOSE = 'back_navigation_header_right_btn';

/** A navigation object that records its calls; the screen loses focus at the first press. */
function watched() {
  const dispatch = jest.fn();
  // Focus is derived from the number of recorded actions, so the first pop makes this false, as a
  // real screen stops being focused once it is popped.
  return { dispatch, isFocused: () => dispatch.mock.calls.length === 0 };
}

type Options = ReturnType<typeof getBackNavigationHeader>;
/**
 * A header part may be absent, hence the optional calls.
 */
const show = ({ headerLeft, headerRight }: Options) =>
  render(
    <>
      {headerLeft?.({})}
      {headerRight?.({})}
    </>,
  );

// The link must be set in the store as well, since the state is left alone without one. Only the
// validation state moves on to FINISH; a reservation keeps its state.
test.each([
  [LINK_VALIDATION, FINISH],
  [LINK_RESERVATION, LINK_RESERVATION],
])('going back turns the link state %s into %s', async (before, after) => {
  init(() =>
    createAppStore({ shareWith: { dynamicLink: 'https://links.example/a', shareWithLinkingState: before } }),
  );
  const onGoBack = jest.fn();
  const navigation = watched();
  const route = { params: { extra: { onGoBack, goBackParam: 'saved' } } };
  await show(getBackNavigationHeader(route, navigation, 'Rooms', 2));
  expect(screen.queryByTestId(CLOSE)).toBeNull();
  await userEvent.press(screen.getByTestId(BACK));
  expect(navigation.dispatch).toHaveBeenCalledWith(StackActions.pop(2));
  expect(onGoBack).toHaveBeenCalledWith('saved');
  expect(getStore().getState().shareWith.shareWithLinkingState).toBe(after);
});

// A count of 0 still leaves 1 screen. An empty title replaces the text with an icon, so no text is
// expected in the second row.
test.each([
  ['Rooms', 0, 'CLOSE', 1],
  ['', 2, null, 2],
])('the close control of the title "%s" with %s screens to leave', async (title, popCount, text, left) => {
  const onGoBack = jest.fn();
  const navigation = watched();
  await show(getBackNavigationHeader({ params: { extra: { onGoBack } } }, navigation, title, popCount, true));
  expect(screen.queryByTestId(BACK)).toBeNull();
  expect(screen.queryByText('CLOSE')?.props.children ?? null).toBe(text);
  await userEvent.press(screen.getByTestId(CLOSE));
  // Closing passes no argument to the callback, unlike going back, which hands over `goBackParam`.
  expect(onGoBack).toHaveBeenCalledWith();
  expect(navigation.dispatch).toHaveBeenCalledWith(StackActions.pop(left));
});

test('two quick presses leave one screen', async () => {
  init(createAppStore);
  const onGoBack = jest.fn();
  const navigation = watched();
  await show(getBackNavigationHeader({ params: { extra: { onGoBack } } }, navigation));
  await userEvent.press(screen.getByTestId(BACK));
  // By now the first press has dispatched its pop, so the guard drops this one before either the
  // pop or the callback runs.
  await userEvent.press(screen.getByTestId(BACK));
  expect([navigation.dispatch.mock.calls.length, onGoBack.mock.calls.length]).toEqual([1, 1]);
});

test("a step's own close handler takes the place of leaving", async () => {
  const onClose = jest.fn();
  const navigation = watched();
  // The count of 1 goes unused here: a given `onClose` replaces the default handler as a whole,
  // its pop included.
  await show(getBackNavigationHeaderWithNumber({}, navigation, 2, 1, true, onClose));
  await userEvent.press(screen.getByTestId('back_navigation_header_with_number_header_right_btn'));
  expect(onClose).toHaveBeenCalled();
  expect(navigation.dispatch).not.toHaveBeenCalled();
});
