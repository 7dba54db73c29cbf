import { LOG_TYPE, sendNewRelicLog } from '../log/NewRelicLogger';
import type { PreferenceKey, PreferenceValue } from './AppSchema';
import { getValueSynch, setValue } from './DBManager';
import { parseRecord, type RecordKey, type StoredRecord } from './storedRecords';

export const PREF_KEYS = {
  IS_TC_ACCEPTED: 'isTCAccepted',
  IS_NOT_FRESH_INSTALL: 'isNotFreshInstall',
  IS_LOGGED_IN: 'isLoggedIn',
  BIOMETRIC_TOKEN: 'biometricToken',
  PLAYER_ID: 'playerId',
  LOGIN_INFO: 'loginInfo',
  IS_DISCOVER_TC_ACCEPTED: 'isDiscoverTCAccepted',
  NEXT_IMAGE_RESET_TIME: 'imgResetTime',
  FAVORITE_LIST: 'favoriteList',
  FAVORITE_LIST_ID: 'favoriteListId',
  CAMERA_PERMISSION_STATUS: 'cameraPermissionStatus',
  IS_FIRST_TIME_GALLERY_PERMISSION: 'isFirstTimeGalleryPermission',
  IS_ALLOW_GALLERY_PERMISSION: 'isAllowGalleryPermission',
  IS_PERMISSION_FROM_SETTING: 'isPermissionFromSetting',
  IS_USING_HOTEL_WIFI: 'isUsingHotelWifi',
  HAS_SHOWN_WIFI_DIALOG: 'hasShownWifiDialog',
  NEXT_TOKEN_UPDATE: 'nextTokenUpdate',
  TNC_VERSION: 'tncVersion',
  APP_SETTINGS: 'appSettings',
  CONNECT_TO_WIFI_ATTEMPT: 'connectToWifiAttempt',
  PRE_CHECKIN_SUCCESS: 'preCheckinSuccess',
  SELECTED_LOCATION: 'selectedLocation',
  CHANGE_LOCATION_MSG_TIMEOUT: 'changeLocationMsgTimeout',
  SCREEN_PERSISTENCE_KEY: 'screenPersistenceKey',
  IS_FLOATING_CARD_IN: 'isFloatingCardIn',
  DATA_CHECKIN_FAIL_PAYMENT: 'dataCheckinFailPayment',
  CHECKIN_PAYMENTS: 'checkinPayments',
  RESET_WEBVIEW: 'resetWebview',
  ID_VERIFIED_FIRST_NAME: 'idVerifiedFirstName',
  ID_VERIFIED_LAST_NAME: 'idVerifiedLastName',
  ID_VERIFIED_TIME: 'idVerifiedTime',
  ID_ME_DATA: 'idmeData',
  EMAIL_BIOMETRIC_LOGIN: 'emailBiometricLogin',
  IS_OFFERSCREEN_VIEWED: 'isOfferScreenViewed',
  SELECTED_SITE_CODE: 'selectedSiteCode',
  IS_PROMOTION_SCREEN_CLICKED: 'isPromotionScreenClicked',
  LOC_CHANGE_FMR: 'isLocationChangeInFMRScreen',
  IS_FIRST_TIME_ENABLE_DIGITAL_KEY: 'isFirstTimeEnableDigitalKey',
  REMOTE_CONFIG_CACHE_DATA: 'remoteConfigCacheData',
  REMOTE_CONFIG_TIMESTAMP: 'remoteConfigTimestamp',
  RESERVATION_DATA: 'reservationData',
  LIVE_ACTIVITY_DATA: 'liveActivityData',
  OPEN_ROOMS: 'openRooms',
  FETCH_TOKEN_TIMER: 'fetchTokenTimer',
  IS_LIVE_ACTIVITY: 'isLiveActivity',
  IS_PROPERTY_SELECTED: 'isPropertySelected',
  HOME_PROPERTY: 'homeProperty',
  NOTIFICATION_PROMPT_COOLDOWN: 'notificationPromptCooldown',
  NOTIFICATION_STATUS: 'notificationStatus',
  USER_PROFILE: 'userProfile',
} as const satisfies Record<string, PreferenceKey>;

/** Persists a value across restarts. A higher `attempt` means fewer retries when the store fails to open. */
export async function setValueDB<Key extends PreferenceKey>(
  key: Key,
  value: PreferenceValue<Key>,
  attempt?: number,
): Promise<void> {
  try {
    await setValue(key, value, attempt);
  } catch (error) {
    sendNewRelicLog(error, `PrefManager-setValueDB-${key}`, {}, '', LOG_TYPE.REALM_ERROR);
    throw error;
  }
}

/** The stored value; false if it is empty or nothing has been written yet. */
export function getValueDB<Key extends PreferenceKey>(key: Key): PreferenceValue<Key> | false {
  try {
    return getValueSynch(key) || false;
  } catch (error) {
    console.log(error);
    sendNewRelicLog(error, `PrefManager-getValueDB-${key}`, {}, '', LOG_TYPE.REALM_ERROR);
    return false;
  }
}

/** Parses a value stored as JSON; null if it is missing or cannot be used. */
export function getRecordDB<Key extends RecordKey>(key: Key): StoredRecord<Key> | null {
  const json = getValueDB(key);
  if (!json) return null;
  const record = parseRecord(key, json);
  if (!record) console.log(`The record ${key} cannot be used`);
  return record;
}
