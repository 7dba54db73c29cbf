/*
 * Checks the payment actions against the sandbox resort, from the summary through the card form or
 * wallet to the charge. The table covers what each request stores on success and on failure. The
 * tests after it follow a charge whose answer is lost, the card vault, and what may appear in the
 * log. The last table needs no server: it compares the payment bodies that the two builders write.
 */
import { resort } from '../../sandbox/resort.ts';
import { getStore } from '../app/store/StoreHolder';
import { type ActionCase, received, startSignedIn, testActions, turn } from '../testing/actions';
import {
  createCardPayment,
  createShift4Payment,
  fetchApplePayInit,
  fetchPaymentSummary,
  fetchShift4AccessBlock,
  freedomPayInit,
  generalCreditCardPayment,
  getPaymentKey,
} from './payment';

const stay = { playerId: '70000001', reservationId: '500002' };
/**
 * The two confirmation numbers differ, so that a test can tell which one a payment took.
 */
const reservation = {
  reservation_id: '500002',
  confirmation_id: '5000021',
  external_reservation_id: '5000022',
};
/**
 * The two taxes make 115 + 2020 = 2135 cents, the '21.35' expected as `taxAmount` further down.
 */
const summary = {
  balanceDueNow: '439.05',
  totalAmount: '639.05',
  roomTaxes: '1.15',
  resortFeeTax: '20.2',
  totalStayDays: 2,
  room: [{ charge: '189' }],
};
const charged = {
  summary,
  reservation,
  playerId: '70000001',
  cardName: 'Jane Doe',
  sessionKey: 'session',
  paymentKey: 'card',
};
/**
 * Shared by the first processor's charge in the table and by the first row of the amounts test.
 */
const body = createCardPayment(charged);

const cases: ActionCase[] = [
  {
    name: 'fetchPaymentSummary',
    owner: 'both',
    // The old balance of '1.00' must be gone while the request runs, so nobody pays by an outdated
    // summary.
    action: () => fetchPaymentSummary(stay, ''),
    route: 'GET /gateway/payment/v3.1/summary',
    state: { checkin: { paymentSummary: { balanceDueNow: '1.00' } } },
    meanwhile: { checkin: { paymentSummary: null } },
    answered: ['checkin.paymentSummary'],
    stored: { checkin: { paymentSummary: { currency: '$', totalStayDays: 2 } } },
    failed: ['checkin.paymentSummary'],
    storedOnFailure: { checkin: { paymentSummary: { status: 'failure' } } },
  },
  {
    name: 'freedomPayInit',
    action: () => freedomPayInit('', 439.05),
    route: 'POST /gateway/payment/v3.1/init',
    state: { checkin: { freedompayFailure: { status: 'failure' }, freedomPayInitIframe: {} } },
    meanwhile: { checkin: { freedompayFailure: null, freedomPayInitIframe: null } },
    answered: ['checkin.freedompayFailure', 'checkin.freedomPayInitIframe'],
    failed: ['checkin.freedompayFailure', 'checkin.freedomPayInitIframe'],
    storedOnFailure: { checkin: { freedompayFailure: { status: 'failure' }, freedomPayInitIframe: null } },
  },
  {
    name: 'fetchApplePayInit',
    // Has no failure field of its own: it reports through the one that the card form uses.
    action: () => fetchApplePayInit(''),
    route: 'POST /gateway/payment/v3.1/initapplepay',
    answered: ['checkin.applePayInitData'],
    failed: ['checkin.freedompayFailure'],
  },
  {
    name: 'getPaymentKey',
    action: () => getPaymentKey('', {}, 'session'),
    route: 'POST /gateway/payment/v3.1/paymentkey',
    answered: ['checkin.paymentKeyData'],
    failed: ['checkin.freedompayFailure'],
  },
  {
    name: 'generalCreditCardPayment, first processor',
    // The key 'session' comes from no init call, so the charge is refused. The refusal is stored
    // as a result; `freedompayFailure` is for a request that fails.
    action: () => generalCreditCardPayment('', body, { siteId: '1' }),
    route: 'POST /gateway/payment/v3.1/pay',
    answered: ['checkin.freedomPayCreditCardPay'],
    stored: { checkin: { freedomPayCreditCardPay: { status: 'sessionKeyExpired' } } },
    failed: ['checkin.freedompayFailure'],
    storedOnFailure: { checkin: { freedompayFailure: { status: 'failure' } } },
  },
  {
    name: 'generalCreditCardPayment, second processor',
    // The second processor has its own pair of fields for result and failure.
    action: () =>
      generalCreditCardPayment('', createShift4Payment(charged, '1000000000', '1230'), {
        siteId: '1',
        useShift4: true,
      }),
    route: 'POST /gateway/payment/v3.1/salespurchase',
    answered: ['checkin.shift4CreditCardPay'],
    failed: ['checkin.shift4payFailure'],
    storedOnFailure: { checkin: { shift4payFailure: { status: 'failure' } } },
  },
];

testActions(cases);

const checkin = () => getStore().getState().checkin;

it('charges a card once, also when the answer is lost', async () => {
  startSignedIn();
  const { dispatch } = getStore();
  // The charge needs both reads first: the summary gives the amount due, the init call a valid
  // session key.
  await dispatch(fetchPaymentSummary(stay, ''));
  await dispatch(freedomPayInit('', 0));
  const { paymentSummary, freedomPayInitIframe } = checkin();
  const { sessionKey } = freedomPayInitIframe ?? {};
  const payment = createCardPayment({ ...charged, summary: paymentSummary ?? {}, sessionKey });
  // The resort still takes the payment; only its answer never arrives.
  await turn('POST /gateway/payment/v3.1/pay', { drop: 'answer' });
  await dispatch(generalCreditCardPayment('', payment, { siteId: '1' }));
  // A second request could charge the card twice.
  expect(await received('/gateway/payment/v3.1/pay')).toHaveLength(1);
  expect(checkin().freedompayFailure).toEqual({ status: 'failure' });
  // The resort counts in cents. A decimal amount times 100 need not come out whole in floating
  // point, hence the rounding.
  expect(resort.payments['500002']).toBe(Math.round(Number(paymentSummary?.balanceDueNow) * 100));
  // The client holds a failure, yet a new summary shows nothing due: only this read reveals that
  // the payment went through.
  await dispatch(fetchPaymentSummary(stay, ''));
  expect(checkin().paymentSummary).toMatchObject({ balanceDueNow: '0.00', status: 'success' });
});

describe('card vault', () => {
  const open = () => getStore().dispatch(fetchShift4AccessBlock('', 5, null, undefined));

  it('gives what the form needs, and keeps it', async () => {
    startSignedIn();
    expect(await open()).toEqual(checkin().shift4AccessBlockValue);
    // An empty access block on both sides would satisfy the comparison above.
    expect(checkin().shift4AccessBlockValue?.accessBlock).toBeTruthy();
    expect(getStore().getState().common.overlayCount).toBe(0);
  });

  it.each([
    [{ server: 'one' }, 'No i4go_accessblock in response: {"server":"one"}'],
    [null, 'No data received from Shift4 API'],
  ])('rejects the answer %j', async (answer, message) => {
    startSignedIn();
    // Builds a new Response for each call, because a body can be read only once.
    jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(answer)));
    await expect(open()).rejects.toThrow(message);
    expect(checkin().shift4AccessBlockValue).toBeNull();
    expect(getStore().getState().common.overlayCount).toBe(0);
  });
});

it('keeps card keys and the card form out of the log', async () => {
  startSignedIn();
  const { dispatch } = getStore();
  // The last argument turns on logging of successes; without it the answers would not be logged
  // and the test would prove nothing.
  await dispatch(freedomPayInit('', 0, true, true));
  await dispatch(getPaymentKey('', {}, checkin().freedomPayInitIframe?.sessionKey ?? '', true, true));
  const log = JSON.stringify(await received('/log'));
  const [key] = checkin().paymentKeyData?.paymentKeys ?? [];
  // This and the next check keep the loop honest: the key exists and its answer was logged, so the
  // absence of the value means something.
  expect(key).toBeTruthy();
  expect(log).toContain('paymentKeys');
  for (const secret of [key, '<iframe', checkin().freedomPayInitIframe?.sessionKey])
    expect(log).not.toContain(secret);
});

// In the long stay, '1,012.34' and '20.2' make 101234 + 2020 = 103254 cents, so '1032.54'. A
// charge of 'COMP' is no number and counts as '0'. The wallet takes 5000022, or 5000021 when the
// second number is empty.
it.each([
  [
    'first processor',
    body,
    { confirmationId: '5000021', amount: '439.05', roomTaxes: '1.15', taxAmount: '21.35', nightRate: '189' },
  ],
  ['wallet', createCardPayment(charged, true), { confirmationId: '5000022', taxAmount: '21.35' }],
  [
    'wallet, for a stay with one confirmation number',
    createCardPayment({ ...charged, reservation: { ...reservation, external_reservation_id: '' } }, true),
    { confirmationId: '5000021' },
  ],
  [
    'second processor',
    createShift4Payment(charged, '1000000000', '1230'),
    {
      amount: '439.05',
      roomTaxes: '1.15',
      taxAmount: '21.35',
      nightRate: '189.00',
      invoiceNumber: '1000000000',
    },
  ],
  [
    'second processor, of a long stay',
    createShift4Payment(
      { ...charged, summary: { ...summary, totalAmount: '1,300.00', roomTaxes: '1,012.34' } },
      '1000000000',
      '1230',
    ),
    { amount: '439.05', totalAmount: '1300.00', roomTaxes: '1012.34', taxAmount: '1032.54' },
  ],
  [
    'a complimentary night and nothing due',
    createCardPayment({ ...charged, summary: { room: [{ charge: 'COMP' }] } }),
    {
      playerId: '70000001',
      amount: 0,
      roomTaxes: 0,
      taxAmount: '0',
      nightRate: '0',
      totalAmount: 0,
    },
  ],
])('writes the amounts for the %s', (_name, payment, expected) => {
  // Compares only the fields that a row lists.
  expect(payment).toMatchObject(expected);
});
