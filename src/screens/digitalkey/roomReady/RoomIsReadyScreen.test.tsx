import { fireEvent, screen } from '@testing-library/react-native';
import { holdOverlay } from '../../../app/store/commonActions';
import { received, turn, turnBack } from '../../../testing/actions';
import {
  hasActiveKey,
  isOverlayUp,
  KEY_TOKEN,
  type Phone,
  pass,
  RESERVATIONS,
  refuse,
  type Stay,
  startWithStays,
  stayOf,
} from '../../../testing/keys';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigationRef, pop } from '../../../utils/navigation';
import { RoomIsReadyScreen } from './RoomIsReadyScreen';

type Start = NonNullable<Parameters<typeof startWithStays>[0]>;

afterEach(() => void jest.useRealTimers());

async function show(change: Partial<Stay> = {}, start: Start = {}) {
  const phone = await startWithStays({ ...start, stays: { 500001: { digital_key_status: '', ...change } } });
  const extra = { data: { ...stayOf('500001') } };
  await showScreens({ room_assignment: RoomIsReadyScreen }, ['itinerary'], ['room_assignment', { extra }]);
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
const invited = { number_of_adults: '0' };

it.each<[Start['siteCode'], boolean, Partial<Stay>, string[]]>([
  ['SVR', true, {}, ['ACCESS MY DIGITAL KEY', 'I PREFER A PHYSICAL KEY']],
  ['SVR', true, invited, ['ACCESS MY DIGITAL KEY']],
  ['SVR', false, {}, ['PRINT PHYSICAL KEY']],
  ['SVR', false, invited, ['DONE']],
  ['MCR', false, {}, ['Please visit the front desk to collect your room keys']],
])('at %s, keys offered %s, for %j offers %j', async (siteCode, digitalKey, change, texts) => {
  await show(change, { siteCode, flags: { digitalKey } });
  expect(screen.getByTestId('room_notready_digitalkey_container')).toHaveTextContent(texts.join(''));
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

it.each<[string, (phone: Phone) => unknown, string]>([
  ['a denied permission', (phone) => phone.permission.mockResolvedValue('denied'), 'use Bluetooth'],
  ['a failed token', () => turn(KEY_TOKEN, { status: 500 }), 'Error'],
  ['an empty token', () => turn(KEY_TOKEN, { status: 200, body: {} }), 'Error'],
  ['an SDK that does not start', refuse('findAccessGrantById'), 'Error'],
  ['a key that is refused', refuse('createAssaKey'), 'Error'],
])('tells of %s and starts over at the next tap', async (_name, arrange, title) => {
  const phone = await show();
  await arrange(phone);
  await pressKey(6000);
  expect([phone.alerts(), isOverlayUp()]).toEqual([[expect.stringContaining(title)], false]);

  await turnBack();
  phone.permission.mockResolvedValue('granted');
  for (const name of Object.keys(phone.replies)) delete phone.replies[name];
  await pressKey(12_000);
  expect(openRoutes()?.at(-1)).toBe('digital_key_screen');
});

it('starts no second run while the screen is free between two steps', async () => {
  const phone = await show();
  refuse('findAccessGrantById')(phone);
  await pressKey(1000);
  expect([isOverlayUp(), phone.alerts()]).toEqual([false, []]);
  await pressKey(6000);
  expect([await count(KEY_TOKEN), phone.alerts()]).toEqual([1, ['Error']]);
});

it('gives up after seven reads without the key, failed ones included, whatever key another room has', async () => {
  const phone = await show();
  Object.assign(stayOf('500002'), { status: 'INHOUSE', room_number: '902', digital_key_status: 'ISSUED' });
  refuse('sendMobileKeyNotificationUpdate')(phone);
  await turn(RESERVATIONS, { status: 404, times: 2 });
  const before = await count(RESERVATIONS);
  await pressKey(60_000);
  expect([(await count(RESERVATIONS)) - before, openRoutes(), isOverlayUp()]).toEqual([
    7,
    ['drawerNav'],
    false,
  ]);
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
