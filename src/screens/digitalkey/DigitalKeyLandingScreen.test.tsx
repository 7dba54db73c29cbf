/*
 * Shows the landing screen for a stay and checks the room facts, the way back and the amenities.
 * The tests share one stay, and `show` overrides parts of it or of the route parameters.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import * as network from '../../../platform/network';
import { fetchFeatureRoom } from '../../actions/checkin';
import type { ReservationRecord } from '../../app/records/reservation';
import type { DigitalKeyLandingParams } from '../../app/routes/digitalKey';
import { getStore } from '../../app/store/StoreHolder';
import { received, startSignedIn, turn } from '../../testing/actions';
import { openRoutes, showScreens } from '../../testing/screens';
import { DigitalKeyLandingScreen } from './DigitalKeyLandingScreen';

const stay = {
  reservation_id: '1',
  confirmation_id: '11',
  external_reservation_id: '',
  status: 'INHOUSE',
  room_number: '1204',
  room_code: 'RKD',
  check_in_date: '2030-04-30T15:00:00',
  check_out_date: '2030-05-02T11:00:00',
  number_of_adults: '2',
  number_of_children: '1',
};

beforeEach(() => void startSignedIn());

/**
 * The routes beneath differ so that the distance travelled back can be seen: one step ends at
 * 'Offers', two at 'Book'.
 */
const show = (change: Partial<ReservationRecord> = {}, params: Partial<DigitalKeyLandingParams> = {}) =>
  showScreens(
    { digital_key_landing_screen: DigitalKeyLandingScreen },
    ['itinerary'],
    ['Book'],
    ['Offers'],
    ['digital_key_landing_screen', { extra: { data: { ...stay, ...change }, ...params } }],
  );

// Guests are 2 adults + 1 child = 3, and April 30 to May 2 is 2 nights although the times are only
// 44 hours apart. With '0' adults the guest row is absent despite the child.
it.each<[Partial<ReservationRecord>, string]>([
  [{}, 'Room No.1204Conf. No.11Check InTue, Apr. 30, 2030Check OutThu, May 02, 2030'],
  [{}, '3:00 p.m.Check Out Time11:00 a.m.Guests3No. of Nights2'],
  [{ number_of_adults: '0' }, '11:00 a.m.No. of Nights2'],
  [{ status: 'RESERVED', external_reservation_id: '12' }, 'Not Yet AssignedConf. No.12'],
  [{ status: 'CHECKEDOUT' }, 'Room No.Checked Out'],
])('shows %j as "%s"', async (change, text) => {
  await show(change);
  expect(screen.getByTestId('digitalkey_landing_room_detail')).toHaveTextContent(text, { exact: false });
});

// In the third row `originScreen` wins over `origin`, so 'home' does not lead to the drawer.
it.each<[Partial<DigitalKeyLandingParams>, string]>([
  [{ origin: 'home' }, 'drawerNav'],
  [{ origin: 'itinerary' }, 'itinerary'],
  [{ origin: 'home', originScreen: 'secondary_user' }, 'Book'],
  [{}, 'Offers'],
])('leads back from %j to %s', async (params, route) => {
  await show({}, params);
  await fireEvent.press(screen.getByLabelText('backButtonHeader'));
  expect([openRoutes()?.at(-1), getStore().getState().home.isFromConfirmation]).toEqual([route, true]);
});

const offline = () =>
  jest.spyOn(network, 'fetchNetworkState').mockResolvedValue({ isConnected: false } as never);

it.each([
  ['its own amenities, also offline', 'RKD', offline, true],
  ['no other room’s amenities when offline', 'XX', offline, false],
  ['no other room’s amenities after a failure', 'XX', () => turn('/content-system', { status: 500 }), false],
])('shows %s', async (_name, room_code, arrange, hasAmenities) => {
  // Room 'RKD' is loaded while the network still works. Only then does `arrange` break it, so
  // whatever 'XX' showed could only be left over from the other room.
  await getStore().dispatch(fetchFeatureRoom('RKD'));
  await received();
  await arrange();
  await show({ room_code });
  await received();
  // The list starts closed and has to be opened before it can be searched.
  await fireEvent.press(screen.getByText('Amenities'));
  expect(Boolean(screen.queryByTestId('digitalkey_landinscreen_amenities_0'))).toBe(hasAmenities);
});
