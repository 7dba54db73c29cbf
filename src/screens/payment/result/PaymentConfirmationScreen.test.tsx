/*
 * Runs the payment confirmation screen against scripted server answers, from the payment's
 * analytics through to the end of the check-in. Each test starts a new check-in, changes the
 * answers it is about, opens the screen and presses its button. It then looks at the screen
 * reached, the requests sent or the alerts shown. Timers are faked, so the waiting during a
 * check-in is skipped by moving the clock.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import type { PaymentConfirmationParams } from '../../../app/routes/payment';
import { getStore } from '../../../app/store/StoreHolder';
import { turn } from '../../../testing/actions';
import {
  alerts,
  arrivedAt,
  events,
  press,
  pressBackKey,
  sent,
  setOnline,
  startCheckin,
  stay,
} from '../../../testing/payment';
import { showScreens } from '../../../testing/screens';
import { PaymentConfirmationScreen } from './PaymentConfirmationScreen';
import { RoomIsNotReady } from './RoomIsNotReady';

const BUTTON = 'payment_confirmation_submit_btn';
const VALIDATION = 'GET /gateway/checkin/v3.1/validation';
const CHECKIN = 'POST /integration/api/checkin/v1/reservation';
const UPDATE = 'PUT /gateway/checkin/v3.1/reservation/update';
const PROBLEM = ['There was a problem trying to perform your request. Please try again.'];

/**
 * The summary lies beneath the confirmation, so that going back has somewhere to land. The default
 * success applies only when no argument is given: show({ status: undefined }) really opens the
 * screen without a status.
 */
const show = (params: Partial<PaymentConfirmationParams> = { status: 'success' }) =>
  showScreens(
    { payment_confirmation_screen: PaymentConfirmationScreen, checkin_room_not_ready: RoomIsNotReady },
    ['payment_summary_screen'],
    ['payment_confirmation_screen', { extra: { data: stay, paymentSummary: {}, ...params } }],
  );

/**
 * Replaces one answer only; a second request to the same route gets the usual one again.
 */
const answer = (route: string, body: object) => turn(route, { status: 200, body, times: 1 });

/**
 * The waiting text proves that the press was taken before the clock moves. The 15 seconds let the
 * repeated reads of the stay run out.
 */
async function finalizeAndWait() {
  await press(BUTTON);
  await screen.findByText('Please Wait...');
  await act(() => jest.advanceTimersByTimeAsync(15_000));
}

beforeEach(async () => {
  // The faked clock also moves along with real time. setImmediate and nextTick stay real, so that
  // work queued through them is not held up.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'nextTick'] });
  await startCheckin();
});
afterEach(() => jest.useRealTimers());

// A missing balance is thanked for as $0.00, and the type "ap" must be reported as Apple Pay.
it.each([
  ['12.50', /payment of \$12\.50\./],
  [undefined, /payment of \$0\.00\./],
])('thanks for the balance %s', async (balanceDueNow, text) => {
  await show({ status: 'success', paymentType: 'ap', paymentSummary: { balanceDueNow } });
  expect(screen.getByText(text)).toBeTruthy();
  await waitFor(() =>
    expect(events('sma_checkin_payment_success')).toMatchObject([{ Source: 'Vozorerizo Apple Pay' }]),
  );
});

it.each([
  ['error', { reservation_details: { reservation_id: '500002' } }],
  ['sessionKeyExpired', { isTemporaryError: true }],
  [undefined, { isTemporaryError: true }],
])('checks nobody in after the status %s, whatever the store holds', async (status, event) => {
  // The store claims that the stay can be checked in, which shows that the payment's status alone
  // decides what the button does.
  await startCheckin({ checkin: { validateCheckin: { isCheckinAble: true } } });
  await show({ status });
  await waitFor(() => expect(events('sma_checkin_payment_failed')).toMatchObject([event]));
  expect(screen.getByText('TRY AGAIN')).toBeTruthy();
  await press(BUTTON);
  await arrivedAt('payment_summary_screen');
  expect(await sent('/v1/reservation')).toEqual([]);
});

it('waits for the button, checks in once, and then for the room', async () => {
  await startCheckin({ checkin: { validateCheckin: { isCheckinAble: true } } });
  await show();
  // Neither opening the screen nor the back key may start the check-in or leave the page.
  await pressBackKey();
  await arrivedAt('payment_confirmation_screen');
  expect(await sent('/v1/reservation')).toEqual([]);
  await press(BUTTON);
  await screen.findByText('Please Wait...');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(await arrivedAt('room_assignment')).toMatchObject({ extra: { data: { status: 'INHOUSE' } } });
  expect(await sent('/v1/reservation')).toEqual([{ playerId: '70000001', reservationId: '500002' }]);
});

it('takes the room that the stay has already', async () => {
  // Not ready for check-in, yet a room number is given: the room is then taken with an update
  // request.
  await answer(VALIDATION, {
    isCheckinAble: false,
    status: 'roomIsNotReady',
    roomNumber: '77',
    roomStatus: 'CLEAN',
  });
  await show();
  await finalizeAndWait();
  await arrivedAt('room_assignment');
  expect(await sent('/update')).toEqual([
    { confirmationId: '5000021', roomNumber: '77', roomStatus: 'CLEAN' },
  ]);
});

it('says that the room is not ready when the stay does not turn in house', async () => {
  // The check-in is accepted, but the stay never reads as in house, so the wait ends without a
  // room.
  await answer(CHECKIN, { success: true });
  await show();
  await finalizeAndWait();
  expect(await arrivedAt('checkin_room_not_ready')).toMatchObject({ data: 'not_ready' });
});

it('says so when the stay cannot be read afterwards, and only reads at the next try', async () => {
  await turn('GET /integration', { status: 404, times: 5 });
  await show();
  await finalizeAndWait();
  await screen.findByText('We could not confirm your check in.');
  await press('checkin_unconfirmed_retry_btn');
  await screen.findByTestId('checkin_unconfirmed_waiting_container');
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(await arrivedAt('room_assignment')).toMatchObject({ extra: { data: { status: 'INHOUSE' } } });
  // The first try did check in and only the reading failed. The retry must not send a second
  // check-in, hence one request and no update.
  expect([(await sent('/v1/reservation')).length, await sent('/update')]).toEqual([1, []]);
});

// The status is recognised in either spelling, upper or mixed case. Without one, the stay counts
// as not available.
it.each([
  [
    VALIDATION,
    { status: 200, body: { isCheckinAble: false, status: 'ROOMISNOTREADY' } },
    'checkin_room_not_ready',
  ],
  [VALIDATION, { status: 200, body: { isCheckinAble: false } }, 'room_not_available'],
  [
    CHECKIN,
    { status: 200, body: { checkinResponse: { status: 'roomIsNotReady' } } },
    'checkin_room_not_ready',
  ],
])('after %s with %j it ends on %s', async (route, change, end) => {
  await turn(route, change);
  await show();
  await press(BUTTON);
  await arrivedAt(end);
  // The answers are cleared from the store, so that they cannot leak into a later check-in.
  expect(getStore().getState().checkin).toMatchObject({ validateCheckin: null, checkinReservation: null });
});

// With success false, even a status of "room is not ready" counts as a refusal, which keeps the
// button usable.
it.each([
  [CHECKIN, { status: 200, body: { success: false, checkinResponse: { status: 'roomisnotready' } } }],
  [UPDATE, { status: 200, body: { status: 'Error' } }],
])('can be pressed again after %s with %j', async (route, change) => {
  // The update is only sent for a stay that already has a room, so the validation has to offer one
  // first.
  if (route === UPDATE) await answer(VALIDATION, { isCheckinAble: false, roomNumber: '77' });
  await turn(route, { ...change, times: 1 });
  await show();
  await finalizeAndWait();
  expect(alerts()).toEqual([PROBLEM]);
  await finalizeAndWait();
  await arrivedAt('room_assignment');
});

it('lets a guest who keeps being refused close the check-in', async () => {
  await turn(CHECKIN, { status: 200, body: { success: false } });
  await show();
  await finalizeAndWait();
  await finalizeAndWait();
  await press('checkin_unconfirmed_retry_btn');
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  // Three requests but two alerts: the second refusal opens the page that can be closed instead of
  // alerting.
  expect([await sent('/v1/reservation'), alerts()]).toMatchObject([{ length: 3 }, [PROBLEM, PROBLEM]]);
  await press('checkin_unconfirmed_close_btn');
  await arrivedAt('drawerNav');
});

// Unlike a refusal, a server error leads straight to the unconfirmed page, whose retry then
// completes the check-in.
it.each([VALIDATION, CHECKIN])('tells of a failure of %s, and checks in at the next try', async (route) => {
  await turn(route, { status: 500, times: 1 });
  await show();
  await finalizeAndWait();
  await screen.findByText('We could not confirm your check in.');
  await press('checkin_unconfirmed_retry_btn');
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  await arrivedAt('room_assignment');
});

it('asks nothing without a connection', async () => {
  setOnline(false);
  await show();
  await press(BUTTON);
  // Waits until the store knows of the lost connection; otherwise the empty list below could pass
  // before the press had any effect.
  await waitFor(() => expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false));
  expect(await sent('/validation')).toEqual([]);
});
