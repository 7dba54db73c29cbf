/*
 * Carries a stay's payment from the summary of what is due to the charge, for two card processors
 * and a wallet. Most requests are `requestAction` descriptions that clear their fields, then store
 * an answer or a failure; two actions return their result to the caller instead. The session key
 * from the card form or the payment key from the wallet goes into a body made by one of the two
 * builders at the end. `generalCreditCardPayment` then sends that body to the processor chosen by
 * its options.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import type {
  CardFormSetUp,
  CardPaymentBody,
  CardVaultAccess,
  PaymentResult,
  PaymentSummary,
  WalletPaymentKey,
  WalletSetUp,
} from '../app/records/payment';
import type { ReservationRecord } from '../app/records/reservation';
import type { PropertySettings } from '../app/records/settings';
import { creatorOf } from '../app/store/commonActions';
import type { AppThunk } from '../app/store/store';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { BaseService } from '../services/BaseService';
import { getApiURL } from '../services/getApiURL';
import { confirmationNumberOf } from '../utils/reservations';
import { rememberOwner } from './guardedRead';
import { requestAction } from './requestAction';

const { REDUX_ACTION_TYPES: types, NEW_RELIC_ACTIONS, FREEDOMPAY } = AppConstants;
const TITLES = NEW_RELIC_ACTIONS.CHECKIN;

export const updatePaymentSummary = creatorOf(types.PAYMENT_SUMMARY_CHECKIN);
export const freedompayHPCInit = creatorOf(types.FREEDOM_PAY_HPC_INIT);
export const freedompayCCPayment = creatorOf(types.FREEDOM_PAY_CREDIT_CARD_PAYMENT);
/**
 * Shared by the card form, the wallet set-up, the payment key and the first processor's charge.
 * Each clears it before its own request, so a failure has to be read before the next step starts.
 */
export const freedompayFailure = creatorOf(types.FREEDOM_PAY_FAILURE);
export const shift4CreditCardPay = creatorOf(types.SHIFT4_CREDIT_CARD_PAYMENT);
export const shift4payFailure = creatorOf(types.SHIFT4_FAILURE);
export const initApplePay = creatorOf(types.APPLE_PAY_INIT);
export const paymentKey = creatorOf(types.GET_PAYMENT_KEY);
export const fetchShift4AccessBlockValue = creatorOf(types.SHIFT4_ACCESS_BLOCK_VALUE);
export const shift4InvoiceNumber = creatorOf(types.SHIFT4_INVOICE_NUMBER);

/**
 * In the failure fields this marks an error; in the summary field it takes the place of the
 * amounts.
 */
const FAILURE = { status: 'failure' } as const;

/** Zero for what is no amount. The amounts that only accompany a payment may come as "1,300.00". */
export const centsOf = (amount: string | number = '') =>
  Math.round(Number.parseFloat(String(amount).replaceAll(',', '')) * 100) || 0;

export const fetchPaymentSummary = (
  params: { playerId: string; reservationId: string },
  authorization: string,
  logSuccess = false,
) =>
  requestAction<PaymentSummary>({
    route: API_URL_ROUTES.PAYMENT_SUMMARY,
    title: TITLES.FETCH_PAYMENT_SUMMARY,
    params,
    authorization,
    logSuccess,
    clear: updatePaymentSummary(null),
    onAnswer: updatePaymentSummary,
    // Goes into the same field as a good summary, so readers must check `status` before they use
    // an amount. Null there means that no answer has come yet.
    onFailure: () => updatePaymentSummary(FAILURE),
  });

/** Fetches a fresh summary without storing it. Null when the request fails. */
export const fetchCurrentSummary =
  (
    params: { playerId: string; reservationId: string },
    authorization: string,
  ): AppThunk<Promise<PaymentSummary | null>> =>
  async (dispatch) => {
    // Filled by `onAnswer` while the dispatch is awaited. No `onFailure` is given, so it simply
    // stays null when the request fails.
    let current: PaymentSummary | null = null;
    await dispatch(
      requestAction<PaymentSummary>({
        route: API_URL_ROUTES.PAYMENT_SUMMARY,
        title: TITLES.FETCH_PAYMENT_SUMMARY,
        params,
        authorization,
        refusalFails: true,
        // Hands the summary out through the closure. The empty list means that there is nothing to
        // dispatch, so the summary on screen stays untouched.
        onAnswer: (summary) => {
          current = summary;
          return [];
        },
      }),
    );
    return current;
  };

/** Asks for the hosted card form of the first processor. */
export const freedomPayInit = (
  authorization: string,
  transactionTotal: number,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<CardFormSetUp>({
    method: 'POST',
    route: API_URL_ROUTES.FREEDOM_PAY_INIT,
    title: TITLES.FREEDOM_PAY_INIT,
    body: {
      cultureCode: 'en-US',
      transactionTotal,
      currencyCode: 'USD',
      buttonType: 7,
      styles:
        'button{background-color:#006f62;margin-top:50px;},button:hover {background-color:#006f62;margin-top:50px;}label{color:#626262;}',
      securityCodeType: 4,
      cardNumberType: 3,
      postalCodeType: 3,
    },
    authorization,
    overlay: showLoader,
    logSuccess,
    clear: [freedompayFailure(null), freedompayHPCInit(null)],
    onAnswer: freedompayHPCInit,
    onFailure: () => freedompayFailure(FAILURE),
  });

/** Undefined at a property that takes no wallet payments, whatever its flags say. */
export const walletServiceUrl = () => getApiURL(HOST_TYPE.AZURE_HOST, API_URL_ROUTES.APPLE_PAY_INIT);

/**
 * Sends no amount; that goes out with the charge itself.
 */
export const fetchApplePayInit = (authorization: string, showLoader = true) =>
  requestAction<WalletSetUp>({
    method: 'POST',
    route: API_URL_ROUTES.APPLE_PAY_INIT,
    title: TITLES.APPLE_PAY_INIT,
    body: {
      paymentFlow: 'IntegratedIframe',
      platform: 'Web',
      countryCode: '840',
      cultureCode: 'en-US',
      validationMessageType: 'Feedback',
    },
    authorization,
    overlay: showLoader,
    clear: [freedompayFailure(null), initApplePay(null)],
    onAnswer: initApplePay,
    onFailure: () => freedompayFailure(FAILURE),
  });

/** Exchanges what the wallet gave for a key under which the card can be charged. `cardData` passes unread. */
export const getPaymentKey = (
  authorization: string,
  cardData: unknown,
  token: string,
  showLoader = true,
  logSuccess = false,
) =>
  requestAction<WalletPaymentKey>({
    method: 'POST',
    route: API_URL_ROUTES.PAYMENT_KEY,
    title: TITLES.APPLE_PAY_INIT,
    service: 'paymentKey',
    body: { cardData, paymentType: 6, token },
    authorization,
    overlay: showLoader,
    logSuccess,
    clear: [freedompayFailure(null), paymentKey(null)],
    onAnswer: paymentKey,
    onFailure: () => freedompayFailure(FAILURE),
  });

/** Opens the card vault of the second processor. Rejects when it stays closed. */
export const fetchShift4AccessBlock =
  (
    authorization: string,
    amount: number,
    iframeHost: string | null,
    settings: PropertySettings['shift4'] | undefined,
    clientIP = '',
  ): AppThunk<Promise<CardVaultAccess>> =>
  async (dispatch) => {
    // Does by hand what `requestAction` does for the others, because the caller needs the access
    // itself and a rejection on failure.
    const url = getApiURL(HOST_TYPE.AZURE_HOST, API_URL_ROUTES.SHIFT4_ACCESS_BLOCK);
    const headers = { Authorization: authorization };
    // A non-empty `clientIP` argument wins over the property's setting. Empty text stands in when
    // neither gives an address, or when no version is set.
    const body = {
      amount,
      iframeHost,
      clientIP: clientIP || settings?.accessBlockSettings?.clientIP || '',
      version: settings?.accessBlockSettings?.version ?? '',
    };
    // Taken before the request, so that a change of owner while it runs can be noticed.
    const isCurrent = rememberOwner('both');
    try {
      const answer = await BaseService.doPost<CardVaultAccess | null>(
        url,
        body,
        headers,
        TITLES.SHIFT4_ACCESS_BLOCK,
      );
      if (!answer) throw new Error('No data received from Shift4 API');
      if (!answer.accessBlock) throw new Error(`No i4go_accessblock in response: ${JSON.stringify(answer)}`);
      // Copies just these fields, so others in the answer are not stored. The answer's `url` is
      // renamed because a second `url` in this block would hide the endpoint used in the call
      // above.
      const { accessToken, accessBlock, status, server, url: page, iframeUrl } = answer;
      const access = { accessToken, accessBlock, status, server, url: page, iframeUrl };
      // After a change of owner the caller still gets the access, but the store does not.
      if (isCurrent()) dispatch(fetchShift4AccessBlockValue(access));
      return access;
    } catch (error) {
      // Also receives the two errors thrown above. Rethrowing keeps the promise rejected, so the
      // caller does not go on without access.
      sendNewRelicLog(error, 'fetchShift4AccessBlock', headers, url, LOG_TYPE.SERVICE_ERROR);
      throw error;
    }
  };

/** `siteId`: the property that gets the money. */
export type PaymentOptions = { siteId: string; useShift4?: boolean; isApplePay?: boolean };

/** Charges a card, or the wallet. The request goes out once: a lost answer is a failure. */
export function generalCreditCardPayment(
  authorization: string,
  body: CardPaymentBody,
  { siteId, useShift4 = false, isApplePay = false }: PaymentOptions,
) {
  // Route, title and both store fields are chosen together, so one processor's result cannot land
  // in the other's fields. `as const` keeps the type of each position for the destructuring.
  const [route, title, storeResult, storeFailure] = useShift4
    ? ([
        API_URL_ROUTES.SHIFT4_CREDIT_CARD_PAYMENT,
        TITLES.SHIFT4_CREDIT_CARD_PAYMENT,
        shift4CreditCardPay,
        shift4payFailure,
      ] as const)
    : ([
        API_URL_ROUTES.FREEDOM_PAY_CREDIT_CARD_PAYMENT,
        TITLES.FREEDOM_PAY_CREDIT_CARD_PAYMENT,
        freedompayCCPayment,
        freedompayFailure,
      ] as const);
  return requestAction<PaymentResult>({
    method: 'POST',
    route,
    title,
    service: 'generalCreditCardPayment',
    params: { paymentType: isApplePay ? FREEDOMPAY.AP : FREEDOMPAY.CC, siteId },
    body,
    authorization,
    // `refusalFails` is not set, so a refused charge such as 'sessionKeyExpired' is still stored
    // as a result. Readers have to check its `status` as well as the failure field.
    isRefusal: ({ status }) => status !== 'success',
    clear: [storeFailure(null), storeResult(null)],
    onAnswer: storeResult,
    // Does not prove that no money moved: when only the answer is lost, the card has been charged.
    // A fresh summary tells which it was.
    onFailure: () => storeFailure(FAILURE),
  });
}

/**
 * What both builders start from. Either key may be undefined and is passed on as it is.
 */
export type Charged = {
  summary: PaymentSummary;
  reservation: ReservationRecord;
  playerId: string;
  cardName: string;
  sessionKey: string | undefined;
  paymentKey: string | undefined;
};

/** What the first processor is to charge. The wallet prefers the stay's second confirmation number. */
export function createCardPayment(charged: Charged, isApplePay = false): CardPaymentBody {
  const { summary, reservation, playerId, cardName, sessionKey, paymentKey } = charged;
  // Only the first room's first charge counts; a summary without rooms gives undefined, which
  // becomes '0' below.
  const nightRate = summary.room?.[0]?.charge;
  // Added in whole cents to avoid stray decimals: '1.15' and '20.2' give 115 + 2020 = 2135,
  // written as '21.35'. A missing tax counts as 0.
  const taxes = centsOf(summary.roomTaxes) + centsOf(summary.resortFeeTax);
  // A missing or empty amount becomes 0. A card takes `confirmation_id` first; a wallet, or a stay
  // without that number, takes what `confirmationNumberOf` finds.
  return {
    sessionKey,
    paymentKey,
    amount: summary.balanceDueNow || 0,
    cardName,
    playerId,
    confirmationId: (!isApplePay && reservation.confirmation_id) || confirmationNumberOf(reservation),
    reservationId: reservation.reservation_id,
    roomTaxes: summary.roomTaxes || 0,
    nightRate: nightRate && Number(nightRate) ? nightRate : '0',
    numberOfDays: summary.totalStayDays,
    totalAmount: summary.totalAmount || 0,
    taxAmount: String(taxes / 100),
  };
}

/** The same for the second processor, which wants every amount with two decimals. */
export function createShift4Payment(
  charged: Charged,
  invoiceNumber: string,
  expDate: string,
): CardPaymentBody {
  // Built without the wallet flag, so the card's order of confirmation numbers applies.
  const payment = createCardPayment(charged);
  // Goes through cents to drop thousands separators: '1,300.00' becomes 130000 and then '1300.00',
  // '189' becomes '189.00', and 0 becomes '0.00'.
  const amount = (value: string | number) => (centsOf(value) / 100).toFixed(2);
  // The spread has to come first, so that the formatted amounts replace the plain ones.
  return {
    ...payment,
    amount: amount(payment.amount),
    roomTaxes: amount(payment.roomTaxes),
    nightRate: amount(payment.nightRate),
    totalAmount: amount(payment.totalAmount),
    taxAmount: amount(payment.taxAmount),
    invoiceNumber,
    expDate,
  };
}
