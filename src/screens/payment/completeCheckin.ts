/*
 * Runs the check-in of a paid stay through the store: each request is dispatched and awaited, then
 * its answer is read from the checkin state and that state is reset. Validation comes first and
 * decides between checking the stay in, updating it with the room the answer named, or returning a
 * result with no further request. Each answer has to be read after the await and before the reset.
 */
import {
  checkinReservation,
  checkinValidation,
  dataCheckinReservationMakeNull,
  resetValidateCheckin,
  setUpdateReservationCheckin,
  updateReservationCheckin,
} from '../../actions/checkin';
import { updateFromConfirmation } from '../../actions/home';
import type { CheckinValidation } from '../../app/records/checkin';
import { getStore } from '../../app/store/StoreHolder';
import { chosenStay } from '../../utils/checkinFlow';
import { caller, currentState } from './paymentSteps';

/** "accepted": the desk has the check-in, and the stay is about to be in house. */
export type Completion = 'accepted' | 'roomNotReady' | 'notAvailable' | 'failed';

/** Asks once more whether the paid stay can be checked in, and does what the answer allows. */
export async function completeCheckin(isOpen: () => boolean): Promise<Completion> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  const stay = {
    playerId: currentState().auth.login.playerId ?? '',
    reservationId: chosenStay().reservationId,
  };
  await dispatch(checkinValidation(stay, token, true, logSuccess));
  const validation = currentState().checkin.validateCheckin;
  dispatch(resetValidateCheckin());
  // If the screen closed during validation, this ends before a check-in or room update is sent.
  // Later steps don't ask again.
  if (!validation || !isOpen()) return 'failed';

  if (validation.isCheckinAble) return checkIn(stay);
  // Only an explicit false leads here: false with room "204" updates the reservation, while
  // undefined with "204" falls through to the status.
  if (validation.isCheckinAble === false && validation.roomNumber) return takeRoom(validation);
  return validation.status?.toLowerCase() === 'roomisnotready' ? 'roomNotReady' : 'notAvailable';
}

async function checkIn(stay: { playerId: string; reservationId: string }): Promise<Completion> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  // Cleared beforehand too, so that an answer left from an earlier try can't pass for this one's.
  dispatch(dataCheckinReservationMakeNull());
  await dispatch(checkinReservation(stay, token, true, logSuccess));
  const answer = currentState().checkin.checkinReservation;
  dispatch(dataCheckinReservationMakeNull());
  if (answer?.success === true) return 'accepted';
  if (answer?.checkinResponse?.status !== 'roomIsNotReady') return 'failed';
  dispatch(updateFromConfirmation(true));
  return 'roomNotReady';
}

/**
 * Success here is the status text 'success', not a boolean as in checkIn; a missing answer gives
 * 'failed'.
 */
async function takeRoom({ roomStatus = '', roomNumber = '' }: CheckinValidation): Promise<Completion> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  const { confirmationId } = chosenStay();
  dispatch(setUpdateReservationCheckin(null));
  await dispatch(updateReservationCheckin({ confirmationId, roomStatus, roomNumber }, token, logSuccess));
  const answer = currentState().checkin.updateCheckinReservation;
  dispatch(setUpdateReservationCheckin(null));
  return answer?.status === 'success' ? 'accepted' : 'failed';
}
