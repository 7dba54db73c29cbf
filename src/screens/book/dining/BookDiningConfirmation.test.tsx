/*
 * Opens the confirmation of a table on top of `drawerNav`, `shops` and `book_details`, and checks
 * what it shows, where its buttons lead and how a cancellation ends. Most cases run on two records
 * of different shape, `booked` and `reservation`, because the screen reads its data from different
 * places for each.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import * as alerts from '../../../../platform/alert';
import * as permissions from '../../../../platform/permissions';
import { updateCancelBooking } from '../../../actions/book';
import type { DiningConfirmationParams } from '../../../app/records/book';
import type { BookDetailsParams } from '../../../app/routes/book';
import type { ScreenProps } from '../../../app/routes/RouteParams';
import { getStore } from '../../../app/store/StoreHolder';
import { currentParams, press, startAtVelmora } from '../../../testing/book';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigationRef } from '../../../utils/navigation';
import { BookDiningConfirmation } from './BookDiningConfirmation';
import type { FetchCancelBooking } from './cancelBooking';

/**
 * A booking just made keeps the restaurant under `data` and its date and time as bare digits:
 * 20250501 and 0905 have to read MAY 01, 2025 and 09:05 a.m.
 */
const booked = {
  reservId: 'R1',
  reservRefCode: 'ABC',
  partySz: 12,
  reservDate: '20250501',
  reservTime: '0905',
  isFromBook: true,
  data: { title: 'Amber & Rye', sitecore_id: 'amber', account_id: 'A1' },
};
/**
 * An itinerary entry holds the restaurant's fields on the record itself and joins date and time,
 * so T19:30:00 has to read 07:30 p.m.
 */
const reservation = {
  isFromItinerary: true,
  reservation_id: 'R2',
  sitecore_id: 'lirio',
  party_size: 2,
  booked_date_time: '2025-03-04T19:30:00',
  product_type: 'Restaurant',
  location_coordinates: 'P1',
  hotel_id: 'MCR',
  account_id: 'A2',
};

/**
 * The navigator passes `Page` just the screen props, so the cancel function reaches it through
 * this variable, which `open` sets before rendering.
 */
let cancelRequest: FetchCancelBooking | undefined;
const Page = (props: ScreenProps<'book_dining_confirmation'>) => (
  <BookDiningConfirmation {...props} fetchCancelBooking={cancelRequest} />
);

function open(extra: DiningConfirmationParams, fetchCancelBooking?: FetchCancelBooking) {
  startAtVelmora();
  cancelRequest = fetchCancelBooking;
  return showScreens(
    { book_dining_confirmation: Page },
    ['shops'],
    ['book_details', { data: {} }],
    ['book_dining_confirmation', { extra }],
  );
}

/**
 * Compares the raw children of the text, which is why a missing reference shows up as undefined.
 */
const line = (name: string) =>
  screen.getByTestId(`bookconfirmation_book_details_info_${name}`).props.children;
/**
 * Presses the second button, "Yes", as soon as the alert is shown, so it must be set up before the
 * cancel button is pressed.
 */
const answerYes = () =>
  jest.spyOn(alerts, 'showAlert').mockImplementation((_title, _text, buttons) => buttons?.[1]?.onPress?.());

it.each([
  [
    booked,
    ['Thank you for booking your table at Amber & Rye', 'ABC', 'THURSDAY - MAY 01, 2025', '09:05 a.m.', '12'],
  ],
  [reservation, ['_', 'R2', 'TUESDAY - MAR. 04, 2025', '07:30 p.m.', '02']],
  [{}, ['_', undefined, '-', '-', '-']],
])('sums up a table (%#)', async (record, lines) => {
  await open(record);
  expect(['message', 'bookingref', 'booking_date', 'booking_time', 'partysize'].map(line)).toEqual(lines);
});

// Confirming a new booking goes back two screens to `shops`, but a reservation goes back just one.
// Closing drops to the root of the stack.
it.each([
  ['confirm', booked, 'shops'],
  ['confirm', reservation, 'book_details'],
  ['close', booked, 'drawerNav'],
  ['modifyreservation', booked, 'book_details'],
])('is left by its %s button (%#)', async (button, record, route) => {
  await open(record);
  await press(`bookconfirmation_${button}_btn`);
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
});

it('has a reservation changed on a page of its own, and shows the change', async () => {
  // The navigator warns of the callback among the params; no navigation state is ever stored.
  jest.spyOn(console, 'warn').mockImplementation();
  await open(reservation);
  await press('bookconfirmation_modifyreservation_btn');
  const { data, showType } = currentParams() as BookDetailsParams;
  // Five routes show that a second details page was pushed, although one is already open further
  // down.
  expect([showType, openRoutes()?.length]).toEqual(['dining', 5]);
  // The new record is handed over while the details page is still on top, and is seen once the
  // guest goes back.
  await act(() => {
    data.onUpdateData?.({ ...reservation, party_size: 6 });
    navigationRef.goBack();
  });
  expect(line('partysize')).toBe('06');
});

it.each([
  [booked, 'amber'],
  [reservation, 'lirio'],
])('stores the restaurant as a favourite (%#)', async (record, id) => {
  await open(record);
  await press('bookconfirmation_favorite_btn');
  await waitFor(() => expect(getStore().getState().common.favoriteListId).toEqual([id]));
  expect(screen.getByTestId('bookconfirmation_favorite_btn')).toBeSelected();
});

it('shows the way on the map document', async () => {
  await open(reservation);
  jest.spyOn(permissions, 'checkPermission').mockResolvedValue('granted');
  await press('bookconfirmation_locator_btn');
  await waitFor(() => expect(currentParams()).toMatchObject({ extra: { headerTitle: 'LOCATOR' } }));
});

// The reservation's own `hotel_id` becomes the site code; the booking has none and is expected
// under SVR.
it.each([
  [booked, 'A1', 'SVR', 'R1', 'shops'],
  [reservation, 'A2', 'MCR', 'R2', 'book_details'],
])('cancels, and leaves once that is done (%#)', async (record, venuesId, siteCode, id, route) => {
  const request = jest.fn();
  await open(record, request);
  answerYes();
  await press('bookconfirmation_cancelreservation_btn');
  expect(request.mock.lastCall).toMatchObject([
    expect.any(String),
    { venuesId, accessToken: 'janes-token' },
    { location: { siteCode }, guestInfo: { playerId: '70000001' } },
    id,
  ]);
  // Sending the request alone must not leave the screen. That happens when a result reaches the
  // store, for which an empty object is enough.
  expect(openRoutes()).toHaveLength(4);
  await act(() => void getStore().dispatch(updateCancelBooking({})));
  expect([navigationRef.getCurrentRoute()?.name, getStore().getState().book.cancelBooking]).toEqual([
    route,
    null,
  ]);
});

it('says that it failed, and stays, where nothing can cancel a table', async () => {
  await open(booked);
  const alert = answerYes();
  await press('bookconfirmation_cancelreservation_btn');
  // The last alert is the failure message, since the question came before it.
  expect(alert.mock.lastCall?.[1]).toMatch(/problem/);
  expect(openRoutes()).toHaveLength(4);
});
