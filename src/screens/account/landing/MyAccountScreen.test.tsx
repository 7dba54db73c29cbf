/*
 * Runs the account screen against prepared answers for the profile and the preferences, and checks
 * loading, the entries, editing, saving and signing out. Each test arranges its answers or the
 * connection first, then opens the screen, since the requests start with it. Entries are addressed
 * by their index in the test ids, which also counts hidden entries: 0 is the profile, 4 the
 * communication preferences, 5 the settings. Results are read from the screen, the alerts, the
 * open routes and the requests received.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { MarketingPreference } from '../../../app/records/account';
import { noConnectionAction } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { AuthService } from '../../../services/AuthService';
import { isLoggedIn } from '../../../services/session';
import {
  expectAlerts,
  expectGuestToken,
  expectOfflineNotice,
  janesProfile,
  startAccount,
} from '../../../testing/account';
import { received, turn, turnBack } from '../../../testing/actions';
import { watchEvents } from '../../../testing/events';
import { arrivedAt, holdBack, isCovered, press, sent, setOnline } from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { MyAccountScreen } from './MyAccountScreen';

const PROFILE = '/gateway/accounts/v3.1/users';
const PREFERENCES = '/gateway/accounts/v2.1/user/';
const FAILURE = ['Error', AppConstants.ERROR_REQUEST_MESSAGE];

const show = () => showScreens({ my_account: MyAccountScreen }, ['my_account']);
/**
 * Gives null for a missing element instead of throwing, so absence can be checked too.
 */
const byId = (end: string) => screen.queryByTestId(`my_account_landing_${end}`);
const pressOn = (end: string) => press(`my_account_landing_${end}`);
/**
 * Profile requests come first, preference requests second: [1, 1] means that each was read once.
 */
const requests = async () => [(await received(PROFILE)).length, (await received(PREFERENCES)).length];

beforeEach(() => startAccount(null));

it('reads profile and preferences once, and shows one entry at a time', async () => {
  await turn(PROFILE, { status: 200, body: janesProfile });
  const events = watchEvents();
  await show();
  await pressOn('menu_btn_4');
  // Opening the profile closes entry 4, because the screen remembers a single open title.
  await pressOn('menu_btn_0');
  expect(screen.queryByTestId('communication_pref_updateacc_container')).toBeNull();
  // Index 3 belongs to the interests, which have no content and are therefore left out.
  expect(byId('menu_btn_3')).toBeNull();
  expect(byId('static_text')).toBeNull();
  expect(screen.getAllByTestId(/menu_value_/).map(({ props }) => props.children)).toEqual([
    'Jane Ann',
    'Doe',
    'jane.doe@example.com',
    '1 Main Street, Springfield, NV, United States - 89000',
    '7025550143',
    '04/07/1980',
  ]);
  expect(await requests()).toEqual([1, 1]);
  // 'commprefs' is the shortened title of the first entry opened; the second event carries the
  // title as it is shown.
  expect(await events()).toEqual(
    expect.arrayContaining(['solmere_state_myaccount_commprefs', 'sma_action_myaccount_landing: Profile']),
  );
  await pressOn('edit_btn');
  expect(await arrivedAt('my_account_edit')).toMatchObject({ extra: { userProfile: janesProfile } });
});

it('reads nothing while offline, and everything once the connection is back', async () => {
  setOnline(false);
  await show();
  await expectOfflineNotice();
  expect(await requests()).toEqual([0, 0]);
  setOnline(true);
  // The requests are expected only after the store has been told of the connection.
  await act(() => getStore().dispatch(noConnectionAction({ isConnected: true })));
  await screen.findByText('Communication Preferences');
  expect(await requests()).toEqual([1, 1]);
});

// The last column tells whether the notice on credit accounts is shown, which takes a loaded
// profile whose credit is not 'N'. While the profile is on its way the edit button can be pressed,
// but its handler returns early; for the credit account the button itself is disabled.
it.each([
  ['is on its way', () => holdBack(PROFILE), false],
  ['cannot be read', () => turn(PROFILE, { status: 500, body: { message: 'Down' } }), false],
  [
    'is that of a credit account',
    () => turn(PROFILE, { status: 200, body: { ...janesProfile, credit: 'Y' } }),
    true,
  ],
])('opens no form while the profile %s', async (_name, arrange, isCredit) => {
  await arrange();
  await show();
  await screen.findByText('Communication Preferences');
  await pressOn('menu_btn_0');
  await pressOn('edit_btn');
  expect(openRoutes()).toEqual(['drawerNav', 'my_account']);
  expect(byId('static_text') !== null).toBe(isCredit);
});

it('says that the profile could not be read, and reads it again when asked', async () => {
  // Fails once only, so the retry reads the profile.
  await turn(PROFILE, { status: 500, times: 1 });
  await show();
  await pressOn('menu_btn_1');
  await pressOn('profile_retry_btn');
  await screen.findByText('jane.doe@example.com');
});

describe('communication preferences', () => {
  const update = () => screen.getByTestId('communication_pref_updateacc_btn');
  // Both properties can have a switch with the same label; the first one found belongs to the
  // property listed first.
  const way = (label: string) => screen.getAllByLabelText(`${label} switch`)[0];
  const flip = (label: string, value: boolean) => fireEvent(way(label), 'valueChange', value);
  async function open() {
    await show();
    await pressOn('menu_btn_4');
  }

  it('stay hidden when they cannot be read', async () => {
    await turn(PREFERENCES, { status: 500 });
    await show();
    await expectAlerts(FAILURE);
    // Without preferences the entry has no content, and the screen leaves out its button as well.
    expect(byId('menu_btn_4')).toBeNull();
  });

  it('are sent whole, and are the new starting point then', async () => {
    await open();
    expect(screen.getAllByTestId(/header_text/)).toHaveLength(2);
    // On and off again brings back the saved values, so there is nothing to update.
    await flip('Send Mail', true);
    await flip('Send Mail', false);
    expect(update()).toBeDisabled();

    // The switch turns on the whole group of the first property, and the checkbox then takes one
    // choice out again. That is why 'Phone calls' is the only phone preference among those sent as
    // true.
    await flip('Call Me', true);
    await press('communication_pref_category_0');
    await fireEvent.press(update());
    await expectAlerts();
    const list: MarketingPreference[] = (await sent('marketingpreferences'))[1].Preferences;
    // No control exists for the site code 'ALL', yet its record has to be in the request,
    // unchanged.
    expect(list[0]).toMatchObject({ SiteCode: 'ALL', PrefValue: false });
    expect(list.filter((one) => one.PrefValue).map((one) => one.PrefName)).toEqual([
      'SVR e-mail',
      'Phone calls',
      'MCR e-mail',
    ]);
    // The list just sent now counts as saved, so it no longer differs.
    expect(update()).toBeDisabled();

    // Unticks the last choice of the group. The switch stays on all the same, as it keeps its own
    // state.
    await press('communication_pref_category_1');
    expect(update()).toBeEnabled();
    expect(way('Call Me').props.value).toBe(true);
  });

  it('open with a group on of which one choice is on', async () => {
    // The index serves as the id: choice 0 is off and choice 1 is on, which is enough for the
    // switch to start on.
    const Preferences = [false, true].map((PrefValue, Preftypeid) => ({
      Preftypeid,
      PrefName: `Choice ${Preftypeid}`,
      PrefValue,
      SiteCode: 'SVR',
      Category: 'PHONE',
    }));
    await turn(PREFERENCES, { status: 200, body: { Preferences } });
    await open();
    expect(way('Call Me').props.value).toBe(true);
    expect(screen.getAllByTestId(/^communication_pref_category_\d$/)).toHaveLength(2);
  });

  // A save can fail by its status code or by an error in the body of a 200 answer. Both must raise
  // the alert and leave the button enabled for another try.
  it.each([{ status: 500 }, { status: 200, body: { status: 'error' } }])(
    'keep what was chosen after the answer %j, until the entry is closed',
    async (answer) => {
      await open();
      // Changed after opening and for PUT only, so the preferences themselves have been read
      // normally.
      await turn(`PUT ${PREFERENCES}`, answer);
      await flip('Send Email', false);
      await fireEvent.press(update());
      await expectAlerts(FAILURE);
      expect(update()).toBeEnabled();
      await turnBack();
      // The first press closes the entry and unmounts the section with its edits. The second
      // mounts it again with a fresh copy of the saved values, in which e-mail is on.
      await pressOn('menu_btn_4');
      await pressOn('menu_btn_4');
      expect(way('Send Email').props.value).toBe(true);
    },
  );
});

it('keeps the guest signed in who signs out offline', async () => {
  await show();
  await pressOn('menu_btn_5');
  setOnline(false);
  await pressOn('signout_btn');
  await expectOfflineNotice();
  // `isLoggedIn` gives the player's id, not a boolean, so finding the id shows that the session
  // was kept. The overlay must not be left on the screen either.
  expect([isLoggedIn(), isCovered()]).toEqual(['70000001', false]);
});

it('signs out behind the overlay after a change of the e-mail address, and gets a guest token', async () => {
  // Reports success at once, so what follows a changed address can be tested without the real
  // service.
  jest.spyOn(AuthService, 'changeEmail').mockImplementation(async (onSuccess) => void onSuccess?.());
  await show();
  await pressOn('menu_btn_1');
  await pressOn('edit_btn');
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav']));
  // Checked before the guest token is awaited: the account screen is gone and the guest signed
  // out, while the overlay still covers the app.
  expect([isLoggedIn(), isCovered()]).toEqual(['', true]);
  await expectGuestToken();
  await expectAlerts([
    'Email Changed Successfully',
    'Email changed successfully. Please login with new email.',
  ]);
}, 15_000);
