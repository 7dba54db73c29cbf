/*
 * Renders the key menu as the home screen against a simulated phone and backend, and checks what
 * the guest sees, which requests arrive and which keys end up active. A test sets up the stays,
 * shows or opens the menu, changes a reply of the backend or the phone, acts, and then lets time
 * pass. Replies have to be arranged before the press that needs them, because an attempt runs on
 * while the test passes time. The verdict usually compares the room in front, the switch and the
 * mask with the alerts that were raised.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import * as bluetooth from '../../../../platform/bluetooth';
import * as links from '../../../../platform/links';
import * as location from '../../../../platform/locationServices';
import * as system from '../../../../platform/system';
import * as settings from '../../../../platform/systemSettings';
import { setDKToggleEnable, updateDigitalKeyValidation } from '../../../actions/digitalKey';
import { setDigitalKeyValidation } from '../../../actions/shareWith';
import { featureFlags } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { forgetGuest, updateLoginInfoInStore } from '../../../services/session';
import { jane, received, turn } from '../../../testing/actions';
import {
  hasActiveKey,
  isOverlayUp,
  KEY_TOKEN,
  OWN_VALIDATION,
  type Phone,
  pass,
  RESERVATIONS,
  readStays,
  refuse,
  resort,
  startWithKey,
  startWithStays,
  stayOf,
} from '../../../testing/keys';
import { openRoutes, showScreens } from '../../../testing/screens';
import { getLiveActivityData } from '../../../utils/liveActivity';
import { navigationRef, pop } from '../../../utils/navigation';
import { FloatingMenu } from './FloatingMenu';

/**
 * Taken from the helper's own parameter, so the tables below stop compiling if the helper's
 * options change.
 */
type Start = Parameters<typeof startWithStays>[0];

/**
 * The switch of this stay starts off, so the first moveSwitch turns the key on.
 */
const noKey = { 500001: { digital_key_status: '' } };
/**
 * The adult count of 0 makes the stay count as a shared one: printing and sharing are withheld,
 * and switching on asks for proof of identity first.
 */
const invited = { 500001: { digital_key_status: '', number_of_adults: '0' } };
/**
 * Gives the guest a second card, room 902, behind room 1204.
 */
const secondRoom = { 500002: { status: 'INHOUSE', room_number: '902' } } as const;
const BLUETOOTH = '“Solmere Resorts” would like to use Bluetooth';
const LOCATION = '“Solmere Resorts” would like to use Location';

// A clock faked in one test must not stay in place for the next.
afterEach(() => void jest.useRealTimers());

/**
 * The menu is aria-hidden while the switch mask is up, and a plain query would then miss elements
 * that are still rendered. This one answers false for a missing element, where get throws.
 */
const has = (id: string) =>
  screen.queryByTestId(`floating_menu_${id}`, { includeHiddenElements: true }) !== null;
const get = (id: string) => screen.getByTestId(`floating_menu_${id}`, { includeHiddenElements: true });

const Home = () => <FloatingMenu isShow />;

/**
 * The stays are in place before the first render, since the menu draws nothing without cards. The
 * 300 ms give the lazily loaded menu time to appear.
 */
async function show(start?: Start) {
  const phone = await startWithStays(start);
  await showScreens({ drawerNav: Home });
  await pass(300);
  return phone;
}

// Events are not awaited: their handlers end only when the test lets time pass.
async function press(id: string, time = 1000) {
  fireEvent.press(get(id));
  await pass(time);
}

async function open(start?: Start) {
  const phone = await show(start);
  await press('button_floating_show_hide_digital_key_btn');
  return phone;
}

async function moveSwitch(time = 4000) {
  // Flips whatever the switch shows now, so the same helper turns a key on or off. A short time
  // such as 500 stops in the middle of an attempt, with the mask still up.
  fireEvent(get('switch'), 'valueChange', !get('switch').props.value);
  await pass(time);
}

async function swipe(actionName = 'increment') {
  // Moves the cards by the accessibility action, which needs no simulated gesture.
  fireEvent(get('cardcarousel_container'), 'accessibilityAction', { nativeEvent: { actionName } });
  await pass(100);
}

/**
 * The room is the part of the title after the number sign, so a title ending in "#1204" gives
 * "1204". Either the switch's own mask or the general overlay counts as masked.
 */
const shown = () => ({
  room: String(get('overlay_category_and_room_number').props.children).split('#')[1],
  isOn: get('switch').props.value,
  isMasked: has('masking_switch_loading') || isOverlayUp(),
});
const topParams = () => navigationRef.getCurrentRoute()?.params;
const asAndroid = () => jest.spyOn(system, 'isIOS').mockReturnValue(false);

// Three separate reasons for having no button: the property, the feature flag, and a stay that has
// ended.
it.each<[string, Start]>([
  ['at the second property', { siteCode: 'MCR', stays: { 600001: { status: 'INHOUSE' } } }],
  ['while keys are not offered', { flags: { digitalKey: false } }],
  ['without a room', { stays: { 500001: { status: 'CHECKEDOUT' } } }],
])('draws nothing %s', async (_name, start) => {
  await show(start);
  expect(has('button_floating_container')).toBe(false);
});

it('switches a key on with Bluetooth off, and off without a question to the phone', async () => {
  const phone = await open({ stays: noKey });
  // Adding a key does not need Bluetooth to be on, so this attempt must succeed. Using the key
  // does, and the next press therefore ends in the Bluetooth question with no new route.
  phone.setBluetooth('PoweredOff');
  await moveSwitch();
  expect([shown(), hasActiveKey('500001')]).toEqual([{ room: '1204', isOn: true, isMasked: false }, true]);

  await press('use_key_btn');
  expect([phone.alerts(), openRoutes()]).toEqual([[BLUETOOTH], ['drawerNav']]);

  // Switching off skips the phone checks, so a denied permission must not keep the key on the
  // phone.
  phone.permission.mockResolvedValue('denied');
  await moveSwitch();
  expect([shown().isOn, hasActiveKey('500001')]).toEqual([false, false]);
});

it('hands an allowed key to the key screen, and keeps its ids for the key link', async () => {
  await open();
  await press('use_key_btn');
  expect(topParams()).toMatchObject({
    accessGrantId: 'grant-500001',
    resource: { name: '1204' },
    isValidated: true,
  });
  // openKey stores the ids through keepForKeyLink before it navigates, so a later entry by the key
  // link finds the same grant.
  expect(getLiveActivityData().liveActivityData.accessGrantId).toBe('grant-500001');
  expect(isOverlayUp()).toBe(false);
});

// The two rows fail at different stages, before the SDK starts and while it removes the key. In
// both the switch must return to on, because the key is still active.
it.each<[string, (phone: Phone) => unknown, string]>([
  ['a failed validation', () => turn(OWN_VALIDATION, { status: 500 }), 'Failed to validate Digital Key'],
  ['a backend that keeps the key', refuse('invalidateCredential'), 'Failed to disable Digital Key'],
])('shows a key as on that could not be switched off for %s', async (_name, arrange, alert) => {
  const phone = await open();
  // Both run side by side, since waiting for the key alone could stall on a clock that moves only
  // while pass runs.
  await Promise.all([startWithKey(), pass(3000)]);
  await arrange(phone);
  await moveSwitch();
  expect([shown(), phone.alerts()]).toEqual([{ room: '1204', isOn: true, isMasked: false }, [alert]]);
  expect(hasActiveKey('500001')).toBe(true);
});

// The rows break one step after another, roughly in the order an attempt takes them: phone checks,
// validation, token, SDK start, key creation and the reloaded list. The alert names the step that
// failed, and the end state is the same for all: switch off, mask gone.
it.each<[string, (phone: Phone) => unknown, string[]]>([
  ['a denied permission', (phone) => phone.permission.mockResolvedValue('denied'), [BLUETOOTH]],
  [
    'a failed permission request',
    (phone) => phone.permission.mockRejectedValue(new Error('No')),
    [BLUETOOTH],
  ],
  [
    'location services that stay off',
    () => {
      asAndroid();
      jest.spyOn(location, 'switchOnLocationServices').mockRejectedValue(new Error('Declined'));
    },
    [LOCATION],
  ],
  [
    'a refusal, though an older validation had allowed',
    () => {
      // The stored permission is older than the attempt. The refusal that comes back now has to
      // win over it.
      getStore().dispatch(setDigitalKeyValidation({ isAllowed: true }));
      return turn(OWN_VALIDATION, { status: 200, body: { isAllowed: false } });
    },
    ['Failed to validate Digital Key'],
  ],
  ['a failed validation', () => turn(OWN_VALIDATION, { status: 500 }), ['Failed to validate Digital Key']],
  ['an empty token', () => turn(KEY_TOKEN, { status: 200, body: {} }), ['Failed to initialize Digital Key']],
  ['an SDK that does not start', refuse('findAccessGrantById'), ['Failed to portavo screen']],
  ['a key that is refused', refuse('createAssaKey'), ['Failed to enable Digital Key']],
  [
    'a silent key stack',
    () => Object.assign(resort.access.phone, { isSilent: true }),
    ['Failed to portavo screen'],
  ],
  ['a late gateway', refuse('sendMobileKeyNotificationUpdate'), ['Process the digital key has timed out.']],
])('puts the switch back after %s', async (_name, arrange, alerts) => {
  const phone = await open({ stays: noKey });
  await arrange(phone);
  await moveSwitch();
  // A silent key stack never answers, so its mask is still up after the usual 4 seconds. The long
  // wait lets the attempt run into its own time limits.
  if (shown().isMasked) await pass(130_000);
  expect([shown(), phone.alerts()]).toEqual([{ room: '1204', isOn: false, isMasked: false }, alerts]);
});

it('waits for the SDK’s notice and for a read under way before its verdict', async () => {
  const phone = await open({ stays: noKey });
  // The notice arrives 500 ms late, well inside the 5000 ms that changeKey waits for it. Reloading
  // before it would find no key and report a timeout.
  phone.replies.sendMobileKeyNotificationUpdate = () => new Promise((done) => setTimeout(done, 500));
  // The spread copies the stay as it is before the switch, so this reply keeps saying that there
  // is no key. With times: 1 it answers just the read already under way, and the attempt's own
  // reload gets the current list.
  const body = { room_reservations: [{ ...stayOf('500001') }] };
  await turn(RESERVATIONS, { delay: 5000, status: 200, body, times: 1 });
  readStays();
  // Long enough for the 5000 ms read to end and a fresh one to follow it.
  await moveSwitch(8000);
  expect([shown().isOn, phone.alerts()]).toEqual([true, []]);
});

it('shows what the key is when the list has changed during an attempt that fails', async () => {
  await open({ stays: noKey });
  // The token fails after 2000 ms. At 500 ms the switch already shows the wanted position under
  // the mask.
  await turn(KEY_TOKEN, { status: 500, delay: 2000 });
  await moveSwitch(500);
  expect(shown()).toMatchObject({ isOn: true, isMasked: true });
  // The key becomes issued while the attempt still runs. After the failure the switch must show
  // this new status, not go back to the off it had at the start.
  stayOf('500001').digital_key_status = 'ISSUED';
  await Promise.all([readStays(), pass(3000)]);
  expect(shown()).toMatchObject({ isOn: true, isMasked: false });
});

it('keeps an attempt with its own room when the list brings another to the front', async () => {
  await open({ stays: secondRoom });
  await swipe();
  // Holds the attempt at its validation for 2000 ms, so that the list can change before any key is
  // touched.
  await turn(OWN_VALIDATION, { delay: 2000 });
  await moveSwitch(500);
  // A third stay, room 77, joins the list during the attempt. An attempt that looked up the front
  // card again would now act on the wrong stay.
  Object.assign(stayOf('500003'), secondRoom[500002], { room_number: '77' });
  await Promise.all([readStays(), pass(6000)]);
  expect([hasActiveKey('500002'), hasActiveKey('500001')]).toEqual([true, false]);

  const rooms = [];
  // Three swipes go once round three cards, from whichever one is in front. The sort compares
  // text, which is why "1204" comes before "77".
  for (let card = 0; card < 3; card++) {
    await swipe();
    rooms.push(shown().room);
  }
  expect(rooms.sort()).toEqual(['1204', '77', '902']);
});

// Both stays carry the same external id, so a lookup by that id could not tell them apart, and the
// switch of room 902 might act on room 1204. The active keys show which stay was really used.
it.each(['', '5000012'])(
  'tells two stays with the external id "%s" apart',
  async (external_reservation_id) => {
    await open({
      stays: {
        500001: { external_reservation_id },
        500002: { ...secondRoom[500002], external_reservation_id },
      },
    });
    await swipe();
    await moveSwitch();
    expect(shown()).toMatchObject({ room: '902', isOn: true });
    expect([hasActiveKey('500002'), hasActiveKey('500001')]).toEqual([true, false]);
  },
);

it("draws the phone's own bar light while the dark menu is open", async () => {
  // A mounted StatusBar pushes one entry, so the calls show when the menu asks for light text and
  // that it asks once.
  const asked = jest.spyOn(StatusBar, 'pushStackEntry');
  await show();
  expect(asked).not.toHaveBeenCalled();
  await press('button_floating_show_hide_digital_key_btn');
  expect(asked.mock.calls.map(([{ barStyle }]) => barStyle)).toEqual(['light-content']);
});

it('goes round the cards, keeps the switched one in front, and follows the list after a failure', async () => {
  await open({ stays: secondRoom });
  const rooms = [];
  // A step back from the first card stays there, so the first result is still 1204. The next steps
  // lead to 902, round to 1204 and back to 902.
  for (const way of ['decrement', 'increment', 'increment', 'decrement']) {
    await swipe(way);
    rooms.push(shown().room);
  }
  expect(rooms).toEqual(['1204', '902', '1204', '902']);
  await swipe();
  await moveSwitch();
  // Room 1204 stays in front although its key is now off, so the guest sees the outcome of the
  // switch just moved.
  expect(shown()).toMatchObject({ room: '1204', isOn: false });

  await turn(KEY_TOKEN, { status: 500 });
  await moveSwitch();
  // After the failed attempt the switched card is no longer held in front, and the room that now
  // has an issued key takes its place.
  stayOf('500002').digital_key_status = 'ISSUED';
  await Promise.all([readStays(), pass(100)]);
  expect(shown()).toMatchObject({ room: '902', isOn: true });
});

// The store flag is how the identity check answers. The last row leaves the screen without an
// answer, which has to count as a no.
it.each([
  ['verifies', () => getStore().dispatch(setDKToggleEnable(true)), true],
  ['gives up', () => getStore().dispatch(setDKToggleEnable(false)), false],
  ['is led elsewhere', () => {}, false],
])('lets an invited guest prove who they are, who %s', async (_name, answer, isOn) => {
  await open({ stays: invited });
  expect([has('overlay_empty_physical_key'), Boolean(screen.queryByText('Print Physical Key'))]).toEqual([
    true,
    false,
  ]);
  await moveSwitch();
  expect(topParams()).toMatchObject({ origin: 'digital_key_button', isFromToggle: true });
  // No key request may go out before the guest has proved who they are.
  expect(await received('/gateway/digitalkeys')).toEqual([]);
  answer();
  pop();
  await pass(4000);
  expect([shown(), hasActiveKey('500001')]).toEqual([{ room: '1204', isOn, isMasked: false }, isOn]);
  // A shared stay cannot be shared further, even when its key has just been issued.
  expect(get('share_btn')).toBeDisabled();
});

// The known codes select a content for the error screen. A code without one, such as NOT_IN_HOUSE,
// passes null.
it.each([
  ['SHARE_WITH_ALREADY_ACTIVE', 'SHARE_WITH_DK_ALREADY_ACTIVATED'],
  ['PRIMARY_VQ_NOPASS', 'DIGITAL_KEY_RESTRICTED'],
  ['NOT_IN_HOUSE', null],
])(
  'tells an invited guest of the refusal %s, whatever an own room was allowed',
  async (errorCode, content) => {
    await show({ stays: { 500001: { number_of_adults: '0' } } });
    // A permission stored earlier for an own room must not stand in for the answer about this
    // shared stay.
    getStore().dispatch(updateDigitalKeyValidation({ isAllowed: true }));
    await turn('GET /gateway', { status: 200, body: { isAllowed: false, errorCode, status: 'error' } });
    await press('button_floating_btn');
    expect([topParams(), isOverlayUp()]).toEqual([{ extra: { content, isGoBack: true } }, false]);
  },
);

it('asks Android for the location before it opens a key, and starts once for two taps', async () => {
  const phone = await show();
  asAndroid();
  jest.spyOn(location, 'switchOnLocationServices').mockResolvedValue();
  // Bluetooth is granted and anything else denied, so the question that appears must be the one
  // about the location.
  phone.permission.mockImplementation(async (name) => (name === 'bluetooth' ? 'granted' : 'denied'));
  await press('button_floating_btn');
  expect([phone.alerts(), openRoutes()]).toEqual([[LOCATION], ['drawerNav']]);

  phone.permission.mockResolvedValue('granted');
  await turn(OWN_VALIDATION, { delay: 500 });
  // The validation takes 500 ms and the first tap gets 100, so the second tap lands in the middle
  // of the first attempt. One token request proves that it started nothing.
  await press('button_floating_btn', 100);
  await press('button_floating_btn');
  expect(openRoutes()).toEqual(['drawerNav', 'digital_key_screen']);
  expect(await received(KEY_TOKEN.slice(4))).toHaveLength(1);
});

/**
 * Kept as functions, so that a row replaces just the exit it expects, at the moment the test needs
 * it.
 */
const ways = {
  appSettings: () => jest.spyOn(settings, 'openAppSettings').mockResolvedValue(true),
  bluetoothSettings: () => jest.spyOn(links, 'openURL').mockResolvedValue(),
  adapter: () => jest.spyOn(bluetooth, 'requestToEnableBluetooth').mockResolvedValue(true),
};

// A row names the platform, the obstacle, how to arrange it, the button texts and the expected
// exit. For the refused location the first permission request is granted and the later ones are
// blocked, which carries the check past Bluetooth.
it.each<[string, string, (phone: Phone) => unknown, string[], keyof typeof ways]>([
  [
    'iOS',
    'a blocked permission',
    (phone) => phone.permission.mockResolvedValue('blocked'),
    ['Cancel', 'Settings'],
    'appSettings',
  ],
  [
    'iOS',
    'Bluetooth off',
    (phone) => phone.setBluetooth('PoweredOff'),
    ['Cancel', 'Settings'],
    'bluetoothSettings',
  ],
  [
    'Android',
    'a blocked permission',
    (phone) => phone.permission.mockResolvedValue('blocked'),
    ['Cancel', 'Settings'],
    'appSettings',
  ],
  ['Android', 'Bluetooth off', (phone) => phone.setBluetooth('PoweredOff'), ['No', 'Yes'], 'adapter'],
  [
    'Android',
    'a refused location',
    (phone) => phone.permission.mockResolvedValueOnce('granted').mockResolvedValue('blocked'),
    ['Cancel', 'Settings'],
    'appSettings',
  ],
])('on %s opens no key with %s, and offers the way out', async (name, _obstacle, arrange, texts, way) => {
  const phone = await show();
  if (name === 'Android') asAndroid();
  arrange(phone);
  const leadOut = ways[way]();
  await press('button_floating_btn');
  expect([await received('/gateway/digitalkeys'), isOverlayUp()]).toEqual([[], false]);

  // Takes the buttons, the third argument of the first alert. The exit may open only once the
  // guest presses the second button, so it is checked before and after that press.
  const [[, , buttons = []]] = phone.alert.mock.calls;
  expect(leadOut).not.toHaveBeenCalled();
  buttons[1].onPress?.();
  expect([buttons.map(({ text }) => text), leadOut.mock.calls.length]).toEqual([texts, 1]);
});

it('says so when keys are withdrawn while one is being opened', async () => {
  await show();
  // The token is still on its way when the flag goes off at 100 ms. The flag is read again just
  // before navigation, so the guest gets a message in place of the key screen.
  await turn(KEY_TOKEN, { delay: 500 });
  await press('button_floating_btn', 100);
  getStore().dispatch(featureFlags({ digitalKey: false }));
  await pass(2000);
  expect(screen.getByText('Unable to Verify Digital Key')).toBeTruthy();
  expect([openRoutes(), isOverlayUp()]).toEqual([['drawerNav'], false]);
});

it('leaves nothing of an attempt or an open menu to whoever signs in next', async () => {
  const phone = await open({ stays: noKey });
  await turn(KEY_TOKEN, { delay: 2000 });
  await moveSwitch(500);
  // The guest leaves while the token request has about 1500 ms to go. The 6000 ms below let that
  // old attempt end under the next guest, where it must send, store and announce nothing.
  forgetGuest();
  await pass(100);
  updateLoginInfoInStore(jane);
  await Promise.all([readStays(), pass(6000)]);
  expect([has('overlay_container'), has('masking_switch_loading')]).toEqual([false, false]);
  expect(screen.getByText('Digital Key')).toBeTruthy();
  expect([phone.sent, phone.secrets.size, phone.alerts()]).toEqual([[], 0, []]);
});

it.each([true, false])('forwards the SDK’s log only in debug mode: %s', async (debugMode) => {
  await open({ stays: noKey, flags: { debugMode } });
  await moveSwitch();
  const log = JSON.stringify(await received('/log'));
  expect(log.includes('PORTAVO-SDK_Log')).toBe(debugMode);
  // Log lines must carry neither the grant id nor the GraphQL client's fetch output, in either
  // mode.
  expect(log).not.toMatch(/Apollo Fetch|grant-500001/);
});
