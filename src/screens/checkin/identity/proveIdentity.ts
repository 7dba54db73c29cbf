import {
  checkIDMatching,
  checkIdOnFile,
  fetchIdVerification,
  setFetchIdMatching,
  setIdmeProfile,
  setUpdateIdmeCode,
  triggerCheckIdOnFile,
} from '../../../actions/checkin';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { IdVerificationParams } from '../../../app/routes/checkin';
import type { WebViewExtra } from '../../../app/routes/frame';
import type { AppThunk } from '../../../app/store/store';
import { authorizationOf } from '../../../services/session';
import { postNewRelicForIdVerification, report } from './events';
import { getStoredIdVerification, hasStoredIdVerification } from './idVerification';
import { confirmationIdOf, isVerified, proofNeeded, taskOf, webStepOf } from './rules';

export type Progress = 'checkingIdOnFile' | 'verifyingIdentity' | 'waiting';

/** "ended": the guest has left the provider's pages without a result, or the screen has gone. */
type Outcome = 'verified' | 'failed' | 'ended';

type Screen = {
  params: IdVerificationParams;
  isOpen: () => boolean;
  show: (progress: Progress) => void;
  /** Settles when the guest is back from the provider's pages, in whatever way. */
  openWebStep: (step: WebViewExtra) => Promise<void>;
};

/** Runs the lightest check that is enough: none, a match of the name stored on the phone, or the web check. */
export const proveIdentity =
  (screen: Screen): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { login } = getState().auth;
    const logSuccess = getState().common.featureFlags.NewRelicSDK;
    dispatch(triggerCheckIdOnFile(true));
    await dispatch(checkIdOnFile(authorizationOf(login), login.playerId ?? '', logSuccess, false));
    if (!screen.isOpen()) return 'ended';

    const { checkin, common } = getState();
    const proof = proofNeeded({
      isForKey: taskOf(screen.params) === 'key',
      isOnFile: checkin.isValidIdOnfile,
      hasStored: hasStoredIdVerification(common.selectedSettingsAction?.retainIDtimeout),
      isIdMatch: checkin.isIdMatch,
    });
    if (proof === 'none') return 'verified';
    if (proof === 'nameMatch') return dispatch(checkIdMatching(screen.params));

    const isByPhone = proof === 'phone';
    const { CHECKIN_PHONE_VERIFICATION, CHECKIN_DOC_VERIFICATION } = ANALYTICS_EVENT_NAME;
    report(isByPhone ? CHECKIN_PHONE_VERIFICATION : CHECKIN_DOC_VERIFICATION, screen.params);
    const outcome = await dispatch(verifyIdentity(screen, isByPhone, isByPhone ? 'telecom' : 'document'));
    // A guest who could not be verified by phone number may still show a document.
    const hasSecondAttempt = isByPhone && getState().checkin.idmeProfile?.body?.option === 'telecom';
    return outcome === 'failed' && hasSecondAttempt
      ? dispatch(verifyIdentity(screen, true, 'document'))
      : outcome;
  };

const checkIdMatching =
  (params: IdVerificationParams): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { login } = getState().auth;
    const { firstName, lastName } = getStoredIdVerification();
    dispatch(setFetchIdMatching(true));
    await dispatch(
      checkIDMatching(
        authorizationOf(login),
        login.playerId ?? '',
        firstName,
        lastName,
        confirmationIdOf(params),
        getState().common.featureFlags.NewRelicSDK,
        false,
      ),
    );
    return getState().checkin.isIdMatch ? 'verified' : 'failed';
  };

/** One attempt on the provider's pages, and the exchange of the code that they end with. */
const verifyIdentity =
  (screen: Screen, hasPhoneScope: boolean, method: 'telecom' | 'document'): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { params } = screen;
    const playerId = getState().auth.login.playerId ?? '';
    dispatch(setUpdateIdmeCode(null));
    dispatch(setIdmeProfile(null));
    screen.show('verifyingIdentity');
    await screen.openWebStep(
      webStepOf(params, hasPhoneScope, playerId, getState().common.selectedSettingsAction),
    );

    const code = getState().checkin.idmeCode ?? 'cancel';
    if (code === 'cancel')
      report(ANALYTICS_EVENT_NAME.CHECKIN_ENDING_POPUP, params, { Source: ANALYTICS_PAGE_NAME.CHECKIN_IDME });
    if (code === 'cancel' || code === 'failure') return 'ended';
    if (code === AppConstants.ERROR) return 'failed';

    screen.show('waiting');
    const { auth, common } = getState();
    const { NewRelicSDK, debugMode } = common.featureFlags;
    const callbackUri = encodeURIComponent(AppConstants.IDME.REDIRECT_URL);
    await dispatch(
      fetchIdVerification(
        authorizationOf(auth.login),
        code,
        playerId,
        callbackUri,
        method,
        NewRelicSDK,
        false,
      ),
    );
    if (!screen.isOpen()) return 'ended';
    if (debugMode) postNewRelicForIdVerification(params);
    return isVerified(getState().checkin.idmeProfile) ? 'verified' : 'failed';
  };
