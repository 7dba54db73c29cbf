import { fetchUserProfile } from '../../actions/account';
import { checkConnection, fetchGuestToken } from '../../actions/common';
import { fetchHomeService } from '../../actions/home';
import { fetchPointBalanceProgressBarData } from '../../actions/wallet';
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../app/analytics/names';
import {
  applePayErrorCount,
  paymentErrorCount,
  setReservationData,
  setRetryStatusPatchReservation,
} from '../../app/store/featureActions';
import { getStore } from '../../app/store/StoreHolder';
import { authorizationOf } from '../../services/session';
import { setAnalyticsState } from '../../utils/analytics';

const MOST_TOKENS = 3;

const reportShown = () =>
  setAnalyticsState(ANALYTICS_EVENT_NAME.HOME_SCREEN_STATE, { pageName: ANALYTICS_PAGE_NAME.HOME_SCREEN });

/** The requests of one mounted home screen, and when each is sent. */
export function createHomeRequests() {
  const { dispatch, getState } = getStore();
  let isReservationDue = false;
  let tokens = 0;

  async function doHomeScreenRequest(force = false) {
    if (!(await dispatch(checkConnection()))) return;
    if (getState().home.homeAction && !force) return;
    await dispatch(fetchHomeService());

    const { auth, home } = getState();
    if (!home.hasHomeFailed || auth.login.access_token || tokens === MOST_TOKENS) return;
    tokens++;
    await dispatch(fetchGuestToken(false));
    await doHomeScreenRequest();
  }

  /** Sends the due requests once, even if it is called again during the connection check. */
  async function doReservationRequest(isAfresh = false) {
    const fromConfirmation = getState().home.isFromConfirmation;
    if (!(await dispatch(checkConnection()))) return;
    const { login } = getState().auth;
    if (!isReservationDue || !login.access_token || !login.playerId) return;
    isReservationDue = false;
    const authorization = authorizationOf(login);
    const options = { showLoader: false, fromConfirmation, isAfresh };
    dispatch(fetchUserProfile(login.playerId, authorization, options));
    dispatch(fetchPointBalanceProgressBarData(login.playerId, authorization));
  }

  function handleOnWillFocus() {
    // No check-in is under way any more.
    dispatch(setReservationData({}));
    dispatch(paymentErrorCount(0));
    dispatch(applePayErrorCount(0));
    dispatch(setRetryStatusPatchReservation(null));

    if (!isReservationDue) {
      isReservationDue = true;
      doReservationRequest();
      doHomeScreenRequest();
    } else if (getState().home.isFromConfirmation || getState().auth.login.playerId) {
      // Still due from before the guest signed in.
      doReservationRequest();
    }

    reportShown();
  }

  /** Only reloads and resets nothing: on a reconnect it also runs underneath a check-in in progress. */
  async function doReloadRequest() {
    if (getState().auth.login.playerId) {
      isReservationDue = true;
      doReservationRequest();
      reportShown();
    }
    await doHomeScreenRequest(true);
  }

  /** What a focus reads. A read that was under way when the guest left the app may bring old news or none. */
  function doReturnRequest() {
    isReservationDue = true;
    doReservationRequest(true);
    doHomeScreenRequest();
  }

  return { handleOnWillFocus, doReloadRequest, doReturnRequest };
}
