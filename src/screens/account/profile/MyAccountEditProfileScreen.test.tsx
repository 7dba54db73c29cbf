/*
 * Runs the profile editor together with the real suggestion screen, and checks both what the guest
 * sees and which requests go out. The tests cover the direct update, the choice between two
 * addresses, failures and leaving early, then missing fields, the date of birth and the address
 * look-up. Answers are held back wherever the outcome depends on something happening while a
 * request is out.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateUserProfileStatusAction } from '../../../actions/account';
import type { UserProfile } from '../../../app/records/account';
import { getStore } from '../../../app/store/StoreHolder';
import { expectAlerts, expectOfflineNotice, janesProfile, startAccount } from '../../../testing/account';
import { received, turn } from '../../../testing/actions';
import { arrivedAt, events, holdBack, press, pressBackKey, sent, setOnline } from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { generalError } from '../requests';
import { MyAccountAddressSuggestion } from './MyAccountAddressSuggestion';
import { MyAccountEditProfileScreen } from './MyAccountEditProfileScreen';

const UPDATE = 'PUT /gateway/accounts/v3.1/users';
const CLEANSE = '/gateway/accounts/v3.1/address/cleanse';

/**
 * The changes are merged over the sample profile one level deep, so a given addresses list
 * replaces the whole list and not just parts of an address.
 */
async function open(changes: UserProfile = {}) {
  await startAccount();
  // As a check-in leaves it.
  getStore().dispatch(updateUserProfileStatusAction({ success: true }));
  await showScreens(
    { my_account_edit: MyAccountEditProfileScreen, my_account_addr_suggestion: MyAccountAddressSuggestion },
    ['my_account'],
    ['my_account_edit', { extra: { playerId: '70000001', userProfile: { ...janesProfile, ...changes } } }],
  );
}

const id = (end: string) => `my_acceditprofilescreen_${end}`;
const byId = (end: string) => screen.getByTestId(id(end));
const type = (end: string, text: string) => fireEvent.changeText(byId(end), text);
const update = () => press(id('update_btn'));
const errors = () => screen.queryAllByRole('alert').map(({ props }) => props.children);
/**
 * Other requests can share this path; only those whose body has an address count as updates.
 */
const updates = async () => (await sent('/users/70000001')).filter(({ address }) => address);

/**
 * Focuses the field before typing, as a guest would. Tests that do not look at the list of rows
 * set the text directly.
 */
async function typeAddress(text: string) {
  await fireEvent(byId('address_select'), 'focus');
  await type('address_select', text);
}
/**
 * Waits for the row, which appears only after the look-up has answered.
 */
const firstRow = () => screen.findByTestId(id('address_btn_0'));

it('sends a new number once, with the address as it was, and goes back', async () => {
  await open();
  await type('phone_input', '555');
  // Typed with a curly apostrophe and expected with a straight one in both requests.
  await type('address2_input', 'O’Hara 2');
  // Keeps the first run busy, so that the second press falls into it and must not send anything
  // more.
  const release = holdBack('cleanse');
  await update();
  await update();
  release();
  await arrivedAt('my_account');
  const address = {
    address1: '1 Main Street',
    address2: "O'Hara 2",
    city: 'Springfield',
    postalCode: '89000',
    countryCode: 'US',
  };
  expect(await sent('/cleanse')).toEqual([address]);
  // The update carries the state, which the check of the address was sent without. There is no
  // date of birth, because the profile already has one.
  expect(await updates()).toEqual([{ phoneCell: '555', address: { ...address, stateProvince: 'NV' } }]);
  // Neither the status put in by open nor the suggestion may outlive the screen.
  expect(getStore().getState().auth).toMatchObject({ updateProfileStatus: null, addressSuggestions: null });
});

// With no touch the preselected suggestion goes out; one touch on its filled radio button flips
// the choice to the typed address.
it.each([
  [0, '5 Elm St'],
  [1, '5 Elm Street'],
])('after %i touches on the filled radio sends %s', async (touches, address1) => {
  await open();
  await type('address_select', '5 Elm Street');
  await type('address2_input', 'Rear');
  await update();
  // Only the card with the guest's own input shows the second line, so this text proves that the
  // suggestion screen is up.
  await screen.findByText('5 Elm Street, Rear');
  if (touches) await press('my_accaddressscreen_our_suggestion_radio_btn');
  await press('my_accaddressscreen_update_btn');
  await arrivedAt('my_account');
  // The second line is sent as typed, whichever address was chosen.
  expect(await updates()).toMatchObject([{ address: { address1, address2: 'Rear' } }]);
  expect(events('sma_action_myaccount_address_suggestion')).toMatchObject([
    { action_link: `${address1}, Springfield, NV, 89000, US` },
  ]);
});

it('sends nothing when the suggestion is closed', async () => {
  await open();
  await type('city_input', 'Reno');
  await update();
  await press('back_navigation_header_right_btn');
  await arrivedAt('my_account_edit');
  // Closing the suggestion must cost the guest nothing: no update is sent and the typed city is
  // still there.
  expect([await updates(), byId('city_input').props.value]).toEqual([[], 'Reno']);
});

// The last column is the text the server supplies for the guest. Where it is undefined, the
// general message is expected instead. Answers with status 200 can be failures too, by an error in
// the body or by success being false.
it.each([
  [CLEANSE, { status: 500 }, undefined],
  [UPDATE, { status: 400, body: { message: 'No such number' } }, 'No such number'],
  [UPDATE, { status: 422, body: { id: 7 } }, undefined],
  [UPDATE, { garbage: true }, undefined],
  [UPDATE, { status: 200, body: { error: { message: 'Locked' } } }, 'Locked'],
  [UPDATE, { status: 200, body: { success: false } }, undefined],
])('tells when %s answers %j, and lets the guest try again', async (route, answer, text) => {
  await open();
  // Only the first answer fails, so the second press shows that the button works again and the
  // update goes through.
  await turn(route, { ...answer, times: 1 });
  await type('phone_input', '555');
  await update();
  await expectAlerts(['Error', text ?? generalError().message]);
  expect(byId('phone_input').props.value).toBe('555');
  await update();
  await arrivedAt('my_account');
});

it('stays as it is while offline', async () => {
  await open();
  setOnline(false);
  await update();
  await expectOfflineNotice();
  expect([await sent('/cleanse'), openRoutes()?.at(-1)]).toEqual([[], 'my_account_edit']);
});

it('changes nothing for a guest who has left while the address was checked', async () => {
  await open();
  // The order is the point: the guest leaves while the check is held back, and its answer arrives
  // at a closed screen.
  const release = holdBack('cleanse');
  await update();
  await pressBackKey();
  release();
  await arrivedAt('my_account');
  expect([await updates(), getStore().getState().auth.addressSuggestions]).toEqual([[], null]);
});

it('names what is missing, and is usable again once each field has been touched', async () => {
  // This address has neither country nor zip code, and each gives its own message.
  await open({ addresses: [{ address1: 'A', city: 'B' }] });
  await update();
  expect(errors()).toEqual(['Please select a country.', 'Please enter a zip code.']);
  await type('zip_input', '1');
  // Typing clears the error of the zip code only; the missing country still blocks the button.
  expect(byId('update_btn')).toBeDisabled();
  await press(id('countrydrop_select'));
  // The first back key closes the country list and not the screen. Closing it without a choice
  // also clears the country's error.
  await pressBackKey();
  expect(screen.queryByTestId('countrydropdown_container')).toBeNull();
  expect(byId('update_btn')).toBeEnabled();
});

it('asks for a date of birth where the profile has none, and sends the chosen day', async () => {
  await open({ dateOfBirth: null });
  await press(id('dobfocus_btn'));
  // Cancelling counts as having touched the field, so the missing date is reported even before an
  // update is tried.
  await fireEvent.press(screen.getByText('Cancel'));
  expect(errors()).toEqual(['Please enter a valid Date of Birth.']);
  await press(id('dobfocus_btn'));
  // Month 2 is March. Late evening in local time exposes a conversion through UTC: five hours
  // behind it, 23:30 on 1 March is already 04:30 on 2 March, yet the first must be shown and sent.
  const timestamp = new Date(1984, 2, 1, 23, 30).getTime();
  await fireEvent(screen.getByTestId('date_picker'), 'change', { nativeEvent: { timestamp } });
  await fireEvent.press(screen.getByText('Confirm'));
  expect(byId('dobfocus_input')).toHaveTextContent('03/01/1984');
  await update();
  await arrivedAt('my_account');
  expect(await updates()).toMatchObject([{ dateOfBirth: '1984-03-01' }]);
});

describe('the address look-up', () => {
  const asked = async () => (await received('/maps/maps/api/place/autocomplete')).map(({ query }) => query);

  it('asks from the fourth character on, for the text as it was typed', async () => {
    await open();
    await typeAddress('12 ');
    // "12 " has three characters, one too few. The wait gives a delayed request time to show up
    // before the next text replaces it.
    await new Promise((resolve) => setTimeout(resolve, 600));
    // Contains "null", "#" and "&", which must reach the service unchanged as part of a single
    // query value.
    await typeAddress('null St #4 & B');
    await waitFor(async () =>
      expect(await asked()).toMatchObject([{ input: 'null St #4 & B', components: 'country:US' }]),
    );
  });

  it('sends no zip of the old address while the details of a row are out', async () => {
    // The old zip code starts differently from the 89 expected of the chosen row, so the two
    // cannot be confused.
    await open({ addresses: [{ ...janesProfile.addresses?.[0], postalCode: '10001' }] });
    await typeAddress('12 Map');
    const release = holdBack('place/details');
    await fireEvent.press(await firstRow());
    await update();
    // The old zip code is emptied as soon as a row is pressed, so updating too early is stopped by
    // validation and not sent with mixed data.
    expect([errors(), await sent('/cleanse')]).toEqual([['Please enter a zip code.'], []]);
    release();
    await waitFor(() => expect(byId('update_btn')).toBeEnabled());
    expect(byId('zip_input').props.value).toMatch(/^89/);
  });

  it('fills the form from a row, but for the zip that the guest has typed meanwhile', async () => {
    await open();
    await typeAddress('12 Map');
    const release = holdBack('place/details');
    await fireEvent.press(await firstRow());
    // Typed while the details are out, so it must win over the zip code they bring, although the
    // street is still taken from the row.
    await type('zip_input', '12345');
    release();
    await waitFor(async () => expect(await received('/maps/maps/api/place/details')).toHaveLength(1));
    expect(['address_select', 'zip_input'].map((end) => byId(end).props.value)).toEqual([
      '12 Maple Avenue',
      '12345',
    ]);
  });

  it('closes the list when the service refuses', async () => {
    await open();
    await typeAddress('12 Map');
    await firstRow();
    // The refusal comes with HTTP status 200 and is visible only in the body. The rows of the
    // earlier text must not stay on offer.
    await turn('/maps', { status: 200, body: { status: 'REQUEST_DENIED' } });
    await typeAddress('12 Mapl');
    await waitFor(() => expect(screen.queryByTestId(id('address_btn_0'))).toBeNull());
  });
});
