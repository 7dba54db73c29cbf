/*
 * Two thunks that send the edited address and the edited profile to the server. Each checks the
 * connection, empties its place in the store, awaits the request and then reads the outcome from
 * the store, not from the dispatch.
 */
import { updateUserProfile, updateUserProfileStatusAction } from '../../../actions/account';
import { fetchAddressSuggestion } from '../../../actions/accountSettings';
import { checkConnection } from '../../../actions/common';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type {
  AddressCleanseRequest,
  AddressSuggestion,
  ProfileUpdateRequest,
} from '../../../app/records/account';
import { updateAddressSuggestionAction } from '../../../app/store/featureActions';
import type { AppThunk } from '../../../app/store/store';
import { authToken, showAlertMessage } from '../requests';

export const eventOf = (name: string, type: string, linkName: string) => ({
  name,
  type,
  linkName,
  page: ANALYTICS_PAGE_NAME.MY_ACCOUNT_EDIT_PROFILE,
});

/** The service's suggestion for an address. Null after a failure (already shown) or if the guest has left. */
export const cleanseAddress =
  (request: AddressCleanseRequest, isOpen: () => boolean): AppThunk<Promise<AddressSuggestion | null>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(checkConnection()))) return null;
    // Emptied before the request so that an earlier answer cannot be taken for this one.
    dispatch(updateAddressSuggestionAction(null));
    await dispatch(fetchAddressSuggestion(authToken(), request));
    const answer = getState().auth.addressSuggestions;
    if (isOpen() && !answer?.error) return answer;
    // Reached after an error or once the guest has left; either way the answer must not stay in
    // the store. The alert appears only while the screen is open.
    dispatch(updateAddressSuggestionAction(null));
    if (isOpen()) showAlertMessage();
    return null;
  };

/** Resolves with whether the profile was updated, and shows an alert if it was not. */
export const doUpdateProfile =
  (playerId: string, request: ProfileUpdateRequest): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(checkConnection()))) return false;
    const failureEvent = eventOf('Update Profile', 'Button', 'Server Error, Timeout');
    dispatch(updateUserProfileStatusAction(null));
    await dispatch(updateUserProfile(playerId, authToken(), request, failureEvent));
    const status = getState().auth.updateProfileStatus;
    // `status` was read beforehand, so the result survives this reset.
    dispatch(updateUserProfileStatusAction(null));
    // The status's own message comes first, then that of its error, then the default of
    // `showAlertMessage`.
    if (status && status.success !== true) showAlertMessage(status.message || status.error?.message);
    return status?.success === true;
  };
