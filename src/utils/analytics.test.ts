/*
 * Tests the analytics helpers together with the tracker by catching `fetch` and reading the JSON
 * that would have been posted. Each test begins with a new store, a granted location permission
 * and a stored home property; `signIn` replaces the store with one that has a player and a
 * selected property. `sent` and `lastEvent` then decode the captured requests, so most
 * expectations describe what goes out and not which functions were called.
 */
import * as permissions from '../../platform/permissions';
import { AnalyticsErrorLogger, AnalyticsTracker } from '../app/analytics/tracker';
import { setValueDB } from '../app/preferences/PrefManager';
import type { ReservationRecord } from '../app/records/reservation';
import type { PropertySettings } from '../app/records/settings';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import {
  countReservationForAnalytics,
  getReservationAnalyticProperties,
  setAnalyticsAction,
  setAnalyticsState,
  triggerAnalytics,
} from './analytics';
import * as reservationStatus from './reservationStatus';

let posted: jest.SpyInstance;
beforeEach(async () => {
  // Builds a new `Response` for each request, since a response body can be read only once.
  posted = jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async () => new Response('{}', { status: 201 }));
  jest.spyOn(permissions, 'checkPermission').mockResolvedValue('granted');
  await setValueDB('homeProperty', 'MCR', 1);
  // Replaces whatever store the previous test left, so a guest signed in there does not carry
  // over.
  init(createAppStore);
});

/**
 * `flatMap` unpacks a body that is an array into its single events and skips requests without a
 * body.
 */
const sent = () => posted.mock.calls.flatMap(([, { body }]) => (body ? JSON.parse(body) : []));
/**
 * Lifts the properties up beside the name for shorter expectations. It throws if nothing has been
 * sent yet.
 */
const lastEvent = () => {
  const { name, properties } = sent().at(-1);
  return { name, ...properties };
};

const signIn = () =>
  init(() =>
    createAppStore({
      auth: { login: { playerId: '7', status: true } },
      common: { selectedSettingsAction: { siteCode: 'SVR', locationName: 'Velmora' } as PropertySettings },
    }),
  );

// The empty `page` is missing from the expected event because empty fields are left out, and
// 'Logged in' shows that the store's state wins over the signed-out default.
it('adds to an action who does it, and where', async () => {
  signIn();
  const fields = {
    name: 'Property Selected',
    type: 'Card',
    linkName: 'Property Card',
    page: '',
  };
  await setAnalyticsAction(fields, 'sma_property_selected');
  expect(lastEvent()).toEqual({
    name: 'sma_property_selected',
    navigation_name: 'Property Selected',
    navigation_type: 'Card',
    action_link: 'Property Card',
    property_location: 'Velmora',
    user_state: 'Logged in',
    user_properties: '7',
    siteCode: 'SVR',
    home_property: 'MCR',
    permission_location: 'On',
    app_version: expect.stringMatching(/\(.*\)$/),
  });
});

it('knows a guest who is not signed in', async () => {
  await setAnalyticsState('', { pageName: 'sma_page_signin_screen' });
  expect(lastEvent()).toMatchObject({
    name: 'track_state',
    user_state: 'Non logged in',
    property_location: '',
  });
  expect(lastEvent()).not.toHaveProperty('user_properties');
  // Called directly, without `setAnalyticsAction` or `setAnalyticsState`, it adds no auth state
  // for a signed-out guest.
  await triggerAnalytics();
  expect(lastEvent()).toMatchObject({ name: 'track_action' });
  expect(lastEvent()).not.toHaveProperty('user_state');
});

it('names the page when the event is one', async () => {
  await AnalyticsTracker.track('sma_page_root_screen', { a: 1 });
  expect(lastEvent()).toMatchObject({ a: 1, page: 'sma_page_root_screen' });
  await AnalyticsTracker.track('sma_state_signin');
  expect(lastEvent()).not.toHaveProperty('page');
});

it('drops an event that cannot be sent', async () => {
  await expect(AnalyticsTracker.track('')).rejects.toThrow(
    'Braze can not be tracked. Error: trackerTag must be specified.',
  );
  // An empty name is not replaced by the default, so the tracker rejects it as above, but here the
  // rejection is swallowed and nothing is posted.
  await triggerAnalytics('');
  expect(posted).not.toHaveBeenCalled();
  posted.mockRejectedValue(new TypeError('Network request failed'));
  await expect(triggerAnalytics('sma_state_signin')).resolves.toBeUndefined();
});

// Only 'denied' is reported as 'Off'; a blocked permission still counts as 'On'.
it.each([
  ['denied', 'Off'],
  ['blocked', 'On'],
  ['limited', 'On'],
] as const)('tells a location permission that is %s as %s', async (status, expected) => {
  jest.spyOn(permissions, 'checkPermission').mockResolvedValue(status);
  await triggerAnalytics('sma_state_signin');
  expect(lastEvent().permission_location).toBe(expected);
});

it('takes the facts of the moment of the call', async () => {
  signIn();
  const sending = triggerAnalytics('sma_state_signin');
  // Signs the guest out while the permission check is still pending. The event keeps player 7
  // because the store was read before that wait.
  init(createAppStore);
  await sending;
  expect(lastEvent()).toMatchObject({ user_properties: '7' });
});

it('ties the device to the guest before it subscribes', async () => {
  AnalyticsTracker.setupPushNotifications('7');
  // The setup is not awaited, so this gives its pending promises a turn to finish before the
  // requests are read.
  await new Promise(setImmediate);
  expect(sent()).toEqual([
    expect.objectContaining({ userId: '7' }),
    expect.objectContaining({ pushSubscription: 'subscribed' }),
  ]);
});

it('counts a link that could not be opened, without its secrets', async () => {
  AnalyticsErrorLogger.sendNewRelicLog('open', 'Linking', new Error('No app for x://y?token=secret'));
  await new Promise(setImmediate);
  expect(lastEvent()).toEqual({
    name: 'General_Error',
    Linking_open: { message: 'No app for x://y?token=****' },
  });
});

it('counts reservations by what their cards offer', () => {
  const statuses = ['ONGOING_RESERVATION', 'CHECKIN_RESERVATION', 'UPCOMING_RESERVATION'] as const;
  const status = jest.spyOn(reservationStatus, 'getRoomReservationStatus');
  // The statuses are handed out in the order of the reservations. The first stay counts as
  // 'Checked In CTA' and, being 'ISSUED', as an activated key too; the second counts as 'Check In
  // CTA'; the upcoming one adds to the total alone.
  for (const one of statuses) status.mockReturnValueOnce(one);
  const stay: ReservationRecord = { reservation_id: '1' };
  const { featureFlags } = createAppStore().getState().common;
  expect(
    countReservationForAnalytics('1', featureFlags, [{ ...stay, digital_key_status: 'ISSUED' }, stay, stay]),
  ).toEqual({
    totalReservation: 3,
    'Room Assignment CTA': 0,
    'Check In CTA': 1,
    'Checked In CTA': 1,
    'Check Out CTA': 0,
    'Digital Key Activated': 1,
  });
});

it.each([
  [{ firstName: 'Ann', middleName: 'Marie', lastName: 'Lee' }, 'Ann M. Lee'],
  [{ firstName: 'Ann', lastName: 'Lee' }, 'Ann Lee'],
  [null, ' '],
])('names the guest of a reservation: %o', (profile, name) => {
  const properties = getReservationAnalyticProperties(profile, null, 'Key');
  expect(properties).toMatchObject({ reservation_details: { Name: name }, Source: 'Key' });
});
