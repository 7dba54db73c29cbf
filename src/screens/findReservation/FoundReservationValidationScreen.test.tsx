/*
 * Follows the waiting screen with fake timers and checks on which route the guest ends up. Stays
 * are made with bookByPhone, whose first argument counts days from today, and answers are replaced
 * with turn. Opening the screen also lets 3100 ms pass unless a test asks for another time, which
 * decides how far the validation has come when the checks begin.
 */
import { act, screen } from '@testing-library/react-native';
import { updateDigitalKeyValidation } from '../../actions/digitalKey';
import type { FoundReservationValidationParams } from '../../app/routes/findReservation';
import { getStore } from '../../app/store/StoreHolder';
import { bookByPhone, jane, turn } from '../../testing/actions';
import { press, pressBackKey, setOnline, startCheckin } from '../../testing/payment';
import { openRoutes, showScreens } from '../../testing/screens';
import { navigationRef, pop } from '../../utils/navigation';
import { FoundReservationValidationScreen } from './FoundReservationValidationScreen';
import { attachReservation } from './searchActions';
import { VerificationSuccessScreen } from './VerificationSuccessScreen';

const KEY = '/gateway/digitalkeys/v3.1/validation';

const state = () => getStore().getState();
const top = () => openRoutes()?.at(-1);
/**
 * The async form also lets promises settle between timers, which a chain of requests and pauses
 * needs in order to move on.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Counts the requests so far whose address contains the given part.
 */
const requests = (part: string) =>
  jest.mocked(fetch).mock.calls.filter(([url]) => String(url).includes(part)).length;

async function open(extra: FoundReservationValidationParams, time = 3100) {
  await showScreens(
    {
      found_reservation_validation_screen: FoundReservationValidationScreen,
      verification_success_screen: VerificationSuccessScreen,
    },
    ['itinerary'],
    ['find_reservation'],
    ['found_reservation_validation_screen', { extra: { playerId: jane.playerId, ...extra } }],
  );
  await wait(time);
}

beforeEach(async () => {
  // One in the afternoon at the resort.
  jest.useFakeTimers({ now: new Date('2026-06-10T20:00:00Z') });
  await startCheckin({ common: { featureFlags: { isCheckInEnabled: true, digitalKey: true } } });
});
afterEach(() => jest.useRealTimers());

it("finds tonight's booking by its days and the account's name, and offers the check-in", async () => {
  // From 10 June, [0, 5] gives a stay from 2026-06-10 to 2026-06-15, the very days that are
  // searched for next.
  const { reservation_id } = bookByPhone([0, 5]);
  // The last name in the route is wrong on purpose: the stay is still found, so the account's name
  // is the one that counts.
  await open({ lastName: 'Other', checkinDate: '2026-06-10', checkoutDate: '2026-06-15' });
  expect(state().checkin).toMatchObject({ reservationData: { reservation_id }, validateCheckin: null });
  await press('verification_success_done_btn');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'profile_check_in',
    params: { extra: { data: { reservation_id }, origin: 'itinerary' } },
  });
});

// The number is the place of the expected stay in the list: ['canceled', 'new'] with 1 expects the
// new one.
it.each<[string, ('held' | 'canceled' | 'new')[], number]>([
  ['the second of two rooms', ['held', 'new'], 1],
  ['the booking that was made anew', ['canceled', 'new'], 1],
  ['the room that her account holds, when there is no other', ['canceled', 'held'], 1],
])('finds %s for the same days', async (_name, bookings, wanted) => {
  const stays = bookings.map((kind) =>
    bookByPhone([0, 5], kind === 'canceled' ? { status: 'CANCELED' } : {}),
  );
  // Without a held stay indexOf gives -1, the lookup gives undefined, and nothing is attached
  // beforehand.
  const held = stays[bookings.indexOf('held')];
  if (held) await getStore().dispatch(attachReservation(held.confirmation_id, jane.playerId, false));
  await open({ checkinDate: '2026-06-10', checkoutDate: '2026-06-15' });
  expect(state().checkin.reservationData).toMatchObject({ reservation_id: stays[wanted].reservation_id });
});

it('checks no companion in to the stay that she has found', async () => {
  // A stay without adults is found and offered like any other. Only the press on the button leads
  // to room_not_available.
  await open({ confId: bookByPhone([0, 5], { number_of_adults: '0' }).confirmation_id });
  await press('verification_success_done_btn');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'room_not_available',
    params: { extra: { status: 'IS_SECONDARY_CHECKIN' } },
  });
});

it('opens the room of a stay that has begun, and does not hold a guest who comes back', async () => {
  bookByPhone([-1, 2], { status: 'INHOUSE', confirmation_id: 'AB12', external_reservation_id: 'AB13' });
  await turn(KEY, { status: 200, body: { isAllowed: true } });
  // AB13 is the external id, not the confirmation id. The stay is recognised by it too, and no
  // request to find it is made.
  await open({ confId: 'AB13' });
  expect([top(), requests('/find')]).toEqual(['room_assignment', 0]);
  // Going back focuses the waiting screen again, which must then leave for the itinerary instead
  // of showing its spinner.
  await act(() => pop());
  expect(top()).toBe('itinerary');
});

// The pair counts days from today: [10, 12] begins in ten days, while [-1, 2] began yesterday and
// is in house.
it.each<[string, [number, number], object, string, object]>([
  ['is not due', [10, 12], {}, KEY, {}],
  ['cannot be checked in', [0, 2], {}, '/gateway/checkin', { status: 500 }],
  ['may have no key', [-1, 2], { status: 'INHOUSE' }, KEY, { status: 200, body: { isAllowed: false } }],
  ['gets no verdict on its key', [-1, 2], { status: 'INHOUSE' }, KEY, { status: 500 }],
])(
  'returns with a stay that %s, whatever was said of another',
  async (_name, days, changes, route, answer) => {
    // Leaves a favourable verdict from another stay in the store. It must not open a room when
    // this stay is refused or gets no answer.
    getStore().dispatch(updateDigitalKeyValidation({ isAllowed: true }));
    await turn(route, answer);
    await open({ confId: bookByPhone(days, changes).confirmation_id });
    expect([top(), state().home.isFromConfirmation]).toEqual(['itinerary', true]);
  },
);

it('gives up on a reservation that two reads do not list', async () => {
  await turn('/gateway/itinerary/v2.1', { status: 200, body: { success: true } });
  // Stops just short of the end: after 8900 ms both reads are done and the screen still waits, and
  // the next 200 ms bring it back to the itinerary.
  await open({ confId: 'NEVER' }, 8900);
  await pressBackKey();
  expect([top(), requests('/reservation/user')]).toEqual(['found_reservation_validation_screen', 2]);
  await wait(200);
  expect(top()).toBe('itinerary');
});

it.each([
  ['before it is attached', 0],
  ['before it is validated', 1000],
])('returns when the connection is lost %s', async (_name, time) => {
  // With no time to pass, the connection is already gone when the screen opens. In the other case
  // it is lost after one second, between the attaching and the validation.
  if (!time) setOnline(false);
  await open({ confId: bookByPhone([0, 2]).confirmation_id }, time);
  setOnline(false);
  await wait(3000);
  expect([top(), state().common.noConnectionAction.isConnected]).toEqual(['itinerary', false]);
});

it.each([
  ['no booking has these days', { checkinDate: '2029-12-30', checkoutDate: '2030-01-01' }],
  ["the booking is somebody else's", { confId: '5000041' }],
])('tells the guest when %s', async (_name, extra) => {
  await open(extra, 100);
  screen.getByTestId('found_reservation_title');
  await press('found_reservation_home_goto');
  // Leaving by this button does not set isFromConfirmation, unlike the returns that the screen
  // makes by itself.
  expect([top(), state().home.isFromConfirmation]).toEqual(['itinerary', false]);
});

it('reads nothing more once the screen has been taken away', async () => {
  await open({ confId: bookByPhone([0, 2]).confirmation_id }, 100);
  // Removes the itinerary, the search and this screen in one go. Ten seconds later there must
  // still be no read of the guest's reservations.
  await act(() => pop(3));
  await wait(10_000);
  expect([openRoutes(), requests('/reservation/user')]).toEqual([['drawerNav'], 0]);
});
