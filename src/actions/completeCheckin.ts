import type { CheckinEnding } from '../app/records/checkin';
import type { AdmittedStay } from '../app/records/reservation';
import { dataCheckinReservationMakeNull } from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { guardCheckin } from '../utils/checkinGuard';
import { keepOpenRoom } from '../utils/openRoom';
import {
  checkinReservation,
  checkinValidation,
  hasNoVerdict,
  resetValidateCheckin,
  setUpdateReservationCheckin,
  updateReservationCheckin,
} from './checkin';
import { updateFromConfirmation } from './home';
import { verifyCheckin } from './reservations';

type Verdict = Exclude<CheckinEnding['status'], 'inHouse'>;

/**
 * How often the stay is read at most. A request that was refused or got no answer may repeat one that has arrived. A
 * guest to whom check-in is closed may be in house already, thanks to the desk.
 */
const READS = { accepted: 5, refused: 2, unknown: 2, notAvailable: 1 };

/**
 * Sends what the check-in needs, and waits until the guest is in house. `earlier` is what became of the attempt before:
 * a check-in that has arrived is not sent again.
 */
export const completeCheckin =
  (stay: AdmittedStay, earlier?: 'accepted' | 'unknown'): AppThunk<Promise<CheckinEnding>> =>
  async (dispatch) => {
    guardCheckin();
    // The phone may end the app before the guest has seen her room.
    keepOpenRoom(stay.reservation_id);
    if (earlier === 'unknown') {
      const outcome = await dispatch(verifyCheckin(stay, 1));
      if (outcome.status) return { status: 'inHouse', stay: outcome.data };
      if (outcome.data === 'unknown') return { status: 'unknown' };
    }
    const verdict = earlier === 'accepted' ? earlier : await dispatch(requestCheckin(stay));
    if (verdict === 'roomNotReady') return { status: verdict };

    const outcome = await dispatch(verifyCheckin(stay, READS[verdict]));
    if (outcome.status) return { status: 'inHouse', stay: outcome.data };
    return { status: verdict === 'accepted' && outcome.data === 'not ready' ? 'roomNotReady' : verdict };
  };

/** A pre-registered stay needs no validation but the one with which its check-in has begun. */
const requestCheckin =
  (stay: AdmittedStay): AppThunk<Promise<Verdict>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const { playerId = '', access_token = '' } = auth.login;
    const ids = { playerId, reservationId: stay.reservation_id };
    const logSuccess = common.featureFlags.NewRelicSDK;

    if (!stay.preCheckinComplete) {
      await dispatch(checkinValidation(ids, access_token, false, logSuccess));
      const validation = getState().checkin.validateCheckin;
      dispatch(resetValidateCheckin());
      if (!validation || hasNoVerdict(validation)) return 'unknown';
      const { isCheckinAble, status, roomNumber, roomStatus = '' } = validation;
      if (isCheckinAble === false && roomNumber) return dispatch(takeRoom(stay, { roomNumber, roomStatus }));
      if (!isCheckinAble) return status?.toLowerCase() === 'roomisnotready' ? 'roomNotReady' : 'notAvailable';
    }

    dispatch(dataCheckinReservationMakeNull());
    await dispatch(checkinReservation(ids, access_token, false, logSuccess));
    const answer = getState().checkin.checkinReservation;
    dispatch(dataCheckinReservationMakeNull());
    if (answer?.success) return 'accepted';
    if (answer?.checkinResponse?.status === 'roomIsNotReady') {
      dispatch(updateFromConfirmation(true));
      return 'roomNotReady';
    }
    return answer?.success === false ? 'refused' : 'unknown';
  };

const takeRoom =
  (
    { confirmation_id: confirmationId }: AdmittedStay,
    room: { roomNumber: string; roomStatus: string },
  ): AppThunk<Promise<Verdict>> =>
  async (dispatch, getState) => {
    if (!confirmationId) return 'refused';
    const { auth, common } = getState();
    const token = auth.login.access_token ?? '';
    dispatch(setUpdateReservationCheckin(null));
    await dispatch(
      updateReservationCheckin({ confirmationId, ...room }, token, common.featureFlags.NewRelicSDK),
    );
    const status = getState().checkin.updateCheckinReservation?.status;
    dispatch(setUpdateReservationCheckin(null));
    if (status === 'success') return 'accepted';
    return status === undefined ? 'unknown' : 'refused';
  };
