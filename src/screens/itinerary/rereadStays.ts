import { fetchUserProfile } from '../../actions/account';
import { checkConnection } from '../../actions/common';
import type { AppThunk } from '../../app/store/store';
import { authorizationOf } from '../../services/session';

/** Starts to read the profile and with it the reservations. False when offline. */
export const rereadStays =
  (options: Parameters<typeof fetchUserProfile>[2]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(checkConnection()))) return false;
    const { login } = getState().auth;
    dispatch(fetchUserProfile(login.playerId ?? '', authorizationOf(login), options));
    return true;
  };
