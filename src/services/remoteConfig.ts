import { createRemoteConfig } from '../../platform/remoteConfig';
import { AppConstants } from '../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { MaintenanceNotice, NavigationMenuEntry, PropertySettings } from '../app/records/settings';
import {
  dispatchAppFooterNavigation,
  dispatchAppForceUpdate,
  dispatchAppMaintenanceData,
  dispatchAppSettingsData,
  dispatchFeatureFlagsData,
  updateOtherMaintenance,
} from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import type { EndpointMap } from '../config/builtInEndpoints';
import { remoteConfigDefaults } from '../config/remoteConfigDefaults';
import { soundSettings } from '../config/soundSettings';
import { isRecord } from '../utils/isRecord';
import { joinRecords } from '../utils/joinRecords';
import { mend, soundList } from '../utils/soundForm';
import { dispatchEndpoints } from './endpointsActions';

/** Parsed values by parameter name, of both properties. */
type ConfigData = Record<string, unknown>;

const { SVR, MCR, APP_SETTINGS, APP_UPDATE_NOTIFY } = AppConstants.REMOTE_CONFIG_KEYS;

/** What is absent from these is not built in: a flag is off, and a route has no address. */
const TAKEN_WHOLE = [SVR, MCR].flatMap(({ FEATURE_FLAGS, APP_ENDPOINTS }) => [FEATURE_FLAGS, APP_ENDPOINTS]);

/** What can keep guests out of the app. */
const LOCKOUTS = [SVR.APP_UNDER_MAINTENANCE, MCR.APP_UNDER_MAINTENANCE, APP_UPDATE_NOTIFY];

const REBUILDS_SCREENS = [APP_SETTINGS, SVR.FOOTER_NAVIGATION, MCR.FOOTER_NAVIGATION];

export const remoteConfig = createRemoteConfig(GetEnvironmentValueOf('REMOTE_CONFIG_URL'), [
  APP_SETTINGS,
  ...Object.values(SVR),
  ...Object.values(MCR),
  // One document may serve all environments, whose names differ.
  ...Object.keys(remoteConfigDefaults),
]);

/** Puts the active values into the store and saves them. With keys given, only those reach the store. */
export function loadRemoteConfigData(keys: string[] = []) {
  const data = getActiveData();
  updateRemoteConfigDB(data);
  updateRemoteConfigStore(keys, data);
}

function getActiveData(): ConfigData {
  const saved = getSavedRemoteConfigData();
  const active = remoteConfig.getAll();
  if (!active) return saved;
  // A parameter that the operator does not set, or no longer sets, has its built-in value.
  const data = builtIn();
  for (const [key, text] of Object.entries(active)) {
    // An invalid value falls back to the last good one. That goes for the other property's parameters too. A lockout's
    // last good value would be the lockout itself, which ends instead.
    const lastGood = LOCKOUTS.includes(key) ? undefined : saved[key];
    data[key] = soundValue(key, getParsedData(text)) ?? lastGood ?? data[key];
  }
  return data;
}

/** The built-in value of a parameter, whose name ends in "_dev" in the development environment. */
const builtInOf = (key: string) => (remoteConfigDefaults as ConfigData)[key.replace(/_dev$/, '')];

/**
 * The value as its readers can rely on it, whether it was just loaded or saved by an earlier run. Undefined if nothing
 * of it can be used.
 */
function soundValue(key: string, value: unknown): unknown {
  if (key === APP_SETTINGS) return soundSettings(value);
  const model = builtInOf(key);
  if (!Array.isArray(model)) {
    const rest = TAKEN_WHOLE.includes(key) ? {} : Object(model);
    return isRecord(value) ? mend(joinRecords([rest, value]), model) : undefined;
  }
  const entries = soundList(value, model);
  return entries.length ? entries : undefined;
}

/** Parses JSON; returns the string itself if it is not JSON. */
function getParsedData(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export function updateRemoteConfigStore(keys: string[], data: ConfigData) {
  for (const key of keys.length ? keys : Object.keys(data)) updateSpecificStore(key, data[key]);
}

/** Dispatches a value to its slice. Of the other property's values, only the notice of maintenance matters. */
export function updateSpecificStore(key: string, value: unknown) {
  const isFirstProperty = (getValueDB(PREF_KEYS.SELECTED_SITE_CODE) || 'SVR') === 'SVR';
  if (value === undefined) return;
  if (key === (isFirstProperty ? MCR : SVR).APP_UNDER_MAINTENANCE)
    getStore().dispatch(updateOtherMaintenance(value as MaintenanceNotice));
  if (key.toUpperCase().includes(isFirstProperty ? '_MCR' : '_SVR')) return;
  // Don't rebuild the screens while a guest searches for a reservation at the other property. The tabs do so later.
  if (getStore().getState().itinerary.change_location.isChange && REBUILDS_SCREENS.includes(key)) return;
  const record = value as Record<string, unknown>;
  try {
    switch (key) {
      case SVR.FEATURE_FLAGS:
      case MCR.FEATURE_FLAGS:
        dispatchFeatureFlagsData(record);
        break;
      case SVR.APP_UNDER_MAINTENANCE:
      case MCR.APP_UNDER_MAINTENANCE:
        dispatchAppMaintenanceData(record);
        break;
      case SVR.APP_ENDPOINTS:
      case MCR.APP_ENDPOINTS:
        dispatchEndpoints(record as EndpointMap);
        break;
      case SVR.FOOTER_NAVIGATION:
      case MCR.FOOTER_NAVIGATION:
        dispatchAppFooterNavigation(value as NavigationMenuEntry[]);
        break;
      case APP_UPDATE_NOTIFY:
        dispatchAppForceUpdate(record);
        break;
      case APP_SETTINGS:
        dispatchAppSettingsData(value as PropertySettings[], isFirstProperty ? 0 : 1);
    }
  } catch (error) {
    sendNewRelicLog(error, 'updateSpecificStore');
  }
}

const builtIn = (): ConfigData => ({
  [APP_SETTINGS]: appSettingsDefaults,
  ...remoteConfigDefaults,
  // Under their names in this environment, or a withdrawn lockout would stay.
  ...Object.fromEntries(LOCKOUTS.map((key) => [key, builtInOf(key)])),
});

function readSaved<Key extends 'remoteConfigCacheData' | 'appSettings'>(key: Key) {
  const record = getRecordDB(key);
  if (!record && getValueDB(key))
    sendNewRelicLog({ message: `${key} cannot be used` }, 'getSavedRemoteConfigData');
  return record;
}

/** What the last load saved, or the built-in values. */
export function getSavedRemoteConfigData(): ConfigData {
  const data = builtIn();
  const saved = readSaved(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA) ?? {};
  const settings = soundValue(APP_SETTINGS, readSaved(PREF_KEYS.APP_SETTINGS));
  if (!Object.keys(saved).length || !settings) return data;
  for (const [key, value] of Object.entries(saved)) data[key] = soundValue(key, value) ?? data[key];
  return { ...data, [APP_SETTINGS]: settings };
}

/** The time counts as that of the last load: the next start loads new values only once it is five minutes old. */
export const forgetRemoteConfig = (loadedAt: number) =>
  Promise.allSettled([
    setValueDB(PREF_KEYS.APP_SETTINGS, ''),
    setValueDB(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA, '{}'),
    setValueDB(PREF_KEYS.REMOTE_CONFIG_TIMESTAMP, loadedAt),
  ]);

/** Saves the values for the next start. The time counts from the load, also when it brought nothing new. */
export async function updateRemoteConfigDB(data: ConfigData) {
  const loadedAt = Date.now();
  const { [APP_SETTINGS]: settings, ...others } = data;
  try {
    await setValueDB(PREF_KEYS.APP_SETTINGS, JSON.stringify(settings));
    await setValueDB(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA, JSON.stringify(others));
    await setValueDB(PREF_KEYS.REMOTE_CONFIG_TIMESTAMP, loadedAt);
  } catch (error) {
    sendNewRelicLog(error, 'updateRemoteConfigDB');
  }
}
