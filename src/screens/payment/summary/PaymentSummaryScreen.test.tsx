/*
 * Runs the payment summary and the confirmation after it against a sandbox gateway, from the
 * request for the bill to the charge. A test fills the store with `start`, may change an
 * endpoint's answer with `turn`, and then opens the screen with `show` or goes on to a payment
 * with `payWith`. Changes to an answer must come before the step that asks for it. The checks
 * cover what the guest sees as well as the requests and charges that reached the sandbox.
 */
import { fireEvent, screen, userEvent, waitFor, within } from '@testing-library/react-native';
import { openPreferences } from '../../../../platform/preferences';
import * as DBManager from '../../../app/preferences/DBManager';
import { getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { PaymentSummaryParams } from '../../../app/routes/payment';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { turn } from '../../../testing/actions';
import {
  addWallet,
  alerts,
  answerAlert,
  arrivedAt,
  BALANCE,
  charges,
  events,
  holdBack,
  isCovered,
  press,
  pressBackKey,
  sent,
  setOnline,
  startCheckin,
  stay,
} from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { rememberSentPayment } from '../../../utils/checkinPayments';
import { PaymentConfirmationScreen } from '../result/PaymentConfirmationScreen';
import { PaymentSummaryScreen } from './PaymentSummaryScreen';

const SUMMARY = 'GET /gateway/payment/v3.1/summary';
const CARD = 'payment_summary_continue_btn';
const WALLET = 'payment_summary_apple_pay_btn';
/**
 * Plays the wallet's payment sheet: its result is the guest's card or a cancellation, and its
 * arguments show what the guest was asked to pay.
 */
const sheet = jest.fn();

/**
 * `state.common` is spread after the default flags, so a test with its own `featureFlags` replaces
 * both of them. A test that passes just other settings keeps the wallet and `shift4` on.
 */
async function start(state: Parameters<typeof startCheckin>[0] = {}) {
  await startCheckin({
    ...state,
    common: { featureFlags: { applePay: true, shift4: true }, ...state.common },
  });
  // The reset drops calls and one-time results left by an earlier test, before a good card becomes
  // the default.
  addWallet(sheet.mockReset().mockResolvedValue({ card: 'good' }));
}

/**
 * `extra` is spread last, so a test can replace the stay itself, for instance to change its
 * `fromRoute`.
 */
const show = (extra: Partial<PaymentSummaryParams> = {}) =>
  showScreens(
    { payment_summary_screen: PaymentSummaryScreen, payment_confirmation_screen: PaymentConfirmationScreen },
    ['payment_summary_screen', { extra: { data: stay, origin: 'home', ...extra } }],
  );

/**
 * Returns after the press without waiting for the payment, so a test can act while it is still
 * running.
 */
async function payWith(button: string) {
  await show();
  await press('payment_summary_terms_checkbox');
  await press(button);
}

describe('the summary', () => {
  beforeEach(() => start());

  it('shows the bill and reports it before and after the answer', async () => {
    await show();
    const balance = await screen.findByTestId('payment_summary_balance_due_now');
    expect(within(balance).getByText(`$${BALANCE}`)).toBeTruthy();
    await waitFor(() =>
      expect(events('sma_checkin_payment_summary').map((one) => one?.['Balance due now'])).toEqual([
        undefined,
        BALANCE,
      ]),
    );
  });

  it.each([
    [true, ['Skip Update Reservation Profile Screen']],
    [undefined, []],
  ])('reports a skipped profile review once, when isFromIdme is %s', async (isFromIdme, sources) => {
    await show({ isFromIdme });
    await screen.findByTestId('payment_summary_balance_due_now');
    expect(events('sma_reservation_profile_skip').map((one) => one?.Source)).toEqual(sources);
  });

  // Status 200 alone does not make a bill: a body with just a message ends in the same alert as a
  // 500.
  it.each([
    ['fails', { status: 500 }],
    ['is incomplete', { status: 200, body: { balanceDueNow: '5.00', resortFeeTax: '' } }],
    ['is no bill', { status: 200, body: { message: 'Out of order' } }],
  ])('offers no payment and leads back when it %s', async (_name, change) => {
    await turn(SUMMARY, change);
    await show();
    await waitFor(() => expect(alerts()).toEqual([['Error', 'OK']]));
    expect(screen.queryByTestId(CARD)).toBeNull();
    await answerAlert('OK');
    await arrivedAt('drawerNav');
  });

  it('leaves a charge that is a word in capitals', async () => {
    // The test finds 'COMP' although the answer says 'Comp', so the capitals are in the text
    // itself and not made by a style.
    await turn(SUMMARY, { status: 200, body: { room: [{ date: '2027-05-01', charge: 'Comp' }] } });
    await show();
    await press('payment_confirmation_reservation_toggle');
    // On a phone this style would make all letters but the first small.
    expect(screen.getByText('COMP')).not.toHaveStyle({ textTransform: 'capitalize' });
  });

  it("names a day's share of the deposit", async () => {
    await show();
    // `AmountRow` builds this label from the tooltip's title.
    await userEvent.press(await screen.findByLabelText('tooltipIncidental Deposit HoldPaymentSummary'));
    expect(await screen.findByText(/deposit of \$100\.00 per day/)).toBeTruthy();
  });

  it('lets the buttons scroll away only while the open detail needs the room', async () => {
    await show();
    // The test renderer does no layout, so the heights the screen works with have to be sent in as
    // events.
    const measure = async (testID: string, height: number) =>
      fireEvent(await screen.findByTestId(testID), 'layout', { nativeEvent: { layout: { height } } });
    const scroll = () => screen.getByTestId('payment_summary_scroll');
    // A height of 700 less 200 for the buttons leaves 500. Content of 501 is one too many, so the
    // buttons move into the scroll view, and they leave it again when the detail is closed.
    await measure('payment_summary_show', 700);
    await measure('payment_summary_continue_container', 200);
    await press('payment_confirmation_reservation_toggle');
    await fireEvent(scroll(), 'contentSizeChange', 390, 501);
    expect(within(scroll()).queryByTestId(CARD)).toBeTruthy();
    await press('payment_confirmation_reservation_toggle');
    expect(within(scroll()).queryByTestId(CARD)).toBeNull();
  });

  it('leads back to the profile review that was skipped', async () => {
    await show({ hasProfileSkipped: true });
    await screen.findByTestId(CARD);
    await pressBackKey();
    // Back opens the profile review instead of closing the check-in, and the flag returns as
    // false.
    expect(await arrivedAt('profile_check_in')).toMatchObject({
      extra: { data: stay, origin: 'payment_summary_screen', hasProfileSkipped: false },
    });
  });

  it.each([CARD, WALLET])('asks for the terms first: %s', async (button) => {
    await show();
    await press(button);
    expect(screen.getByTestId(button).children[0]).toHaveStyle({ opacity: 0.5 });
    expect(screen.getByText('Jump to invalid field')).toBeTruthy();
    // Neither method got anywhere: the sheet was not opened and the route is still the summary.
    expect([sheet.mock.calls, openRoutes()?.at(-1)]).toEqual([[], 'payment_summary_screen']);
    await press('payment_summary_terms_checkbox');
    expect(screen.queryByTestId('payment_summary_terms_reminder')).toBeNull();
  });

  // With an accepted payment on record for this reservation, a balance of zero or less leads
  // straight to the confirmation. The credit of 25.00 is shown there as a payment of $0.00, not as
  // a negative one.
  it.each([
    ['nothing due', { balanceDueNow: '0.00' }],
    ['a credit', { balanceDueNow: '-25.00' }],
  ])('asks no card of a guest who has %s after an accepted one', async (_name, body) => {
    await rememberSentPayment('500002', true);
    await turn(SUMMARY, { status: 200, body });
    await show();
    await arrivedAt('payment_confirmation_screen');
    expect(screen.getByText(/payment of \$0\.00\./)).toBeTruthy();
  });

  // The position picks the property's settings, and these the gateway version whose answer must be
  // changed. A bill without `balanceDueNow` keeps the guest on the summary under v3.1, but goes on
  // to the confirmation under v2.1.
  it.each([
    [0, 'v3.1', 'payment_summary_screen'],
    [1, 'v2.1', 'payment_confirmation_screen'],
  ])(
    'after an accepted card, a bill of property %i (%s) without a balance leads to %s',
    async (position, version, end) => {
      await start({ common: { selectedSettingsAction: appSettingsDefaults[position] } });
      await rememberSentPayment('500002', true);
      await turn(`GET /gateway/payment/${version}/summary`, { status: 200, body: { totalAmount: '200.00' } });
      await show();
      // The first case expects the route that is open from the start, so without this wait it
      // would pass before the bill had arrived.
      await waitFor(async () => expect(await sent('/summary')).toHaveLength(1));
      await arrivedAt(end);
    },
  );

  // The same -25.00 as above, but with no accepted payment on record: here the check-in ends
  // instead of being confirmed.
  it.each([CARD, WALLET])('takes no payment of a negative balance: %s', async (button) => {
    await turn(SUMMARY, { status: 200, body: { balanceDueNow: '-25.00' } });
    await payWith(button);
    expect(await arrivedAt('room_not_available')).toMatchObject({ extra: { status: 'IS_ENDING_CHECKIN' } });
    expect(sheet).not.toHaveBeenCalled();
  });
});

// The `shift4` flag alone decides the form; the stay, origin and bill go along to either one.
it.each([
  [true, 'shift4_credit_card_screen'],
  [false, 'freedompay_credit_card_screen'],
])("opens the active processor's form (second: %s)", async (shift4, route) => {
  await start({ common: { featureFlags: { shift4 } } });
  await payWith(CARD);
  expect(await arrivedAt(route)).toMatchObject({
    extra: { data: stay, origin: 'home', paymentSummary: { balanceDueNow: BALANCE } },
  });
});

it.each([
  ['itinerary', 'itinerary'],
  ['home', 'drawerNav'],
])('ends a check-in that began on %s', async (fromRoute, target) => {
  await start();
  await show({ data: { ...stay, fromRoute } });
  await press('back_navigation_header_with_number_header_right_btn');
  // In this dialog the cancel button is the one that ends the check-in.
  await press('slideup_modal_cancel_btn');
  await arrivedAt(target);
  await waitFor(() =>
    expect(events('sma_checkin_ending_popup')).toMatchObject([
      { source: 'sma_page_checkin_payment_summary' },
    ]),
  );
});

it('offers no wallet at a property without its service', async () => {
  await start({ common: { selectedSettingsAction: appSettingsDefaults[1] } });
  await show();
  // Waits until the buttons are drawn; before that the wallet button would be absent at any
  // property.
  await screen.findByTestId(CARD);
  expect(screen.queryByTestId(WALLET)).toBeNull();
});

describe('the wallet', () => {
  beforeEach(() => start());

  it('charges once through the first processor, whatever is pressed meanwhile', async () => {
    // Holds the payment open until `release` is called. The question mark keeps '/paymentkey' from
    // matching.
    const release = holdBack('/pay?');
    await payWith(WALLET);
    // Once the key request is out, the payment is under way, and the presses that follow fall in
    // the middle of it.
    await waitFor(async () => expect(await sent('/paymentkey')).toHaveLength(1));
    await press(WALLET);
    await press(CARD);
    await pressBackKey();
    expect([openRoutes()?.at(-1), isCovered()]).toEqual(['payment_summary_screen', true]);
    release();
    expect(await arrivedAt('payment_confirmation_screen')).toMatchObject({
      extra: { status: 'success', paymentType: 'ap', data: stay },
    });
    // One balance appears in three forms: 473.7 as a number for the sheet, `BALANCE` as text for
    // the payment request, and 47370 cents in the sandbox's charges. A second payment would add a
    // call, a request or a larger charge.
    expect(sheet.mock.calls).toMatchObject([
      [{ currencyCode: 'USD' }, { amount: 473.7, deferredAmount: 200, dayToBeAdded: 2 }],
    ]);
    expect(await sent('/pay')).toMatchObject([
      { amount: BALANCE, confirmationId: '5000022', taxAmount: '62.62' },
    ]);
    expect(charges()).toEqual({ 500002: 47370 });
    expect(getStore().getState().checkin).toMatchObject({ applePayInitData: null, paymentKeyData: null });
  });

  // The sheet opens before the first wallet request, so a cancelled or failed sheet leaves no
  // trace at the gateway. The one-time result is then used up, and the second press gets the good
  // card.
  it.each([
    ['is cancelled', () => sheet.mockResolvedValueOnce('PAYMENT_CANCELLED')],
    ['fails', () => sheet.mockRejectedValueOnce(new Error('No card'))],
  ])('asks for nothing when its sheet %s, and opens again', async (_name, arrange) => {
    arrange();
    await payWith(WALLET);
    expect(await sent('/initapplepay')).toEqual([]);
    await press(WALLET);
    await arrivedAt('payment_confirmation_screen');
  });

  it('sends nothing without a connection', async () => {
    setOnline(false);
    await payWith(WALLET);
    // The store learns of the lost connection during the press, so the later checks wait for that;
    // the guest stays on the summary and sees no alert.
    await waitFor(() => expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false));
    await arrivedAt('payment_summary_screen');
    expect([await sent('/initapplepay'), alerts()]).toEqual([[], []]);
  });

  // The last column counts payment requests. A dropped answer still counts as 1, because the
  // request had gone out, while the three earlier failures stop before any is sent.
  it.each([
    ['initapplepay', { status: 500 }, 0],
    ['initapplepay', { status: 200, body: { status: 'error' } }, 0],
    ['paymentkey', { drop: 'request' }, 0],
    ['pay', { drop: 'answer' }, 1],
  ])('tells of a failure of %s (%j) and stays', async (path, change, payments) => {
    // Sandbox switches match by prefix and the first match wins, so "pay" would also catch "paymentkey".
    if (path === 'pay') await turn('POST /gateway/payment/v3.1/paymentkey', {});
    await turn(`POST /gateway/payment/v3.1/${path}`, change);
    await payWith(WALLET);
    await waitFor(() => expect(alerts()).toEqual([['Error']]));
    await arrivedAt('payment_summary_screen');
    expect(await sent('/pay')).toHaveLength(payments);
  });

  it('ends the check-in at the third failure, and lists the reservation first', async () => {
    // The list already holds this reservation in second place, behind another entry.
    await setValueDB(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, '["1","500002"]');
    sheet.mockResolvedValue({ card: 'declined' });
    await payWith(WALLET);
    // `payWith` made the first attempt, and the two passes make the second and third. The first
    // two failures lead to the confirmation with its retry button; the outcome of the third is
    // awaited after the loop.
    for (const _failure of [1, 2]) {
      expect(await arrivedAt('payment_confirmation_screen')).not.toHaveProperty('extra.paymentType');
      await userEvent.press(await screen.findByText('TRY AGAIN'));
      await arrivedAt('payment_summary_screen');
      await press(WALLET);
    }
    expect(await arrivedAt('room_not_available')).toMatchObject({ extra: { status: 'IS_UNABLE_CHECKIN' } });
    // The reservation goes in front and its older entry stays, so it is listed twice.
    expect(getValueDB(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT)).toBe('["500002","1","500002"]');
    expect(charges()).toEqual({});
  });

  it('shows a balance that has changed under its sheet, and charges that one at the next press', async () => {
    // The charge happens while the sheet is open: 47370 cents less 40000 leaves 7370, which is
    // $73.70. The card from that sheet is not used for the old amount; the new balance is shown,
    // and the next press makes the single payment request.
    sheet.mockImplementationOnce(async () => {
      charges()[500002] = 40000;
      return { card: 'good' };
    });
    await payWith(WALLET);
    await waitFor(() => expect(alerts()).toEqual([['Your balance has changed', 'OK']]));
    await arrivedAt('payment_summary_screen');
    expect(within(screen.getByTestId('payment_summary_balance_due_now')).getByText('$73.70')).toBeTruthy();
    await press(WALLET);
    await arrivedAt('payment_confirmation_screen');
    expect(await sent('/pay')).toMatchObject([{ amount: '73.70' }]);
  });

  it('does not end a check-in that the desk was paid for during the third failure', async () => {
    // Two failures are counted already, so a declined card here would be the third.
    await start({ checkin: { applePayErrorCount: 2 } });
    sheet.mockResolvedValue({ card: 'declined' });
    const release = holdBack('/pay?');
    await payWith(WALLET);
    // Looks at the raw `fetch` calls to see that the held request has started. The desk's charge
    // must come after this point, so that the card is declined for a bill that has been paid
    // meanwhile.
    await waitFor(() => expect(jest.mocked(fetch).mock.calls.join()).toContain('/pay?'));
    charges()[500002] = 47370;
    release();
    expect(await arrivedAt('payment_confirmation_screen')).toMatchObject({ extra: { status: 'success' } });
  });

  it('ends it also when the list is no list and cannot be written', async () => {
    await start({ checkin: { applePayErrorCount: 2 } });
    // Valid JSON but no array, so a reservation cannot simply be added to it. Together with the
    // rejected write below, it shows that the end of the check-in does not depend on keeping the
    // list.
    openPreferences().set(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, '{}');
    jest.spyOn(DBManager, 'setValue').mockRejectedValue(new Error('Full'));
    // A 200 whose body says 'error' counts as a failed attempt, and with two counted before it is
    // the third.
    await turn('POST /gateway/payment/v3.1/paymentkey', { status: 200, body: { status: 'error' } });
    await payWith(WALLET);
    await arrivedAt('room_not_available');
  });
});
