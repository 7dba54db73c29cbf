import { resort, type Stay } from '../../sandbox/resort.ts';
import { startPhone } from '../../sdk/src/testing/phone';
import { getReservation } from '../actions/reservations';
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { FeatureFlags } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import { jane, startSignedIn } from './actions';

export { startSdk, startWithKey } from '../../sdk/src/testing/phone';
export { resort, type Stay };

export const OWN_VALIDATION = 'GET /gateway/digitalkeys/v3.1/validation';
export const KEY_TOKEN = 'GET /gateway/digitalkeys/v3.1/token';
export const RESERVATIONS = 'GET /integration/usercontent/reservation';

export const stayOf = (id: string) => resort.findStay(id)?.record as Stay;

export const readStays = () => getStore().dispatch(getReservation(jane.playerId, '', { isAfresh: true }));

type Start = {
  /** Changes to Jane's stays, by their ids. She is in room 1204 with "500001". */
  stays?: Record<string, Partial<Stay>>;
  flags?: FeatureFlags;
  siteCode?: 'SVR' | 'MCR';
};

/** Jane with a phone that can hold keys, and with her stays loaded. Turns on fake timers. */
export async function startWithStays({ stays = {}, flags, siteCode = 'SVR' }: Start = {}) {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const userProfile = { firstName: 'Jane', lastName: 'Doe', onlineEmail: 'Jane.Doe@example.com' };
  const featureFlags = { digitalKey: true, shareWith: true, ...flags };
  startSignedIn({ auth: { userProfile }, common: { featureFlags } }, siteCode);
  const phone = startPhone();
  await setValueDB(PREF_KEYS.LIVE_ACTIVITY_DATA, '{}');
  await setValueDB(PREF_KEYS.RESERVATION_DATA, '{}');
  for (const [id, change] of Object.entries(stays)) Object.assign(stayOf(id), change);
  await Promise.all([readStays(), pass(100)]);
  return { ...phone, alerts: () => phone.alert.mock.calls.map(([title]) => title) };
}

export type Phone = Awaited<ReturnType<typeof startWithStays>>;

/** Has the access backend refuse an operation. */
export const refuse = (name: string) => (phone: Phone) => {
  phone.replies[name] = () => ({ errors: [{ message: 'Refused' }] });
};

/** Advances the clock in small steps, so that requests and renders can happen in between. */
export async function pass(milliseconds: number) {
  const step = Math.max(100, milliseconds / 80);
  for (let passed = 0; passed < milliseconds; passed += step) {
    await jest.advanceTimersByTimeAsync(step);
    await new Promise(setImmediate);
  }
}

export const hasActiveKey = (id: string) =>
  resort.access.credentials.some(({ reservationId, isActive }) => reservationId === id && isActive);

export const isOverlayUp = () => getStore().getState().common.overlayCount > 0;
