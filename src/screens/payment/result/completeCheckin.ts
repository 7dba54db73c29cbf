/*
 * Takes a paid stay through validation and on to one of four results. Depending on the validation
 * it checks the guest in, updates the reservation with the room offered, or names why neither is
 * possible. The requests leave their answers in the store, so a step dispatches, reads the fresh
 * state and then clears the answer; reading after the reset would lose it.
 */
import {
  checkinReservation,
  checkinValidation,
  resetValidateCheckin,
  setUpdateReservationCheckin,
  updateReservationCheckin,
} from '../../../actions/checkin';
import { updateFromConfirmation } from '../../../actions/home';
import type { CheckinValidation } from '../../../app/records/checkin';
import type { CheckinStay } from '../../../app/records/reservation';
import { dataCheckinReservationMakeNull } from '../../../app/store/featureActions';
import { getStore } from '../../../app/store/StoreHolder';
import { caller, currentState } from '../paymentSteps';

/** "accepted": the desk has the check-in, and the stay is about to be in house. */
export type Completion = 'accepted' | 'roomNotReady' | 'notAvailable' | 'failed';

/** Checks once more whether the paid stay can be checked in, and proceeds as far as the response allows. */
export async function completeCheckin(stay: CheckinStay, isOpen: () => boolean): Promise<Completion> {
  const { dispatch } = getStore();
  const { playerId, token, logSuccess } = caller();
  const ids = { playerId, reservationId: stay.reservation_id };
  await dispatch(checkinValidation(ids, token, true, logSuccess));
  const validation = currentState().checkin.validateCheckin;
  dispatch(resetValidateCheckin());
  // `isOpen` is asked here for the last time: once a check-in or room update has begun, it runs to
  // its end.
  if (!validation || !isOpen()) return 'failed';

  if (validation.isCheckinAble) return checkIn(ids);
  // The strict comparison keeps an undefined flag out of this branch. With false and room '1204'
  // the room is taken; with false and no room the status below decides.
  if (validation.isCheckinAble === false && validation.roomNumber) return takeRoom(stay, validation);
  // Lower-casing makes 'roomIsNotReady' and 'RoomIsNotReady' equal.
  return validation.status?.toLowerCase() === 'roomisnotready' ? 'roomNotReady' : 'notAvailable';
}

async function checkIn(ids: { playerId: string; reservationId: string }): Promise<Completion> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  // Cleared before the request as well as after it, so that an earlier attempt's answer cannot
  // pass for this one.
  dispatch(dataCheckinReservationMakeNull());
  await dispatch(checkinReservation(ids, token, true, logSuccess));
  const answer = currentState().checkin.checkinReservation;
  dispatch(dataCheckinReservationMakeNull());
  if (answer?.success === true) return 'accepted';
  if (answer?.checkinResponse?.status !== 'roomIsNotReady') return 'failed';
  dispatch(updateFromConfirmation(true));
  return 'roomNotReady';
}

async function takeRoom(
  stay: CheckinStay,
  { roomStatus = '', roomNumber = '' }: CheckinValidation,
): Promise<Completion> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  const confirmationId = stay.confirmation_id;
  // The update is addressed by confirmation ID, so without one nothing is sent.
  if (!confirmationId) return 'failed';
  dispatch(setUpdateReservationCheckin(null));
  await dispatch(updateReservationCheckin({ confirmationId, roomStatus, roomNumber }, token, logSuccess));
  const answer = currentState().checkin.updateCheckinReservation;
  dispatch(setUpdateReservationCheckin(null));
  return answer?.status === 'success' ? 'accepted' : 'failed';
}
