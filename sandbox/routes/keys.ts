import { grantIdOf, userIdOf } from '../access/grants.ts';
import { openSession } from '../access/sessions.ts';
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
    return json({
      ...openSession(booking.playerId),
      accessGrantId: grantIdOf(booking),
      userId: userIdOf(booking.playerId),
      status: 'success',
    });
  },
  BARCODE_CONTENT: ({ query }) =>
    resort.findStay(query.reservationId)
      ? json({ barcodeContent: `${query.hotelCode}*${query.reservationId}`, status: 'success' })
      : json({ status: 'error', message: 'Unknown reservation' }),
});
