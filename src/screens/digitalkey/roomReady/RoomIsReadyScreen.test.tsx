import { act, fireEvent, screen } from '@testing-library/react-native';
import * as location from '../../../../platform/locationServices';
import * as system from '../../../../platform/system';
import { getRecordDB, PREF_KEYS } from '../../../app/preferences/PrefManager';
import { holdOverlay } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { forgetGuest } from '../../../services/session';
import { received, turn, turnBack } from '../../../testing/actions';
import {
  hasActiveKey,
  isOverlayUp,
  KEY_TOKEN,
  type Phone,
  pass,
  RESERVATIONS,
  refuse,
  resort,
  type Stay,
  startWithStays,
  stayOf,
} from '../../../testing/keys';
import { openRoutes, showScreens } from '../../../testing/screens';
import { postponeDuringCheckin } from '../../../utils/checkinGuard';
import { navigationRef, pop } from '../../../utils/navigation';
import { DigitalKeyScreen } from '../unlock/DigitalKeyScreen';
import { RoomIsReadyScreen } from './RoomIsReadyScreen';

type Start = NonNullable<Parameters<typeof startWithStays>[0]>;

afterEach(() => void jest.useRealTimers());

async function show(
  change: Partial<Stay> = {},
  start: Start = {},
  others: Parameters<typeof showScreens>[0] = {},
) {
  const phone = await startWithStays({ ...start, stays: { 500001: { digital_key_status: '', ...change } } });
  const extra = { data: { ...stayOf('500001') } };
  await showScreens(
    { ...others, room_assignment: RoomIsReadyScreen },
    ['itinerary'],
    ['room_assignment', { extra }],
  );
  await jest.advanceTimersByTimeAsync(4900);
  await pass(1600);
  expect(screen.queryByTestId('room_notready_main_container')).toBeNull();
  await pass(1000);
  return phone;
}

async function pressKey(time: number) {
  fireEvent.press(screen.getByTestId('room_notready_digitalkey_btn'));
  await pass(time);
}

const count = async (route: string) => (await received(route.slice(4))).length;
const AT_DESK = 'Please visit the front desk to collect your room keys';
const invited = { number_of_adults: '0' };

it.each<[Start['siteCode'], boolean, Partial<Stay>, string[]]>([
  ['SVR', true, {}, ['ACCESS MY DIGITAL KEY', 'I PREFER A PHYSICAL KEY']],
  ['SVR', true, invited, ['ACCESS MY DIGITAL KEY']],
  ['SVR', false, {}, ['PRINT PHYSICAL KEY']],
  ['SVR', false, invited, [AT_DESK, 'DONE']],
  ['MCR', false, {}, [AT_DESK]],
  ['MCR', false, invited, [AT_DESK, 'DONE']],
])('at %s, keys offered %s, for %j offers %j', async (siteCode, digitalKey, change, texts) => {
  await show(change, { siteCode, flags: { digitalKey } });
  expect(screen.getByTestId('room_notready_digitalkey_container')).toHaveTextContent(texts.join(''));
});

it.each(appSettingsDefaults)('at $siteCode offers only directions that there are', async (settings) => {
  await show({ category: 'Marivel Resort' });
  await act(() => getStore().dispatch({ type: 'SELECTED_SETTINGS_STATUS', payload: settings }));
  const offers = screen.queryAllByText('How do I get to my room?');
  expect(offers).toHaveLength(settings.siteCode === 'SVR' ? 1 : 0);
});

it('makes the key and hands it to the key screen once the reservation tells of it', async () => {
  await show();
  await pressKey(7000);
  expect([hasActiveKey('500001'), isOverlayUp(), openRoutes()?.at(-1)]).toEqual([
    true,
    true,
    'room_assignment',
  ]);
  await pass(4000);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'digital_key_screen',
    params: { accessGrantId: 'grant-500001', resource: { name: 'Room 1204' }, isFromRoomReady: true },
  });
  expect(isOverlayUp()).toBe(false);
});

it.each([
  ['hidden once there is a key', { accessGrantId: 'grant', userId: 'holder' }],
  ['shown to a guest who may not know it yet', null],
])('comes back with its number %s, and closes without a spinner on Home', async (_what, key) => {
  await startWithStays({ siteCode: 'MCR' });
  const extra = { data: { ...stayOf('500001') }, reopened: { key } };
  await showScreens({ room_assignment: RoomIsReadyScreen }, ['room_assignment', { extra }]);
  if (key) {
    expect(screen.queryByText('1204')).toBeNull();
    await fireEvent.press(screen.getByLabelText('ShowRoomNumber'));
  }
  expect(screen.getByText('1204')).toBeVisible();
  await fireEvent.press(screen.getByTestId('room_ready_banner_btn'));
  await pass(500);
  expect([openRoutes(), getStore().getState().home.isFromConfirmation]).toEqual([['drawerNav'], false]);
});

it.each(['ios', 'android'])(
  'on %s, opens the door as often as she comes home where there is no key menu, with one key',
  async (name) => {
    jest.spyOn(system, 'isIOS').mockReturnValue(name === 'ios');
    jest.spyOn(location, 'switchOnLocationServices').mockResolvedValue();
    await show({}, { siteCode: 'MCR' }, { digital_key_screen: DigitalKeyScreen });
    const { access } = resort;
    const close = async () => {
      await fireEvent.press(screen.getByRole('button', { name: 'Close' }));
      await pass(1000);
      expect(openRoutes()).toEqual(['drawerNav', 'itinerary', 'room_assignment']);
    };

    await pressKey(16_000);
    expect(access.openedDoors).toEqual(['1204']);
    await close();
    await pressKey(4000);
    expect([access.openedDoors, access.credentials.length]).toEqual([['1204', '1204'], 1]);
    await close();

    access.credentials[0].isActive = false;
    await pressKey(16_000);
    expect(screen.getByText(/error creating/i)).toBeVisible();
    expect([access.openedDoors.length, access.taps.length, access.credentials.length]).toEqual([2, 2, 1]);
  },
);

it.each<[string, (phone: Phone) => unknown, string]>([
  ['a denied permission', (phone) => phone.permission.mockResolvedValue('denied'), 'use Bluetooth'],
  ['Bluetooth that is off', (phone) => phone.setBluetooth('PoweredOff'), 'use Bluetooth'],
  [
    'a position that Android may not know',
    (phone) => {
      jest.spyOn(system, 'isIOS').mockReturnValue(false);
      jest.spyOn(location, 'switchOnLocationServices').mockResolvedValue();
      phone.permission.mockImplementation(async (name) => (name === 'location' ? 'denied' : 'granted'));
    },
    'use Location',
  ],
  ['a failed token', () => turn(KEY_TOKEN, { status: 500 }), 'Error'],
  ['an empty token', () => turn(KEY_TOKEN, { status: 200, body: {} }), 'Error'],
  ['an SDK that does not start', refuse('findAccessGrantById'), 'Error'],
  ['a key that is refused', refuse('createAssaKey'), 'Error'],
])('tells of %s, makes no key, and starts over at the next tap', async (_name, arrange, title) => {
  const phone = await show();
  await arrange(phone);
  await pressKey(6000);
  expect([phone.alerts(), isOverlayUp()]).toEqual([[expect.stringContaining(title)], false]);
  expect([hasActiveKey('500001'), openRoutes()?.at(-1)]).toEqual([false, 'room_assignment']);

  await turnBack();
  phone.setBluetooth('PoweredOn');
  phone.permission.mockReset().mockResolvedValue('granted');
  for (const name of Object.keys(phone.replies)) delete phone.replies[name];
  await pressKey(12_000);
  expect(openRoutes()?.at(-1)).toBe('digital_key_screen');
});

it('keeps the screen masked, and links waiting, until the key is made or refused', async () => {
  const phone = await show();
  refuse('findAccessGrantById')(phone);
  const openLink = jest.fn();
  await pressKey(1000);
  expect([isOverlayUp(), phone.alerts(), postponeDuringCheckin(openLink)]).toEqual([true, [], true]);
  await pass(6000);
  expect([isOverlayUp(), phone.alerts()]).toEqual([false, ['Error']]);
});

it.each<[string, (phone: Phone) => unknown]>([
  ['the hotel never hears of the key', refuse('sendMobileKeyNotificationUpdate')],
  ['the reservations cannot be read', () => turn(RESERVATIONS, { status: 404 })],
  ['the reservation service is slow', () => turn(RESERVATIONS, { delay: 30_000 })],
])('opens the key screen with the stay at hand when %s', async (_name, arrange) => {
  const phone = await show();
  // Another room's key says nothing about this one.
  Object.assign(stayOf('500002'), { status: 'INHOUSE', room_number: '902', digital_key_status: 'ISSUED' });
  await arrange(phone);
  await pressKey(20_000);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'digital_key_screen',
    params: { accessGrantId: 'grant-500001', resource: { name: 'Room 1204' } },
  });
  expect(isOverlayUp()).toBe(false);
  await pass(20_000);
});

it('asks nine times for an invited guest before it shows the refusal', async () => {
  await show(invited);
  await turn('GET /gateway', { status: 200, body: { isAllowed: false, errorCode: 'SHARE_WITH_VQ_NOPASS' } });
  await pressKey(38_000);
  expect([isOverlayUp(), openRoutes()?.at(-1)]).toEqual([true, 'room_assignment']);
  await pass(12_000);
  expect([await count('GET /gateway'), isOverlayUp()]).toEqual([9, false]);
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    extra: { content: 'DIGITAL_KEY_RESTRICTED', isGoBack: false },
  });
});

it('ends with the screen, and lowers only its own overlay', async () => {
  const phone = await show();
  await turn(KEY_TOKEN, { delay: 20_000 });
  await pressKey(1000);
  const lowerOthers = holdOverlay();
  pop();
  await pass(500);
  expect(isOverlayUp()).toBe(true);
  lowerOthers();
  expect(isOverlayUp()).toBe(false);
  await pass(30_000);
  expect([phone.sent, phone.alerts(), openRoutes()]).toEqual([[], [], ['drawerNav', 'itinerary']]);
});

it('keeps a new key from a phone whose guest was signed out while it was made', async () => {
  await show();
  await pressKey(7000);
  expect(hasActiveKey('500001')).toBe(true);
  await forgetGuest();
  await pass(20_000);
  expect(openRoutes()?.at(-1)).toBe('room_assignment');
  expect(JSON.stringify(getRecordDB(PREF_KEYS.LIVE_ACTIVITY_DATA))).not.toContain('grant-');
});

it('asks for the kiosk code of the room’s own hotel, and leaves when that is closed', async () => {
  await show({ category: 'Marivel Resort' });
  fireEvent.press(screen.getByText('I PREFER A PHYSICAL KEY'));
  await pass(500);
  expect(await received('/gateway/digitalkeys')).toMatchObject([
    { query: { hotelCode: 'MVR', reservationId: '500001' } },
  ]);
  fireEvent.press(screen.getByTestId('qrcode_modal_close_btn'));
  await pass(500);
  expect(openRoutes()).toEqual(['drawerNav', 'itinerary']);
});
