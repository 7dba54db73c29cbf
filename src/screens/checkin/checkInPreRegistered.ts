import { checkinReservation, dataCheckinReservationMakeNull } from '../../actions/checkin';
import { verifyCheckin } from '../../actions/reservations';
import type { CheckinOutcome } from '../../app/records/reservation';
import { holdOverlay } from '../../app/store/commonActions';
import type { AppThunk } from '../../app/store/store';
import { chosenStay } from '../../utils/checkinFlow';
import { guardCheckin } from '../../utils/checkinGuard';

/**
 * Checks in a guest who has registered before, and so pays nothing now. Whatever the request's answer is, only the
 * reservation itself tells whether the guest is in house.
 */
export const checkInPreRegistered =
  (showOverlay: boolean): AppThunk<Promise<CheckinOutcome>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const { playerId = '', access_token = '' } = auth.login;
    const { reservationId } = chosenStay();
    const logSuccess = common.featureFlags.NewRelicSDK;
    guardCheckin();
    const lower = holdOverlay(showOverlay);
    try {
      dispatch(dataCheckinReservationMakeNull());
      await dispatch(checkinReservation({ playerId, reservationId }, access_token, false, logSuccess));
      return await dispatch(verifyCheckin({ reservation_id: reservationId }));
    } finally {
      lower();
    }
  };
