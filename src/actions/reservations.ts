import { AppConstants } from '../app/constants/AppConstants';
import type { LoginInfo } from '../app/records/account';
import type { CheckinOutcome, HomeReservations, ReservationRecord } from '../app/records/reservation';
import { dataCheckinReservationMakeNull } from '../app/store/featureActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { onErrorModal } from '../utils/dialogs';
import { parseDigitalKeyList } from '../utils/digitalKey';
import { pause } from '../utils/pause';
import { withConfirmationIds } from '../utils/reservations';
import { listDataEnableDigitalKeys } from './digitalKey';
import { createGuardedRead } from './guardedRead';
import {
  fetchHomeService,
  updateFromConfirmation,
  updateHomeReservations,
  updateLoadReservation,
} from './home';
import { type Failure, requestAction } from './requestAction';

const { ERROR_API_MESSAGE, NEW_RELIC_ACTIONS, RESERVATION } = AppConstants;

const POLL_INTERVAL = 3000;
/** A service that takes so long for one answer is not asked for another while the guest has to wait. */
const SLOW = 15_000;

const reservationsRead = createGuardedRead('both');

/** An alert whose end the phone never tells only counts as open for this long. */
const ALERT_PAUSE = 30_000;
let alertOpenUntil = 0;

/** Reads that follow each other may all fail: the guest is told once. */
const alertServiceFailure =
  ({ code }: Failure): AppThunk =>
  () => {
    const isOfService = code === 400 || (Number(code) >= 500 && Number(code) <= 599);
    if (!isOfService || Date.now() < alertOpenUntil) return;
    alertOpenUntil = Date.now() + ALERT_PAUSE;
    onErrorModal(ERROR_API_MESSAGE.TITLE, ERROR_API_MESSAGE.MESSAGE, () => {
      alertOpenUntil = 0;
    });
  };

type ReadOptions = {
  showLoader?: boolean;
  /** A check-in, a check-out or the like has just changed the reservations: refetch even if a read is in flight. */
  fromConfirmation?: boolean;
  /** The answer has to be newer than this call: a read under way is followed by another. */
  isAfresh?: boolean;
  logSuccess?: boolean;
};

/** True from a `fromConfirmation` read until the last queued read has ended. */
let isConfirming = false;

/** Screens wait for these flags to clear, so they are only cleared after the last queued read. */
const endRead: AppThunk = (dispatch) => {
  if (reservationsRead.hasNext()) return;
  if (isConfirming) dispatch(updateFromConfirmation(false));
  isConfirming = false;
  dispatch(updateLoadReservation(false));
};

/** Reads the guest's reservations and, with them, the key cards. */
export const getReservation = (
  playerId: string,
  authorization?: string,
  options: ReadOptions = {},
): AppThunk<Promise<void>> => {
  const read = readReservations(playerId, authorization, options);
  return (dispatch) => {
    isConfirming ||= Boolean(options.fromConfirmation);
    return dispatch(read);
  };
};

const readReservations = (
  playerId: string,
  authorization: string | undefined,
  { showLoader = false, fromConfirmation, isAfresh, logSuccess }: ReadOptions,
) =>
  requestAction<HomeReservations>({
    host: HOST_TYPE.MULE_HOST,
    route: API_URL_ROUTES.RESERVATION,
    params: { playerId },
    authorization,
    title: NEW_RELIC_ACTIONS.HOME.GET_RESERVATION,
    overlay: showLoader,
    logSuccess,
    guard: reservationsRead,
    isNewer: fromConfirmation || isAfresh,
    refusalFails: true,
    onAnswer: (answer) => {
      const reservations = withConfirmationIds(answer);
      return [
        updateHomeReservations(reservations),
        listDataEnableDigitalKeys(parseDigitalKeyList(reservations.room_reservations)),
      ];
    },
    onFailure: alertServiceFailure,
    onEnd: endRead,
  });

export const fetchHomeServiceAndReservation =
  ({ playerId, access_token }: LoginInfo): AppThunk =>
  (dispatch) => {
    dispatch(fetchHomeService());
    if (playerId) dispatch(getReservation(playerId, access_token));
  };

const NOT_READY: CheckinOutcome = { status: false, data: 'not ready' };
const UNKNOWN: CheckinOutcome = { status: false, data: 'unknown' };

/**
 * After a check-in was sent, polls until the stay is in house. A failed last read, or a slow one that cuts the polling
 * short, gives "unknown", not "not ready".
 */
export const verifyCheckin =
  (
    { reservation_id }: Pick<ReservationRecord, 'reservation_id'>,
    maxAttempts: number,
  ): AppThunk<Promise<CheckinOutcome>> =>
  async (dispatch, getState) => {
    for (let attempt = 1; ; attempt++) {
      const askedAt = Date.now();
      const { auth, common, home } = getState();
      const { playerId = '', access_token } = auth.login;
      const logSuccess = common.featureFlags.NewRelicSDK;
      await dispatch(getReservation(playerId, access_token, { fromConfirmation: true, logSuccess }));
      const read = getState().home.homeReservations;
      // A failed read leaves the list as it was.
      const isAnswered = read !== home.homeReservations;
      const stay = read?.room_reservations?.find((one) => one.reservation_id === reservation_id);
      if (isAnswered && !stay) return NOT_READY;
      dispatch(dataCheckinReservationMakeNull());
      if (stay?.status === RESERVATION.INHOUSE) return { status: true, data: stay };
      if (attempt >= maxAttempts) return isAnswered ? NOT_READY : UNKNOWN;
      if (Date.now() - askedAt > SLOW) return UNKNOWN;
      await pause(POLL_INTERVAL);
    }
  };
