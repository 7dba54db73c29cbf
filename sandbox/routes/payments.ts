import { randomUUID } from 'node:crypto';
import { billOf, money } from '../bill.ts';
import { endpointRoutes } from '../endpoints.ts';
import { json, type Routes, type SandboxRequest } from '../frame.ts';
import { resort } from '../resort.ts';

const refuse = (message: string) => json({ status: 'error', error: message, message });

function openSession(): string {
  const key = randomUUID();
  resort.paymentSessions.push(key);
  return key;
}

type Payment = {
  sessionKey: string;
  paymentKey: string;
  reservationId: string;
  amount: string | number;
  totalAmount: string | number;
  invoiceNumber?: string;
  expDate?: string;
};

/**
 * Charges what it is sent, as often as it is sent: a processor knows nothing of the stay's balance. The card
 * "declined" is refused.
 */
function charge({ sessionKey, paymentKey, reservationId, amount, totalAmount }: Payment) {
  if (!paymentKey) return refuse('Unknown card');
  if (!resort.paymentSessions.includes(sessionKey)) return json({ status: 'sessionKeyExpired' });
  if (paymentKey === 'declined') {
    resort.declined.push(reservationId);
    return refuse('The card was declined');
  }
  const [paid, total] = [amount, totalAmount].map((value) => Math.round(Number(value) * 100));
  const { payments, holds } = resort;
  payments[reservationId] = (payments[reservationId] ?? 0) + paid;
  holds[reservationId] = (holds[reservationId] ?? 0) + total - paid;
  return json({ status: 'success' });
}

const frameOf = ({ origin }: SandboxRequest, sessionKey: string) =>
  `<iframe src="${origin}/card-entry/freedompay?session=${sessionKey}" title="Card"></iframe>`;

/** The stay's bill, the two card processors and the wallet. A payment lowers the balance. */
export const paymentRoutes: Routes = endpointRoutes({
  PAYMENT_SUMMARY: ({ query }) => {
    const booking = resort.findStay(query.reservationId);
    if (!booking) return refuse('Unknown reservation');
    const bill = billOf(booking);
    return json({
      currency: '$',
      room: bill.dates.map((date) => ({ date, description: 'Room', charge: money(bill.nightly.room) })),
      roomTaxes: money(bill.taxes.roomTaxes),
      addOns: [{ description: 'Breakfast for two', charge: money(bill.breakfast) }],
      addOnTaxes: money(bill.taxes.addOnTaxes),
      fixedCharges: '0.00',
      resortFees: money(bill.resortFees),
      resortFeeTax: money(bill.taxes.resortFeeTax),
      totalReservation: money(bill.total),
      advancedPayment: money(bill.paid),
      balanceDueNow: money(bill.due),
      incidentalDeposit: money(bill.incidentals),
      totalAmount: money(bill.due + bill.incidentals),
      totalStayDays: bill.dates.length,
      roomBill: [],
      status: 'success',
    });
  },
  FREEDOM_PAY_INIT: (request) => {
    const sessionKey = openSession();
    return json({ iframe: frameOf(request, sessionKey), sessionKey, status: 'success' });
  },
  APPLE_PAY_INIT: () => json({ accessToken: openSession(), status: 'success' }),
  PAYMENT_KEY: (request) => {
    const { token, cardData } = request.json<{ token: string; cardData?: { card?: string } }>();
    if (!resort.paymentSessions.includes(token)) return refuse('The session has ended');
    return json({
      paymentKeys: [cardData?.card === 'declined' ? 'declined' : randomUUID()],
      status: 'success',
    });
  },
  SHIFT4_ACCESS_BLOCK: ({ origin }) =>
    json({
      accessToken: openSession(),
      accessBlock: randomUUID(),
      status: 'success',
      server: `${origin}/card-entry`,
      url: `${origin}/card-entry/vault`,
      iframeUrl: `${origin}/card-entry/shift4/`,
    }),
  FREEDOM_PAY_CREDIT_CARD_PAYMENT: (request) => charge(request.json()),
  SHIFT4_CREDIT_CARD_PAYMENT: (request) => {
    const payment = request.json<Payment>();
    const isComplete = /^[1-9]\d{9}$/.test(payment.invoiceNumber ?? '') && payment.expDate;
    return isComplete ? charge(payment) : refuse('The invoice number or the expiry date is missing');
  },
});
