/*
 * Changes the password and then replaces the session by a fresh sign-in. The request leaves its
 * answer in the store, where it is picked up after the await and cleared again. Success leads to
 * signInAnew, which ends with either a signed-in guest or a guest token.
 */
import { showAlert } from '../../../../platform/alert';
import { fetchLogin } from '../../../actions/account';
import { updatePasswordAction, updateUserPasswordStatusAction } from '../../../actions/accountSettings';
import { checkConnection, fetchGuestToken } from '../../../actions/common';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { AppThunk } from '../../../app/store/store';
import { AuthService } from '../../../services/AuthService';
import { finishLogout, forgetGuest } from '../../../services/session';
import { setAnalyticsAction } from '../../../utils/analytics';
import { authToken, generalError } from '../requests';

const REASON = 'ChangePassword';

const report = (event: string, type: string, linkName: string) =>
  setAnalyticsAction(
    { name: 'Update Password', type, linkName, page: ANALYTICS_PAGE_NAME.MY_ACCOUNT_CHANGE_PASSWORD },
    event,
  );

/** Changes the password, then has the guest sign in with it. Resolves with whether both succeeded. */
export const doUpdatePasswordRequest =
  (password: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    report(ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PASSWORD_ACTION, 'Main Button', 'Update');
    if (!(await dispatch(checkConnection()))) return false;

    // Drops any earlier answer, so that the status read below can only come from this request.
    dispatch(updateUserPasswordStatusAction(null));
    await dispatch(updatePasswordAction(authToken(), password));
    const status = getState().auth.updatePasswordStatus;
    // With no answer in the store there is nothing to judge, so the guest stays signed in.
    if (!status) return false;
    dispatch(updateUserPasswordStatusAction(null));

    const hasFailed = Boolean(status.message || status.error);
    if (hasFailed || !status.body)
      report(ANALYTICS_EVENT_NAME.MY_ACCOUNT_EDIT_PASSWORD_ERROR, 'Server Alert', 'Server Error');
    if (hasFailed) showAlert(generalError().message);
    // The && starts the sign-out only after a success; a failed change leaves the session alone.
    return !hasFailed && dispatch(signInAnew);
  };

const signInAnew: AppThunk<Promise<boolean>> = async (dispatch) => {
  // Clear this guest's data first: someone else may sign in on the provider's page.
  forgetGuest('', REASON);
  await AuthService.logout();
  try {
    // Rejects when the guest calls the sign-in off, which leads to the catch below.
    await dispatch(fetchLogin(null, null, null, { screenName: 'CHANGE_PASSWORD' }));
    return true;
  } catch {
    // The old session is already gone here, so the sign-out is completed and a guest token fetched
    // before the caller gets its false.
    finishLogout('', REASON);
    await dispatch(fetchGuestToken(true));
    return false;
  }
};
