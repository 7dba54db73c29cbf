import { readInTime } from '../../platform/http';
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getValueDB, PREF_KEYS } from '../app/preferences/PrefManager';
import { fetchRequestFailure, holdOverlay, noConnectionAction } from '../app/store/commonActions';
import { setShareWithErrorState, setShareWithLinkingState } from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { guestTokenUrl, loadGuestToken } from '../services/guestToken';
import {
  getSavedRemoteConfigData,
  loadRemoteConfigData,
  remoteConfig,
  updateRemoteConfigStore,
} from '../services/remoteConfig';
import { isNetworkConnected } from '../utils/site';

const { SHARE_WITH_ERROR_STATE, SHARE_WITH_LINKING_STATE } = AppConstants;

const REMOTE_CONFIG_INTERVAL = 300_000;

/** Whether it makes sense to send a request now. If it does not, the guest is told so. */
export const checkConnection = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // An unknown state counts as connected; a check that fails does not.
  const isConnected = (await isNetworkConnected().catch(() => false)) !== false;
  if (!isConnected) dispatch(noConnectionAction({ isConnected }));
  return isConnected;
};

/** Asks for the token that authorises requests while nobody is signed in. */
export function fetchGuestToken(showOverlay: boolean): AppThunk<Promise<void>> {
  const url = guestTokenUrl();
  return async (dispatch, getState) => {
    const lowerOverlay = holdOverlay(showOverlay);
    try {
      await loadGuestToken(url);
      const { dynamicLink, shareWithLinkingState } = getState().shareWith;
      if (dynamicLink && shareWithLinkingState === '')
        dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.CHECK_FEATURE_ENABLED));
    } catch (error) {
      sendNewRelicLog(error, 'fetchGuestToken', {}, url);
      dispatch(fetchRequestFailure(error));
    } finally {
      lowerOverlay();
    }
  };
}

/**
 * Applies the saved remote settings at once, then fetches new ones if they are five minutes old or `force` is set. Only
 * a forced fetch shows the loading overlay.
 */
export function fetchRemoteConfigData(force = false): AppThunk<Promise<void>> {
  const sinceLoad = Date.now() - Number(getValueDB(PREF_KEYS.REMOTE_CONFIG_TIMESTAMP));
  return async () => {
    updateRemoteConfigStore([], getSavedRemoteConfigData());
    // A load that seems to lie in the future means that the clock was set back.
    if (!force && sinceLoad >= 0 && sinceLoad < REMOTE_CONFIG_INTERVAL) return;
    const lowerOverlay = holdOverlay(force);
    const load = async () => {
      await remoteConfig.fetch();
      await remoteConfig.activate();
      loadRemoteConfigData();
    };
    try {
      // What comes later still counts: Firebase does not report again what it has fetched.
      await readInTime(load());
    } catch (error) {
      sendNewRelicLog(error, 'fetchandActivateError', '', '', LOG_TYPE.RC_ERROR);
    } finally {
      lowerOverlay();
    }
  };
}

/** Continues a pending invitation link if sharing is enabled at the property, and otherwise ends it with an error. */
export const fetchShareWithFlags =
  (showOverlay = false): AppThunk<void> =>
  (dispatch, getState) => {
    const { common, shareWith } = getState();
    const lowerOverlay = holdOverlay(showOverlay);
    if (shareWith.dynamicLink && common.featureFlags.shareWith) {
      dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.LINK_VALIDATION));
    } else if (shareWith.dynamicLink) {
      dispatch(setShareWithErrorState(SHARE_WITH_ERROR_STATE.FEATURE_NOT_ENABLED));
      dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.ERROR));
    }
    lowerOverlay();
  };
