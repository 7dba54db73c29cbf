/*
 * Runs the key screen inside the app's navigation, against a simulated phone, access system and
 * backend, and judges it by which doors opened, which routes are left and what was sent. Most
 * tests first let Jane use her key, which stores what the key link needs, then disturb the phone,
 * the session or the backend, and only then show the screen. That order matters, because the
 * screen settles its key and its owner when it mounts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
// biome-ignore lint/plugin: the modal's own navigation listens to the back key by itself
import { BackHandler } from 'react-native';
import { DigitalKeyModule } from '../../../../platform/liveActivity';
import * as location from '../../../../platform/locationServices';
import { PassKitModule } from '../../../../platform/passSuppression';
import * as system from '../../../../platform/system';
import { updateHomeReservations } from '../../../actions/home';
import type { DigitalKeyParams } from '../../../app/routes/digitalKey';
import { getStore } from '../../../app/store/StoreHolder';
import { forgetGuest, updateLoginInfoInStore } from '../../../services/session';
import { jane, received, turn } from '../../../testing/actions';
import {
  KEY_TOKEN,
  type Phone,
  pass,
  RESERVATIONS,
  refuse,
  resort,
  startSdk,
  startWithKey,
  startWithStays,
  stayOf,
} from '../../../testing/keys';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateDigitalKeyScreen } from '../../../utils/deepLink';
import { navigateToNamed, navigateToPage, navigationRef, pop } from '../../../utils/navigation';
import { keepForKeyLink } from '../keySteps';
import { DigitalKeyScreen } from './DigitalKeyScreen';

/**
 * Set by haveUsedKey, so a test has to call that before it reads the phone.
 */
let phone: Phone;

// Runs after a failed test too, so that a faked clock can't leak into the next one.
afterEach(() => void jest.useRealTimers());

/** Jane has used the key of room 1204; returns the params with which the key link opens it. */
async function haveUsedKey(expiresIn = 3600) {
  // A negative lifetime, such as -1, leaves a token that has already run out.
  phone = await startWithStays();
  const [ids] = await Promise.all([startWithKey(), pass(3000)]);
  await keepForKeyLink({ ...ids, expiresIn }, stayOf('500001'));
  return navigateDigitalKeyScreen()?.[1] as DigitalKeyParams;
}

/**
 * Without params the screen gets no grant id, and has to find its key by itself.
 */
async function show(params?: DigitalKeyParams) {
  await showScreens({ digital_key_screen: DigitalKeyScreen }, ['digital_key_screen', params]);
  await pass(6000);
}

it('opens the door from the link, with the wallet held back until the screen goes in any way', async () => {
  const suppress = jest.spyOn(PassKitModule, 'suppressApplePay');
  const enable = jest.spyOn(PassKitModule, 'enableApplePay');
  const start = jest.spyOn(DigitalKeyModule, 'startNotificationActivity');
  await show(await haveUsedKey());
  expect(resort.access.openedDoors).toEqual(['1204']);
  expect(JSON.stringify(await received('/log'))).toContain('Successfully unlock door 1204');
  // The countdown is given twice, as text and in seconds: 15 minutes are 900. The last argument is
  // the callback that logs a failed start.
  expect(start.mock.calls).toEqual([
    ['Solmere Resort', expect.stringContaining('15 minutes'), 900, '5000011', expect.any(Function)],
  ]);
  // One hold and no release while the screen is up. The release comes from the effect's cleanup,
  // so leaving by a plain pop must trigger it as well as the Close button does.
  expect([suppress.mock.calls.length, enable.mock.calls.length]).toEqual([1, 0]);
  pop();
  await pass(500);
  expect([suppress.mock.calls.length, enable.mock.calls.length]).toEqual([1, 1]);
});

// Both the early renewal and the hold on the wallet sit in effects that return at once when the
// platform isn't iOS, so a single number serves for both counts.
it.each([
  ['iOS', 1],
  ['Android', 0],
])('on %s asks %s times for a token that has run out, and holds the wallet as often', async (name, times) => {
  const params = await haveUsedKey(-1);
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'iOS');
  jest.spyOn(location, 'switchOnLocationServices').mockResolvedValue();
  const suppress = jest.spyOn(PassKitModule, 'suppressApplePay');
  await show(params);
  expect(await received(KEY_TOKEN.slice(4))).toHaveLength(times);
  expect(suppress).toHaveBeenCalledTimes(times);
});

// Either way the stored refresh token is of no use, and the screen has to get new tokens by
// another route without troubling the guest.
it.each<[string, (phone: Phone) => unknown]>([
  ['the answer to their renewal is lost', refuse('exchangeRefreshToken')],
  ['that was lost before', ({ secrets }) => secrets.set('REFRESH_TOKEN', 'spent')],
])('opens the door with new tokens, and without an alert, when %s', async (_what, arrange) => {
  const params = await haveUsedKey();
  phone.secrets.set('USER_TOKEN_EXPIRATION', 'null');
  arrange(phone);
  await show(params);
  expect([resort.access.openedDoors, phone.alerts()]).toEqual([['1204'], []]);
});

// The columns are the params added to the link's, the screens opened right after Close is pressed,
// and the routes left above the drawer.
it.each<[string, object, string[], string[]]>([
  ['a link closes only itself', {}, [], ['room_assignment']],
  [
    'a link closes only itself, also when a screen opens over it just then',
    {},
    ['physical_key'],
    ['room_assignment', 'physical_key'],
  ],
  ['the room-ready screen ends the check-in', { isFromRoomReady: true }, [], []],
])('the key of %s', async (_name, origin, above, left) => {
  const params = { ...(await haveUsedKey()), ...origin };
  await showScreens(
    { digital_key_screen: DigitalKeyScreen },
    ['room_assignment'],
    ['digital_key_screen', params],
  );
  await pass(500);
  await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  // Pushed before the closing has settled. A plain "go back" would then take away the new screen
  // instead of the key.
  for (const name of above) navigateToNamed(navigationRef, name);
  await pass(500);
  expect(openRoutes()).toEqual(['drawerNav', ...left]);
});

it('takes the back key for what is in front: the tutorial, another screen, the key', async () => {
  const handlers: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  // Stands in for the system's list of listeners: the newest is put first, and goBack stops at the
  // first one that returns true. The order in which listeners are added therefore decides who gets
  // the key press.
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_event, handler) => {
    handlers.unshift(handler);
    return { remove: () => void handlers.splice(handlers.indexOf(handler), 1) };
  });
  async function goBack() {
    await act(() => handlers.some((handler) => handler({ type: 'hardwareBackPress', timeStamp: 0 })));
    await pass(1000);
    // The route in front and the labels of the buttons that tell the tutorial from the key: "Next"
    // and "Got it!" belong to the tutorial, "Try again" to the failed unlock.
    return [
      openRoutes()?.at(-1),
      screen.queryAllByText(/^(Got it!|Next|Try again)$/).map((one) => one.children),
    ];
  }
  const tap = async (name: string) => {
    await fireEvent.press(screen.getByRole('button', { name }));
    await pass(1000);
  };

  const params = await haveUsedKey();
  // At the wrong door the unlock fails, which keeps the modal open and brings up the tutorial's
  // button.
  resort.access.phone.place = 'wrongDoor';
  // As in the app, the navigation listens before the key screen does.
  await showScreens({ digital_key_screen: DigitalKeyScreen });
  navigateToPage(navigationRef, 'digital_key_screen', params, true);
  await pass(6000);
  await tap('Show me how');
  await tap('Next');
  // Four presses, each undoing one layer: the tutorial's second step, the tutorial, the itinerary
  // on top, and at last the key screen itself.
  expect(await goBack()).toEqual(['digital_key_screen', [['Next']]]);
  expect(await goBack()).toEqual(['digital_key_screen', [['Try again']]]);
  navigateToPage(navigationRef, 'itinerary');
  await pass(1000);
  expect(await goBack()).toEqual(['digital_key_screen', [['Try again']]]);
  expect(await goBack()).toEqual(['drawerNav', []]);
});

// The flag tells whether the link's params, made for Jane, are passed on. The next guest opens the
// screen without them.
it.each<[string, () => unknown, boolean]>([
  ['a guest who has signed out', () => forgetGuest(), true],
  [
    'a guest whose sign-in is gone, though the phone has kept the rest',
    () => updateLoginInfoInStore({ status: false }),
    true,
  ],
  ['the next guest', () => updateLoginInfoInStore({ ...jane, playerId: '70000002' }), false],
])('opens nothing for %s', async (_name, arrange, namesKey) => {
  const params = await haveUsedKey();
  await arrange();
  await show(namesKey ? params : undefined);
  expect(resort.access.openedDoors).toEqual([]);
  expect(screen.getByText(/error creating/i)).toBeTruthy();
  // The log entry is JSON within JSON, so its quotes arrive with backslashes before them. The
  // final \w demands that the error has a text.
  expect(JSON.stringify(await received('/log'))).toMatch(/error\\+":\\+"\w/);
});

it('on Android, stays open without the precise position, and opens the door once it has it', async () => {
  const params = await haveUsedKey();
  jest.spyOn(system, 'isIOS').mockReturnValue(false);
  jest.spyOn(location, 'switchOnLocationServices').mockResolvedValue();
  // Only the location is refused, so the alert and the closed door can't come from another
  // permission.
  phone.permission.mockImplementation(async (name) => (name === 'location' ? 'denied' : 'granted'));
  await show(params);
  expect(phone.alerts()).toEqual(['“Solmere Resorts” would like to use Location']);
  expect([resort.access.openedDoors, openRoutes()?.at(-1)]).toEqual([[], 'digital_key_screen']);

  // The same modal has to recover: permission is granted while it is open, and the button starts
  // the next attempt.
  phone.permission.mockResolvedValue('granted');
  await fireEvent.press(screen.getByRole('button', { name: /try again/i }));
  await pass(3000);
  expect(resort.access.openedDoors).toEqual(['1204']);
});

async function addSecondRoom() {
  // The stay has to be in house and have a room before its key is started.
  Object.assign(stayOf('500002'), { status: 'INHOUSE', room_number: '902' });
  const [ids] = await Promise.all([startWithKey('500002'), pass(3000)]);
  return ids;
}

/**
 * Switches off the first credential, which is that of room 1204 even after a second room was
 * added.
 */
const revoke = () => Object.assign(resort.access.credentials[0], { isActive: false });
/**
 * Taken as text because the records are changed in place; a kept reference would change along with
 * them and equal itself.
 */
const backend = () => JSON.stringify([resort.access.credentials, resort.access.endpoints]);

it.each<[string, () => unknown, string[]]>([
  [
    'opens at once while the stays are not read',
    () => {
      getStore().dispatch(updateHomeReservations(null));
      // The answer is held back for far longer than the 6000 that show lets pass, so the door has
      // to open without it.
      return turn(RESERVATIONS, { delay: 400_000 });
    },
    ['1204'],
  ],
  ['opens after another room’s key was put on the phone', addSecondRoom, ['1204']],
  ['finds no key that the front desk has taken back', revoke, []],
  ['finds none either beside another room’s key', () => addSecondRoom().then(revoke), []],
  ['finds no key after a check-out', () => Object.assign(stayOf('500001'), { status: 'CHECKEDOUT' }), []],
  [
    'finds no key that has moved to another phone',
    () => Object.assign(resort.access.endpoints[0], { id: 'other' }),
    [],
  ],
])('the link %s, and makes none', async (_name, arrange, doors) => {
  const params = await haveUsedKey();
  await arrange();
  resort.access.phone.place = '1204';
  // Taken after the arrangement, so that only what the screen itself changes can make a
  // difference. The list of sent requests is emptied for the same reason.
  const before = backend();
  phone.sent.length = 0;
  await show(params);
  expect([resort.access.openedDoors, backend()]).toEqual([doors, before]);
  expect(phone.sentNames()).not.toContain('sendMobileKeyNotificationUpdate');
  // One opened door means no error text, and no door means exactly one: 1 - 1 = 0 and 1 - 0 = 1.
  expect(screen.queryAllByText(/error creating/i)).toHaveLength(1 - doors.length);
});

it('has a key issued on a new phone once the gateway has allowed it, also over the link’s error', async () => {
  await startWithStays();
  const [ids] = await Promise.all([startSdk(), pass(1000)]);
  // Without isValidated the modal may use an existing key only, so nothing is issued.
  await show(ids);
  expect(resort.access.credentials).toEqual([]);
  // The grant stays the same, but isValidated is part of the modal's React key, so a new modal
  // replaces the one that shows the error.
  const params = { ...ids, reservation: stayOf('500001'), isValidated: true };
  navigateToPage(navigationRef, 'digital_key_screen', params, true);
  await pass(6000);
  expect(resort.access.openedDoors).toEqual(['1204']);
});

it('shows and uses the key of another room that it is given while open', async () => {
  await show(await haveUsedKey());
  const params = { ...(await addSecondRoom()), reservation: stayOf('500002') };
  // Keeps the second door shut until the title has been read; moving the phone to 902 then opens
  // it.
  resort.access.phone.place = 'outOfReach';
  navigateToPage(navigationRef, 'digital_key_screen', params, true);
  await pass(2000);
  expect(screen.getByText('Room 902')).toBeTruthy();
  resort.access.phone.place = '902';
  await pass(2000);
  expect(resort.access.openedDoors).toEqual(['1204', '902']);
});
