import { TimedOut } from '../../platform/http';
import { type IdentityCredentials, SignInCancelled } from '../../platform/signIn';
import { ANALYTICS_EVENT_NAME } from '../app/analytics/names';
import { AnalyticsTracker } from '../app/analytics/tracker';
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE } from '../app/log/NewRelicLogger';
import { PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { soundProfile } from '../app/preferences/storedRecords';
import type {
  LoginInfo,
  ProfileAnswer,
  ProfileUpdateAnswer,
  ProfileUpdateRequest,
  UserProfile,
} from '../app/records/account';
import {
  creatorOf,
  fetchRequestFailure,
  holdOverlay,
  updateGuestStatusAction,
} from '../app/store/commonActions';
import {
  setBookDateValue,
  setShareWithLinkingState,
  updateAddressSuggestionAction,
} from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { AuthService } from '../services/AuthService';
import { authorizationOf, dropRenewal, forgetGuest, isLoggedIn } from '../services/session';
import { setAnalyticsAction } from '../utils/analytics';
import { onGeneralError } from '../utils/dialogs';
import { encryptText } from '../utils/encryption';
import { capitalizeFirstLetter } from '../utils/format';
import { createGuardedRead } from './guardedRead';
import { updateLoadReservation } from './home';
import { isErrorAnswer, requestAction } from './requestAction';
import { getReservation } from './reservations';
import { fetchPointBalanceProgressBarData } from './wallet';

const { NEW_RELIC_ACTIONS, REDUX_ACTION_TYPES: types, SHARE_WITH_LINKING_STATE } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.AUTHENTICATION;

export const updateLoginStatusAction = creatorOf(types.UPDATE_LOGIN_STATUS);
export const showSignInAction = creatorOf(types.SHOW_SIGNIN_ACTION);
export const setUserProfile = creatorOf(types.USER_PROFILE);
export const updateUserProfileStatusAction = creatorOf(types.UPDATE_USER_PROFILE_STATUS);
export const updateSessionId = creatorOf(types.SESSION_ID);
export const updateTempTNCAction = creatorOf(types.ACCEPT_TEMP_TNC);
export const updatePropertySelection = creatorOf(types.PROPERTY_SELECT_ACTION);

async function toLoginInfo(credentials: IdentityCredentials) {
  const { firstName, playerId } = await AuthService.getUserInfo(credentials.accessToken);
  if (!playerId) throw new Error('The identity provider does not tell who has signed in');
  return {
    access_token: credentials.accessToken,
    expires_in: credentials.expiresAt,
    token_type: credentials.tokenType,
    refresh_token: await encryptText(credentials.refreshToken ?? ''),
    scope: credentials.scope,
    idToken: credentials.idToken,
    profileName: capitalizeFirstLetter(firstName),
    playerId,
    status: true,
  };
}

/**
 * Signs a guest in. Opens the provider's page unless `granted` already holds its result. Rejects if the guest does not
 * end up signed in; she has been told of a failure then.
 */
export const fetchLogin =
  (
    onSuccess?: ((login: LoginInfo) => void) | null,
    onError?: (() => void) | null,
    granted?: IdentityCredentials | null,
    options: { screenName?: string } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const lower = holdOverlay();
    try {
      const credentials = granted ?? (await AuthService.login(options));
      const login = await toLoginInfo(credentials);
      // A web page may ask a signed-in guest to sign in again, and a different guest may do so.
      if (isLoggedIn() && isLoggedIn() !== login.playerId) {
        forgetGuest('', 'Another guest');
        await AuthService.logout();
      }
      AnalyticsTracker.setupPushNotifications(login.playerId);
      await setValueDB(PREF_KEYS.LOGIN_INFO, JSON.stringify(login));
      // Not before: they would renew the login of the guest who was signed in until now.
      await AuthService.storeCredentials(credentials);
      dropRenewal();
      lower();
      dispatch(updateGuestStatusAction(null));
      dispatch(updateLoginStatusAction(login));
      onSuccess?.(login);
      const authorization = authorizationOf(login);
      dispatch(fetchUserProfile(login.playerId, authorization, { showLoader: false }));
      dispatch(fetchPointBalanceProgressBarData(login.playerId, authorization));
      dispatch(setBookDateValue({ label: '' }));
    } catch (error) {
      dispatch(fetchRequestFailure(error));
      onError?.();
      lower();
      // Closing the provider's page is the guest's choice.
      if (!(error instanceof SignInCancelled)) onGeneralError();
      throw error;
    }
  };

export const fetchSignUp = (): AppThunk<Promise<void>> => async (dispatch) => {
  const lower = holdOverlay();
  const credentials = await AuthService.signup();
  // `fetchLogin` has already stored its failure as the common error.
  if (credentials) dispatch(fetchLogin(null, null, credentials)).catch(() => {});
  lower();
};

/** Stores the failure only when there is no profile. A stored one is this guest's, since sign-out clears it. */
const storeFailedRead =
  (failure: UserProfile): AppThunk =>
  (dispatch, getState) => {
    if (!getState().auth.userProfile) dispatch(setUserProfile(failure));
  };

const profileOf = (answer: UserProfile) => (isErrorAnswer(answer) ? null : soundProfile(answer));

function storeProfile(answer: UserProfile) {
  const profile = profileOf(answer);
  if (profile) return setUserProfile(profile);
  return storeFailedRead(isErrorAnswer(answer) ? answer : { message: AppConstants.ERROR_REQUEST_MESSAGE });
}

const profileRead = createGuardedRead('guest');

type ProfileReadOptions = {
  showLoader?: boolean;
  /** The profile or the reservations have just changed: refetch them even if a read is in flight. */
  fromConfirmation?: boolean;
  /** Also refetches, but leaves the store's `isFromConfirmation` flag, which confirmation screens wait on, alone. */
  isAfresh?: boolean;
};

/** Reads the profile and, whatever comes of it, the reservations. */
export function fetchUserProfile(
  playerId: string,
  authorization: string,
  { showLoader = true, fromConfirmation = false, isAfresh }: ProfileReadOptions = {},
): AppThunk<Promise<void>> {
  // A login saved by an older version of the app may lack the player id.
  const readReservations = (token?: string | null, isMasked = showLoader) =>
    playerId
      ? getReservation(playerId, withoutScheme(token || authorization), {
          showLoader: isMasked,
          fromConfirmation,
          isAfresh,
        })
      : updateLoadReservation(false);
  return requestAction<ProfileAnswer>({
    route: API_URL_ROUTES.USER_PROFILE,
    params: { playerId },
    authorization,
    title: TITLES.FETCH_USER_PROFILE,
    overlay: showLoader,
    owner: 'guest',
    guard: profileRead,
    isNewer: fromConfirmation || isAfresh,
    secondTry: true,
    errorLogType: LOG_TYPE.GENERAL_ERROR,
    clear: updateLoadReservation(true),
    onAnswer: ({ authorization: token, ...profile }) => [
      storeProfile(profile),
      goOnWithInvitation,
      () => keepProfile(profile),
      readReservations(token),
    ],
    // A guest who has waited in vain does not have to wait again.
    onFailure: (failure) => [
      storeFailedRead(failure),
      readReservations(null, showLoader && !(failure instanceof TimedOut)),
    ],
    log: 'own',
  });
}

const withoutScheme = (token: string) => token.split(' ')[1] ?? token;

/** Resumes an invitation that was waiting for the guest to sign in before the reservation could be checked. */
const goOnWithInvitation: AppThunk = (dispatch, getState) => {
  const { dynamicLink, shareWithLinkingState, validationLink } = getState().shareWith;
  const isWaiting = shareWithLinkingState === SHARE_WITH_LINKING_STATE.LINK_VALIDATION;
  if (dynamicLink && isWaiting && validationLink?.primaryFirstName) {
    dispatch(setShareWithLinkingState(SHARE_WITH_LINKING_STATE.CHECK_RESERVATION_IS_LINKED));
  }
};

/** Saves the profile for the next start of the app. */
async function keepProfile(answer: UserProfile) {
  const profile = profileOf(answer);
  if (!profile) return;
  try {
    await setValueDB(PREF_KEYS.USER_PROFILE, JSON.stringify(profile));
    await setValueDB(PREF_KEYS.EMAIL_BIOMETRIC_LOGIN, profile.primaryEmail || profile.onlineEmail || '');
  } catch {
    // Logged where it happened; the profile is in the store.
  }
}

/** Reads the profile alone. */
export const fetchUserProfileOnly = (
  playerId: string,
  authorization: string,
  showLoader = true,
): AppThunk<Promise<void>> =>
  requestAction<ProfileAnswer>({
    route: API_URL_ROUTES.USER_PROFILE,
    params: { playerId },
    authorization,
    title: TITLES.FETCH_PROFILE_ONLY,
    overlay: showLoader,
    owner: 'guest',
    onAnswer: ({ authorization: _, ...profile }) => storeProfile(profile),
    onFailure: storeFailedRead,
    log: 'none',
  });

/** `analyticsPayload` is reported when the profile could not be changed. */
export function updateUserProfile(
  playerId: string,
  authorization: string,
  body: ProfileUpdateRequest,
  analyticsPayload?: Parameters<typeof setAnalyticsAction>[0],
): AppThunk<Promise<void>> {
  const storeStatus = (answer: ProfileUpdateAnswer) =>
    body.address ? [updateUserProfileStatusAction(answer)] : [];
  const reportFailure = () =>
    analyticsPayload &&
    setAnalyticsAction(analyticsPayload, ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PROFILE_ERROR);
  return requestAction<ProfileUpdateAnswer>({
    method: 'PUT',
    route: API_URL_ROUTES.USER_PROFILE,
    params: { playerId },
    body,
    authorization,
    title: TITLES.UPDATE_USER_PROFILE,
    owner: 'guest',
    onAnswer: (answer) => [
      ...storeStatus(answer),
      fetchUserProfile(playerId, authorization, { fromConfirmation: true }),
    ],
    onFailure: ({ message, hasServiceMessage }) => [
      ...storeStatus(hasServiceMessage ? { message } : {}),
      reportFailure,
    ],
    onEnd: updateAddressSuggestionAction(null),
    log: 'none',
  });
}
