/*
 * Exercises the checkout actions: a table covers what is stored after an answer and after a
 * failure, and further tests follow the bill on screen. Those show that a bill survives a failed
 * repeat, but gives way to another stay or to the guest signing out.
 */
import { SIGNED_OUT } from '../app/constants/ownActionTypes';
import { getStore } from '../app/store/StoreHolder';
import { type ActionCase, startSignedIn, testActions, turn } from '../testing/actions';
import { requestBillingDetails, requestCheckout, validateCheckoutRequest } from './checkout';

const playerId = '70000001';
/**
 * Appends a 2 to form the confirmation number, so stay 500001 is asked for with 5000012.
 */
const readBill = (reservationId: string) =>
  requestBillingDetails('', playerId, reservationId, `${reservationId}2`);
const body = { reservationId: '500001', playerId, email: 'jane.doe@example.com', confirmationId: '5000012' };

const cases: ActionCase[] = [
  {
    name: 'validateCheckoutRequest',
    action: () => validateCheckoutRequest('5000012', playerId, '', '500001'),
    route: 'GET /gateway/checkout/v3.1/validation',
    answered: ['checkout.checkoutValidation'],
    stored: { checkout: { checkoutValidation: { isCheckoutAble: true } } },
    failed: ['checkout.checkoutValidation'],
    storedOnFailure: {
      checkout: { checkoutValidation: { status: 'error request', message: 'general error message' } },
    },
  },
  {
    name: 'requestCheckout',
    action: () => requestCheckout(body, ''),
    route: 'POST /gateway/checkout/v3.1/reservation',
    answered: ['checkout.checkoutConfirmationData'],
    stored: { checkout: { checkoutConfirmationData: { status: 'success' } } },
    failed: ['checkout.checkoutConfirmationData'],
    storedOnFailure: {
      checkout: { checkoutConfirmationData: { status: 'error', message: { message: 'Out of order' } } },
    },
  },
  {
    name: 'requestBillingDetails',
    // The store is already set to stay 500001, so asking again clears nothing, and a failure
    // should touch no path at all.
    action: () => readBill('500001'),
    route: 'GET /gateway/billing/v3.1/details',
    state: { checkout: { billedReservationId: '500001' } },
    answered: ['checkout.requestBillingDetails'],
    failed: [],
  },
];

testActions(cases);

const bill = () => getStore().getState().checkout.requestBillingDetails;
/**
 * The empty bill that the store falls back to.
 */
const noBill = { billingDetails: [], balance: '00.00' };

describe('the bill on screen', () => {
  beforeEach(async () => {
    startSignedIn();
    await getStore().dispatch(readBill('500001'));
    // Set only after the first bill has come, so the single 500 meets the read made by the test.
    await turn('GET /gateway/billing', { status: 500, times: 1 });
  });

  it('stays when it cannot be read again', async () => {
    await getStore().dispatch(readBill('500001'));
    // Any digit from 1 to 9 tells a real balance from the empty `00.00`.
    expect(bill()).toMatchObject({ balance: expect.stringMatching(/[1-9]/) });
  });

  it('goes when the bill of another stay cannot be read', async () => {
    // Asking for another stay is enough to drop the old bill; the failed read then puts nothing in
    // its place.
    await getStore().dispatch(readBill('500002'));
    expect(bill()).toEqual(noBill);
  });

  it('goes with the guest', () => {
    getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
    expect(bill()).toEqual(noBill);
  });
});

it('shows the bill that was asked for last, not the one that came last', async () => {
  startSignedIn();
  // Holds back the first request, for 500001, so that its answer comes after the one for 500002.
  await turn('GET /gateway/billing', { delay: 50, times: 1 });
  const { dispatch } = getStore();
  await Promise.all([dispatch(readBill('500001')), dispatch(readBill('500002'))]);
  // This is the answer for 500002. The late bill of 500001 no longer matches the stay asked for
  // and is dropped.
  expect(bill()).toEqual({ message: 'No Folio Records Found' });
});
