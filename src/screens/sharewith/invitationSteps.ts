import { fetchLogin, fetchUserProfileOnly } from '../../actions/account';
import {
  endInvitationWith,
  reservationValidation,
  setNameMatchShareWith,
  validationInvitationLink,
} from '../../actions/shareWith';
import { AppConstants } from '../../app/constants/AppConstants';
import type { AppThunk, RootState } from '../../app/store/store';
import { authorizationOf } from '../../services/session';
import { navigateToPage, navigationRef } from '../../utils/navigation';

const { SHARE_WITH_ERROR_STATE: ERRORS, SHARE_WITH_LINKING_STATE: STATES } = AppConstants;

/** The link's token, still encoded. Empty if there is none, or if it could inject something into the request. */
function tokenOf(link: string) {
  const token = /token=(.*?)(?:&ibi|$)/s.exec(link)?.[1] ?? '';
  return /[&#\s\p{Cc}]/u.test(token) ? '' : token;
}

function getToken({ auth, common }: RootState) {
  const isSignedIn = auth.login.token_type && auth.login.access_token;
  return authorizationOf(isSignedIn ? auth.login : (common.guestResponse ?? {}));
}

export const checkLinkValidity: AppThunk = (dispatch, getState) => {
  const { common, shareWith } = getState();
  const token = tokenOf(shareWith.dynamicLink ?? '');
  if (!token) return dispatch(endInvitationWith(ERRORS.LINK_NOT_VALID));
  dispatch(validationInvitationLink(getToken(getState()), token, common.featureFlags.NewRelicSDK));
};

export const checkReservationIsLinked: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { auth, common, shareWith } = getState();
  const { playerId = '', access_token = '' } = auth.login;
  const confirmationId = shareWith.validationLink?.primaryConfirmationId;
  if (!confirmationId) return dispatch(endInvitationWith(ERRORS.LINK_NOT_VALID));
  const logSuccess = common.featureFlags.NewRelicSDK;
  await dispatch(reservationValidation({ confirmationId, playerId }, access_token, logSuccess, false));
};

/** If the guest does not sign in now, the invitation is kept and resumes when the next sign-in loads a profile. */
export const askToSignIn: AppThunk = (dispatch) => {
  dispatch(fetchLogin(null, null, null, { screenName: 'SHARE_WITH' })).catch(() => {});
};

/**
 * A name's letters alone, without case and accents: "O’Neil" and "ONEIL", "Díaz" and "DIAZ" are the same. Vowel signs
 * of scripts that write them as marks stay, and so do letters that no accent makes, such as "ø".
 */
const lettersOf = (name?: string | null) =>
  (name ?? '')
    .normalize('NFKD')
    .replace(/[\u02B0-\u036F]|[^\p{L}\p{M}]/gu, '')
    .toUpperCase();

/** The identity check is started only if the guest's last name matches the invitation. */
export const linkReservation: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { auth, shareWith } = getState();
  if (!auth.userProfile?.lastName) {
    await dispatch(fetchUserProfileOnly(auth.login.playerId ?? '', authorizationOf(auth.login)));
    const { dynamicLink, shareWithLinkingState } = getState().shareWith;
    if (!dynamicLink || shareWithLinkingState !== STATES.LINK_RESERVATION) return;
  }
  const { validationLink } = shareWith;
  const lastName = lettersOf(getState().auth.userProfile?.lastName);
  if (!lastName || lastName !== lettersOf(validationLink?.secondaryLastName))
    return dispatch(endInvitationWith(ERRORS.LAST_NAME_NOT_MATCH));

  dispatch(setNameMatchShareWith(null));
  navigateToPage(navigationRef, 'drawerNav');
  navigateToPage(navigationRef, 'Home');
  navigateToPage(navigationRef, 'id_verification_screen', {
    validationLink,
    origin: 'share_with_validators',
  });
};

export function showErrorScreen(errorState: RootState['shareWith']['shareWithErrorState']) {
  navigateToPage(navigationRef, 'error_share_with', {
    content: typeof errorState === 'string' ? errorState : '',
  });
}
