import { AppConstants } from '../../app/constants/AppConstants';
import type { PaymentLine, PaymentSummary } from '../../app/records/payment';
import { moment } from '../../utils/moment';

const { PROPERTY, RESERVATION_ROOM } = AppConstants;

const numberOf = (amount: string | undefined) => Number.parseFloat(amount ?? '');
/** "1,234.56" is none: the payment takes the whole text as a number. */
const isAmount = (amount: string | undefined) => numberOf(amount) === Number(amount);

const AMOUNTS = [
  'totalAmount',
  'totalReservation',
  'incidentalDeposit',
  'roomTaxes',
  'resortFees',
  'resortFeeTax',
  'addOnTaxes',
  'fixedCharges',
  'advancedPayment',
] as const;

/** A bill may leave out a balance that is nothing, but a response without any amount is no bill. */
function isBill(summary: PaymentSummary) {
  if (summary.balanceDueNow) return isAmount(summary.balanceDueNow);
  return Boolean(summary.room?.length) || AMOUNTS.some((name) => isAmount(summary[name]));
}

/** At the first property, a valid response has no empty field. */
export function isSummaryUsable(summary: PaymentSummary, siteCode: string) {
  if (summary.status === 'failure' || summary.status === 'error' || !isBill(summary)) return false;
  return siteCode !== PROPERTY.SVR.SiteCode || Object.values(summary).every(Boolean);
}

/** Whether it is known what is due: only the second property's bill leaves out a balance that is nothing. */
export const tellsBalance = (summary: PaymentSummary, siteCode: string) =>
  isAmount(summary.balanceDueNow) ||
  (siteCode !== PROPERTY.SVR.SiteCode && isSummaryUsable(summary, siteCode));

export const hasNoBalance = (summary: PaymentSummary) => numberOf(summary.balanceDueNow) === 0;

/** The resort owes the guest something, which only the desk can settle. */
export const hasNegativeBalance = ({ balanceDueNow }: PaymentSummary) => String(balanceDueNow).includes('-');

const FREE_NIGHTS: unknown[] = Object.values(RESERVATION_ROOM);

export function reservationTotalText({ currency, totalReservation, room, addOns }: PaymentSummary) {
  const costsSomething =
    room?.length && (addOns?.length || room.some(({ charge }) => !FREE_NIGHTS.includes(charge)));
  if (!costsSomething) return `${currency ?? ''}0.00`;
  return currency && totalReservation ? currency + totalReservation : '-';
}

/** A negative amount is in dollars, whatever the currency. */
export function amountText(amount: string | undefined, currency: string | undefined) {
  const text = String(amount ?? '');
  if (text.includes('-')) return text.replace('-', '-$');
  return Number.isNaN(numberOf(text)) ? text : (currency ?? '') + text;
}

/** A night is a day of the calendar, the same in every zone. */
export const lineLabel = ({ date, description }: PaymentLine) =>
  date ? moment.parseZone(date).format('MMMM D') : (description ?? '');

export function lineCharge({ charge }: PaymentLine, currency: string | undefined) {
  const text = String(charge ?? '');
  return text.trim() && !Number.isNaN(Number(text)) ? (currency ?? '') + text : text.toUpperCase();
}

export type SummaryRow = {
  title: string;
  amount: string;
  text: string;
  tooltipKey?: string;
  isTotal?: boolean;
  testID?: string;
};

/** The rows below the reservation total, for the amounts that the summary has. */
export function summaryRows(summary: PaymentSummary): SummaryRow[] {
  const { currency, fixedCharges, resortFees, resortFeeTax, advancedPayment } = summary;
  const row = (title: string, amount = '', more: Partial<SummaryRow> = {}) => ({
    title,
    amount,
    text: amountText(amount, currency),
    ...more,
  });
  const rows = [
    row('Other Charges', numberOf(fixedCharges) ? fixedCharges : '', {
      tooltipKey: 'OTHER_CHARGES',
      testID: 'payment_summary_other_charges',
    }),
    row('Resort Fees', resortFees, { tooltipKey: 'RESORT_FEES', testID: 'payment_summary_resort_fees' }),
    row('Resort Fee Tax', resortFeeTax, { testID: 'payment_summary_resort_fees_tax' }),
    row('Reservation Deposit Paid', advancedPayment, {
      text: amountText(advancedPayment, numberOf(advancedPayment) ? `-${currency ?? ''}` : currency),
      testID: 'payment_summary_reservation_deposit_paid',
    }),
    row('Balance Due Now', summary.balanceDueNow, {
      isTotal: true,
      testID: 'payment_summary_balance_due_now',
    }),
    row('Incidental Deposit Hold', summary.incidentalDeposit, { tooltipKey: 'INCIDENTAL_DEPOSIT' }),
  ];
  return rows.filter(({ amount }) => amount);
}
