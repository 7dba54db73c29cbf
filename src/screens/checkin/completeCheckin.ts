import { checkinReservation, dataCheckinReservationMakeNull } from '../../actions/checkin';
import { type CheckinOutcome, verifyCheckin } from '../../actions/reservations';
import type { ScreenNavigation } from '../../app/routes/RouteParams';
import { holdOverlay } from '../../app/store/commonActions';
import type { AppThunk } from '../../app/store/store';
import { navigateToPage } from '../../utils/navigation';

/**
 * Checks in a guest who has registered before, and so pays nothing now. Whatever the request's answer is, only the
 * reservation itself tells whether the guest is in house.
 */
export const completeCheckin =
  (showOverlay: boolean): AppThunk<Promise<CheckinOutcome>> =>
  async (dispatch, getState) => {
    const { auth, checkin, common } = getState();
    const { playerId = '', access_token = '' } = auth.login;
    const reservationId =
      checkin.reservationData.reservation_id || checkin.clickedCtaLogin?.reservation_id || '';
    const logSuccess = common.featureFlags.NewRelicSDK;
    const lower = holdOverlay(showOverlay);
    try {
      dispatch(dataCheckinReservationMakeNull());
      await dispatch(checkinReservation({ playerId, reservationId }, access_token, false, logSuccess));
      return await dispatch(verifyCheckin({ reservation_id: reservationId }));
    } finally {
      lower();
    }
  };

export function showCheckinOutcome(navigation: ScreenNavigation, outcome: CheckinOutcome) {
  if (outcome.status) navigateToPage(navigation, 'room_assignment', { data: outcome.data });
  else navigateToPage(navigation, 'checkin_room_not_ready', { data: 'not_ready' }, true);
}
