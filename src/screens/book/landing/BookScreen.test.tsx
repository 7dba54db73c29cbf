/*
 * Runs the Book screen against a test server and store, and checks what the guest sees, what is
 * requested and what is reported. The tests cover the choice of tab, the dining filter, recovery
 * after failed reads and a lost connection, and the change of property. The last one renders the
 * nightlife list by itself. Helpers at the top open the screen and wait for content, and tests
 * call `startAtVelmora` before rendering so that the store is ready.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { PROPERTY_CHANGED } from '../../../app/constants/ownActionTypes';
import { noConnectionAction, updateSelectedSettings } from '../../../app/store/commonActions';
import { updateTapFromBookTab } from '../../../app/store/featureActions';
import { getStore } from '../../../app/store/StoreHolder';
import { received, turn } from '../../../testing/actions';
import { mcr, PATIENT, press, pull, setOnline, startAtVelmora } from '../../../testing/book';
import { showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { BookNightLife } from './BookNightLife';
import { BookScreen } from './BookScreen';

const open = (extra: string) => showScreens({ Book: BookScreen }, ['Book', { extra }]);
/**
 * Finds the tab only once it is selected, so it waits for the switch and not merely for the label.
 */
const shown = (name: string) => screen.findByRole('tab', { name, selected: true }, PATIENT);
/**
 * The titles of the dining rows in the order shown. Searching inside the container keeps headers
 * elsewhere on the screen out.
 */
const kinds = () =>
  within(screen.getByTestId('book_dining_container'))
    .queryAllByRole('header')
    .map(({ props }) => props.children);
const restaurants = () => screen.findByText('Amber & Rye', {}, PATIENT);
/**
 * Puts another page on top and goes back, which makes the Book screen lose focus and gain it
 * again.
 */
const leaveAndReturn = async () => {
  await act(() => navigateToPage(navigationRef, 'shops'));
  await act(() => navigationRef.goBack());
};

it('shows the hinted tab, then the one pressed, until there is a new hint', async () => {
  const { events } = startAtVelmora();
  await open('dining');
  await restaurants();
  await fireEvent.press(await shown('Dining'));
  await fireEvent.press(screen.getByText('Shows'));
  await leaveAndReturn();
  // The tab is checked after a pause, so that a switch that comes shortly after the return would
  // fail the test as well.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  await shown('Shows');
  expect(events()).toEqual(
    expect.arrayContaining(['solmere_action_dining_landing', 'solmere_action_shows_landing']),
  );
  // Counts the requests of the whole test so far, including the return from the other page.
  expect(await received('/content-system')).toHaveLength(2);

  // A link comes while the page of a card is open.
  getStore().dispatch(updateTapFromBookTab(true));
  await act(() => navigateToPage(navigationRef, 'shops'));
  await act(() => navigateToPage(navigationRef, 'Book', 'Dining'));
  await shown('Dining');
  // The new hint has won over the flag that was set before it, the flag is down again, and Dining
  // is remembered by its index, 1.
  expect(getStore().getState().book).toMatchObject({ tapFromBookTab: false, lastActiveBookTab: 1 });
});

it('narrows the restaurants down at APPLY, and only then', async () => {
  const { events } = startAtVelmora();
  const choice = (index: number) => `book_dining_update_choice_${index}_btn`;
  // Opens the filter before pressing the given buttons. Called with no ids, it just opens it.
  const steps = async (...ids: string[]) => {
    for (const id of ['book_dining_filter_btn', ...ids]) await press(id);
  };
  await open('dining');
  await restaurants();

  // Choice 1 is pressed twice and so cancels itself, leaving 2 and 0. The rows keep the order of
  // the content, not that of the presses.
  await steps(choice(2), choice(0), choice(1), choice(1), 'book_dining_applyfilter_btn');
  expect(kinds()).toEqual(['Signature', 'Bars & Lounges']);
  expect(screen.getByText('(2)')).toBeTruthy();

  // Closing without APPLY throws the changes away, so the rows stay as they were.
  await steps('book_dining_clearfilter_btn', choice(1), 'book_dining_closefilter_btn');
  expect(kinds()).toEqual(['Signature', 'Bars & Lounges']);
  // Opened again, the filter shows the applied choices 0 and 2, not the discarded choice 1.
  await steps();
  expect(screen.getAllByRole('checkbox', { checked: true }).map(({ props }) => props.testID)).toEqual([
    choice(0),
    choice(2),
  ]);

  // The filter is still open from the step before. Applying an empty choice brings all kinds back,
  // `Casual` among them.
  await press('book_dining_clearfilter_btn');
  await press('book_dining_applyfilter_btn');
  expect(kinds()).toContain('Casual');
  await received();
  // The clear that was dropped by closing is reported too, which is why two clears stand in a row.
  expect(events().filter((name) => name.includes('dining_filter'))).toEqual(
    ['apply', 'clear', 'clear', 'apply'].map((name) => `sma_action_dining_filter_${name}`),
  );
});

it.each([
  ['is pulled', () => act(() => pull('book_dining_container_list'))],
  ['is come back to', leaveAndReturn],
])('a list that could not be read comes when it %s', async (_name, askAgain) => {
  startAtVelmora();
  // Only four requests fail, so that one made later can succeed.
  await turn('POST /content-system', { status: 500, times: 4 });
  await open('dining');
  await screen.findByTestId('book_dining_container_failed', {}, PATIENT);
  await askAgain();
  await restaurants();
});

it('asks for nothing offline, and for everything once the connection is back', async () => {
  startAtVelmora();
  setOnline(false);
  await open('dining');
  await screen.findByTestId('book_dining_container_failed', {}, PATIENT);
  expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false);
  expect(await received('/content-system')).toEqual([]);
  setOnline(true);
  // The store has to be told of the connection by an action; `setOnline` comes first so that
  // requests made in response get through.
  await act(() => void getStore().dispatch(noConnectionAction({ isConnected: true })));
  await restaurants();
});

it('starts anew at the other property', async () => {
  startAtVelmora();
  await open('dining');
  await restaurants();
  const { dispatch, getState } = getStore();
  // The state is checked between the two dispatches: the change alone must already have emptied
  // the old property's lists, before the new settings arrive.
  await act(() => {
    dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by: 'search' } });
    expect(getState().book).toMatchObject({ diningAction: [], showsAction: null });
    dispatch(updateSelectedSettings(mcr));
  });
  await shown('Rooms');
  await waitFor(() => expect(getState().book.diningAction?.[0]?.siteCode).toBe('MCR'), PATIENT);
});

it('the nightlife list leaves empty categories out', async () => {
  const club = { sitecore_id: 'club', onClickImageUrl: 'club', title: 'The Club' };
  const products_by_category = [
    { category_title: 'Pools', category_section: 0, products_list: [] },
    { category_title: 'Clubs', category_section: 1, products_list: [club] },
  ];
  // The record is put into the store directly, and the list is rendered without the tabs around
  // it.
  startAtVelmora({ book: { nightlifeAction: { products_by_category } } });
  await showScreens({ Book: BookNightLife }, ['Book']);
  expect(screen.getByText('The Club')).toBeTruthy();
  expect(screen.queryByText('Pools')).toBeNull();
});
