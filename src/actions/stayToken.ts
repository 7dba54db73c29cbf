import { readInTime } from '../../platform/http';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { holdOverlay } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import {
  renewCredentials,
  saveLoginInfoToDB,
  updateLoginInfo,
  updateLoginInfoInStore,
} from '../services/session';
import { rememberOwner } from './guardedRead';

/** `expiry` is a timestamp and `margin` a duration, both in seconds. */
function isAccessTokenExpired(expiry: number | null | undefined, margin: string | undefined) {
  if (expiry === undefined || expiry === null) return false;
  const left = expiry - Math.floor(Date.now() / 1000);
  return left < 0 || left < (Number(margin) || 3600);
}

/**
 * An access token that stays valid for a while: the stay's web pages cannot renew the one they are given. Null when
 * none can be had for the signed-in guest.
 */
export const getStayToken: AppThunk<Promise<string | null>> = async (_dispatch, getState) => {
  const { auth, common } = getState();
  const margin = common.selectedSettingsAction?.vyoBanner?.tokenExpiration;
  if (!isAccessTokenExpired(auth.login.expires_in, margin)) return auth.login.access_token ?? null;

  const isSameGuest = rememberOwner('guest');
  const lower = holdOverlay();
  try {
    const credentials = await readInTime(renewCredentials());
    if (!credentials) return null;
    const { idToken, scope, tokenType: token_type } = credentials;
    const login = await updateLoginInfo({ ...auth.login, idToken, scope, token_type }, credentials);
    if (!isSameGuest()) return null;
    // A refused write has been reported.
    saveLoginInfoToDB(login).catch(() => {});
    updateLoginInfoInStore(login);
    return credentials.accessToken;
  } catch (error) {
    sendNewRelicLog(
      { message: error },
      'VYOBanner-handlePress-renewCredentials',
      {},
      '',
      LOG_TYPE.AUTH0_ERROR,
    );
    return null;
  } finally {
    lower();
  }
};
