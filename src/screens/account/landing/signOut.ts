import { updateSessionId } from '../../../actions/account';
import { checkConnection, fetchGuestToken } from '../../../actions/common';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { holdOverlay } from '../../../app/store/commonActions';
import { setBookDateValue } from '../../../app/store/featureActions';
import type { AppThunk } from '../../../app/store/store';
import { AuthService } from '../../../services/AuthService';
import { doLogout } from '../../../services/session';
import { onErrorModal } from '../../../utils/dialogs';
import { reportButton } from './events';

const SIGN_OUT_TIME = 2000;

/** `leave` closes the account screen, in case the sign-out has not already done so. */
export const logoutHandler =
  (leave: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(setBookDateValue({ label: '' }));
    dispatch(updateSessionId(''));
    reportButton(ANALYTICS_EVENT_NAME.MY_ACCOUNT_SETTINGS_ACTION, 'Sign Out', 'Sign Out');
    if (!(await dispatch(checkConnection()))) return;
    doLogout('', 'Logout');
    const lowerOverlay = holdOverlay();
    setTimeout(() => {
      dispatch(fetchGuestToken(true));
      lowerOverlay();
      leave();
    }, SIGN_OUT_TIME);
  };

/** The e-mail address is changed on the provider's page; the guest then has to sign in with the new one. */
export const changeEmail =
  (leave: () => void): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    AuthService.changeEmail(async () => {
      await dispatch(logoutHandler(leave));
      onErrorModal('Email Changed Successfully', 'Email changed successfully. Please login with new email.');
    });
