/*
 * Takes a wallet payment from the sheet through to the confirmation screen. The card data from the
 * sheet goes to `charge`, whose requests leave their answers in the store, where the next step
 * picks them up. The outcome then passes through `countFailure` before the guest is told. Along
 * the way 'stopped' means to end without a word, and null means a general error. The screen can
 * close during any wait, so `isOpen` is asked again before going on.
 */
import { showWalletSheet } from '../../../../platform/wallet';
import type { WalletDetails, WalletMethod } from '../../../../platform/wallet/types';
import { checkConnection } from '../../../actions/common';
import {
  createCardPayment,
  fetchApplePayInit,
  freedompayCCPayment,
  freedompayFailure,
  getPaymentKey,
  initApplePay,
  paymentKey,
  shift4CreditCardPay,
  shift4payFailure,
} from '../../../actions/payment';
import { ANALYTICS_EVENT_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PaymentResult } from '../../../app/records/payment';
import type { CardEntryParams } from '../../../app/routes/payment';
import { holdOverlay } from '../../../app/store/commonActions';
import { applePayErrorCount } from '../../../app/store/featureActions';
import { getStore } from '../../../app/store/StoreHolder';
import { triggerAnalytics } from '../../../utils/analytics';
import { checkinDetails, checkinPartyDetails, nextStepKey } from '../../../utils/checkinFlow';
import { navigateToPage } from '../../../utils/navigation';
import {
  caller,
  checkBalance,
  currentState,
  FAILURES_ALLOWED,
  type PaymentOutcome,
  payer,
  type Step,
  sendPayment,
  showGeneralError,
} from '../paymentSteps';

const { APPLE_PAY, FREEDOMPAY, PAYMENT_SUMMARY } = AppConstants;

/** From the wallet's sheet to the screen that tells how the payment went. */
export async function payWithWallet(step: Step) {
  const cardData = await askWallet(step.accepted);
  // A cancelled sheet, a failed one and a closed screen all end here silently, before the overlay
  // is raised.
  if (!cardData || cardData === PAYMENT_SUMMARY.PAYMENT_CANCELLED || !step.isOpen()) return;

  const lowerOverlay = holdOverlay();
  try {
    const outcome = await countFailure(step, await charge(step, cardData));
    if (outcome === 'stopped' || !step.isOpen()) return;
    if (outcome?.status) tellOutcome(step, outcome);
    else showGeneralError();
  } finally {
    // Runs on each way out of the block, including 'stopped' and a thrown error, so the overlay
    // cannot stay up and no payment data is left for the next attempt.
    resetPaymentData();
    lowerOverlay();
  }
}

function askWallet({ data: stay, paymentSummary }: CardEntryParams) {
  const { balanceDueNow, totalStayDays, incidentalDeposit } = paymentSummary;
  const { mobilePay, merchantIdentifier } = currentState().common.selectedSettingsAction ?? {};
  const method: WalletMethod = {
    countryCode: mobilePay?.countryCode ?? '',
    currencyCode: mobilePay?.currencyCode ?? '',
    merchantIdentifier: merchantIdentifier || APPLE_PAY.MERCHANT_IDENTIFIER,
    supportedNetworks: mobilePay?.supportedNetworks ?? [],
  };
  // Missing amounts count as 0 and missing texts as empty. The days are cut to a whole number, so
  // '3.7' becomes 3.
  const details: WalletDetails = {
    label: mobilePay?.paymentLabel ?? '',
    amount: Number(balanceDueNow ?? 0),
    dayToBeAdded: Math.trunc(Number(totalStayDays ?? 0)),
    deferredPaymentDescription: mobilePay?.deferredPaymentLabel ?? '',
    deferredAmount: Number(incidentalDeposit ?? 0),
    deferredManagementUrl: mobilePay?.deferredManagementUrl ?? '',
  };
  triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_PAYMENT_SUMMARY_APPLE_PAY, {
    reservation_details: checkinPartyDetails(stay),
  });
  // The catch turns a rejected sheet into undefined, which `payWithWallet` treats as no card data.
  // The promise is not awaited here, so the event below is sent while the sheet is still pending.
  const result = showWalletSheet(method, details).catch((error) => console.log(error));
  triggerAnalytics(ANALYTICS_EVENT_NAME.APPLE_PAY_INITIATED, { reservation_details: checkinDetails(stay) });
  return result;
}

/** Session, key, payment; always with the first processor. Null when a request failed. */
async function charge(step: Step, cardData: unknown): Promise<PaymentOutcome> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  // The connection is checked first and the screen second, so a screen closed during the check is
  // noticed too.
  const mayGoOn = async () => (await dispatch(checkConnection())) && step.isOpen();

  if (!(await mayGoOn())) return 'stopped';
  await dispatch(fetchApplePayInit(token));
  // The state is read anew after each awaited request; a copy taken earlier would not contain the
  // answer.
  const sessionKey = currentState().checkin.applePayInitData?.accessToken;
  if (!sessionKey) return null;

  await dispatch(getPaymentKey(token, cardData, sessionKey, true, logSuccess));
  const keyAnswer = currentState().checkin.paymentKeyData;
  if (!keyAnswer) return null;

  if (!(await mayGoOn())) return 'stopped';
  // Without a key the processor refuses, and that counts as a failed payment.
  const charged = { ...payer(step.accepted), sessionKey, paymentKey: keyAnswer.paymentKeys?.[0] };
  return sendPayment(step, createCardPayment(charged, true), { isApplePay: true });
}

/**
 * Counts a failed payment. One more than `FAILURES_ALLOWED` ends the check-in, unless the stay turns out to be paid.
 */
async function countFailure(step: Step, outcome: PaymentOutcome): Promise<PaymentOutcome> {
  // Only a real refusal counts. Stopped attempts, failed requests without a status and successes
  // pass through unchanged.
  if (outcome === 'stopped' || !outcome?.status || outcome.status === 'success' || !step.isOpen())
    return outcome;
  const earlier = currentState().checkin.applePayErrorCount;
  getStore().dispatch(applePayErrorCount(earlier + 1));
  // `earlier` excludes the present failure. If the limit were 2, the first and second failures
  // would see 0 and 1 and keep their outcome, and the third would see 2 and have the balance
  // checked. Any answer but 'stands' then replaces the outcome.
  const balance = earlier >= FAILURES_ALLOWED ? await checkBalance(step, true) : 'stands';
  return balance === 'stands' ? outcome : balance;
}

function tellOutcome({ route, navigation, accepted }: Step, result: PaymentResult) {
  // Later spreads win, so the accepted values override fields of the same name in the result. The
  // payment type is added on success only.
  const params = {
    ...result,
    ...accepted,
    ...(result.status === 'success' && { paymentType: FREEDOMPAY.AP }),
  };
  navigateToPage(navigation, 'payment_confirmation_screen', params, false, nextStepKey(route));
}

/**
 * `charge` takes whatever the store holds as the answer to its own request, so old answers must
 * not remain. The failure count is not among these, because it has to add up over several
 * attempts.
 */
function resetPaymentData() {
  const setters = [
    initApplePay,
    paymentKey,
    freedompayCCPayment,
    freedompayFailure,
    shift4CreditCardPay,
    shift4payFailure,
  ];
  for (const set of setters) getStore().dispatch(set(null));
}
