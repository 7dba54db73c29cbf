import { showAlert } from '../../platform/alert';
import { AppConstants } from '../app/constants/AppConstants';
import type { AttachReservationAnswer, FindReservationAnswer, StayDates } from '../app/records/itinerary';
import type { ReservationRecord } from '../app/records/reservation';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { getGeneralErrorMessage } from '../utils/dialogs';
import { getSiteId } from '../utils/site';
import { type Failure, requestAction, wasRefused } from './requestAction';

const { ERROR, ITINERARY, NEW_RELIC_ACTIONS, REDUX_ACTION_TYPES: types } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.ITINERARY;

export const updateFindReservation = creatorOf(types.FIND_RESERVATION_CONTENT);
export const updateContentItinerary = creatorOf(types.CONTENT_ITINERARY);
export const setParkingTicketAction = creatorOf(types.SCAN_BARCODE);

/**
 * Looks a reservation up by its confirmation number and last name, or by the guest's name and the days of the stay.
 * Dispatch `updateFindReservation(null)` first.
 */
export function findReservationAction(
  authorization: string,
  confirmationId: string | null,
  lastName: string,
  { firstName, checkinDate, checkoutDate }: StayDates = {},
  byDate = false,
  showLoader = true,
  logSuccess = false,
) {
  const [route, params] =
    byDate || !confirmationId
      ? [API_URL_ROUTES.SITECORE_FIND_RESERVATION_BY_DATE, { firstName, lastName, checkinDate, checkoutDate }]
      : [API_URL_ROUTES.SITECORE_FIND_RESERVATION, { confirmationId, lastName }];
  return requestAction<FindReservationAnswer>({
    route,
    params,
    authorization,
    title: TITLES.FIND_RESERVATION_ACTION,
    overlay: showLoader,
    logSuccess,
    onAnswer: updateFindReservation,
    onFailure: () => updateFindReservation({ status: ERROR }),
    log: 'own',
  });
}

/** A refusal by the service means that the reservation already belongs to an account. */
const alertNotAttached =
  (failure: Failure): AppThunk =>
  (_dispatch, getState) => {
    if (wasRefused(failure)) return showAlert(ITINERARY.RESERVATION_ALREADY_ASSOCIATED);
    const { title, message } = getGeneralErrorMessage(getState().common.selectedSettingsAction);
    showAlert(title, message);
  };

/** Adds a found reservation to the guest's account. Dispatch `updateContentItinerary(null)` first. */
export const patchItinerary = (
  confirmationId: string,
  authorization: string,
  playerId: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<AttachReservationAnswer>({
    method: 'PUT',
    route: API_URL_ROUTES.PATCH_ITINERARY,
    params: { confirmationId, playerId },
    body: { playerId, confirmationId },
    authorization,
    title: TITLES.PATCH_ITINERARY,
    overlay: showLoader,
    logSuccess,
    onAnswer: updateContentItinerary,
    onFailure: (failure) => [alertNotAttached(failure), updateContentItinerary(failure)],
    log: 'own',
  });

/** The service takes integers only: this returns the leading digits, or 0 if there are none. */
const leadingNumber = (text = '') => Number(/^\d*/.exec(text)?.[0]);

type ParkingTicket = { token: string; playerId: string; item: ReservationRecord; id: string };

/** Adds a parking ticket to a room's reservation. The outcome is stored in `scan_barcode_data`. */
export function addParkingTicketAction({ token, playerId, item, id }: ParkingTicket) {
  return requestAction<{ success?: boolean }>({
    method: 'PUT',
    route: API_URL_ROUTES.PAID_PARKING,
    body: {
      playerId: leadingNumber(playerId),
      confirmationId: leadingNumber(item.confirmation_id),
      reservationId: leadingNumber(item.reservation_id),
      siteId: Number(getSiteId()),
      parkingTicket: id,
    },
    authorization: token,
    title: 'PAID_PARKING',
    service: 'Paid Parking',
    isRefusal: ({ success }) => success !== true,
    refusalFails: true,
    onAnswer: () => setParkingTicketAction({ status: 'success', data: id }),
    onFailure: () => setParkingTicketAction({ status: ERROR, data: null }),
  });
}
