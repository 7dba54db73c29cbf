/*
 * Checks the summary rules as tables of input and expected output: which responses count as a
 * bill, how the reservation total is written, which rows are listed, and how a single line reads.
 * The functions are pure, so the cases share no state and can run in any order.
 */
import type { PaymentSummary } from '../../app/records/payment';
import { isSummaryUsable, lineCharge, lineLabel, reservationTotalText, summaryRows } from './summaryRules';

// The two booleans are the results for SVR and MCR. A zero or an empty field fails only at SVR,
// which wants every value truthy; an empty array is truthy and passes. "1,234.56" fails at both,
// since parseFloat reads 1 and Number reads NaN.
it.each<[object, boolean, boolean]>([
  [{ resortFeeTax: '0.00', addOns: [] }, true, true],
  [{ totalAmount: '200.00', resortFeeTax: '' }, false, true],
  [{ totalAmount: '200.00', totalStayDays: 0 }, false, true],
  [{ totalAmount: '200.00', addOns: null }, false, true],
  [{ totalAmount: '200.00', status: 'error' }, false, false],
  [{ totalAmount: '200.00', status: 'failure' }, false, false],
  [{ totalAmount: '200.00', balanceDueNow: '' }, false, true],
  [{ totalAmount: '200.00', balanceDueNow: 'N/A' }, false, false],
  [{ totalAmount: '200.00', balanceDueNow: '1,234.56' }, false, false],
  [{ room: [{ charge: 'COMPLIMENTARY' }] }, true, true],
  [{ message: 'Out of order', code: 500 }, false, false],
  [{ balanceDueNow: '', totalAmount: '', room: [], totalStayDays: 2 }, false, false],
])('can use %j at the first property: %s, at the second: %s', (summary, first, second) => {
  expect(['SVR', 'MCR'].map((siteCode) => isSummaryUsable(summary, siteCode))).toEqual([first, second]);
});

/**
 * Nights whose charges are among the free ones, so alone they total 0.00 despite a
 * `totalReservation` of 99.00.
 */
const free = [{ charge: 'COMPLIMENTARY' }, { charge: 'PREPAID' }];

it.each<[PaymentSummary, string]>([
  [{ room: free }, '$0.00'],
  [{ room: free, addOns: [{ charge: '38.00' }] }, '$99.00'],
  [{ room: [...free, { charge: '1.00' }] }, '$99.00'],
  [{ room: [{ charge: '1.00' }], currency: undefined }, '-'],
  [{ room: [], addOns: [{ charge: '38.00' }] }, '$0.00'],
])('totals %j as %s', (summary, text) => {
  // The case is spread last, so an explicit `currency: undefined` replaces the dollar sign and
  // gives "-".
  expect(reservationTotalText({ currency: '$', totalReservation: '99.00', ...summary })).toBe(text);
});

// Other charges of "0.00" drop out, but resort fees of "0.00" stay, because the filter only
// removes empty amounts.
it.each<[PaymentSummary, string[]]>([
  [{ fixedCharges: '0.00', resortFees: '0.00', resortFeeTax: '' }, ['Resort Fees €0.00']],
  [{ fixedCharges: '5.00', balanceDueNow: '-25.00' }, ['Other Charges €5.00', 'Balance Due Now -$25.00']],
  [{ advancedPayment: '100.00' }, ['Reservation Deposit Paid -€100.00']],
  [{ advancedPayment: '0.00' }, ['Reservation Deposit Paid €0.00']],
  [{ incidentalDeposit: 'WAIVED', resortFees: null as never }, ['Incidental Deposit Hold WAIVED']],
])('lists %j', (summary, rows) => {
  expect(summaryRows({ currency: '€', ...summary }).map(({ title, text }) => `${title} ${text}`)).toEqual(
    rows,
  );
});

// 23:30 at -11:00 is already March 2 in UTC, yet the line keeps the date as written.
it.each([
  [{ date: '2026-03-01', charge: '189.00' }, 'March 1 $189.00'],
  [{ date: '2026-03-01T23:30:00-11:00', charge: '-10.00' }, 'March 1 $-10.00'],
  [{ date: '2026-03-01T00:00:00Z', charge: 'comp' }, 'March 1 COMP'],
  [{ description: 'Flowers' }, 'Flowers '],
])('writes the line %j', (line, text) => {
  expect(`${lineLabel(line)} ${lineCharge(line, '$')}`).toBe(text);
});
