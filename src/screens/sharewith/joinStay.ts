/*
 * Adds the invited guest to a shared stay, then looks for that stay among her own reservations and
 * opens room assignment with it. Requests are dispatched and their answers read from the store
 * afterwards, not from what the dispatch returns. joinStay hands the search two callbacks: one
 * recognises the stay, the other tells whether to go on at all. If there is no stay to show, the
 * waiting screen is taken off the stack.
 */
import { StackActions } from '@react-navigation/native';
import { rememberOwner } from '../../actions/guardedRead';
import { getReservation } from '../../actions/reservations';
import {
  patchLinkReservation,
  setNameMatchShareWith,
  setPatchCheckLinkReservation,
} from '../../actions/shareWith';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ReservationRecord } from '../../app/records/reservation';
import { setReservationData, setRetryStatusPatchReservation } from '../../app/store/featureActions';
import type { AppThunk } from '../../app/store/store';
import { authorizationOf } from '../../services/session';
import { navigateToPage, navigationRef } from '../../utils/navigation';
import { pause } from '../../utils/pause';
import { isSharedStay } from '../../utils/reservations';
import { checkReservationIsLinked, showErrorScreen } from './invitationSteps';

const { RESERVATION, SHARE_WITH_DELAY_CHECKIN, SHARE_WITH_ERROR_STATE } = AppConstants;
const { STATUS_1, STATUS_2 } = AppConstants.SHAREWITH.STATUS_PATCH_RESERVATION;

/**
 * Five lists are searched, with 10 seconds after each that lacks the stay: about 50 seconds, plus
 * the requests.
 */
const SEARCHES = 5;
const SEARCH_INTERVAL = 10_000;

/** Adds the guest, whose name is proved, to the shared stay and leads on to its room. */
export const joinStay: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const isCurrent = rememberOwner('both');
  const { auth, common, home, shareWith } = getState();
  const invited = shareWith.validationLink;
  // Read before the guest is added, so that a stay she already had is not taken for the new one.
  const staysBefore = home.homeReservations?.room_reservations?.map((one) => one.reservation_id) ?? [];
  const body = {
    firstName: invited?.secondaryFirstName ?? '',
    lastName: invited?.secondaryLastName ?? '',
    phoneNumber: invited?.phoneNumber?.replace('+1', '') ?? '',
    primaryConfirmationId: invited?.primaryConfirmationId ?? '',
    secondaryPlayerId: auth.login.playerId ?? '',
  };
  // An isLinked left by an earlier check could otherwise pass for the answer read below.
  dispatch(setPatchCheckLinkReservation(null));
  dispatch(setNameMatchShareWith(null));
  await dispatch(
    patchLinkReservation(body, authorizationOf(auth.login), common.featureFlags.NewRelicSDK, false),
  );
  if (!isCurrent()) return;

  const { status, errorCode, isCheckedIn, confirmationId } = getState().shareWith.linkedReservation ?? {};
  const isConfirmed = status === 'success' || errorCode === SHARE_WITH_DELAY_CHECKIN;
  // Not yet a failure: the guest may be linked all the same, so a second request decides.
  if (!isConfirmed) {
    await dispatch(checkReservationIsLinked);
    if (!isCurrent()) return;
    if (!getState().shareWith.checkLinkReservation?.isLinked)
      return showErrorScreen(SHARE_WITH_ERROR_STATE.SHARE_WITH_FAIL);
  }

  // Without confirmation there is no number to compare, so a shared stay that is new counts: with
  // A before, and A and B now, it is B.
  const isJoined = (one: ReservationRecord) =>
    isConfirmed
      ? one.confirmation_id === confirmationId
      : isSharedStay(one) && !staysBefore.includes(one.reservation_id);
  // A confirmed guest who is not checked in is not searched for; unconfirmed, this is unknown, so
  // the search runs.
  const mayBeInHouse = isCheckedIn === true || !isConfirmed;
  const stay = mayBeInHouse && (await dispatch(searchDataListReservation(isJoined, isCurrent)));
  // Reset before the check, so that both are cleared even when the result is dropped.
  dispatch(setRetryStatusPatchReservation(null));
  dispatch(setPatchCheckLinkReservation(null));
  if (!isCurrent()) return;
  if (!stay) return leaveVerification();
  dispatch(setReservationData({ ...stay, fromRoute: 'drawerNav' }));
  navigateToPage(navigationRef, 'room_assignment', { data: stay }, false, 2);
};

/** The reservations show the stay only a while after the guest was added to it. */
const searchDataListReservation =
  (
    isJoined: (stay: ReservationRecord) => boolean,
    isCurrent: () => boolean,
  ): AppThunk<Promise<ReservationRecord | null>> =>
  async (dispatch, getState) => {
    for (let searches = 0; isCurrent(); searches++) {
      const { playerId = '', access_token } = getState().auth.login;
      const logSuccess = getState().common.featureFlags.NewRelicSDK;
      dispatch(setRetryStatusPatchReservation(searches === 0 ? STATUS_1 : STATUS_2));
      await dispatch(getReservation(playerId, access_token, { fromConfirmation: true, logSuccess }));
      if (searches === SEARCHES) break;
      const stay = getState().home.homeReservations?.room_reservations?.find(
        (one) => isJoined(one) && one.status === RESERVATION.INHOUSE,
      );
      if (stay) return stay;
      await pause(SEARCH_INTERVAL);
    }
    return null;
  };

/** Takes away the waiting screen and no other: a link may have led the guest elsewhere meanwhile. */
function leaveVerification() {
  // With source and target, pop removes this one route and keeps those above it; without them it
  // would take the top one.
  const stack = navigationRef.getRootState();
  const waiting = stack?.routes.find(({ name }) => name === 'id_verification_screen');
  if (waiting) navigationRef.dispatch({ ...StackActions.pop(), source: waiting.key, target: stack?.key });
}
