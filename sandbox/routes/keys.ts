import { randomUUID } from 'node:crypto';
import { endpointRoutes } from '../endpoints.ts';
import { json, type Routes } from '../frame.ts';
import { resort } from '../resort.ts';

/** Whether the guest of this stay may open the room with the phone. */
export function allowKey(confirmationId: string) {
  const isAllowed = resort.findStay(confirmationId)?.record.status === 'INHOUSE';
  return json({ isAllowed, errorCode: isAllowed ? undefined : 'NOT_IN_HOUSE', status: 'success' });
}

/** Keys on the phone, and the code with which a kiosk prints a card. */
export const keyRoutes: Routes = endpointRoutes({
  DIGITAL_KEY_VALIDATION: ({ query }) => allowKey(query.confirmationId),
  DIGITAL_KEY_TOKEN: ({ query }) => {
    const booking = resort.findStay(query.confirmationId);
    const guest = resort.guests.find(({ email }) => email === query.email);
    if (!booking || booking.playerId !== guest?.playerId) {
      return json({ status: 'error', message: 'No stay of this guest' });
    }
    // The phone makes its key with this token; the reservations then tell of it.
    resort.awaitReads(booking.playerId, 2, () => {
      booking.record.digital_key_status = 'ISSUED';
      const invited = resort.invitations.find((one) => one.confirmationId === booking.record.confirmation_id);
      if (invited) invited.keyStatus = 'issued';
    });
    return json({
      accessToken: randomUUID(),
      refreshToken: randomUUID(),
      expiresIn: 3600,
      accessGrantId: `grant-${booking.record.reservation_id}`,
      userId: `holder-${booking.playerId}`,
      status: 'success',
    });
  },
  BARCODE_CONTENT: ({ query }) =>
    resort.findStay(query.reservationId)
      ? json({ barcodeContent: `${query.hotelCode}*${query.reservationId}`, status: 'success' })
      : json({ status: 'error', message: 'Unknown reservation' }),
});
