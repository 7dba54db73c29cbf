import { createRemoteConfig } from '../../platform/remoteConfig';
import { AppConstants } from '../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { PropertySettings } from '../app/records/settings';
import {
  dispatchAppFooterNavigation,
  dispatchAppForceUpdate,
  dispatchAppMaintenanceData,
  dispatchAppSettingsData,
  dispatchFeatureFlagsData,
} from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import type { EndpointMap } from '../config/builtInEndpoints';
import { remoteConfigDefaults } from '../config/remoteConfigDefaults';
import { isSettingsList, soundList, soundSettings } from '../config/soundSettings';
import { isRecord } from '../utils/isRecord';
import { dispatchEndpoints } from './endpointsActions';

/** Parsed values by parameter name, of both properties. */
type ConfigData = Record<string, unknown>;

const { SVR, MCR, APP_SETTINGS, APP_UPDATE_NOTIFY } = AppConstants.REMOTE_CONFIG_KEYS;

const REBUILDS_SCREENS = [APP_SETTINGS, SVR.FOOTER_NAVIGATION, MCR.FOOTER_NAVIGATION];

export const remoteConfig = createRemoteConfig(GetEnvironmentValueOf('REMOTE_CONFIG_URL'), [
  APP_SETTINGS,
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
  const active = Object.entries(remoteConfig.getAll());
  if (!active.length) return saved;
  // A parameter that the operator does not set, or no longer sets, has its built-in value.
  const data = builtIn();
  for (const [key, text] of active) {
    // An invalid value falls back to the last good one. That goes for the other property's parameters too.
    data[key] = [getParsedData(text), saved[key], data[key]].find((value) => isSound(key, value));
  }
  return data;
}

const soundFooter = (value: unknown) => soundList(value, remoteConfigDefaults.footer_navigation_svr);

/** Whether a value has the shape that its readers rely on. */
function isSound(key: string, value: unknown): boolean {
  if (key === APP_SETTINGS) return isSettingsList(value);
  return key === SVR.FOOTER_NAVIGATION || key === MCR.FOOTER_NAVIGATION
    ? soundFooter(value).length > 0
    : isRecord(value);
}

/** Parses JSON; returns the string itself if it is not JSON. */
export function getParsedData(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

export function updateRemoteConfigStore(keys: string[], data: ConfigData) {
  for (const key of keys.length ? keys : Object.keys(data)) updateSpecificStore(key, data[key]);
}

/** Dispatches a value to its slice. A value of the other property, or of the wrong shape, is ignored. */
export function updateSpecificStore(key: string, value: unknown) {
  const isFirstProperty = (getValueDB(PREF_KEYS.SELECTED_SITE_CODE) || 'SVR') === 'SVR';
  if (key.toUpperCase().includes(isFirstProperty ? '_MCR' : '_SVR') || !isSound(key, value)) return;
  // Don't rebuild the screens while a guest searches for a reservation at the other property. Home reloads all later.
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
        dispatchAppFooterNavigation(soundFooter(value));
        break;
      case APP_UPDATE_NOTIFY:
        dispatchAppForceUpdate(record);
        break;
      case APP_SETTINGS:
        dispatchAppSettingsData(soundSettings(value as PropertySettings[]), isFirstProperty ? 0 : 1);
    }
  } catch (error) {
    sendNewRelicLog(error, 'updateSpecificStore');
  }
}

const builtIn = (): ConfigData => ({ [APP_SETTINGS]: appSettingsDefaults, ...remoteConfigDefaults });

/** What the last load saved, or the built-in values. */
export function getSavedRemoteConfigData(): ConfigData {
  try {
    const cache = JSON.parse(getValueDB(PREF_KEYS.REMOTE_CONFIG_CACHE_DATA) || '{}');
    const settings = JSON.parse(getValueDB(PREF_KEYS.APP_SETTINGS) || 'null');
    if (!Object.keys(cache).length || !isSettingsList(settings)) return builtIn();
    return { ...cache, [APP_SETTINGS]: settings };
  } catch (error) {
    sendNewRelicLog(error, 'getSavedRemoteConfigData');
    return builtIn();
  }
}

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
