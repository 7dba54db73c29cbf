/*
 * Holds the answers of a check-out and the bill of one stay at a time. A bill request first names
 * its stay, which empties the bill of any other; the billing details then arrive through the
 * table. They are stored without a stay of their own, so that order matters.
 */
import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { BILL_REQUESTED, SIGNED_OUT } from '../constants/ownActionTypes';
import type { BillingDetails, CheckoutAnswer, CheckoutValidation } from '../records/checkout';
import { fieldReducer } from './fieldReducer';
import type { SignedOutAction } from './sharedActions';

type CheckoutState = {
  checkoutConfirmationData: CheckoutAnswer | null;
  checkoutValidation: CheckoutValidation | null;
  requestBillingDetails: BillingDetails;
  /** The stay that `requestBillingDetails` belongs to. */
  billedReservationId: string | null;
};

/**
 * Shared by the initial state and the switch to another stay. The balance is text, not a number.
 */
const noBill = () => ({ requestBillingDetails: { billingDetails: [], balance: '00.00' } });

const initialState = (): CheckoutState => ({
  checkoutConfirmationData: null,
  checkoutValidation: null,
  ...noBill(),
  billedReservationId: null,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.CHECKOUT_CONFIRMATION]: 'checkoutConfirmationData',
  [ACTION.VALIDATE_CHECKOUT]: 'checkoutValidation',
  [ACTION.REQUEST_BILLING_DETAILS]: 'requestBillingDetails',
});

type CheckoutAction =
  Parameters<typeof replaceField>[1] | { type: typeof BILL_REQUESTED; payload: string } | SignedOutAction;

export function checkoutReducer(state = initialState(), action: CheckoutAction): CheckoutState {
  switch (action.type) {
    case BILL_REQUESTED:
      // Asking again for the same stay returns the same state object, so its bill stays visible
      // during a reload. Going from 'A' to 'B' empties the bill at once, so A's charges never
      // appear under B.
      return action.payload === state.billedReservationId
        ? state
        : { ...state, ...noBill(), billedReservationId: action.payload };
    case SIGNED_OUT:
      return initialState();
    default:
      return replaceField(state, action);
  }
}
