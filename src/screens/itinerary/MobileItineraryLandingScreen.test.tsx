/*
 * Runs the list of reservations inside a small navigator and checks when it reads the stays, what
 * it shows after a failure, and how it reacts to a ticket order. Each test sets up a stay, bends
 * the answers of the service where needed, and then drives the page through navigation, the store
 * or native events. Counting the requests to '/integration/usercontent' tells whether a read took
 * place, while the visible text tells whether its result arrived.
 */
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { emitNativeEvent } from '../../../platform/nativeEvents';
import { updateFromConfirmation } from '../../actions/home';
import { noConnectionAction } from '../../app/store/commonActions';
import { getStore } from '../../app/store/StoreHolder';
import { received, turn, turnBack } from '../../testing/actions';
import { leaveAppFor } from '../../testing/appState';
import { openRoutes, showScreens } from '../../testing/screens';
import { startStay, stayOf } from '../../testing/stays';
import { navigateToPage, navigationRef, pop } from '../../utils/navigation';
import { useReopenMyTicket } from '../../utils/ticketOrder';
import { MobileItineraryLandingScreen } from './MobileItineraryLandingScreen';
import { rereadStays } from './rereadStays';

/**
 * Takes the place of the real Home and does nothing but listen for ticket orders, so that two
 * listeners are mounted when the itinerary lies on top of it.
 */
function Home() {
  useReopenMyTicket();
  return null;
}

/**
 * Waits for a card's button before it returns, so the opening read is already done and counts as
 * the first request in the tests that use it.
 */
async function show() {
  const spies = startStay();
  await showScreens({ drawerNav: Home, itinerary: MobileItineraryLandingScreen }, ['itinerary']);
  await screen.findByText('ADD PARKING');
  return spies;
}

// The last test replaces Date.now, which must not leak into whatever runs after it.
afterEach(() => jest.restoreAllMocks());

it('reads the stays when it opens, and on return only after a confirmation', async () => {
  const { report } = await show();
  // The first round returns without a confirmation and must not read. The second changes the stay
  // and sets the flag, so its read brings 'Checked Out': one request at opening plus one here
  // makes the 2 expected below.
  for (const isConfirmed of [false, true]) {
    await act(async () => navigateToPage(navigationRef, 'find_reservation'));
    if (isConfirmed) stayOf('500001', { status: 'CHECKEDOUT' });
    await act(async () => getStore().dispatch(updateFromConfirmation(isConfirmed)));
    await act(async () => pop());
  }
  await screen.findByText('Checked Out');
  expect(await received('/integration/usercontent')).toHaveLength(2);
  expect(getStore().getState().home.isFromConfirmation).toBe(false);
  // Two reads, yet the page event is sent only once.
  expect(report.mock.calls.filter(([name]) => name === 'sma_page_vozorerizo_homescreen')).toHaveLength(1);
});

it('reads the stays anew when the guest comes back to it, also if a read was under way', async () => {
  await show();
  // The failing answer is held back for 300 ms and applies to one request only. It is still
  // pending when the guest leaves the app, and the read on return gets the normal answer.
  await turn('/integration/usercontent', { status: 500, delay: 300, times: 1 });
  await act(async () => getStore().dispatch(rereadStays({ showLoader: false })));
  await waitFor(async () => expect(await received('/integration/usercontent')).toHaveLength(2));
  stayOf('500001', { status: 'CHECKEDOUT' });
  await leaveAppFor(60_000);
  await screen.findByText('Checked Out');
});

// The last column is the number of overlays expected during the read: 0 leaves the page usable, 1
// blocks it. The delayed accounts call keeps the read open long enough to look.
it.each([
  ['lets the guest go on while it reads the stays', false, 0],
  ['but keeps outdated cards from being pressed after a confirmation', true, 1],
])('%s', async (_case, isConfirmed, overlayCount) => {
  startStay();
  getStore().dispatch(updateFromConfirmation(isConfirmed));
  await turn('/gateway/accounts', { delay: 300 });
  await showScreens({ drawerNav: Home, itinerary: MobileItineraryLandingScreen }, ['itinerary']);
  await waitFor(() => expect(getStore().getState().home.isLoadReservation).toBe(true));
  expect(getStore().getState().common.overlayCount).toBe(overlayCount);
  await screen.findByText('ADD PARKING');
});

it.each([
  ['its connection drops', { drop: 'request' }],
  ['the service fails', { status: 500 }],
  ['the service refuses', { status: 200, body: { status: 'error' } }],
])('does not take a read for an empty list when %s, and tries again', async (_case, fault) => {
  startStay();
  // No limit on the number of times is given, so the fault also meets the retry below, which must
  // fail again instead of ending in an empty list.
  await turn('/integration/usercontent', fault);
  await showScreens({ drawerNav: Home, itinerary: MobileItineraryLandingScreen }, ['itinerary']);
  await screen.findByTestId('mobile_itinerary_landing_failed');
  await userEvent.press(screen.getByText('TRY AGAIN'));
  await screen.findByTestId('mobile_itinerary_landing_failed');
  await turnBack();
  // Losing the connection and regaining it is what starts the read here; nobody presses TRY AGAIN
  // a second time.
  await act(async () => getStore().dispatch(noConnectionAction({ isConnected: false })));
  await act(async () => getStore().dispatch(noConnectionAction({ isConnected: true })));
  await screen.findByText('ADD PARKING');
});

it('tells a guest without reservations so', async () => {
  startStay();
  await turn('/integration/usercontent', { status: 200, body: {} });
  await showScreens({ drawerNav: Home, itinerary: MobileItineraryLandingScreen }, ['itinerary']);
  await screen.findByText(/^You have no reservations/);
});

it('opens one page for a ticket order, and leaves Home listening', async () => {
  await show();
  // Pages that open within one millisecond would count as one.
  let now = Date.now();
  jest.spyOn(Date, 'now').mockImplementation(() => now++);
  await act(async () => emitNativeEvent('reopenMyTicket', '77'));
  // Home and the itinerary both listen, but the one order may open only one page.
  expect(openRoutes()).toEqual(['drawerNav', 'itinerary', 'web_view']);
  await act(async () => pop(2));
  // The itinerary must be unmounted before the second order, or its listener could be the one that
  // answers. Hidden elements are included because a page covered by another would otherwise seem
  // gone.
  await waitFor(() =>
    expect(
      screen.queryByTestId('mobile_itinerary_landing_container', { includeHiddenElements: true }),
    ).toBeNull(),
  );
  await act(async () => emitNativeEvent('reopenMyTicket', '77'));
  expect(openRoutes()).toEqual(['drawerNav', 'web_view']);
});
