import { showSignInAction } from '../../actions/account';
import { checkConnection, fetchGuestToken } from '../../actions/common';
import { postponeDuringCheckin } from '../../utils/checkinGuard';
import { isRouteOpen } from '../../utils/navigation';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../preferences/PrefManager';
import { noConnectionAction } from '../store/commonActions';
import type { AppThunk } from '../store/store';

/** Asks for the token of guests who have not signed in, or says that there is no connection. */
export const getGuestUserCredential =
  (showOverlay: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (await dispatch(checkConnection())) await dispatch(fetchGuestToken(showOverlay));
  };

/** The guest asks whether the connection is back. */
export const reloadConnection = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await dispatch(checkConnection()))) return;
  dispatch(noConnectionAction({ isConnected: true }));
  const hasToken = getRecordDB(PREF_KEYS.LOGIN_INFO) || getState().common.guestResponse;
  await dispatch(hasToken ? checkTermsVersion() : getGuestUserCredential(false));
};

/** New terms of use bring the guest back to the page on which they are accepted. */
const checkTermsVersion = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const current = getState().common.selectedSettingsAction?.forceUpdateProperties?.tnc_version;
  if (!current) return;
  // Whoever stands at the door keeps the key open. The next reload asks again.
  if (isRouteOpen('digital_key_screen')) return;
  const accepted = getValueDB(PREF_KEYS.TNC_VERSION);
  if (accepted === current || postponeDuringCheckin(() => dispatch(checkTermsVersion()))) return;
  try {
    // A guest who accepted before any version was known counts as having accepted this one.
    if (!accepted) return await setValueDB(PREF_KEYS.TNC_VERSION, current);
    await setValueDB(PREF_KEYS.IS_TC_ACCEPTED, false);
    dispatch(showSignInAction(true));
  } catch {
    // The refused write has been reported; the next reload asks again.
  }
};
