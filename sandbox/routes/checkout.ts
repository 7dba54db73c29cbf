/*
 * Ends a stay and lists its bill, both from the booking that resort.findStay returns. Checking out
 * changes the status from INHOUSE to CHECKEDOUT, and the bill can be read before and after that.
 */
import { billOf, money } from '../bill.ts';
import { endpointRoutes } from '../endpoints.ts';
import { json, type Routes } from '../frame.ts';
import { resort } from '../resort.ts';

/** The end of a stay and its bill. */
export const checkoutRoutes: Routes = endpointRoutes({
  VALIDATE_CHECKOUT: ({ query }) => {
    const isCheckoutAble = resort.findStay(query.reservationId)?.record.status === 'INHOUSE';
    return json({ isCheckoutAble, status: isCheckoutAble ? 'success' : 'error' });
  },
  CHECKOUT: (request) => {
    const { confirmationId, email } = request.json<{ confirmationId: string; email: string }>();
    const record = resort.findStay(confirmationId)?.record;
    // Comes before the next test, so a repeated checkout gets its own answer and not an error.
    if (record?.status === 'CHECKEDOUT') return json({ status: 'alreadyCheckout' });
    if (record?.status !== 'INHOUSE' || !email) return json({ status: 'error', message: 'Not in house' });
    record.status = 'CHECKEDOUT';
    return json({ status: 'success' });
  },
  BILLING_DETAILS: ({ query }) => {
    const booking = resort.findStay(query.reservationId ?? query.confirmationId);
    if (!booking || booking.record.status === 'RESERVED') return json({ message: 'No Folio Records Found' });
    const { dates, nightly, breakfast, taxes, total, paid, due } = billOf(booking);
    const line = (date: string, description: string, cents: number) => ({
      date,
      description,
      charge: money(cents),
    });
    const taxTotal = taxes.roomTaxes + taxes.resortFeeTax + taxes.addOnTaxes;
    const night = (date: string) => [
      line(date, 'Room charge', nightly.room),
      line(date, 'Resort fee', nightly.resortFee),
    ];
    // Breakfast, the summed taxes and the payment stand under the first date; later dates have a
    // room charge and a resort fee. Three dates make 5 + 2 × 2 = 9 lines. The payment is negated
    // so that it counts against the charges.
    return json({
      billingDetails: [
        ...night(dates[0]),
        line(dates[0], 'Breakfast', breakfast),
        line(dates[0], 'Taxes', taxTotal),
        line(dates[0], 'Payment', -paid),
        ...dates.slice(1).flatMap(night),
      ],
      total: money(total),
      balance: money(due),
    });
  },
});
