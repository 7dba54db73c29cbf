import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { InputAccessoryView } from 'react-native';
import { setUserProfile } from '../../../actions/account';
import type { CheckinParams } from '../../../app/routes/payment';
import { getStore } from '../../../app/store/StoreHolder';
import { janesProfile } from '../../../testing/account';
import { turn } from '../../../testing/actions';
import {
  arrivedAt,
  events,
  holdBack,
  isCovered,
  press,
  pressBackKey,
  sent,
  startCheckin,
  stay,
} from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { postponeDuringCheckin } from '../../../utils/checkinGuard';
import { navigationRef } from '../../../utils/navigation';
import { ReservationProfileReviewScreen } from './ReservationProfileReviewScreen';

const jane = {
  userStatus: '',
  name: 'JANE DOE',
  dateOfBirth: '1980-01-31',
  mobileNumber: '2125550123',
  countryCodeNumber: '',
  countryFlagPhone: null,
  emailAddress: 'jane@example.com',
  address: '5 Old Road',
  city: 'Oldtown',
  state: 'New York',
  zip: '10001',
  country: 'United States',
  countryCode: 'US',
  isFromIDme: true,
};

type Start = { profile?: object; checkin?: object; extra?: Partial<CheckinParams>; below?: Below[] };
type Below = 'itinerary' | 'id_verification_screen' | 'faq_screen';

async function open({ profile, checkin, extra, below = [] }: Start = {}) {
  const idmeProfile = { body: { phone: jane.mobileNumber } };
  await startCheckin({
    checkin: { profileCheckin: { ...jane, ...profile }, idmeProfile, ...checkin },
  });
  await showScreens(
    { profile_check_in: ReservationProfileReviewScreen },
    ...below.map((name): [Below] => [name]),
    ['profile_check_in', { extra: { data: stay, ...extra } }],
  );
}

beforeAll(() => {
  // React Native calls the keypad's bar deprecated when it is first asked for.
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  void InputAccessoryView;
  warn.mockRestore();
});

const input = (name: string) => screen.getByLabelText(`${name}InputReservationProfile`);
const byId = (end: string) => screen.queryByTestId(`reservation_profilereview_${end}`);
const pressOn = (end: string) => press(`reservation_profilereview_${end}`);
const errors = () => screen.queryAllByRole('alert').map(({ props }) => props.children.slice(0, 26));

async function type(name: string, text: string) {
  await fireEvent(input(name), 'focus');
  await fireEvent.changeText(input(name), text);
}
async function enter(name: string, text: string) {
  await type(name, text);
  await fireEvent(input(name), 'blur');
}
async function chooseSuggestion() {
  await type('address', '12 Map');
  await fireEvent.press(await screen.findByTestId('reservation_profilereview_address_btn'));
}
async function goOn() {
  await pressOn('update_btn');
  await arrivedAt('payment_summary_screen');
  return (await sent('/users/70000001'))[0];
}

it('shows what is known, and hands the changes to the account and the stay to the payment', async () => {
  await open({ extra: { origin: 'home' } });
  expect(byId('checkin_username')).toHaveTextContent('Jane Doe');
  expect(byId('checkin_dob')).toHaveTextContent('January 31, 1980');
  expect(byId('checkmobile_countrycode_number')).toHaveTextContent('212-555-0123');
  await enter('secondAddress', 'Apt 3');
  expect(await goOn()).toEqual({
    phoneCell: '2125550123',
    address: {
      address1: '5 Old Road',
      address2: 'Apt 3',
      city: 'Oldtown',
      stateProvince: 'New York',
      postalCode: '10001',
      countryCode: 'US',
    },
  });
  expect(await arrivedAt('payment_summary_screen')).toMatchObject({ extra: { data: stay, origin: 'home' } });
  expect(getStore().getState().checkin.profileCheckin).toMatchObject({
    secondAddress: 'Apt 3',
    countryCodeNumber: '+1',
  });
});

it.each(['', 'unlisted', '+1', '+44'])(
  "lets the guest enter a number in place of the stored '%s'",
  async (mobileNumber) => {
    await open({ profile: { mobileNumber } });
    expect(byId('checkstate_btn')).toHaveTextContent('Continue to registration card');
    expect(byId('checkstate_btn')).toHaveStyle({ opacity: 0.5 });
    await enter('phone', '212555012');
    expect(errors()).toEqual(['Please enter a mobile numb']);
    await enter('phone', '2125550123');
    expect(errors()).toEqual([]);
    expect((await goOn()).phoneCell).toBe('(212) 555-0123');
  },
);

it('marks all that is missing at once', async () => {
  await open({
    profile: { mobileNumber: '', emailAddress: '', address: '', city: '', state: '', zip: '' },
  });
  await pressOn('checkstate_btn');
  expect(errors()).toHaveLength(6);
  expect(events('sma_checkin_profile_updated')).toMatchObject([{ 'Update status': 'Not Updated\u200B' }]);
});

it('does not go on with a field that was spoilt and still has the focus', async () => {
  await open();
  await type('zip', '100**01');
  expect(input('zip').props.value).toBe('100**01');
  await pressOn('update_btn');
  expect([errors(), openRoutes()?.at(-1)]).toEqual([['Please enter your zip/post'], 'profile_check_in']);
});

it('lets a guest correct an address on file that is longer than what may be typed', async () => {
  const address = 'Avenida Presidente Juscelino Kubitschek 1327';
  await open({ profile: { address } });
  await type('address', address.slice(0, -1));
  expect(input('address').props.maxLength).toBe(address.length);
});

it('sends the number on file again to a guest who has changed it, come back and taken the change back', async () => {
  await open({ profile: { mobileNumber: '212.555.0123' } });
  await enter('phone', '7025550199');
  await goOn();
  await act(() => navigationRef.goBack());
  await enter('phone', '2125550123');
  await goOn();
  const numbers = (await sent('/users/70000001')).flatMap(({ phoneCell }) => phoneCell ?? []);
  expect(numbers).toEqual(['(702) 555-0199', '212.555.0123']);
});

it.each([
  ['70255501990', 'Please enter a valid phone'],
  ['+', 'Please enter a mobile numb'],
])('does not go on with the number %s', async (number, error) => {
  await open({ profile: { isFromIDme: false } });
  await enter('phone', number);
  expect(errors()).toEqual([error]);
  expect(byId('update_btn')).toBeNull();
});

it('asks for a state in the United States only', async () => {
  await open();
  await pressOn('country_dropdown_btn');
  await fireEvent.press(screen.getByText('Albania'));
  expect(byId('state_dropdown_btn')).toBeNull();
  expect((await goOn()).address).toMatchObject({ stateProvince: 'NA', countryCode: 'AL' });
});

it.each([
  ['+353871234567', '+353871234567'],
  ['353871234567', '353871234567'],
  ['+1 (212) 555-0123', '212-555-0123'],
])('shows the fixed number %s as %s', async (mobileNumber, shown) => {
  await open({ profile: { mobileNumber } });
  expect(byId('checkmobile_countrycode_number')).toHaveTextContent(shown);
});

it('sends a number with the calling code that was chosen for it, and leaves the country alone', async () => {
  await open({ profile: { isFromIDme: false } });
  await enter('phone', '0661 2345678');
  expect(errors()).toEqual(['Please enter a valid phone']);
  await pressOn('checkmobile_showdropdowncountrycode_toggle');
  await fireEvent.press(screen.getByText('Albania +355'));
  expect(errors()).toEqual([]);
  expect(await goOn()).toMatchObject({ phoneCell: '+3556612345678', address: { countryCode: 'US' } });
});

it('leaves no zip and state of the old address under a suggestion whose details are lost', async () => {
  await open();
  await turn('/maps/maps/api/place/details', { drop: 'request' });
  await chooseSuggestion();
  await waitFor(() => expect(errors()).toEqual(['Please select a state/prov', 'Please enter your zip/post']));
  await enter('zip', '89002');
  expect(byId('update_btn')).toBeNull();
  await pressOn('state_dropdown_btn');
  await fireEvent.press(screen.getByText('Alaska'));
  expect((await goOn()).address).toMatchObject({
    address1: '12 Maple Avenue',
    stateProvince: 'Alaska',
    countryCode: 'US',
  });
});

it('sends nothing of the old address while the details are out, and keeps a zip typed meanwhile', async () => {
  await open();
  const release = holdBack('/place/details');
  await chooseSuggestion();
  expect([input('zip').props.value, byId('update_btn')]).toEqual(['', null]);
  await enter('zip', '89999');
  await act(release);
  await screen.findByText('Nevada');
  expect((await goOn()).address).toMatchObject({ address1: '12 Maple Avenue', postalCode: '89999' });
});

it('starts from the account when no identity check came before', async () => {
  await startCheckin();
  getStore().dispatch(
    setUserProfile({ ...janesProfile, firstName: 'Jane', onlineEmail: 'jane@example.com' }),
  );
  await showScreens({ profile_check_in: ReservationProfileReviewScreen }, [
    'profile_check_in',
    { extra: { data: stay } },
  ]);
  expect(byId('checkin_username')).toHaveTextContent('Jane Doe');
  expect(screen.queryByText('Click Edit to add information')).toBeNull();
  expect((await goOn()).address).toMatchObject({ address1: '1 Main Street', postalCode: '89000' });
});

it('takes a foreign address as its details give it', async () => {
  await open({ profile: { country: 'Ireland', countryCode: 'IE' } });
  const street = "12 O'Connell Street";
  const prediction = {
    place_id: '1',
    structured_formatting: { main_text: street },
    terms: [street, 'Dublin', 'Ireland'].map((value) => ({ value })),
  };
  const address_components = [
    { types: ['locality'], long_name: 'Dublin', short_name: 'Dublin' },
    { types: ['administrative_area_level_1'], long_name: 'County Dublin', short_name: 'D' },
    { types: ['country'], long_name: 'Ireland', short_name: 'IE' },
    { types: ['postal_code'], long_name: 'D01 F5P2', short_name: 'D01 F5P2' },
  ];
  const body = { status: 'OK', predictions: [prediction] };
  await turn('/maps/maps/api/place/autocomplete', { status: 200, body });
  await turn('/maps/maps/api/place/details', { status: 200, body: { result: { address_components } } });
  await chooseSuggestion();
  await waitFor(() => expect(input('zip').props.value).toBe('D01 F5P2'));
  expect((await goOn()).address).toMatchObject({
    address1: street,
    city: 'Dublin',
    stateProvince: 'NA',
    postalCode: 'D01 F5P2',
    countryCode: 'IE',
  });
});

it.each([
  ['500001', 'room_assignment'],
  ['unknown', 'room_not_available'],
])('checks the registered stay %s in once, and ends on %s', async (reservation_id, end) => {
  await open({ extra: { data: { ...stay, reservation_id, preCheckinComplete: true } } });
  const release = holdBack('/v1/reservation');
  await pressOn('update_btn');
  await pressOn('update_btn');
  await pressBackKey();
  expect([isCovered(), getStore().getState().common.modalSlideUpData.isShow]).toEqual([true, false]);
  expect(postponeDuringCheckin(() => {})).toBe(true);
  await act(release);
  await arrivedAt(end);
  expect(await sent('/v1/reservation')).toEqual([{ playerId: '70000001', reservationId: reservation_id }]);
  expect(await sent('/users/70000001')).toEqual([]);
});

it.each<[string, Below[], string[]]>([
  ['id_verification_screen', ['faq_screen', 'id_verification_screen'], ['drawerNav', 'faq_screen']],
  ['payment_summary_screen', ['itinerary', 'id_verification_screen'], ['drawerNav', 'itinerary']],
  ['home', ['faq_screen'], ['drawerNav']],
])('ends a check-in that came from %s', async (origin, below, left) => {
  await open({ extra: { origin }, below });
  await pressBackKey();
  await press('slideup_modal_cancel_btn');
  await waitFor(() => expect(openRoutes()).toEqual(left));
  expect(events('sma_checkin_ending_popup')).toMatchObject([{ source: 'sma_page_checkin_profile' }]);
});
