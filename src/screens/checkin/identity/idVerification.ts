import { AppConstants } from '../../../app/constants/AppConstants';
import { sendNewRelicLog } from '../../../app/log/NewRelicLogger';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { PropertySettings } from '../../../app/records/settings';

const THIRTY_DAYS = 2592000;

/** The profile returned by the identity check. */
export type IdmeProfile = Record<string, unknown>;

/** Keeps when and under which name the guest was verified. A failure is only logged. */
export async function storeIdVerification(time: number, firstName: string, lastName: string) {
  try {
    await setValueDB(PREF_KEYS.ID_VERIFIED_TIME, time, 1);
    await setValueDB(PREF_KEYS.ID_VERIFIED_FIRST_NAME, firstName, 1);
    await setValueDB(PREF_KEYS.ID_VERIFIED_LAST_NAME, lastName, 1);
  } catch (error) {
    sendNewRelicLog(error, 'storeIdVerification');
  }
}

/** Each value is an empty string when none is stored. */
export const getStoredIdVerification = () => ({
  time: getValueDB(PREF_KEYS.ID_VERIFIED_TIME) || '',
  firstName: getValueDB(PREF_KEYS.ID_VERIFIED_FIRST_NAME) || '',
  lastName: getValueDB(PREF_KEYS.ID_VERIFIED_LAST_NAME) || '',
});

/** True while the last verification is younger than the given seconds, or 30 days. */
export function hasStoredIdVerification(seconds?: number | string): boolean {
  const period = Number(seconds || THIRTY_DAYS) * 1000;
  const time = getValueDB(PREF_KEYS.ID_VERIFIED_TIME);
  return time !== false && Date.now() - period < time;
}

export function storeIdmeData(profile: IdmeProfile) {
  // `setValueDB` logs a failed write itself.
  setValueDB(PREF_KEYS.ID_ME_DATA, JSON.stringify(profile)).catch(() => {});
}

export const getStoredIdmeData = () => getRecordDB(PREF_KEYS.ID_ME_DATA) ?? {};

export const hasMissingDataFromKeys = (record: IdmeProfile, keys: readonly string[]) =>
  keys.some((key) => !record[key]);

export const getIdmeClientId = (settings: PropertySettings | null) =>
  settings?.checkIn?.idmeapiKey?.idMe2Clientid || AppConstants.IDME.CLIENT_ID_IDME_2;
