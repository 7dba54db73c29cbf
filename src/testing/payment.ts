import NetInfo from '@react-native-community/netinfo';
import { act, screen, userEvent, waitFor } from '@testing-library/react-native';
import { Alert, NativeModules, Platform } from 'react-native';
import * as hardwareBack from '../../platform/hardwareBack';
import { resort } from '../../sandbox/resort.ts';
import { AnalyticsTracker } from '../app/analytics/tracker';
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { AdmittedStay } from '../app/records/reservation';
import { getStore } from '../app/store/StoreHolder';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import { navigationRef } from '../utils/navigation';
import { jane, received, startSignedIn } from './actions';
import { openRoutes } from './screens';

/** Jane's stay that begins today, and what the sandbox wants for it. */
export const stay = {
  reservation_id: '500002',
  confirmation_id: '5000021',
  external_reservation_id: '5000022',
  room_code: 'RKD',
  number_of_adults: '2',
  number_of_children: '0',
} as AdmittedStay;
export const BALANCE = '473.70';

type Preloaded = NonNullable<Parameters<typeof startSignedIn>[0]>;

const backKeyHandlers = new Set<() => boolean>();

/** Jane in the middle of her check-in at the first property. Alerts, analytics and the back key are mocked. */
export async function startCheckin({ checkin, common }: Preloaded = {}) {
  startSignedIn({
    auth: { userProfile: { playerId: jane.playerId, firstName: 'Jane', middleName: 'Ann', lastName: 'Doe' } },
    // The stay in the store is deliberately a different one: a check-in must not read it.
    checkin: { reservationData: { reservation_id: '500003', confirmation_id: '5000031' }, ...checkin },
    common: { selectedSettingsAction: appSettingsDefaults[0], ...common },
  });
  setOnline(true);
  jest.spyOn(Alert, 'alert').mockReset();
  jest.spyOn(AnalyticsTracker, 'track').mockResolvedValue();
  jest.spyOn(hardwareBack, 'onHardwareBack').mockImplementation((handler) => {
    backKeyHandlers.add(handler);
    return () => void backKeyHandlers.delete(handler);
  });
  await setValueDB(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, '[]');
  await setValueDB(PREF_KEYS.CHECKIN_PAYMENTS, '[]');
}

export const setOnline = (isConnected: boolean) =>
  jest.spyOn(NetInfo, 'fetch').mockResolvedValue({ isConnected, details: null } as never);

/** Goes back unless a screen's handler consumes the press. */
export const pressBackKey = () =>
  act(() => {
    if (![...backKeyHandlers].reverse().some((handler) => handler())) navigationRef.goBack();
  });

export const press = async (testID: string) => userEvent.press(await screen.findByTestId(testID));

export const alerts = () =>
  jest
    .mocked(Alert.alert)
    .mock.calls.map(([title, , buttons]) => [title, ...(buttons ?? []).map(({ text }) => text)]);

/** Title and message of each alert. */
export const alertTexts = () =>
  jest.mocked(Alert.alert).mock.calls.map(([title, message]) => [title, message]);

/** Waits for the alert with this button, and presses that. */
export async function answerAlert(text: string) {
  const button = () => jest.mocked(Alert.alert).mock.lastCall?.[2]?.find((one) => one.text === text);
  await waitFor(() => expect(button()).toBeDefined());
  await act(() => void button()?.onPress?.());
}

/** Closes the last alert as a tap beside it does on Android. */
export const closeAlert = () => act(() => void jest.mocked(Alert.alert).mock.lastCall?.[3]?.onDismiss?.());

/** The payloads of the analytics events with this name, oldest first. */
export const events = (name: string) =>
  jest.mocked(AnalyticsTracker.track).mock.calls.flatMap(([one, fields]) => (one === name ? [fields] : []));

export const isCovered = () => getStore().getState().common.overlayCount > 0;

/** Waits until this route is on top and the guest can use it; returns its params. */
export async function arrivedAt(name: string) {
  await waitFor(() => expect([openRoutes()?.at(-1), isCovered()]).toEqual([name, false]));
  return navigationRef.getCurrentRoute()?.params;
}

/** The bodies of the requests whose path ends in this. */
export const sent = async (end: string) =>
  (await received()).filter(({ path }) => path.endsWith(end)).map(({ body }) => JSON.parse(body || '{}'));

/** Holds back requests whose URL contains `part`. Returns a function that releases them. */
export function holdBack(part: string) {
  const send = jest.mocked(fetch).getMockImplementation() as typeof fetch;
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  jest.mocked(fetch).mockImplementation(async (address, request) => {
    if (String(address).includes(part)) await released;
    return send(address, request);
  });
  return release;
}

/** What the processors have charged, in cents, by reservation id. */
export const charges = () => resort.payments;

export function expireSessions() {
  resort.paymentSessions = [];
}

/** Makes the phone one whose wallet has this sheet. */
export function addWallet(show: () => Promise<unknown>) {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue('17.0');
  NativeModules.ApplePayModule = { show };
}
