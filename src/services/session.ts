import { CommonActions } from '@react-navigation/native';
import { clearAccessTokens } from '../../platform/accessStore';
import { cookieStore } from '../../platform/cookies';
import { LONGEST_READ, readInTime } from '../../platform/http';
import { type IdentityCredentials, RenewalRefused } from '../../platform/signIn';
import { engagement } from '../app/analytics/engagement';
import { AppConstants } from '../app/constants/AppConstants';
import { SIGNED_OUT } from '../app/constants/ownActionTypes';
import { LOG_TYPE } from '../app/log/NewRelicLogger';
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { LoginInfo } from '../app/records/account';
import { getStore } from '../app/store/StoreHolder';
import { encryptText } from '../utils/encryption';
import { endLiveActivity } from '../utils/liveActivity';
import { navigationRef } from '../utils/navigation';
import { AuthService } from './AuthService';
import { captureLog } from './requestLog';

/** The player id of the guest who is signed in; empty for everyone else. */
export const isLoggedIn = (state = getStore().getState()) => state.auth.login.playerId ?? '';

/** Whether the selected settings lead to the API gateway for which the app was built. */
export const checkValidHost = (state = getStore().getState()) =>
  state.common.selectedSettingsAction?.endPoints?.azure === AppConstants.BASE_AZURE_SOLMERE_API_URL;

/** The value of the "Authorization" header for a token. */
export const authorizationOf = ({
  token_type,
  access_token,
}: {
  token_type?: string;
  access_token?: string;
}) => `${token_type} ${access_token}`;

let renewal: Promise<LoginInfo> | null = null;

/**
 * From when on the time of a read counts: the end of the last renewal. One under way may take two answers of the
 * provider, each as long as a read.
 */
let tokenTime = 0;

/** `readInTime` for what needs the guest's token. */
export const readWithToken = <Result>(work: Promise<Result>, longestWait?: number) =>
  readInTime(work, longestWait, () => tokenTime);

/** Discards what comes of the renewal in flight, a refusal included: it belongs to the login before a sign-in or -out. */
export function dropRenewal() {
  renewal = null;
}

/** While true, the store still has the old access token, though the phone may hold the new one. */
export const isRenewing = () => renewal !== null;

/**
 * Gives the signed-in guest a fresh access token, in the store and in the preference record. Everyone who
 * asks while a renewal runs gets its outcome. Only a refusal of the provider signs the guest out: after an
 * outage the next request tries again. `refusedToken` is one that a service answered with 401.
 */
export function handleTokenExpiration(
  url: string,
  transactionId: string,
  requestTitle: string,
  headers: Record<string, string> = {},
  refusedToken?: string,
): Promise<LoginInfo> {
  if (renewal) return renewal;
  const isCurrent = () => renewal === mine;
  const mine = generateNewToken(isCurrent, refusedToken)
    .catch((failure) => {
      captureLog(failure, requestTitle, headers, url, LOG_TYPE.SERVICE_ERROR, {}, transactionId);
      if (isCurrent() && failure instanceof RenewalRefused) doLogout(url, 'validateToken');
      throw failure;
    })
    .finally(() => {
      tokenTime = performance.now();
      if (isCurrent()) renewal = null;
    });
  tokenTime = performance.now() + LONGEST_READ;
  renewal = mine;
  return mine;
}

async function generateNewToken(isCurrent: () => boolean, refusedToken?: string): Promise<LoginInfo> {
  const credentials = await refreshAccessToken(refusedToken);
  const login = await updateLoginInfo(getStore().getState().auth.login, credentials);
  // What was read before a sign-out must not bring the guest back.
  const checkSignIn = () => {
    if (!isCurrent()) throw new Error('The guest signed out');
  };
  checkSignIn();
  await saveLoginInfoToDB(login);
  checkSignIn();
  updateLoginInfoInStore(login);
  return login;
}

async function refreshAccessToken(refusedToken?: string): Promise<IdentityCredentials> {
  const credentials = isLoggedIn() ? await AuthService.getValidCredentials(refusedToken) : null;
  if (!credentials) throw new RenewalRefused('No valid credentials found');
  return credentials;
}

/** Forces a renewal for the signed-in guest, even if the credentials are still valid. A refusal signs the guest out. */
export function renewCredentials(): Promise<IdentityCredentials | null> {
  const playerId = isLoggedIn();
  return AuthService.renewCredentials(() => {
    // Another guest may have signed in meanwhile.
    if (isLoggedIn() === playerId) doLogout();
  });
}

/** The login with renewed tokens. It keeps the old refresh token if there is no new one or encrypting it fails. */
export async function updateLoginInfo(login: LoginInfo, renewed: IdentityCredentials): Promise<LoginInfo> {
  const encrypted = renewed.refreshToken && (await encryptText(renewed.refreshToken).catch(() => ''));
  return {
    ...login,
    access_token: renewed.accessToken,
    expires_in: renewed.expiresAt,
    refresh_token: encrypted || login.refresh_token,
  };
}

export async function saveLoginInfoToDB(login: LoginInfo) {
  await setValueDB(PREF_KEYS.LOGIN_INFO, JSON.stringify(login));
  await setValueDB(PREF_KEYS.RESET_WEBVIEW, true);
}

export function updateLoginInfoInStore(login: LoginInfo) {
  getStore().dispatch({ type: AppConstants.REDUX_ACTION_TYPES.UPDATE_LOGIN_STATUS, payload: login });
}

/** The home tab alone, with no screen left over it that the guest had opened. */
const HOME = {
  routes: [
    { name: 'drawerNav', state: { routes: [{ name: 'MainTab', state: { routes: [{ name: 'Home' }] } }] } },
  ],
};

const resetState = () =>
  getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: !checkValidHost() } });

/** Clears everything that the app holds of the signed-in guest, except the provider's credentials. */
export function forgetGuest(url = '', reason = '') {
  dropRenewal();
  resetState();
  endLiveActivity();
  resetLocalDB(url, reason);
}

/** Signs the guest out and shows the home screen. `reason` names the cause in the remote log. */
export async function doLogout(url = '', reason = ''): Promise<void> {
  if (!isLoggedIn()) return;
  forgetGuest(url, reason);
  await AuthService.logout();
  finishLogout(url, reason);
}

/** The end of a sign-out, once the guest is forgotten. */
export function finishLogout(url: string, reason: string) {
  if (navigationRef.isReady()) navigationRef.dispatch(CommonActions.reset(HOME));
  captureLog('Logout', reason, {}, url, LOG_TYPE.LOGOUT_LOG);
}

/** A value that cannot be cleared does not stop the others from being cleared. */
function resetLocalDB(url: string, reason: string) {
  const service = `${LOG_TYPE.LOGOUT_ERROR} - ${reason}`;
  for (const cleared of [
    setValueDB(PREF_KEYS.LOGIN_INFO, ''),
    setValueDB(PREF_KEYS.RESET_WEBVIEW, true),
    setValueDB(PREF_KEYS.USER_PROFILE, ''),
    setValueDB(PREF_KEYS.EMAIL_BIOMETRIC_LOGIN, ''),
    setValueDB(PREF_KEYS.ID_VERIFIED_TIME, 0),
    setValueDB(PREF_KEYS.ID_VERIFIED_FIRST_NAME, ''),
    setValueDB(PREF_KEYS.ID_VERIFIED_LAST_NAME, ''),
    setValueDB(PREF_KEYS.ID_ME_DATA, ''),
    setValueDB(PREF_KEYS.RESERVATION_DATA, '{}'),
    setValueDB(PREF_KEYS.LIVE_ACTIVITY_DATA, '{}'),
    setValueDB(PREF_KEYS.OPEN_ROOMS, '{}'),
    clearAccessTokens(),
    cookieStore.clear(),
    engagement.forgetUser(),
  ]) {
    cleared.catch((failure) => captureLog(failure, service, {}, url, LOG_TYPE.LOGOUT_ERROR));
  }
}
