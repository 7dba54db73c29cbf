import { useEffect, useLayoutEffect, useState } from 'react';
import { startCrashReports } from '../../../platform/crashLog';
import { clearCredentials } from '../../../platform/credentials/clear';
import { getDevice } from '../../../platform/device';
import { startHardwareBack } from '../../../platform/hardwareBack';
import { drawInSlices } from '../../../platform/inSlices';
import { onNativeEvent } from '../../../platform/nativeEvents';
import { setUserProfile, updateLoginStatusAction } from '../../actions/account';
import { fetchGuestToken, fetchRemoteConfigData } from '../../actions/common';
import { readHomePageAhead, updateInboxBadgeCount } from '../../actions/home';
import { loadRemoteConfigData, remoteConfig } from '../../services/remoteConfig';
import { doLogout, isLoggedIn } from '../../services/session';
import { resetImageCache } from '../../utils/images';
import { navigationRef } from '../../utils/navigation';
import { AnalyticsTracker } from '../analytics/tracker';
import { LOG_TYPE, sendNewRelicLog } from '../log/NewRelicLogger';
import { getValueSynch } from '../preferences/DBManager';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../preferences/PrefManager';
import { setDeviceId, setDeviceModel, updateFavoriteData, updateVersionNumber } from '../store/commonActions';
import { useAppDispatch } from '../store/hooks';
import { getStore } from '../store/StoreHolder';
import type { AppDispatch } from '../store/store';
import { getGuestUserCredential } from './connection';
import { followLinks } from './links';

/**
 * Runs the startup work and the app-wide subscriptions. Returns true once it has started, which is before the first
 * frame: screens rendered from then on find the guest and the settings in the store, and need no second render.
 */
export function useStartUp(version: string) {
  const dispatch = useAppDispatch();
  const [hasBegun, setHasBegun] = useState(false);
  useLayoutEffect(() => {
    startCrashReports();
    // Restore the saved guest first, so that network responses find the guest signed in.
    restoreGuest(dispatch);
    dispatch(updateVersionNumber(version));
    getDevice().then(({ model, uniqueId }) => {
      dispatch(setDeviceModel(model));
      dispatch(setDeviceId(uniqueId));
    });
    keepImageCacheTime();

    const isFirstRun = isFirstStart();
    if (isFirstRun && !getRecordDB(PREF_KEYS.LOGIN_INFO)) forgetFormerInstallation();
    else AnalyticsTracker.resumePushNotifications();
    dispatch(fetchRemoteConfigData(isFirstRun));
    if (isFirstRun) signOutWithoutIdToken(dispatch, setValueDB('isRCForceFetched', true));
    dispatch(getGuestUserCredential(isFirstRun));
    if (getValueDB(PREF_KEYS.IS_TC_ACCEPTED) && getValueDB(PREF_KEYS.IS_PROPERTY_SELECTED))
      readHomePageAhead();
    drawInSlices(() => setHasBegun(true));

    const ends = [
      followRemoteConfig(),
      // After a sign-out the service still counts the messages of the last member.
      onNativeEvent('inboxBadgeCount', (count) => dispatch(updateInboxBadgeCount(isLoggedIn() ? count : 0))),
      startHardwareBack(() => navigationRef.canGoBack() && navigationRef.goBack()),
    ];
    return () => {
      for (const end of ends) end();
    };
  }, [dispatch, version]);

  // A link needs the navigator, which a browser may take a while to draw.
  useEffect(() => (hasBegun ? followLinks() : undefined), [hasBegun]);
  return hasBegun;
}

/** False while the preferences cannot be opened: the guest may be signed in, and the next start will tell. */
function isFirstStart() {
  try {
    return !getValueSynch('isRCForceFetched');
  } catch {
    return false;
  }
}

function restoreGuest(dispatch: AppDispatch) {
  const login = getRecordDB(PREF_KEYS.LOGIN_INFO);
  if (login) dispatch(updateLoginStatusAction(login));
  const profile = getRecordDB(PREF_KEYS.USER_PROFILE);
  if (profile) dispatch(setUserProfile(profile));
  const favorites = getRecordDB(PREF_KEYS.FAVORITE_LIST);
  const ids = getRecordDB(PREF_KEYS.FAVORITE_LIST_ID);
  if (favorites && ids) dispatch(updateFavoriteData(favorites, ids));
}

/** On iOS the keychain survives an uninstall, with the tokens of whoever was signed in then. */
function forgetFormerInstallation() {
  clearCredentials().catch((failure) => sendNewRelicLog(failure, 'clearCredentials'));
}

function keepImageCacheTime() {
  const { imageCacheResetTime } = getStore().getState().common;
  const next = resetImageCache(Number(getValueDB(PREF_KEYS.NEXT_IMAGE_RESET_TIME)), imageCacheResetTime);
  setValueDB(PREF_KEYS.NEXT_IMAGE_RESET_TIME, next).catch(() => {});
}

/** A sign-in of an app version that knew no id tokens cannot be renewed: the guest has to sign in again. */
function signOutWithoutIdToken(dispatch: AppDispatch, flagWritten: Promise<void>) {
  const { access_token, status, idToken } = getStore().getState().auth.login;
  if (!access_token || !status || idToken) return void flagWritten.catch(() => {});
  const signOut = () => {
    doLogout('', 'ForceLogout');
    setTimeout(() => dispatch(fetchGuestToken(false)), 200);
  };
  flagWritten.then(signOut, signOut);
}

/** Applies new remote settings while the app runs. */
const followRemoteConfig = () =>
  remoteConfig.onUpdate((notice) => {
    if ('error' in notice) {
      sendNewRelicLog(notice.error, 'remoteConfigSubscriberListener', '', '', LOG_TYPE.RC_ERROR);
      return;
    }
    remoteConfig.activate().then(
      () => loadRemoteConfigData(notice.changedKeys),
      (error) => sendNewRelicLog(error, 'remoteConfigActivateListener', '', '', LOG_TYPE.RC_ERROR),
    );
  });
