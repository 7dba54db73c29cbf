import { bundleId } from '../../../../platform/device';
import { rememberOwner } from '../../../actions/guardedRead';
import { type Failure, isErrorAnswer } from '../../../actions/requestAction';
import {
  cancelInvitation,
  fetchShareWithUserList,
  sendInvitation,
  setLoadShareWithUserList,
  updateCancelSendInvitation,
  updateSendInvitation,
} from '../../../actions/shareWith';
import { AppConstants } from '../../../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../../../app/environment/environment';
import type { InvitationBody, SharedGuest } from '../../../app/records/shareWith';
import { holdOverlay } from '../../../app/store/commonActions';
import type { AppThunk, RootState } from '../../../app/store/store';
import { authorizationOf } from '../../../services/session';
import { onGeneralError } from '../../../utils/dialogs';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { setPhoneNumberFormat } from '../../../utils/phoneMask';
import { getSiteId } from '../../../utils/site';

function setDataSendInvite({ auth }: RootState, confirmationId: string, guest: SharedGuest): InvitationBody {
  const uriPrefix = `https://${AppConstants.DYNAMIC_LINK_PREFIX}`;
  const path = bundleId === GetEnvironmentValueOf('BUNDLE_IDENTIFIER') ? 'sharewith' : 'secondary_sharewith';
  // The invited guest's app reads the token up to "&ibi", so the order is fixed.
  const query = `token=encrypted_data&ibi=${bundleId}&apn=${bundleId}&siteId=${getSiteId()}`;
  return {
    primaryFirstName: auth.userProfile?.firstName ?? '',
    primaryLastName: auth.userProfile?.lastName ?? '',
    primaryConfirmationId: confirmationId,
    secondaryFirstName: guest.firstName?.trim() ?? '',
    secondaryLastName: guest.lastName?.trim() ?? '',
    phoneNumber: setPhoneNumberFormat(guest.phoneNumber ?? ''),
    dynamicLink: `${uriPrefix}/${path}?${query}`,
    bundleId,
    uriPrefix,
  };
}

/** The stay whose guests were asked for last. */
let listedStay = '';

export const loadGuests =
  (confirmationId: string, showLoader: boolean): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { auth, common } = getState();
    const logSuccess = common.featureFlags.NewRelicSDK;
    listedStay = confirmationId;
    dispatch(setLoadShareWithUserList(true));
    return dispatch(
      fetchShareWithUserList(confirmationId, authorizationOf(auth.login), showLoader, logSuccess),
    );
  };

/** The invitation requests in flight. They outlive the sheet that sent them. */
const sendings = new Set<Promise<void>>();

/** Asks the service to send the link to the guest's phone. Resolves with whether it was sent. */
export const doSendInvitation =
  (confirmationId: string, guest: SharedGuest, status: 'send' | 'resend'): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const body = setDataSendInvite(getState(), confirmationId, guest);
    const showLoader = status === 'send';
    dispatch(updateSendInvitation(null));
    const sending = dispatch(
      sendInvitation(body, authorizationOf(auth.login), showLoader, common.featureFlags.NewRelicSDK),
    );
    sendings.add(sending);
    await sending;
    sendings.delete(sending);
    const answer = getState().shareWith.shareWithInvitation;
    // The guest who asked has signed out.
    if (!answer) return false;
    // The sheet may show another room by now.
    if (confirmationId === listedStay) dispatch(loadGuests(confirmationId, showLoader));
    if (isErrorAnswer(answer)) onGeneralError();
    return !isErrorAnswer(answer);
  };

/** Withdraws an invitation. Where that fails its link still works, and the guest has to know. */
export const doCancelInvitation =
  (primaryConfirmationId: string, guest: SharedGuest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = rememberOwner('both');
    // Wait for invitations in flight: a link sent after the cancellation would still work.
    const lowerOverlay = holdOverlay();
    await Promise.all(sendings);
    lowerOverlay();
    if (!isCurrent()) return;

    const { auth, common } = getState();
    const { firstName = '', lastName = '', phoneNumber = '' } = guest;
    const body = { firstName, lastName, phoneNumber, primaryConfirmationId };
    dispatch(updateCancelSendInvitation(null));
    await dispatch(cancelInvitation(body, authorizationOf(auth.login), common.featureFlags.NewRelicSDK));
    const answer = getState().shareWith.cancelShareWithInvitation;
    const { code, errorCode, isFromBaseService } = (answer ?? {}) as Partial<Failure & { errorCode: string }>;
    // Nothing is left to cancel, for example when the request was repeated after a lost response.
    if (errorCode === AppConstants.SHARE_WITH_ERROR_STATE.SHARE_WITH_NOT_FOUND) return;
    if (isErrorAnswer(answer) || code === 400 || code === 409) {
      const content = AppConstants.SHARE_WITH_ERROR_STATE.UNABLE_CANCEL_DIGITAL_KEY;
      navigateToPage(navigationRef, 'error_share_with', { content, isGoBack: true });
    } else if (isFromBaseService || answer instanceof Error) onGeneralError();
  };
