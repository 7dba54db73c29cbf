import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { fieldReducer } from './fieldReducer';

export type CheckoutState = {
  checkoutConfirmationData: unknown;
  checkoutValidation: unknown;
  requestBillingDetails: { billingDetails: unknown[]; balance: string };
};

const initialState = (): CheckoutState => ({
  checkoutConfirmationData: null,
  checkoutValidation: null,
  requestBillingDetails: { billingDetails: [], balance: '00.00' },
});

export const checkoutReducer = fieldReducer(initialState, {
  [ACTION.CHECKOUT_CONFIRMATION]: 'checkoutConfirmationData',
  [ACTION.VALIDATE_CHECKOUT]: 'checkoutValidation',
  [ACTION.REQUEST_BILLING_DETAILS]: 'requestBillingDetails',
});
