import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateBillingDetails } from '../../actions/checkout';
import { getRecordDB, PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import type { RouteParams } from '../../app/routes/RouteParams';
import { setReservationData } from '../../app/store/featureActions';
import { getStore } from '../../app/store/StoreHolder';
import { jane, received, turn } from '../../testing/actions';
import { holdBack, isCovered, pressBackKey, startCheckin } from '../../testing/payment';
import { openRoutes, showScreens } from '../../testing/screens';
import { startStay, stayOf, topRoute } from '../../testing/stays';
import { getLiveActivityData, setLiveActivityData } from '../../utils/liveActivity';
import { pop } from '../../utils/navigation';
import { BillingDetailsScreen } from './BillingDetailsScreen';
import { CheckoutConfirmationScreen } from './CheckoutConfirmationScreen';
import { CheckoutSummaryScreen } from './CheckoutSummaryScreen';

const ids = { reservationId: '500001', playerId: jane.playerId, confirmationId: '5000012' };
const press = async (id: string) => fireEvent.press(await screen.findByTestId(id));
const answered = (body: object) => ({ status: 200, body });

describe('summary', () => {
  const field = () => screen.getByTestId('checkout_summary_email_input');
  async function show(changes: object = {}) {
    const spies = startStay();
    const dates = { check_in_date: '2027-04-30T15:00:00', check_out_date: '2027-05-03T11:00:00' };
    const stay = stayOf('500001', { ...dates, room_number: '0512', number_of_children: '1', ...changes });
    await showScreens({ checkout_summary_screen: CheckoutSummaryScreen }, [
      'checkout_summary_screen',
      { extra: { data: { ...stay, PlayerId: jane.playerId } } },
    ]);
    return spies;
  }

  it('shows the stay', async () => {
    await show();
    expect(
      screen.getAllByTestId(/^checkout_summary_card_reservation_/).map(({ children }) => children.join('')),
    ).toEqual(['Deluxe King', '512', '5000012', 'Fri, Apr. 30, 2027', 'Mon, May 03, 2027', '3', '3']);
  });

  it('names a stay that has one confirmation number by that one', async () => {
    await show({ external_reservation_id: '' });
    expect(screen.getByTestId('checkout_summary_card_reservation_conf_number')).toHaveTextContent('5000011');
    await press('checkout_summary_viewbilling_btn');
    expect(topRoute()).toMatchObject({
      name: 'billing_detail',
      params: { extra: { data: { ...ids, confirmationId: '5000011' } } },
    });
  });

  it.each([
    ['jane@example.com', 'jane@example.com', false],
    ['  other@example.com ', 'other@example.com', true],
    ['ja\u263Ane@example.com', 'jane@example.com', false],
  ])('sends the receipt for "%s" to the address that the guest sees', async (typed, email, isEdited) => {
    const { report } = await show();
    await fireEvent.changeText(field(), typed);
    expect(field()).toHaveDisplayValue(email);
    await press('checkout_summary_checkout_btn');
    expect(report.mock.calls.some(([name]) => name === 'sma_checkout_email_edited')).toBe(isEdited);
    await act(async () => getStore().getState().common.modalSlideUpData.buttonDoneAction?.());
    expect(topRoute()).toMatchObject({
      name: 'checkout_confirmation',
      params: { extra: { data: { ...ids, email } } },
    });
  });

  it.each(['', 'jane@'])('stops at the address "%s" until it is mended', async (typed) => {
    await show();
    const message = () => screen.queryByText('Please enter a valid email address.');
    await fireEvent.changeText(field(), typed);
    expect(message()).toBeNull();
    await press('checkout_summary_checkout_btn');
    expect(message()).toBeOnTheScreen();
    expect(getStore().getState().common.modalSlideUpData.isShow).toBe(false);
    await fireEvent.changeText(field(), 'jane@example.org');
    expect(message()).toBeNull();
  });
});

describe('confirmation', () => {
  const request = { ...ids, email: 'jane@example.com' };
  const show = (data: RouteParams['checkout_confirmation']['extra']['data']) =>
    showScreens(
      { checkout_confirmation: CheckoutConfirmationScreen },
      ['itinerary'],
      ['checkout_confirmation', { extra: { data } }],
    );
  const sent = async () => (await received('/gateway')).filter(({ method }) => method === 'POST');
  const storedStatus = () => getStore().getState().home.homeReservations?.room_reservations?.[0].status;

  it.each([
    ['500001', undefined],
    ['500002', 'grant'],
  ])('leaves the key link, which led to stay %s, with the id %s', async (id, accessGrantId) => {
    startStay();
    const reservation = stayOf(id);
    await setLiveActivityData('grant', 'user', reservation, { reservation }, 0);
    await show(request);
    await waitFor(() => expect(storedStatus()).toBe('CHECKEDOUT'));
    expect(getLiveActivityData().liveActivityData.accessGrantId).toBe(accessGrantId);
  });

  it('forgets the way to the key of this stay only', async () => {
    startStay();
    await setValueDB(PREF_KEYS.OPEN_ROOMS, JSON.stringify({ 500001: null, 500002: null }));
    await show(request);
    await waitFor(() => expect(getRecordDB(PREF_KEYS.OPEN_ROOMS)).toEqual({ 500002: null }));
  });

  it.each([
    ['itinerary', ['drawerNav', 'itinerary']],
    ['home', ['drawerNav']],
  ])('checks out once, reads the stays once and returns to %s', async (fromRoute, routes) => {
    const { report } = startStay();
    getStore().dispatch(setReservationData({ fromRoute }));
    await show(request);
    await screen.findByText('Thank you, your check out has been processed');
    await waitFor(() => expect(storedStatus()).toBe('CHECKEDOUT'));
    await press('checkout_confirmation_done_btn');
    expect(openRoutes()).toEqual(routes);
    expect(await sent()).toHaveLength(1);
    expect(await received('/integration/usercontent')).toHaveLength(1);
    expect(report.mock.calls.filter(([name]) => name === 'sma_checkout_success')).toHaveLength(1);
    expect(getStore().getState()).toMatchObject({
      home: { isFromConfirmation: true },
      checkout: { checkoutConfirmationData: null },
    });
  });

  it('keeps the guest from going back until the answer is there', async () => {
    await startCheckin();
    await turn('POST /gateway', { status: 500 });
    const release = holdBack('/gateway');
    await show(request);
    await pressBackKey();
    release();
    await screen.findByText(/process your room check out/);
    await pressBackKey();
    expect(openRoutes()).toEqual(['drawerNav', 'itinerary']);
  });

  it('takes the back key for DONE once the guest is checked out', async () => {
    await startCheckin();
    await show(request);
    await screen.findByText(/your check out has been processed/);
    await pressBackKey();
    expect(openRoutes()).toEqual(['drawerNav']);
  });

  it('brings the cards up to date, and veils none, when the screen went before the answer', async () => {
    startStay();
    await turn('POST /gateway', { delay: 300 });
    await show(request);
    await act(async () => pop());
    await waitFor(() => expect(storedStatus()).toBe('CHECKEDOUT'));
    expect(getStore().getState().home.isFromConfirmation).toBe(false);
  });

  it.each([
    ['a refusal', answered({ status: 'error', message: 'No' }), jane.playerId],
    ['a token that signs the guest out', { status: 401 }, ''],
  ])('tells %s also when the screen went before the answer', async (_name, answer, player) => {
    const { alert } = startStay();
    await turn('POST /gateway', { ...answer, delay: 300 });
    await show(request);
    await act(async () => pop());
    await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
    expect(alert).toHaveBeenCalledWith(expect.stringMatching(/unable/), expect.stringMatching(/Front Desk/));
    expect(getStore().getState().auth.login.playerId ?? '').toBe(player);
  });

  it('counts a check-out whose answer was lost if the stay is over', async () => {
    startStay();
    await turn('POST /gateway', { drop: 'answer' });
    await show(request);
    await screen.findByText(/your check out has been processed/);
    expect(storedStatus()).toBe('CHECKEDOUT');
  });

  const already = answered({ status: 'alreadyCheckout' });
  const notEligible = 'reservation already checkout / not eligible to checkout';
  it.each<[string, object, RegExp, string, unknown]>([
    ['SVR', already, /require a receipt/, 'sma_checkout_failed', notEligible],
    ['MCR', already, /require a receipt/, 'sma_already_checked_out', 'reservation already checkout'],
    [
      'SVR',
      answered({ status: 'error', message: 'No' }),
      /process your room check out/,
      'sma_checkout_failed',
      'No',
    ],
    [
      'SVR',
      answered({ status: 'pending' }),
      /process your room check out/,
      'sma_checkout_failed',
      notEligible,
    ],
    [
      'SVR',
      { status: 500 },
      /process your room check out/,
      'sma_checkout_failed',
      expect.objectContaining({ code: 500 }),
    ],
  ])('at %s tells what %j means', async (siteCode, answer, text, event, reason) => {
    const { report } = startStay({ siteCode });
    await turn('POST /gateway', answer);
    await show(request);
    await screen.findByText(text);
    expect(report).toHaveBeenCalledWith(event, expect.objectContaining({ event, reason }));
    expect(getStore().getState().home.isFromConfirmation).toBe(answer === already);
  });

  const refusal = { isCheckout: false, reservationId: ids.reservationId } as const;
  const refused = { ...refusal, checkoutValidationStatus: 'error' } as const;

  it.each([
    [{ ...refusal, checkoutValidationStatus: 'shareWith' } as const, /primary guest/],
    [refused, /process your room check out/],
    [{ ...request, playerId: '' }, /process your room check out/],
  ])('sends nothing for %j and says why', async (data, text) => {
    startStay();
    await show(data);
    await screen.findByText(text);
    expect(await sent()).toEqual([]);
  });

  it('tells a refusal at once, and after a look at the stays that the desk has ended this one', async () => {
    startStay();
    stayOf(ids.reservationId, { status: 'CHECKEDOUT' });
    const release = holdBack('/usercontent/reservation');
    await show(refused);
    await screen.findByText(/process your room check out/);
    expect(isCovered()).toBe(false);
    release();
    await screen.findByText(/already been checked out\. If/);
    expect(storedStatus()).toBe('CHECKEDOUT');
  });
});

describe('bill', () => {
  const line = { date: '2027-05-03T00:00:00', description: 'Breakfast', charge: '38.00' };
  const show = () =>
    showScreens({ billing_detail: BillingDetailsScreen }, ['billing_detail', { extra: { data: ids } }]);
  const lines = () =>
    screen.queryAllByTestId(/withprice_(date|description|charge)_/).map(({ children }) => children.join(''));

  it.each<[object, string[], string]>([
    [{ billingDetails: [line], balance: '125.40' }, ['05-03-27', 'Breakfast', '38.00'], '125.40'],
    [[line], ['05-03-27', 'Breakfast', '38.00'], '0.00'],
    [[{ ...line, date: '2027-05-03T23:30:00-07:00' }], ['05-03-27', 'Breakfast', '38.00'], '0.00'],
    [{ message: 'No Folio Records Found' }, [], '0.00'],
  ])('shows %j', async (bill, cells, balance) => {
    startStay();
    await turn('GET /gateway', answered(bill));
    await show();
    await screen.findByText(balance);
    expect(lines()).toEqual(cells);
  });

  it.each([{ status: 500 }, answered({ status: 'error' })])(
    'shows no balance and no other bill after %j',
    async (answer) => {
      const { alert } = startStay();
      getStore().dispatch(updateBillingDetails({ billingDetails: [line], balance: '9.99' }));
      await turn('GET /gateway', answer);
      await show();
      await waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
      expect(screen.queryByText('Balance:')).toBeNull();
      expect(lines()).toEqual([]);
    },
  );
});
