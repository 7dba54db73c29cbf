/*
 * Tests three screens on which a check-in can end, opened under their route names from the
 * `screens` map. `start` fills the store first, with settings that hold just some of the texts,
 * and `showScreens` then opens a stack of routes. The checks read texts by test ID, the analytics
 * events sent, and the route the guest arrives at.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import type { CheckinNotAvailableStatus } from '../../../app/routes/payment';
import { getStore } from '../../../app/store/StoreHolder';
import { arrivedAt, events, press, pressBackKey, startCheckin, stay } from '../../../testing/payment';
import { showScreens } from '../../../testing/screens';
import { CheckinNotAvailableScreen } from './CheckinNotAvailableScreen';
import { PreferPhysicalKey } from './PreferPhysicalKey';
import { RoomIsNotReady } from './RoomIsNotReady';

const screens = {
  room_not_available: CheckinNotAvailableScreen,
  checkin_room_not_ready: RoomIsNotReady,
  physical_key: PreferPhysicalKey,
};

/**
 * The gaps matter: `unableToCheckin` has no description and must get the default one, while
 * `roomNotReadyAfterTime` has no content and must not.
 */
const checkinConfirmationScreen = {
  roomNotAvailableCheckin: { title: '', description: 'Own reason' },
  unableToCheckin: { title: 'Own title' },
  roomNotReadyAfterTime: { title: 'Own delay', button: 'OK' },
};
const start = (isCheckInEnabled = true) =>
  startCheckin({
    checkin: { validateCheckin: { status: 'roomIsNotReady' } },
    common: {
      selectedSettingsAction: { checkIn: { checkinConfirmationScreen } },
      featureFlags: { isCheckInEnabled },
    },
  });
/**
 * Reads the `children` prop directly, so it suits elements whose content is a single text.
 */
const textOf = (testID: string) => screen.getByTestId(testID).props.children;

// Restores the clock even when the test with fake timers fails halfway, so that the waits of later
// tests still end.
afterEach(() => jest.useRealTimers());

// Settings and defaults mix within one screen: the second row takes 'Own title' from the settings
// and its body from the defaults.
it.each<[CheckinNotAvailableStatus, string, RegExp]>([
  ['IS_ENDING_CHECKIN', 'Your room is not available for Digital Check In', /^Own reason$/],
  ['IS_UNABLE_CHECKIN', 'Own title', /^Please contact/],
  ['IS_SECONDARY_CHECKIN', 'We are unable to complete your check in.', /primary guest/],
  ['IS_PRE_CHECKIN', 'Digital Check In Unavailable', /pre-registered/],
])('tells why %j cannot be checked in, field by field', async (status, title, body) => {
  await start();
  await showScreens(screens, ['room_not_available', { extra: { status, stay } }]);
  expect(textOf('checkin_notavailable_title')).toBe(title);
  expect(textOf('checkin_notavailable_textbody')).toMatch(body);
});

// The route beneath, the status and the feature flag select the event. Over 'itinerary', for
// example, the same status gives 'sma_checkin_not_available' with check-in off and
// 'sma_checkin_ineligible' with it on.
it.each([
  [
    'freedompay_credit_card_screen',
    'IS_UNABLE_CHECKIN',
    true,
    'sma_checkin_payment_failed_max_attempts',
    { reservation_details: { Name: 'Jane Doe' } },
  ],
  ['shift4_credit_card_screen', 'IS_UNABLE_CHECKIN', true, 'sma_id_verify_unable_to_verify_identity', {}],
  ['itinerary', 'IS_ENDING_CHECKIN', false, 'sma_checkin_not_available', { Reason: 'Kill Switch' }],
  ['itinerary', 'IS_ENDING_CHECKIN', true, 'sma_checkin_ineligible', { Reason: 'VQ/Admin Tools' }],
  ['payment_summary_screen', 'IS_ENDING_CHECKIN', true, 'sma_checkin_payment_failed', { retry: 'No' }],
] as const)(
  'reports an end over %s (%s, check-in on: %s) as %s',
  async (below, status, isOn, name, event) => {
    await start(isOn);
    await showScreens(screens, [below], ['room_not_available', { extra: { status, stay } }]);
    // The one-element array demands exactly one such event, though it may have more fields than
    // those listed.
    await waitFor(() => expect(events(name)).toMatchObject([event]));
  },
);

// The stay's `fromRoute` decides the target, not the stack: 'itinerary' lies at the bottom in all
// four cases, yet 'home' and undefined lead to 'drawerNav'.
it.each([
  ['room_not_available', 'checkin_notavailable_done_btn', 'itinerary', 'itinerary'],
  ['room_not_available', 'checkin_notavailable_done_btn', undefined, 'drawerNav'],
  ['checkin_room_not_ready', 'room_notready_done_btn', 'itinerary', 'itinerary'],
  ['checkin_room_not_ready', 'room_notready_done_btn', 'home', 'drawerNav'],
] as const)('%s is left by %s alone; from %s to %s', async (route, button, fromRoute, target) => {
  await start();
  const chosen = { ...stay, fromRoute };
  await showScreens(
    screens,
    ['itinerary'],
    ['payment_summary_screen'],
    route === 'room_not_available'
      ? [route, { extra: { status: 'IS_ENDING_CHECKIN', stay: chosen } }]
      : [route, { data: 'not_ready', stay: chosen }],
  );
  // The back key comes first and must leave the route unchanged; the button is then the way out.
  await pressBackKey();
  await arrivedAt(route);
  await press(button);
  await arrivedAt(target);
});

it("reports an overdue room at once, and shows the settings' whole record after the wait", async () => {
  // With `advanceTimers` the fake clock also moves along with real time, which keeps the
  // asynchronous helpers from hanging.
  jest.useFakeTimers({ advanceTimers: true });
  await start();
  await showScreens(screens, ['checkin_room_not_ready', { data: 'ready', stay, isWithSpinner: true }]);
  // Far short of the spinner's 2000 ms, so the event is shown not to wait for it. The 1900 ms
  // further down complete the time: 100 + 1900 = 2000.
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(events('sma_checkin_room_assignment_failed')).toMatchObject([
    { Reason: 'Room not available', reservation_details: { Name: 'Jane Ann Doe' } },
  ]);
  expect(screen.getByText('We are checking on your room status')).toBeTruthy();
  await act(() => jest.advanceTimersByTimeAsync(1900));
  expect(['room_notready_title', 'room_notready_body'].map(textOf)).toEqual(['Own delay', '']);
  await press('room_notready_done_btn');
  // `start` had put a validation here, so null proves that the button cleared it.
  expect(getStore().getState().checkin.validateCheckin).toBeNull();
});

it('sends a guest who prefers a key card home, where the reservations are read anew', async () => {
  await start();
  await showScreens(screens, ['physical_key']);
  // The settings in `start` have no `physicalKeyScreen`, so this text comes from the constants.
  expect(textOf('prefer_physicalkey_content')).toMatch(/request a physical key/);
  await press('prefer_physicalkey_done_btn');
  await arrivedAt('drawerNav');
  expect(getStore().getState().home.isFromConfirmation).toBe(true);
});
