import { act, screen, waitFor } from '@testing-library/react-native';
import { type FunctionComponent, useLayoutEffect } from 'react';
import { temporaryDataProfileCheckin } from '../../../actions/checkin';
import { SIGNED_OUT } from '../../../app/constants/ownActionTypes';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { noConnectionAction } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { received, turn } from '../../../testing/actions';
import {
  alerts,
  answerAlert,
  arrivedAt,
  BALANCE,
  charges,
  closeAlert,
  events,
  expireSessions,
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
import { hasFailedPayment, hasSentPayment } from '../../../utils/checkinPayments';
import { PaymentSummaryScreen } from '../summary/PaymentSummaryScreen';
import { FreedomPayCreditCardScreen } from './FreedomPayCreditCardScreen';
import { Shift4CreditCardScreen } from './Shift4CreditCardScreen';

jest.mock('react-native-webview', () => ({
  WebView: (props: object) => {
    const { View } = jest.requireActual('react-native');
    return <View testID="page" {...props} />;
  },
}));

const paymentSummary = {
  balanceDueNow: BALANCE,
  totalAmount: '673.70',
  roomTaxes: '12.34',
  resortFeeTax: '5.67',
};
const gateway = '/gateway/payment/v3.1';

/** The form that is currently shown. Its simulated messages reach the app by the same path as on a phone. */
async function loadedForm() {
  const page = (await screen.findByTestId('page')).props;
  await act(() => page.onLoadEnd?.());
  const post = (data: string, url = page.source.uri ?? 'null') =>
    page.onMessage({ nativeEvent: { url, data } });
  const frame = { style: {}, contentWindow: {} };
  const listeners: ((event: object) => void)[] = [];
  const window = {
    ReactNativeWebView: { postMessage: post },
    addEventListener: (name: string, listener: () => void) => name === 'message' && listeners.push(listener),
  };
  const inject = () =>
    new Function('window', 'document', page.injectedJavaScript)(window, { querySelector: () => frame });
  inject();
  inject();
  const tell = (data: object, source: object = frame.contentWindow) => {
    for (const listener of listeners) listener({ source, data });
  };
  return { page, post, tell };
}
type Form = Awaited<ReturnType<typeof loadedForm>>;

const first = {
  route: 'freedompay_credit_card_screen' as const,
  formPath: '/init',
  formTotal: { transactionTotal: 473.7 },
  payPath: '/pay',
  enter: (form: Form, key: string) =>
    form.tell({ type: 3, data: { paymentKeys: [key], attributes: [{ Key: 'MaskedCardNumber' }] } }),
  enterAsStranger: (form: Form) => form.tell({ type: 3, data: { paymentKeys: ['stolen'] } }, {}),
  errorAlert: ['Error'],
};
const second = {
  route: 'shift4_credit_card_screen' as const,
  formPath: '/access',
  formTotal: { amount: 473.7 },
  payPath: '/salespurchase',
  enter: (form: Form, token: string) => form.post(JSON.stringify({ token, expDate: '1230' })),
  enterAsStranger: (form: Form) => form.post('{"token":"stolen","expDate":"1230"}', 'https://other.example'),
  errorAlert: ['Error', 'Ok'],
};
type Processor = typeof first | typeof second;

const start = (checkin: object = {}, common = {}) => startCheckin({ checkin, common });

/** With a slide animation, a popped screen stays mounted until the timers advance. */
const sliding =
  <Props extends { navigation: Pick<ScreenNavigation, 'setOptions'> }>(Screen: FunctionComponent<Props>) =>
  (props: Props) => {
    useLayoutEffect(() => props.navigation.setOptions({ animation: 'slide_from_right' }), [props.navigation]);
    return <Screen {...props} />;
  };

const show = ({ route }: Processor, { slides = false, summary = paymentSummary } = {}) =>
  showScreens(
    {
      freedompay_credit_card_screen: slides
        ? sliding(FreedomPayCreditCardScreen)
        : FreedomPayCreditCardScreen,
      shift4_credit_card_screen: slides ? sliding(Shift4CreditCardScreen) : Shift4CreditCardScreen,
    },
    ['payment_summary_screen'],
    [route, { extra: { data: stay, origin: 'home', paymentSummary: summary } }],
  );

async function enterCard(processor: Processor, key = 'card') {
  const form = await loadedForm();
  await act(() => void processor.enter(form, key));
}

async function closeFailureSheet(processor: Processor) {
  await press('slideup_modal_done_btn');
  await arrivedAt(processor.route);
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const useClock = () => jest.useFakeTimers({ advanceTimers: true, doNotFake: ['setImmediate', 'nextTick'] });

beforeEach(() => start());
afterEach(() => jest.useRealTimers());

describe.each<Processor>([first, second])('$route', (processor) => {
  const { route, formPath, payPath } = processor;

  it('charges once and stays for the answer, whatever the form and the guest do', async () => {
    await show(processor);
    const form = await loadedForm();
    const release = holdBack(`${payPath}?`);
    await act(() => {
      processor.enter(form, 'card');
      processor.enter(form, 'again');
    });
    await pressBackKey();
    await press('back_navigation_header_left_btn');
    await press('back_navigation_header_with_number_header_right_btn');
    expect(screen.queryByText('End Check In?')).toBeNull();
    expect([openRoutes()?.at(-1), isCovered()]).toEqual([route, true]);
    release();
    expect(await arrivedAt('payment_confirmation_screen')).toMatchObject({
      extra: { status: 'success', paymentType: 'cc', data: stay, origin: 'home', paymentSummary },
    });
    await act(() => void processor.enter(form, 'late'));
    expect(await sent(formPath)).toMatchObject([processor.formTotal]);
    expect(await sent(payPath)).toMatchObject([
      { paymentKey: 'card', amount: BALANCE, totalAmount: '673.70', taxAmount: '18.01' },
    ]);
    expect(charges()).toEqual({ 500002: 47370 });
  });

  it("charges the card under the proved name when the account's profile could not be read", async () => {
    const { dispatch, getState } = getStore();
    dispatch({ type: 'USER_PROFILE', payload: { message: 'Out of order' } });
    dispatch(temporaryDataProfileCheckin({ ...getState().checkin.profileCheckin, name: 'Jane Roe' }));
    await show(processor);
    await enterCard(processor);
    await arrivedAt('payment_confirmation_screen');
    expect(await sent(payPath)).toMatchObject([{ cardName: 'Jane Roe' }]);
  });

  it('charges no card that arrives while the screen slides away', async () => {
    await show(processor, { slides: true });
    const form = await loadedForm();
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
    await pressBackKey();
    expect(screen.getByTestId('page', { includeHiddenElements: true })).toBeTruthy();
    await act(() => void processor.enter(form, 'card'));
    expect([await sent(payPath), isCovered()]).toEqual([[], false]);
  });

  it('does not end a check-in that was paid while the guest was asked whether to', async () => {
    await show(processor);
    await loadedForm();
    await press('back_navigation_header_with_number_header_right_btn');
    await enterCard(processor);
    await arrivedAt('payment_confirmation_screen');
    await press('slideup_modal_cancel_btn');
    await waitFor(() => expect(events('sma_checkin_ending_popup')).toHaveLength(1));
    expect(openRoutes()?.at(-1)).toBe('payment_confirmation_screen');
  });

  it('takes no card from another sender, and goes back one screen', async () => {
    await show(processor);
    const form = await loadedForm();
    await act(() => void processor.enterAsStranger(form));
    expect(await sent(payPath)).toEqual([]);
    await pressBackKey();
    await arrivedAt('payment_summary_screen');
  });

  it.each([
    ['is lost', { drop: 'answer' }],
    ['has an unknown status', { status: 200, body: { status: 'pending' } }],
    ['has no status', { status: 200, body: {} }],
  ])('tells of a failure when the answer %s, not of an earlier success', async (_name, change) => {
    const success = { status: 'success' };
    await start({ freedomPayCreditCardPay: success, shift4CreditCardPay: success });
    await turn(`POST ${gateway}${payPath}`, change);
    await show(processor);
    await enterCard(processor);
    await waitFor(() => expect(alerts()).toEqual([processor.errorAlert]));
    await arrivedAt(route);
    expect(await sent(payPath)).toHaveLength(1);
  });

  describe('the card after one that got no answer', () => {
    async function payAgainAfter(change: Parameters<typeof turn>[1], meanwhile = () => {}) {
      await turn(`POST ${gateway}${payPath}`, { ...change, times: 1 });
      await show(processor);
      await enterCard(processor);
      await waitFor(() => expect(alerts()).toHaveLength(1));
      meanwhile();
      await enterCard(processor, 'another');
    }

    it.each<[string, Parameters<typeof turn>[1], number]>([
      ['is not charged when the first one was', { drop: 'answer' }, 1],
      ['is charged when the first one was not', { status: 500 }, 2],
    ])('%s', async (_name, change, payments) => {
      await payAgainAfter(change);
      expect(await arrivedAt('payment_confirmation_screen')).toMatchObject({ extra: { status: 'success' } });
      expect(await sent(payPath)).toHaveLength(payments);
      expect(charges()).toEqual({ 500002: 47370 });
    });

    it.each(['0.00', ''])('still has to be accepted for the incidentals: "%s"', async (balanceDueNow) => {
      await turn(`POST ${gateway}${payPath}`, { drop: 'answer' });
      await show(processor, { summary: { ...paymentSummary, balanceDueNow } });
      await enterCard(processor);
      await waitFor(() => expect(alerts()).toHaveLength(1));
      expect(hasSentPayment('500002')).toBe(false);
    });

    it('is not charged when the guest has a credit by now', async () => {
      await payAgainAfter({ drop: 'answer' }, () => {
        charges()[500002] += 2500;
      });
      await arrivedAt('payment_confirmation_screen');
      expect(await sent(payPath)).toHaveLength(1);
    });
  });

  describe('the balance of the moment', () => {
    it.each([0, 2])('counts as paid when nothing is due, after %i failures', async (paymentErrorCount) => {
      await start({ paymentErrorCount });
      await show(processor);
      charges()[500002] = 47370;
      await enterCard(processor);
      expect(await arrivedAt('payment_confirmation_screen')).toMatchObject({ extra: { status: 'success' } });
      expect([await sent(payPath), hasFailedPayment('500002')]).toEqual([[], false]);
    });

    it.each([
      [0, 'cannot be read', { status: 500 }],
      [2, 'cannot be read', { status: 500 }],
      [2, 'is missing from what is no bill', { status: 200, body: { message: 'Out of order' } }],
    ])('stops all, after %i failures, when it %s', async (paymentErrorCount, _name, change) => {
      await start({ paymentErrorCount });
      await turn(`GET ${gateway}/summary`, change);
      await show(processor);
      await enterCard(processor);
      await waitFor(() => expect(alerts()).toEqual([processor.errorAlert]));
      expect([await sent(payPath), hasFailedPayment('500002')]).toEqual([[], false]);
    });

    it.each([
      ['is not known', 0, 'v3.1', route, [processor.errorAlert]],
      ['is paid', 1, 'v2.1', 'payment_confirmation_screen', []],
    ])('%s when the bill of property %i no longer names it', async (_name, position, version, end, told) => {
      await start({}, { selectedSettingsAction: appSettingsDefaults[position] });
      await turn(`GET /gateway/payment/${version}/summary`, { status: 200, body: { totalAmount: '200.00' } });
      await show(processor);
      await enterCard(processor);
      await waitFor(async () => expect(await sent('/summary')).toHaveLength(1));
      await arrivedAt(end);
      expect([await sent(payPath), alerts()]).toEqual([[], told]);
    });

    it('is shown first when it is another', async () => {
      await show(processor);
      charges()[500002] = 40000;
      await enterCard(processor);
      expect(await arrivedAt('payment_summary_screen')).toMatchObject({
        extra: { data: stay, paymentSummary: { balanceDueNow: '73.70' } },
      });
      expect(openRoutes()).toEqual(['drawerNav', 'payment_summary_screen']);
      expect([await sent(payPath), alerts()]).toEqual([[], [['Your balance has changed', 'OK']]]);
    });

    const SHOWN = ['payment_summary_screen', BALANCE, 0] as const;
    const ACCEPTED = ['payment_confirmation_screen', '0.00', 1] as const;
    it.each<[string, string, Parameters<typeof turn>[1], typeof SHOWN | typeof ACCEPTED]>([
      ['was added since', '0.00', {}, SHOWN],
      ['was missing from the first bill', '', {}, SHOWN],
      ['is a credit', '0.00', { status: 200, body: { balanceDueNow: '-25.00' } }, ACCEPTED],
      ['cannot be read', '0.00', { status: 500 }, ACCEPTED],
    ])('counts also where nothing was due: it %s', async (_name, balanceDueNow, change, ending) => {
      const [end, due, payments] = ending;
      await turn(`GET ${gateway}/summary`, change);
      await show(processor, { summary: { ...paymentSummary, balanceDueNow } });
      await enterCard(processor);
      expect(await arrivedAt(end)).toMatchObject({ extra: { paymentSummary: { balanceDueNow: due } } });
      expect(await sent(payPath)).toHaveLength(payments);
    });

    it('neither bars a stay that had nothing due nor lets it pass with a declined card', async () => {
      await start({ paymentErrorCount: 2 });
      charges()[500002] = 47370;
      await show(processor, { summary: { ...paymentSummary, balanceDueNow: '0.00' } });
      await enterCard(processor, 'declined');
      await closeFailureSheet(processor);
      await enterCard(processor);
      await arrivedAt('payment_confirmation_screen');
      expect(await sent(payPath)).toMatchObject([{ amount: '0.00' }, { amount: '0.00' }]);
    });
  });

  it('ends the check-in unpaid at the card after two declined ones', async () => {
    await show(processor);
    for (const _failure of [1, 2]) {
      await enterCard(processor, 'declined');
      await closeFailureSheet(processor);
    }
    await enterCard(processor);
    expect(await arrivedAt('room_not_available')).toMatchObject({ extra: { status: 'IS_UNABLE_CHECKIN' } });
    expect(await sent(payPath)).toHaveLength(2);
    expect(hasFailedPayment('500002')).toBe(true);
    const failures = events('sma_checkin_payment_failed');
    expect(failures).toHaveLength(2);
    expect(JSON.stringify(failures)).not.toMatch(/paymentKeys|MaskedCardNumber/);
  });

  it('pays with a new form after the old one has expired', async () => {
    await show(processor);
    const old = await loadedForm();
    expireSessions();
    await enterCard(processor);
    await waitFor(() => expect([alerts(), isCovered()]).toEqual([[['Session Expired', 'Refresh']], false]));
    await answerAlert('Refresh');
    await waitFor(() => expect(screen.getByTestId('page').props.source).not.toEqual(old.page.source));
    await enterCard(processor);
    await arrivedAt('payment_confirmation_screen');
  });

  it('gives the guest a new form when the system has ended its page', async () => {
    await show(processor);
    const { page } = await loadedForm();
    await act(() => page.onRenderProcessGone());
    expect(alerts()).toEqual([['Session Expired', 'Refresh']]);
    await answerAlert('Refresh');
    await waitFor(async () => expect(await sent(formPath)).toHaveLength(2));
    await enterCard(processor);
    await arrivedAt('payment_confirmation_screen');
  });

  it('charges once when the page ends during the payment, and has a form for the next card', async () => {
    await show(processor);
    const { page } = await loadedForm();
    const release = holdBack(`${payPath}?`);
    await enterCard(processor, 'declined');
    await act(() => page.onRenderProcessGone());
    expect(alerts()).toEqual([]);
    release();
    await closeFailureSheet(processor);
    expect(await sent(payPath)).toHaveLength(1);
    await enterCard(processor);
    await arrivedAt('payment_confirmation_screen');
    expect(charges()).toEqual({ 500002: 47370 });
  });

  it('keeps the tries over a refresh that follows a failure', async () => {
    await show(processor);
    await enterCard(processor, 'declined');
    await closeFailureSheet(processor);
    expireSessions();
    await enterCard(processor);
    await answerAlert('Refresh');
    await waitFor(async () => expect(await sent(formPath)).toHaveLength(2));
    await enterCard(processor);
    await arrivedAt('payment_confirmation_screen');
    expect(charges()).toEqual({ 500002: 47370 });
  });

  it.each([
    ['fails', { status: 500 }],
    ['is empty', { status: 200, body: { status: 'error' } }],
  ])('leads back, however the alert is closed, when the refreshed form %s', async (_name, change) => {
    await show(processor);
    await loadedForm();
    expireSessions();
    await turn(`POST ${gateway}${formPath}`, change);
    await enterCard(processor);
    await answerAlert('Refresh');
    await waitFor(() => expect(alerts().at(-1)?.[0]).toBe('Error'));
    await arrivedAt(route);
    expect(screen.queryByTestId('page')).toBeNull();
    await closeAlert();
    await arrivedAt('payment_summary_screen');
  });

  it('gives up on a form that does not come, and ignores it when it does', async () => {
    useClock();
    const release = holdBack(formPath);
    await show(processor);
    await waitFor(() => expect(isCovered()).toBe(true));
    await pass(30_000);
    expect([alerts(), isCovered()]).toEqual([[['Error', 'Ok']], false]);
    release();
    await act(() => sent(formPath));
    expect(screen.queryByTestId('page')).toBeNull();
    await answerAlert('Ok');
    await arrivedAt('payment_summary_screen');
  });

  it('gives the guest all the time for typing', async () => {
    useClock();
    await show(processor);
    await loadedForm();
    await pass(120_000);
    expect([alerts(), isCovered()]).toEqual([[], false]);
  });

  it('lowers its overlay when it is left before the form has come', async () => {
    const release = holdBack(formPath);
    await show(processor);
    await waitFor(() => expect(isCovered()).toBe(true));
    await pressBackKey();
    await arrivedAt('payment_summary_screen');
    release();
  });

  it('asks for the form once the connection is back, and sends no card without one', async () => {
    const isToldOffline = () =>
      expect(getStore().getState().common.noConnectionAction.isConnected).toBe(false);
    setOnline(false);
    await show(processor);
    await waitFor(isToldOffline);
    await arrivedAt(route);
    setOnline(true);
    await act(() => void getStore().dispatch(noConnectionAction({ isConnected: true })));
    await loadedForm();
    setOnline(false);
    await enterCard(processor);
    await waitFor(isToldOffline);
    await arrivedAt(route);
    expect(await sent(payPath)).toEqual([]);
    setOnline(true);
    await act(() => void getStore().dispatch(noConnectionAction({ isConnected: true })));
    // The second processor's form has taken its one card.
    await waitFor(async () => expect(await sent(formPath)).toHaveLength(processor === second ? 2 : 1));
  });

  it('confirms nothing to a guest who has signed out meanwhile, and keeps nothing', async () => {
    await show(processor);
    const release = holdBack(`${payPath}?`);
    await enterCard(processor);
    await waitFor(() => expect(jest.mocked(fetch).mock.calls.join()).toContain(`${payPath}?`));
    await act(() => void getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } }));
    release();
    await act(() => sent(payPath));
    await arrivedAt(route);
    expect(JSON.stringify(getStore().getState())).not.toContain(stay.reservation_id);
  });
});

it('sends the money to the property of the stay', async () => {
  await start({}, { selectedSettingsAction: appSettingsDefaults[1] });
  await show(first);
  await enterCard(first);
  await arrivedAt('payment_confirmation_screen');
  const payment = (await received('/gateway/payment')).find(({ path }) => path.endsWith(first.payPath));
  expect(payment?.query.siteId).toBe('2');
});

it.each([
  [first, 'room_not_available'],
  [second, 'payment_confirmation_screen'],
])('a reopened form after one failure (%#) leads to its end', async (processor, end) => {
  await start({ paymentErrorCount: 1 });
  await show(processor);
  await enterCard(processor);
  await arrivedAt(end);
});

describe('from the summary', () => {
  const showSummary = () =>
    showScreens(
      {
        payment_summary_screen: PaymentSummaryScreen,
        freedompay_credit_card_screen: FreedomPayCreditCardScreen,
      },
      ['payment_summary_screen', { extra: { data: stay, origin: 'home' } }],
    );

  async function openForm() {
    await press('payment_summary_continue_btn');
    await loadedForm();
  }

  it.each([
    [
      'the app has closed keeps the tries',
      async () => {
        charges()[500002] = 40000;
        await enterCard(first);
      },
      'payment_confirmation_screen',
    ],
    ['the guest has left is her last one', pressBackKey, 'room_not_available'],
  ])('a form opened after a failure and one that %s', async (_name, close, end) => {
    await showSummary();
    await press('payment_summary_terms_checkbox');
    await openForm();
    await enterCard(first, 'declined');
    await closeFailureSheet(first);
    await close();
    await arrivedAt('payment_summary_screen');
    await openForm();
    await enterCard(first);
    await arrivedAt(end);
  });

  it.each<[string, number, string, object, string]>([
    ['was accepted', 0, 'card', {}, 'payment_confirmation_screen'],
    ['was accepted, but nobody knows,', 0, 'card', { drop: 'answer' }, 'payment_confirmation_screen'],
    ['was accepted for the incidentals alone', 47370, 'card', {}, 'payment_confirmation_screen'],
    ['was refused for them', 47370, 'declined', {}, 'payment_summary_screen'],
  ])('a guest whose card %s comes back', async (_name, paid, card, change, end) => {
    charges()[500002] = paid;
    await turn(`POST ${gateway}/pay`, change);
    const view = await showSummary();
    await press('payment_summary_terms_checkbox');
    await openForm();
    await enterCard(first, card);
    await waitFor(async () => expect(await sent('/pay')).toHaveLength(1));
    await waitFor(() => expect(isCovered()).toBe(false));
    await view.unmount();
    await showSummary();
    await waitFor(async () => expect(await sent('/summary')).toHaveLength(3));
    await arrivedAt(end);
  });
});

it("counts the first processor's form errors as failures, and overhears its other messages", async () => {
  await show(first);
  const form = await loadedForm();
  await act(() => {
    form.tell({ type: 2, data: { height: 400 } });
    form.tell({ type: 4, data: { type: 1, isValid: false } });
  });
  for (const count of [1, 2]) {
    await act(() => form.tell({ type: 1, data: { errors: ['Wrong'] } }));
    await closeFailureSheet(first);
    expect(getStore().getState().checkin.paymentErrorCount).toBe(count);
  }
  await enterCard(first);
  await arrivedAt('room_not_available');
  expect([await sent('/pay'), alerts()]).toEqual([[], []]);
});

describe('the vault of the second processor', () => {
  it.each([
    ['the public one', {}, '203.0.113.7'],
    ["the settings' when the lookup fails", { garbage: true }, '127.0.0.1'],
  ])('is told as address %s', async (_name, change, clientIP) => {
    await turn('/public-address', change);
    await show(second);
    await loadedForm();
    expect(await sent('/access')).toMatchObject([{ clientIP, amount: 473.7 }]);
  });

  it("shows this visit's form, never that of an earlier one", async () => {
    await start({ shift4AccessBlockValue: { url: 'old', server: 'old', accessBlock: 'old' } });
    const body = { accessToken: 'new', url: 'https://a.example/?b', server: 'c d', accessBlock: 'e&f' };
    await turn(`POST ${gateway}/access`, { status: 200, body });
    await show(second);
    const { page } = await loadedForm();
    expect(page.source.uri).toMatch(
      /shift4\/\?url=https%3A%2F%2Fa.example%2F%3Fb&server=c%20d&accessBlock=e%26f$/,
    );
  });

  it.each([
    [
      'an incomplete record',
      () => turn(`POST ${gateway}/access`, { status: 200, body: { accessBlock: 'a' } }),
    ],
    ['no host', () => start({}, { selectedSettingsAction: { ...appSettingsDefaults[0], endPoints: null } })],
  ])('leads back after %s', async (_name, arrange) => {
    await arrange();
    await show(second);
    await answerAlert('Ok');
    await arrivedAt('payment_summary_screen');
  });

  it('logs a text that is no JSON without quoting it', async () => {
    await show(second);
    (await loadedForm()).post('4000000000001000');
    (await loadedForm()).post('card 4000000000001000');
    await waitFor(async () =>
      expect(JSON.stringify(await received('/log'))).toContain('handleWebViewMessage-parse'),
    );
    expect(JSON.stringify(await received('/log'))).not.toContain('4000000000001000');
    expect(await sent('/salespurchase')).toEqual([]);
  });
});
