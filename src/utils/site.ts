import type { Moment } from 'moment-timezone';
import { clearAccessTokens } from '../../platform/accessStore';
import { keyValueStore } from '../../platform/keyValueStore';
import { fetchNetworkState } from '../../platform/network';
import { AppConstants } from '../app/constants/AppConstants';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { getStore } from '../app/store/StoreHolder';
import { getHeldSiteCode } from '../app/store/siteCode';
import { moment } from './moment';

const { PROPERTY, SCREEN_PERSISTENCE_KEY_1, SCREEN_PERSISTENCE_KEY_2 } = AppConstants;

/** Site code of the property for which the app works now. */
export function getSiteCode(): string {
  return getHeldSiteCode() || getValueDB(PREF_KEYS.SELECTED_SITE_CODE) || PROPERTY.SVR.SiteCode;
}

export const isFirstProperty = () => getSiteCode() === PROPERTY.SVR.SiteCode;

export function getSiteId(): string {
  return getSiteCode() === PROPERTY.MCR.SiteCode ? PROPERTY.MCR.ID : PROPERTY.SVR.ID;
}

const propertyZone = () => (getSiteId() === PROPERTY.MCR.ID ? 'America/New_York' : 'America/Los_Angeles');

/** Date ("YYYYMMDD"), time ("HH:mm") and instant, all in the property's time zone. */
export function getCurrentTime(): [date: string, time: string, now: Moment] {
  const now = moment().tz(propertyZone());
  return [now.format('YYYYMMDD'), now.format('HH:mm'), now];
}

/** Parses a service's date in the property's time zone. A string without an offset is local time there. */
export function atResortTime(text: string | undefined): Moment {
  const date = moment.tz(text ?? '', moment.ISO_8601, propertyZone());
  return date.isValid() ? date : moment(text);
}

export function getSelectedAppSettingsById<T extends { siteId?: string }>(settings: T[], siteId: string) {
  return settings.find((one) => one.siteId === siteId);
}

/**
 * Switches the persistence key, which invalidates all saved screen state, and clears the key-value store and the access
 * SDK's tokens. Resolves with the new key.
 */
export async function setPersistenceKey(): Promise<string> {
  const stored = getValueDB(PREF_KEYS.SCREEN_PERSISTENCE_KEY);
  const key = stored === SCREEN_PERSISTENCE_KEY_1 ? SCREEN_PERSISTENCE_KEY_2 : SCREEN_PERSISTENCE_KEY_1;
  await setValueDB(PREF_KEYS.SCREEN_PERSISTENCE_KEY, key, 1);
  await Promise.all([keyValueStore.clear(), clearAccessTokens()]);
  return key;
}

/**
 * Whether a guest's token is held; also answers before the store exists. Who the guest is, `isLoggedIn` in
 * `services/session.ts` tells.
 */
export function isUserLoggedIn(): boolean {
  const login = getStore()?.getState().auth.login ?? getRecordDB(PREF_KEYS.LOGIN_INFO);
  return Boolean(login?.access_token && login.status);
}

/** Null when the platform cannot tell. Rejects with `false` when the check itself fails. */
export async function isNetworkConnected(): Promise<boolean | null> {
  try {
    return (await fetchNetworkState()).isConnected;
  } catch {
    throw false;
  }
}
