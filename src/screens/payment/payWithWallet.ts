/*
 * Takes a payment through the device's wallet: it shows the sheet, trades the card data for a
 * session key and a payment key, charges, and then opens the confirmation or ends the check-in.
 * The requests leave their answers in the store, where the next step reads them, so their order is
 * fixed. A cancelled sheet or a closed screen ends the run without a message.
 */
import { showWalletSheet } from '../../../platform/wallet';
import type { WalletDetails, WalletMethod } from '../../../platform/wallet/types';
import { checkConnection } from '../../actions/common';
import {
  applePayErrorCount,
  createCardPayment,
  fetchApplePayInit,
  freedompayCCPayment,
  freedompayFailure,
  getPaymentKey,
  initApplePay,
  paymentKey,
  shift4CreditCardPay,
  shift4payFailure,
} from '../../actions/payment';
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { PaymentResult, PaymentSummary } from '../../app/records/payment';
import type { CheckinStay, PaymentConfirmationParams } from '../../app/routes/payment';
import { holdOverlay } from '../../app/store/commonActions';
import { getStore } from '../../app/store/StoreHolder';
import { triggerAnalytics } from '../../utils/analytics';
import { checkinDetails, checkinPartyDetails, nextStepKey } from '../../utils/checkinFlow';
import { navigateToPage } from '../../utils/navigation';
import {
  caller,
  currentState,
  endCheckinUnpaid,
  FAILURES_ALLOWED,
  payer,
  type Step,
  sendPayment,
  showGeneralError,
} from './paymentSteps';

const { APPLE_PAY, FREEDOMPAY, PAYMENT_SUMMARY } = AppConstants;

type Accepted = CheckinStay & { paymentSummary: PaymentSummary };

/** From the wallet's sheet to the screen that tells how the payment went. */
export async function payWithWallet(step: Step, accepted: Accepted, isOpen: () => boolean) {
  const cardData = await askWallet(accepted.paymentSummary);
  // Undefined means that the sheet failed, since askWallet turns its error into that; it ends the
  // run just as a cancel does. Nothing has been stored or covered yet, so leaving before the try
  // block needs no cleanup.
  if (!cardData || cardData === PAYMENT_SUMMARY.PAYMENT_CANCELLED || !isOpen()) return;

  const lowerOverlay = holdOverlay();
  try {
    const answer = await charge(cardData, accepted.paymentSummary, isOpen);
    // Must come before the status test: "stopped" is a string without a status and would otherwise
    // bring up the general error.
    if (answer === 'stopped' || !isOpen()) return;
    // The accepted stay and summary are spread last, so they win over fields of the same name in
    // the answer.
    if (answer?.status) await tellOutcome(step, { ...answer, ...accepted });
    else showGeneralError();
  } finally {
    // Runs on each way out of the try block, a thrown error included, so neither the overlay nor
    // this try's keys outlast it.
    resetPaymentData();
    lowerOverlay();
  }
}

function askWallet({ balanceDueNow, totalStayDays, incidentalDeposit }: PaymentSummary) {
  const { mobilePay, merchantIdentifier } = currentState().common.selectedSettingsAction ?? {};
  const method: WalletMethod = {
    countryCode: mobilePay?.countryCode ?? '',
    currencyCode: mobilePay?.currencyCode ?? '',
    merchantIdentifier: merchantIdentifier || APPLE_PAY.MERCHANT_IDENTIFIER,
    supportedNetworks: mobilePay?.supportedNetworks ?? [],
  };
  // Missing amounts become 0. The number of days loses its fraction, so "2.7" gives 2.
  const details: WalletDetails = {
    label: mobilePay?.paymentLabel ?? '',
    amount: Number(balanceDueNow ?? 0),
    dayToBeAdded: Math.trunc(Number(totalStayDays ?? 0)),
    deferredPaymentDescription: mobilePay?.deferredPaymentLabel ?? '',
    deferredAmount: Number(incidentalDeposit ?? 0),
    deferredManagementUrl: mobilePay?.deferredManagementUrl ?? '',
  };
  triggerAnalytics(ANALYTICS_EVENT_NAME.CHECKIN_PAYMENT_SUMMARY_APPLE_PAY, {
    reservation_details: checkinPartyDetails(),
  });
  // Not awaited here, so the next event is sent without waiting for the guest to finish with the
  // sheet.
  const result = showWalletSheet(method, details).catch((error) => console.log(error));
  triggerAnalytics(ANALYTICS_EVENT_NAME.APPLE_PAY_INITIATED, { reservation_details: checkinDetails() });
  return result;
}

/** Session, key, payment; always with the first processor. Null when a request failed. */
async function charge(
  cardData: unknown,
  summary: PaymentSummary,
  isOpen: () => boolean,
): Promise<PaymentResult | null | 'stopped'> {
  const { dispatch } = getStore();
  const { token, logSuccess } = caller();
  // The screen is asked after the connection check has resolved, which also covers a guest who
  // leaves during that check.
  const mayGoOn = async () => (await dispatch(checkConnection())) && isOpen();

  if (!(await mayGoOn())) return 'stopped';
  await dispatch(fetchApplePayInit(token));
  const sessionKey = currentState().checkin.applePayInitData?.accessToken;
  if (!sessionKey) return null;

  await dispatch(getPaymentKey(token, cardData, sessionKey, true, logSuccess));
  const keyAnswer = currentState().checkin.paymentKeyData;
  if (!keyAnswer) return null;

  // Two requests have passed since the first check, so connection and screen are checked again
  // before money is involved.
  if (!(await mayGoOn())) return 'stopped';
  // Without a key the processor refuses, and that counts as a failed payment.
  const charged = { ...payer(), summary, sessionKey, paymentKey: keyAnswer.paymentKeys?.[0] };
  return sendPayment(createCardPayment(charged, true), { isApplePay: true });
}

async function tellOutcome(step: Step, outcome: PaymentConfirmationParams) {
  const confirm = (params: PaymentConfirmationParams) =>
    navigateToPage(step.navigation, 'payment_confirmation_screen', params, false, nextStepKey(step.route));
  // The payment type makes reportPayment name Apple Pay as the source.
  if (outcome.status === 'success') return confirm({ ...outcome, paymentType: FREEDOMPAY.AP });

  // Read before it is raised. With 2 failures allowed and a count from 0, the first and second
  // failure (0 and 1) open the confirmation, and the third (2) ends the check-in.
  const failures = currentState().checkin.applePayErrorCount;
  getStore().dispatch(applePayErrorCount(failures + 1));
  if (failures >= FAILURES_ALLOWED) await endCheckinUnpaid(step);
  else confirm(outcome);
}

function resetPaymentData() {
  // The count of failures is not in this list, since it has to add up over several tries.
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
