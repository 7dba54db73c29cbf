import { checkinReservation } from '../../actions/checkin';
import { verifyCheckin } from '../../actions/reservations';
import type { CheckinOutcome, CheckinStay } from '../../app/records/reservation';
import { holdOverlay } from '../../app/store/commonActions';
import { dataCheckinReservationMakeNull } from '../../app/store/featureActions';
import type { AppThunk } from '../../app/store/store';
import { guardCheckin } from '../../utils/checkinGuard';

/**
 * Checks in a guest who has registered before, and so pays nothing now. Whatever the request's answer is, only the
 * reservation itself tells whether the guest is in house.
 */
export const checkInPreRegistered =
  (stay: CheckinStay, showOverlay: boolean): AppThunk<Promise<CheckinOutcome>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const { playerId = '', access_token = '' } = auth.login;
    const reservationId = stay.reservation_id;
    const logSuccess = common.featureFlags.NewRelicSDK;
    guardCheckin();
    const lower = holdOverlay(showOverlay);
    try {
      dispatch(dataCheckinReservationMakeNull());
      await dispatch(checkinReservation({ playerId, reservationId }, access_token, false, logSuccess));
      return await dispatch(verifyCheckin(stay));
    } finally {
      lower();
    }
  };
