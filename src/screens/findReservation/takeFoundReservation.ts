/*
 * Carries a found reservation from its number or its days to the next screen the guest may open.
 * The steps run in order: settle the number, attach it to the account, wait until the home list
 * contains it, then ask the server about a key or a check-in. Request results are not returned but
 * read back from the store, so each step calls getState again after its await. The isOpen callback
 * is asked between the steps up to the listing, to stop work that is no longer wanted.
 */
import { checkinValidation, resetValidateCheckin } from '../../actions/checkin';
import { checkConnection } from '../../actions/common';
import { fetchDigitalKeyValidation, updateDigitalKeyValidation } from '../../actions/digitalKey';
import { updateLoadReservation } from '../../actions/home';
import { findReservationAction, updateFindReservation } from '../../actions/itinerary';
import { isErrorAnswer } from '../../actions/requestAction';
import { getReservation } from '../../actions/reservations';
import { AppConstants } from '../../app/constants/AppConstants';
import type { FindReservationResult } from '../../app/records/itinerary';
import type { ReservationRecord } from '../../app/records/reservation';
import type { FoundReservationValidationParams } from '../../app/routes/findReservation';
import { setReservationData } from '../../app/store/featureActions';
import type { AppThunk } from '../../app/store/store';
import { authorizationOf } from '../../services/session';
import { pause } from '../../utils/pause';
import { getRoomReservationStatus } from '../../utils/reservationStatus';
import { attachReservation, isCanceled, searchedNameOf } from './searchActions';

const { RESERVATION } = AppConstants;

/**
 * Milliseconds between looks at the list. With two reads a reservation that never appears costs
 * three pauses, 9 seconds, plus the time of two requests.
 */
const READ_INTERVAL = 3000;
const READS = 2;

type NextScreen = { route: 'verification_success_screen' | 'room_assignment'; data: ReservationRecord };

/** "ended": there is nothing more to do with the reservation now. "failed": it cannot be found or attached. */
type Outcome = NextScreen | 'ended' | 'failed';

/** Attaches the reservation that the guest has found, waits until it is listed, and tells what can be done with it. */
export const takeFoundReservation =
  (params: FoundReservationValidationParams, isOpen: () => boolean): AppThunk<Promise<Outcome>> =>
  async (dispatch) => {
    const playerId = params.playerId ?? '';
    // An empty confId also leads to the search by days, because of "||".
    const number = params.confId || (await dispatch(findByDates(params)));
    // Checked before attaching, since that step changes the guest's account. A closed screen gives
    // "failed" too.
    if (!number || !isOpen()) return 'failed';

    const attaching = await dispatch(attachReservation(number, playerId, false));
    // Being offline ends quietly, as the guest has been told already; "declined" and "failed" both
    // become "failed".
    if (attaching !== 'attached') return attaching === 'offline' ? 'ended' : 'failed';

    const stay = await dispatch(waitUntilListed(number, isOpen));
    // A missing stay is not a failure here: the reservation is attached by now and merely not
    // listed yet.
    return stay ? dispatch(validateReservation(stay, playerId)) : 'ended';
  };

/**
 * The external number is preferred, and empty strings are skipped as well as absent values.
 * Attaching and looking up in the list both rely on the number chosen here.
 */
const numberOf = ({ extReservationID, confirmationId }: FindReservationResult) =>
  extReservationID || confirmationId || '';

/**
 * The number of a reservation that has the guest's name and these days. One that is new to the account comes first:
 * she may have booked several rooms for the same days.
 */
const findByDates =
  ({ checkinDate, checkoutDate }: FoundReservationValidationParams): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const { auth, common, home } = getState();
    // A search at the other property has emptied the list.
    if (!home.homeReservations)
      await dispatch(getReservation(auth.login.playerId ?? '', auth.login.access_token));
    const lastName = searchedNameOf(auth.userProfile);
    const firstName = auth.userProfile?.firstName;
    // Absent days are sent as "0", so both fields are always filled.
    const dates = { checkinDate: checkinDate || '0', checkoutDate: checkoutDate || '0', firstName };
    const logSuccess = common.featureFlags.NewRelicSDK;
    // Cleared first, so that a result of an earlier search cannot be taken for the answer to this
    // one.
    dispatch(updateFindReservation(null));
    await dispatch(
      findReservationAction(authorizationOf(auth.login), null, lastName, dates, true, false, logSuccess),
    );
    const answer = getState().itinerary.find_reservation_content;
    const found = (isErrorAnswer(answer) ? [] : (answer?.results ?? [])).filter((one) => !isCanceled(one));
    // Read from the store again, because the list may have been loaded after the state above was
    // taken.
    const held = getState().home.homeReservations?.room_reservations ?? [];
    const isNew = (one: FindReservationResult) => !held.some((stay) => hasNumber(stay, numberOf(one)));
    // If the search finds A1 and B2 and the account holds a1, B2 is taken. If both are held the
    // first one, A1, is taken, and with no results the outcome is undefined, which the caller
    // turns into "failed".
    const taken = found.find(isNew) ?? found[0];
    return taken && numberOf(taken);
  };

/**
 * Either number of the stay may match, and letter case is ignored. An absent id never matches, as
 * undefined is not equal to a string.
 */
const hasNumber = ({ external_reservation_id, confirmation_id }: ReservationRecord, number: string) =>
  [external_reservation_id, confirmation_id].some((id) => id?.toUpperCase() === number.toUpperCase());

/** Polls until the reservation is listed. The last response is not checked: it only refreshes the previous screen. */
const waitUntilListed =
  (number: string, isOpen: () => boolean): AppThunk<Promise<ReservationRecord | null>> =>
  async (dispatch, getState) => {
    // The list is looked at before the first request, so a reservation that is already there
    // returns without a pause.
    for (let reads = 0; reads < READS && isOpen(); reads++) {
      // Where several entries match, the last one in the list wins.
      const stay = getState().home.homeReservations?.room_reservations?.findLast((one) =>
        hasNumber(one, number),
      );
      if (stay) return stay;
      await pause(READ_INTERVAL);
      // The screen may have closed during the pause, and then no request is sent.
      if (!isOpen()) return null;
      const { playerId = '', access_token } = getState().auth.login;
      dispatch(updateLoadReservation(true));
      await dispatch(getReservation(playerId, access_token, { fromConfirmation: true }));
    }
    if (isOpen()) await pause(READ_INTERVAL);
    return null;
  };

const validateReservation =
  (stay: ReservationRecord, playerId: string): AppThunk<Promise<Outcome>> =>
  async (dispatch, getState) => {
    const { auth, common } = getState();
    const { digitalKey, isCheckInEnabled, NewRelicSDK } = common.featureFlags;
    const token = auth.login.access_token ?? '';
    const status = getRoomReservationStatus(stay, common.featureFlags);
    // One shallow copy serves both the store and the outcome. It is stored before the checks
    // below, so it stays there even when they end the flow.
    const data = { ...stay };
    dispatch(setReservationData(data));

    const isForKey = digitalKey && status === RESERVATION.ONGOING;
    const isDue = status === RESERVATION.CHECKIN || status === RESERVATION.CHECKIN_ROOM_NOT_READY;
    // A key needs its flag and an ongoing stay; a check-in needs its flag and one of the two due
    // statuses. An ongoing stay with the key flag off therefore ends here, without a request.
    if (!isForKey && !(isCheckInEnabled && isDue)) return 'ended';
    if (!(await dispatch(checkConnection()))) return 'ended';

    // Runs before the request, so that an old verdict cannot pass for the new one if no answer
    // arrives, and again after reading, so that none is left for other readers of the store.
    const clearVerdicts = () => {
      dispatch(resetValidateCheckin());
      dispatch(updateDigitalKeyValidation(null));
    };
    clearVerdicts();
    await dispatch(
      isForKey
        ? fetchDigitalKeyValidation(
            auth.login.playerId ?? '',
            stay.confirmation_id ?? '',
            token,
            false,
            NewRelicSDK,
          )
        : checkinValidation({ playerId, reservationId: stay.reservation_id }, token, false, NewRelicSDK),
    );
    const verdict = isForKey
      ? getState().digitalKey.digitalKeyValidation?.isAllowed
      : getState().checkin.validateCheckin?.isCheckinAble;
    clearVerdicts();
    // Anything but a plain true, including a verdict that never arrived, ends the flow.
    if (verdict !== true) return 'ended';
    return { route: isForKey ? 'room_assignment' : 'verification_success_screen', data };
  };
