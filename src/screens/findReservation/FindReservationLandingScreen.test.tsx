/*
 * Drives the search for a reservation through rendered screens and checks the open routes, the
 * alerts, the store and the requests that were sent. Before a test the check-in state is set up
 * afresh and the default settings are written to the preferences. A test then sets the server's
 * answer where it needs another, opens the screen on top of the itinerary, and searches by number
 * or by days.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as system from '../../../platform/system';
import { setUserProfile } from '../../actions/account';
import { getReservation } from '../../actions/reservations';
import { AppConstants } from '../../app/constants/AppConstants';
import { getValueDB, PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import { setBookDateValue } from '../../app/store/featureActions';
import { getStore } from '../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { updateSpecificStore } from '../../services/remoteConfig';
import { received, turn } from '../../testing/actions';
import {
  alerts,
  answerAlert,
  arrivedAt,
  events,
  holdBack,
  press,
  pressBackKey,
  setOnline,
  startCheckin,
} from '../../testing/payment';
import { openRoutes, showScreens } from '../../testing/screens';
import { moment } from '../../utils/moment';
import { SelectDates } from '../book/dates/SelectDates';
import { FindReservationLandingScreen } from './FindReservationLandingScreen';
import { InterstitialScreen } from './InterstitialScreen';
import { ReservationFoundScreen } from './ReservationFoundScreen';
import { ReservationNotFoundScreen } from './ReservationNotFoundScreen';

const FIND = '/gateway/itinerary/v3.1/itinerary/find';
const ATTACH = '/gateway/itinerary/v2.1/itinerary/patch';

const state = () => getStore().getState();
const field = () => screen.getByLabelText('confNumberFindReservation');
/**
 * The identity check is not among these screens, so tests that end there judge it by the extra
 * that its route was given.
 */
const open = () =>
  showScreens(
    {
      find_reservation: FindReservationLandingScreen,
      reservation_found_screen: ReservationFoundScreen,
      interstitial_screen: InterstitialScreen,
      select_dates: SelectDates,
    },
    ['itinerary'],
    ['find_reservation'],
  );

async function search(number: string) {
  await fireEvent.changeText(field(), number);
  await press('findreservation_done_btn');
}

/**
 * The toggle opens the list and index 1 is the second location. The wait ends once the store names
 * MCR as a change of location, so the steps after it run under the new property.
 */
async function chooseSecondProperty() {
  await press('findreservation_dropdown_location_toggle');
  await press('findreservation_dropdown_location_1');
  await waitFor(() => expect(state().itinerary.change_location).toEqual({ siteCode: 'MCR', isChange: true }));
}

beforeEach(async () => {
  await startCheckin();
  await setValueDB(PREF_KEYS.APP_SETTINGS, JSON.stringify(appSettingsDefaults));
});

// Spies on isIOS and Date.now and the default zone of moment would outlast a test. Calling
// setDefault without a zone goes back to the local one.
afterEach(() => {
  jest.restoreAllMocks();
  moment.tz.setDefault();
});

it('hands a reservation that is found by its number to the identity check', async () => {
  await open();
  expect(screen.getByTestId('findreservation_done_btn')).toBeDisabled();
  // The space and the dash are dropped on the way: '500 005-1' arrives at the identity check as
  // '5000051'.
  await search('500 005-1');
  await arrivedAt('reservation_found_screen');
  // The back key must not close the found reservation, since the next line still presses a button
  // on it.
  await pressBackKey();
  await press('reservation_found_done_btn');
  expect(await arrivedAt('id_verification_screen')).toMatchObject({
    extra: { confItem: '5000051', item: { itineraryItemId: '500005', itineraryStatus: 'RESERVED' } },
  });
  // At the first property the search only finds. Nothing may be attached to the account before the
  // identity check.
  expect(await received(ATTACH)).toEqual([]);
});

it('ends the search where it began', async () => {
  await open();
  await search('5000051');
  await press('reservation_found_slideup_btn');
  await press('slideup_modal_cancel_btn');
  // Cancelling takes the search screen away along with the result, so the itinerary is on top
  // again.
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav', 'itinerary']));
});

// Three different answers have to end in the same message and a single analytics event: no match,
// a match that is cancelled, and a server error.
it.each([
  ['unknown', {}],
  ['cancelled', { status: 200, body: { results: [{ itineraryItemID: '1', itinStatus: 'Canceled' }] } }],
  ['not searched for lack of an answer', { status: 500 }],
])('says so when a reservation is %s', async (_name, answer) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(false);
  await turn(FIND, answer);
  await open();
  await search('#ab1');
  await screen.findByTestId('findreservation_datestab_error');
  // The number goes out in upper case with its # intact, '#ab1' as '#AB1', and the last name comes
  // from the profile rather than from a field.
  expect((await received(FIND))[0].query).toMatchObject({ confirmationId: '#AB1', lastName: 'Doe' });
  expect(events('sma_error_itinerary_find_reservations')).toHaveLength(1);
});

it('asks nothing without a connection, and once for two presses', async () => {
  await open();
  // This first search has to stop at the connection check. The count of one request at the end
  // covers it too.
  setOnline(false);
  await search('5000051');
  await waitFor(() => expect(state().common.noConnectionAction.isConnected).toBe(false));
  setOnline(true);
  // Holding the answer back keeps the first search under way while the second is pressed. Were it
  // answered at once, the test would not show that the second press is ignored.
  const release = holdBack(FIND);
  await search('5000051');
  await search('5000051');
  release();
  await arrivedAt('reservation_found_screen');
  expect(await received(FIND)).toHaveLength(1);
});

it('asks for the number once the empty field is left', async () => {
  await open();
  // Focus alone brings no complaint about the empty field; leaving it does.
  await fireEvent(field(), 'focus');
  expect(screen.queryByText('Please enter your confirmation number.')).toBeNull();
  await fireEvent(field(), 'blur');
  screen.getByText('Please enter your confirmation number.');
});

it('searches by the days that are chosen here, after a word on the identity check', async () => {
  const chosen = setBookDateValue({ label: 'chosen', startDate: '2027-04-30', endDate: '2027-05-02' });
  // The same action is sent twice. This first one stands for days left over from elsewhere, which
  // opening the screen must clear, as the disabled button shows after the switch to the dates tab.
  getStore().dispatch(chosen);
  await open();
  await press('findreservation_datestab_btn');
  expect(screen.getByTestId('findreservation_done_btn')).toBeDisabled();
  // Sent again with the screen open, the days count as chosen: they are shown and the button
  // works.
  await act(() => void getStore().dispatch(chosen));
  screen.getByText('Apr. 30, 2027 - May 02, 2027');
  await press('findreservation_done_btn');
  await arrivedAt('interstitial_screen');
  // The back key does nothing on the interstitial screen, which still moves on by itself to the
  // identity check.
  await pressBackKey();
  await waitFor(() => expect(openRoutes()?.at(-1)).toBe('id_verification_screen'));
  expect(await arrivedAt('id_verification_screen')).toMatchObject({
    extra: { checkinDate: '2027-04-30', checkoutDate: '2027-05-02', origin: 'interstitial_screen' },
  });
});

it("offers tonight on a phone that is still on another continent's time", async () => {
  moment.tz.setDefault('UTC');
  // At 05:00 UTC on 21 October it is still the 20th at the resort. The phone's own day would make
  // the stay start on the 21st.
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-10-21T05:00Z'));
  await open();
  await press('findreservation_datestab_btn');
  // The second round starts with a stay already chosen. One press on a day must again move only
  // the end, from the 22nd to the 23rd, while the start stays on the 20th.
  for (const day of ['2026-10-22', '2026-10-23']) {
    await press('findreservation_fmrbydate_selectdates_btn');
    await press(`calendar_day_${day}`);
    await press('select_date_setdate_btn');
    expect(state().book.bookDateValues).toMatchObject({ startDate: '2026-10-20', endDate: day });
  }
});

it('attaches a reservation of the second property at once, and keeps the screens meanwhile', async () => {
  await open();
  // Starting from the dates tab shows that the second property falls back to the number form,
  // which has no tabs.
  await press('findreservation_datestab_btn');
  await chooseSecondProperty();
  // Settings that are stored again at this point must not bring the first property back, neither
  // in the store nor in the preferences.
  updateSpecificStore(AppConstants.REMOTE_CONFIG_KEYS.APP_SETTINGS, appSettingsDefaults);
  expect(state().common.selectedSettingsAction).toMatchObject({ siteCode: 'MCR', siteId: '1' });
  expect([getValueDB(PREF_KEYS.SELECTED_SITE_CODE), getValueDB(PREF_KEYS.SELECTED_LOCATION)]).toEqual([
    'MCR',
    '1',
  ]);
  await search('6000041');
  await arrivedAt('itinerary');
  // The request carries siteId '2', although the settings and the preferences know this property
  // as '1'.
  expect(await received(ATTACH)).toMatchObject([{ query: { confirmationId: '6000041', siteId: '2' } }]);
  expect(state().home.isFromConfirmation).toBe(true);
});

it('lets go of the stays and keys of the property before, as their next read may fail', async () => {
  await getStore().dispatch(getReservation('70000001'));
  // Puts the reservations of the home screen and the keys in one list, so that a single check
  // covers both.
  const held = () => [state().home.homeReservations, ...(state().digitalKey.listDigitalKey ?? [])];
  // Makes sure that there is something to lose; otherwise the last check could pass without any
  // clearing.
  expect(held().length).toBeGreaterThan(1);
  // With the accounts read failing, nothing new can take the place of the old data and hide it.
  await turn('GET /gateway/accounts', { status: 500 });
  await open();
  await chooseSecondProperty();
  // The one null is homeReservations itself; the list of keys adds nothing.
  expect(held()).toEqual([null]);
});

// A 409 has a title of its own, while a lost answer and a refusal inside a 200 share the general
// one.
it.each([
  ['is refused', { status: 409 }, 'This reservation has already been associated to an account.'],
  ['gets no answer', { drop: 'answer' }, 'Error'],
  ['is answered without a success', { status: 200, body: { success: false, message: 'No' } }, 'Error'],
])('says once that the attaching %s, and stays', async (_name, answer, title) => {
  await turn(ATTACH, answer);
  await open();
  await chooseSecondProperty();
  await search('6000041');
  await waitFor(() => expect(alerts()).not.toEqual([]));
  await arrivedAt('find_reservation');
  // Comparing the whole list of titles also proves that no second alert was raised for the same
  // failure.
  expect(alerts().map(([one]) => one)).toEqual([title]);
});

// A failed profile is known either by its status or by a message that stands there without any
// name.
it.each([{ status: 'error' }, { message: 'Out of order' }])(
  'leads back when the profile is %j',
  async (profile) => {
    getStore().dispatch(setUserProfile(profile));
    await open();
    await answerAlert('OK');
    expect(openRoutes()).toEqual(['drawerNav', 'itinerary']);
  },
);

// Either name alone is enough. A guest with only a first name is searched for with it as the last
// name.
it.each([{ firstName: 'Teller' }, { lastName: 'Teller' }])(
  'lets a guest search who is %j',
  async (profile) => {
    getStore().dispatch(setUserProfile(profile));
    await open();
    screen.getByText('Teller');
    await search('5000051');
    expect((await received(FIND))[0].query).toMatchObject({
      confirmationId: '5000051',
      lastName: 'Teller',
    });
  },
);

it("tells a guest whom a link has led there the settings' word on a missing reservation", async () => {
  const findReservation = { reservationNotFound: { title: 'Not found' } };
  // The settings give only a title for this case, so the DONE on the button comes from elsewhere.
  await startCheckin({ common: { selectedSettingsAction: { ...appSettingsDefaults[0], findReservation } } });
  await showScreens(
    { reservation_not_found_screen: ReservationNotFoundScreen },
    ['itinerary'],
    ['faq_screen'],
    ['reservation_not_found_screen'],
  );
  expect(screen.getByTestId('reservation_notfound_container')).toHaveTextContent('Not foundDONE');
  await press('reservation_notfound_done_btn');
  // The button leads to the itinerary and skips the faq_screen that lies between.
  await arrivedAt('itinerary');
});
