/*
 * Builds the checkout requests and the actions that store their results. Validation and checkout
 * store a result after a failure too, so the screen has something to show. The bill works
 * differently: asking for it first records the stay, and an answer is stored only while that stay
 * is still the one recorded. All three leave logging off with `log: 'none'`.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { BILL_REQUESTED } from '../app/constants/ownActionTypes';
import type {
  BillingDetails,
  CheckoutAnswer,
  CheckoutRequestBody,
  CheckoutValidation,
} from '../app/records/checkout';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES } from '../config/apiRoutes';
import { requestAction } from './requestAction';

const { ERROR, REDUX_ACTION_TYPES: types, NEW_RELIC_ACTIONS } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.CHECKOUT;

export const updateCheckoutValidation = creatorOf(types.VALIDATE_CHECKOUT);
export const updateCheckoutData = creatorOf(types.CHECKOUT_CONFIRMATION);
export const updateBillingDetails = creatorOf(types.REQUEST_BILLING_DETAILS);

/** Asks whether the guest may check out in the app. */
export const validateCheckoutRequest = (
  confirmationId: string,
  playerId: string,
  authorization: string,
  reservationId: string,
) =>
  requestAction<CheckoutValidation>({
    route: API_URL_ROUTES.VALIDATE_CHECKOUT,
    title: TITLES.VALIDATE_CHECKOUT_REQUEST,
    params: { reservationId, playerId, confirmationId },
    authorization,
    onAnswer: updateCheckoutValidation,
    // A fixed result is stored whatever went wrong, so the cause of the failure cannot be read
    // from it.
    onFailure: () => updateCheckoutValidation({ status: 'error request', message: 'general error message' }),
    log: 'none',
  });

export const requestCheckout = (body: CheckoutRequestBody, authorization: string) =>
  requestAction<CheckoutAnswer>({
    method: 'POST',
    route: API_URL_ROUTES.CHECKOUT,
    title: TITLES.REQUEST_CHECKOUT,
    body,
    authorization,
    onAnswer: updateCheckoutData,
    // The whole failure goes in as `message`, so its text lies one level deeper: `{ status:
    // 'error', message: { message: 'Out of order' } }`.
    onFailure: (message) => updateCheckoutData({ status: ERROR, message }),
    log: 'none',
  });

/** Stores the bill unless that of another stay has been asked for meanwhile. */
const storeBill =
  (reservationId: string, bill: BillingDetails): AppThunk<void> =>
  (dispatch, getState) => {
    // Compared when the answer arrives, not when it was requested. If 500001 is asked for and then
    // 500002, a late bill of 500001 finds 500002 recorded and is dropped.
    if (getState().checkout.billedReservationId === reservationId) dispatch(updateBillingDetails(bill));
  };

/** Reads the bill of a stay and returns whether that worked. On failure an earlier bill of the same stay is kept. */
export const requestBillingDetails =
  (
    authorization: string,
    playerId: string,
    reservationId: string,
    confirmationId: string,
  ): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    // Lives inside the thunk, so overlapping reads each keep their own result.
    let hasCome = false;
    await dispatch(
      requestAction<BillingDetails>({
        route: API_URL_ROUTES.BILLING_DETAILS,
        title: TITLES.REQUEST_BILLING_DETAILS,
        params: { reservationId, playerId, confirmationId },
        authorization,
        clear: { type: BILL_REQUESTED, payload: reservationId },
        refusalFails: true,
        onAnswer: (bill) => {
          // Set before `storeBill` decides, so true means that the bill was read, even if another
          // stay has been asked for since and it is not stored.
          hasCome = true;
          return storeBill(reservationId, bill);
        },
        log: 'none',
      }),
    );
    // Stays false after a failure, since only `onAnswer` sets it. There is no `onFailure`, which
    // is why an earlier bill of the same stay remains.
    return hasCome;
  };
