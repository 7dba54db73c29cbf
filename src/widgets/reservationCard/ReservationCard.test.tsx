/*
 * Drives the reservation card through a running app: `show` puts one stay on a single route, `tap`
 * presses a button by its text, and the test then looks at the top route, the requests that were
 * sent and the store. Answers of the gateway are set with `turn` before the press that asks for
 * them, and `received` reads the requests back. The clock is faked, because the buttons and their
 * routes depend on the hour, and a test that needs another hour sets it before it shows the card.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as network from '../../../platform/network';
import { updateFromConfirmation } from '../../actions/home';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import type { ReservationRecord } from '../../app/records/reservation';
import type { CardOrigin } from '../../app/routes/stay';
import { getStore } from '../../app/store/StoreHolder';
import { received, turn } from '../../testing/actions';
import { openRoutes, showScreens } from '../../testing/screens';
import { setHour, startStay, stayOf, topRoute } from '../../testing/stays';
import { rememberFailedPayment } from '../../utils/checkinPayments';
import { pop, useScreenNavigation } from '../../utils/navigation';
import * as qrCode from '../QrCode';
import { ReservationCard } from './ReservationCard';

const IN_HOUSE = '500001';
const ARRIVING = '500002';
const LEAVING = '500004';

let spies: ReturnType<typeof startStay>;
// Each test starts at 13 o'clock. The preference is emptied so that a payment remembered as failed
// by one test can't turn the guest of the next one away.
beforeEach(async () => {
  setHour(13);
  spies = startStay();
  await setValueDB(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, '');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * `show` must fill this before it renders: `List` is mounted by the navigator, which knows nothing
 * of the stay under test.
 */
let shown: { data: ReservationRecord; origin: CardOrigin };
const List = () => <ReservationCard {...shown} navigation={useScreenNavigation()} />;

function show(data: ReservationRecord, origin: CardOrigin = 'itinerary') {
  shown = { data, origin };
  return showScreens({ itinerary: List }, ['itinerary']);
}
/**
 * Waits for the text to appear, so a tap can also follow a popup that opens late.
 */
const tap = async (text: string) => fireEvent.press(await screen.findByText(text));
/**
 * Compares part of the params, so a table row names just what matters to it, and retries because
 * the route may open after a request.
 */
const expectRoute = (name: string, params: object) =>
  waitFor(() => expect(topRoute()).toMatchObject({ name, params }));
const goOffline = () =>
  jest
    .spyOn(network, 'fetchNetworkState')
    .mockResolvedValue({ type: 'none', isConnected: false, isInternetReachable: null });

/**
 * A tuple of route and params, so that it can be spread into a table row as well as into
 * `expectRoute`.
 */
const notAvailable = (status: string) => ['room_not_available', { extra: { status } }] as const;
const refused = (checkoutValidationStatus: string) =>
  ['checkout_confirmation', { extra: { data: { isCheckout: false, checkoutValidationStatus } } }] as const;
const preRegistered = { preCheckinComplete: true, preCheckinRoomReady: true };
/**
 * Both refusals come with status 200: the body says no, unlike the status 500 of a failed request
 * further down.
 */
const notReady = { status: 200, body: { status: 'RoomIsNotReady' } };
const notCheckinAble = { status: 200, body: { isCheckinAble: false } };
/**
 * Laid over the stay of a room to make a show of it, hence the emptied room fields.
 */
const songs = {
  room_code: '',
  room_name: '',
  show_name: 'Songs',
  show_start_date_time: '2027-01-01T20:00:00',
};

// The columns are the button, the stay, the fields changed in it, the answer of the gateway (null
// leaves the usual one), the route and a part of its params. A stay with '0' adults is that of a
// shared guest, who is turned away from check-in. The confirmation '7/8' must end up as '7%2F8' in
// the address, or its slash would split the path.
it.each<[string, string, Partial<ReservationRecord>, object | null, string, object]>([
  [
    'CHECK IN',
    ARRIVING,
    {},
    null,
    'id_verification_screen',
    { extra: { origin: 'itinerary', item: { reservation_id: ARRIVING } } },
  ],
  ['CHECK IN', ARRIVING, { number_of_adults: '0' }, null, ...notAvailable('IS_SECONDARY_CHECKIN')],
  ['CHECK IN', ARRIVING, {}, notReady, 'checkin_room_not_ready', { data: 'not_ready', isWithSpinner: true }],
  ['CHECK IN', ARRIVING, {}, notCheckinAble, ...notAvailable('IS_ENDING_CHECKIN')],
  ['COMPLETE YOUR CHECK IN', ARRIVING, preRegistered, notCheckinAble, ...notAvailable('IS_PRE_CHECKIN')],
  [
    'YOUR ROOM IS READY',
    ARRIVING,
    { status: 'ROOM_IS_READY' },
    null,
    'profile_check_in',
    { extra: { origin: 'itinerary' } },
  ],
  [
    'YOUR ROOM IS READY',
    ARRIVING,
    { status: 'ROOM_IS_READY', number_of_adults: '0' },
    null,
    ...notAvailable('IS_SECONDARY_CHECKIN'),
  ],
  [
    'ROOM DETAILS',
    '500003',
    {},
    null,
    'digital_key_landing_screen',
    { extra: { result: { isShowReservationDetailOnly: false } } },
  ],
  [
    'CHECK OUT',
    LEAVING,
    {},
    null,
    'checkout_summary_screen',
    { extra: { data: { userName: 'Jane Doe', PlayerId: '70000001' } } },
  ],
  ['CHECK OUT', LEAVING, {}, { status: 200, body: { isCheckoutAble: false } }, ...refused('error')],
  [
    'VIEW DETAILS',
    ARRIVING,
    { ...songs, is_shows: true, confirmation_id: '7/8' },
    null,
    'web_view',
    { extra: { targetUrl: expect.stringMatching(/order\/7%2F8$/) } },
  ],
])('%s of %s %j, answered %j, leads to %s', async (button, number, changes, answer, route, params) => {
  if (answer) await turn('GET /gateway', answer);
  const record = stayOf(number, changes);
  await show(record);
  await tap(button);
  await expectRoute(route, params);
  // The check-out summary is given a `userName`; it must go into the params and not be written
  // onto the stay, which belongs to the caller.
  expect(record).not.toHaveProperty('userName');
  // The stay is left in the store with its origin, while the validation results are back to null,
  // so an old answer can't act on the next press.
  expect(getStore().getState()).toMatchObject({
    checkin: { reservationData: { reservation_id: number, fromRoute: 'itinerary' }, validateCheckin: null },
    checkout: { checkoutValidation: null },
  });
});

// An empty outside number counts as none, so the second row falls back to 'OWN11'.
it.each([
  ['the number of the booking elsewhere', 'EXT77', 'EXT77'],
  ["else the hotel's own", '', 'OWN11'],
])('validates a check-out with %s', async (_name, external_reservation_id, confirmationId) => {
  await show(stayOf(LEAVING, { external_reservation_id, confirmation_id: 'OWN11' }));
  await tap('CHECK OUT');
  // Either check-out route will do here, as this just waits until the validation has been
  // answered.
  await waitFor(() => expect(topRoute()?.name).toMatch(/^checkout/));
  expect(await received('/gateway/checkout/v3.1/validation')).toMatchObject([
    { query: { confirmationId, reservationId: LEAVING } },
  ]);
});

it('reads the stays again when the desk has checked the guest in before she presses', async () => {
  // The copy keeps the card on the old status while the next line checks the guest in behind its
  // back.
  await show({ ...stayOf(ARRIVING) });
  stayOf(ARRIVING, { status: 'INHOUSE' });
  await tap('CHECK IN');
  await expectRoute(...notAvailable('IS_ENDING_CHECKIN'));
  await waitFor(() =>
    expect(getStore().getState().home.homeReservations?.room_reservations).toContainEqual(
      expect.objectContaining({ reservation_id: ARRIVING, status: 'INHOUSE' }),
    ),
  );
});

it('calls a room overdue once the time of arrival has passed', async () => {
  // The same answer gives 'not_ready' at 13 o'clock in the table above; at 15 o'clock the params
  // say 'ready'.
  setHour(15);
  await turn('GET /gateway', notReady);
  await show(stayOf(ARRIVING));
  await tap('CHECK IN');
  await expectRoute('checkin_room_not_ready', { data: 'ready' });
});

it.each([
  [9, 'RESERVED', 'CHECK IN'],
  [13, 'RESERVED', 'CHECK IN'],
  [13, 'ROOM_IS_READY', 'YOUR ROOM IS READY'],
])('at %i o’clock a guest whose payment failed is sent to the desk (%s)', async (hour, status, button) => {
  setHour(hour);
  await rememberFailedPayment(ARRIVING);
  await show(stayOf(ARRIVING, { status }));
  await tap(button);
  await expectRoute(...notAvailable('IS_UNABLE_CHECKIN'));
  // The remembered payment decides alone, before anything is asked of the gateway.
  expect(await received('/gateway')).toEqual([]);
});

it('opens check-in by the clock, and asks first while rooms are being prepared', async () => {
  setHour(7);
  await show(stayOf(ARRIVING));
  expect(screen.queryByText('CHECK IN')).toBeNull();
  // Nothing in the store changes in these 31 minutes, so the button appears because the card
  // redraws itself every minute.
  await act(async () => jest.advanceTimersByTime(31 * 60_000));
  await tap('CHECK IN');
  // The press has so far opened the question alone; the request has to wait for the guest's
  // consent.
  expect(await received('/gateway')).toEqual([]);
  await tap('Check In Anyway');
  await expectRoute('id_verification_screen', {});
  expect(spies.report).toHaveBeenCalledWith('sma_room_assignement_popup_proceed', {
    reservation_details: {
      Name: 'Jane Q. Doe',
      reservation_id: ARRIVING,
      'Room type': 'RKD',
      'Number of Guest': { number_of_adults: '2', number_of_children: '0' },
    },
    Source: 'Vozorerizo Itinerary Screen\u200B',
  });
});

it('asks once for two taps, and opens nothing when the card has gone', async () => {
  // The delay keeps the first request under way during the second tap and the `pop`.
  await turn('GET /gateway', { delay: 300 });
  await show(stayOf(ARRIVING));
  await tap('CHECK IN');
  await tap('CHECK IN');
  await act(async () => pop());
  // Waits for the spinner to be gone, so that the request has ended before its effects are
  // counted.
  await waitFor(() => expect(getStore().getState().common.overlayCount).toBe(0));
  expect(await received('/gateway')).toHaveLength(1);
  // Neither the card's own route nor one opened by the late answer may remain.
  expect(openRoutes()).toEqual(['drawerNav']);
});

it('starts no check-in offline', async () => {
  goOffline();
  await show(stayOf(ARRIVING));
  await tap('CHECK IN');
  expect(await received('/gateway')).toEqual([]);
  expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false);
});

// The refusal needs nothing but the record, so it has to come before the check of the connection.
it('turns a shared guest away from check-out, even offline', async () => {
  goOffline();
  await show(stayOf(LEAVING, { number_of_adults: '0' }));
  await tap('CHECK OUT');
  await expectRoute(...refused('shareWith'));
});

it.each([
  ['CHECK IN', ARRIVING, 'id_verification_screen'],
  ['CHECK OUT', LEAVING, 'checkout_summary_screen'],
])('stays where it is when %s cannot be validated, and takes another try', async (button, number, next) => {
  // Fails a single request: the second press gets the usual answer, which also proves that a
  // failure does not leave the button blocked.
  await turn('GET /gateway', { status: 500, times: 1 });
  await show(stayOf(number));
  await tap(button);
  await waitFor(() => expect(spies.alert).toHaveBeenCalled());
  expect(topRoute()?.name).toBe('itinerary');
  await tap(button);
  await expectRoute(next, {});
});

// The ROOM DETAILS button leads to the same screen with this flag false, see the table above.
it('shows the details alone from the further options', async () => {
  await show(stayOf(IN_HOUSE));
  await fireEvent.press(screen.getByTestId('mobile_itinerary_card_show_slideup'));
  await tap('Room Details');
  await expectRoute('digital_key_landing_screen', {
    extra: { result: { isShowReservationDetailOnly: true } },
  });
});

it.each([
  ['home', 1],
  ['itinerary', 0],
] as const)('is veiled on %s while the stays are read again: %i', async (origin, veils) => {
  // Sets the store's mark that the stays are being read again; the itinerary ignores it.
  getStore().dispatch(updateFromConfirmation(true));
  await show(stayOf(IN_HOUSE), origin);
  expect(screen.queryAllByTestId('mobile_itinerary_card_loading')).toHaveLength(veils);
});

describe('parking', () => {
  it('makes the pass when it opens, and anew every ten minutes', async () => {
    const drawn = jest.spyOn(qrCode, 'QrCode');
    // Takes the third part of the last drawn code, decodes it from base64 and cuts the time after
    // 'DT:' down to the minute.
    const madeAt = () =>
      atob(drawn.mock.lastCall?.[0].value.split('|')[2] ?? '')
        .split('DT:')[1]
        .slice(0, -2);
    // Brings the clock into the same form: '2027-01-01T23:00' becomes '2027-01-01T2300', in UTC.
    const minute = () => new Date().toISOString().slice(0, 16).replace(':', '');
    await show(stayOf(IN_HOUSE, { parkingTicket: '12345678,87654321' }));
    // The clock moves after the card is drawn, which shows that the pass is made on opening. The
    // two passes are then due at 23:00 and 23:10.
    jest.setSystemTime(new Date().setUTCHours(23, 0, 0));
    await tap('PARKING ACCESS');
    expect(madeAt()).toBe(minute());
    await act(async () => jest.advanceTimersByTime(600_000));
    expect(madeAt()).toBe(minute());
  });

  it('shows no pass when a ticket has a letter', async () => {
    // One letter in the second of two tickets is enough to refuse the pass.
    await show(stayOf(IN_HOUSE, { parkingTicket: '12345678,8765432x' }));
    await tap('PARKING ACCESS');
    await screen.findByText('Parking Access Unavailable');
    expect(screen.queryByTestId('qrcode_modal_code')).toBeNull();
  });

  it('lets a guest without a ticket scan one after check-out', async () => {
    await show(stayOf(IN_HOUSE, { status: 'CHECKEDOUT' }));
    await tap('PARKING ACCESS (VALID UNTIL 8 PM)');
    await expectRoute('barcode_scanner_screen', { item: { reservation_id: IN_HOUSE } });
  });
});
