import { fireEvent, screen } from '@testing-library/react-native';
import { DigitalKeyModule } from '../../../../platform/liveActivity';
import { PassKitModule } from '../../../../platform/passSuppression';
import * as system from '../../../../platform/system';
import { updateHomeReservations } from '../../../actions/home';
import type { DigitalKeyParams } from '../../../app/routes/digitalKey';
import { getStore } from '../../../app/store/StoreHolder';
import { forgetGuest, updateLoginInfoInStore } from '../../../services/session';
import { jane, received, turn } from '../../../testing/actions';
import {
  hasActiveKey,
  KEY_TOKEN,
  pass,
  RESERVATIONS,
  readStays,
  resort,
  startWithKey,
  startWithStays,
  stayOf,
} from '../../../testing/keys';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateDigitalKeyScreen } from '../../../utils/deepLink';
import { navigateToNamed, navigationRef, pop } from '../../../utils/navigation';
import { keepForKeyLink } from '../keySteps';
import { DigitalKeyScreen } from './DigitalKeyScreen';

afterEach(() => void jest.useRealTimers());

/** Jane has used the key of room 1204; gives the params with which the key link opens it. */
async function haveUsedKey(expiresIn = 3600) {
  await startWithStays();
  const [ids] = await Promise.all([startWithKey(), pass(3000)]);
  await keepForKeyLink({ ...ids, expiresIn }, stayOf('500001'));
  return navigateDigitalKeyScreen()?.[1] as DigitalKeyParams;
}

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
  expect(start.mock.calls).toEqual([
    ['Solmere Resort', expect.stringContaining('15 minutes'), 900, '5000011', expect.any(Function)],
  ]);
  expect([suppress.mock.calls.length, enable.mock.calls.length]).toEqual([1, 0]);
  pop();
  await pass(500);
  expect([suppress.mock.calls.length, enable.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['iOS', 1],
  ['Android', 0],
])('on %s asks %s times for a token that has run out, and holds the wallet as often', async (name, times) => {
  const params = await haveUsedKey(-1);
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'iOS');
  const suppress = jest.spyOn(PassKitModule, 'suppressApplePay');
  await show(params);
  expect(await received(KEY_TOKEN.slice(4))).toHaveLength(times);
  expect(suppress).toHaveBeenCalledTimes(times);
});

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
  for (const name of above) navigateToNamed(navigationRef, name);
  await pass(500);
  expect(openRoutes()).toEqual(['drawerNav', ...left]);
});

const change = (fields: object) => () => {
  Object.assign(stayOf('500001'), fields);
  return Promise.all([readStays(), pass(100)]);
};

it.each<[string, () => unknown, boolean]>([
  ['a key that is off', change({ digital_key_status: 'REVOKED' }), true],
  ['a stay that is checked out', change({ status: 'CHECKEDOUT' }), true],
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
  expect(JSON.stringify(await received('/log'))).toMatch(/error\\+":\\+"\w/);
});

it.each<[string, () => unknown, string[]]>([
  ['opens for a key that is still on', () => {}, ['1204']],
  ['opens when the stays cannot be read', () => turn(RESERVATIONS, { status: 404 }), ['1204']],
  [
    'makes no new key for one that the front desk has taken back',
    () => {
      stayOf('500001').digital_key_status = 'REVOKED';
      for (const credential of resort.access.credentials) credential.isActive = false;
    },
    [],
  ],
])('a link that has started the app %s', async (_name, arrange, doors) => {
  const params = await haveUsedKey();
  getStore().dispatch(updateHomeReservations(null));
  await arrange();
  await show(params);
  expect([resort.access.openedDoors, hasActiveKey('500001')]).toEqual([doors, doors.length > 0]);
});
