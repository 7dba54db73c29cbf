import { endpointRoutes } from '../endpoints.ts';
import { json, type SandboxRequest } from '../frame.ts';
import { type Booking, isSameName, resort, type Stay } from '../resort.ts';

const holderOf = ({ playerId, bookedBy }: Booking<Stay>) =>
  bookedBy ?? resort.guests.find((guest) => guest.playerId === playerId);

const isNumbered = ({ record }: Booking<Stay>, number: string) =>
  [record.confirmation_id, record.external_reservation_id].includes(number);

/** By confirmation number and last name, or by the guest's names and the days of the stay. */
function find({ query }: SandboxRequest) {
  const found = resort.stays.filter((booking) => {
    const { record, siteCode } = booking;
    const holder = holderOf(booking);
    if (siteCode !== query.siteCode || !holder || !isSameName(holder.lastName, query.lastName)) return false;
    if (query.confirmationId) return isNumbered(booking, query.confirmationId);
    return (
      isSameName(holder.firstName, query.firstName) &&
      record.check_in_date.startsWith(query.checkinDate) &&
      record.check_out_date.startsWith(query.checkoutDate)
    );
  });
  const results = found.map(({ record }) => ({
    itineraryItemID: record.reservation_id,
    itinStatus: record.status,
    confirmationId: record.confirmation_id,
    extReservationID: record.external_reservation_id,
    startDate: record.check_in_date,
  }));
  return json({ status: 'success', results });
}

type ParkingTicket = { playerId: number; reservationId: number; parkingTicket: string };

export const itineraryRoutes = endpointRoutes({
  SITECORE_FIND_RESERVATION: find,

  PATCH_ITINERARY: (request) => {
    const { playerId, confirmationId } = request.json<{ playerId: string; confirmationId: string }>();
    const booking = resort.stays.find((one) => isNumbered(one, confirmationId));
    if (!booking) return json({ message: 'No such reservation' }, 404);
    if (booking.playerId && booking.playerId !== playerId)
      return json({ message: 'The reservation belongs to an account' }, 409);
    booking.playerId = playerId;
    return json({ success: true, status: 'success' });
  },

  PAID_PARKING: (request) => {
    const { playerId, reservationId, parkingTicket } = request.json<ParkingTicket>();
    const stay = resort.stays.find(
      (one) => one.playerId === String(playerId) && one.record.reservation_id === String(reservationId),
    );
    if (!stay || !/^\d{8,9}$/.test(parkingTicket)) return json({ success: false });
    const tickets = new Set(stay.record.parkingTicket.split(',').filter(Boolean));
    stay.record.parkingTicket = [...tickets.add(parkingTicket)].join(',');
    return json({ success: true });
  },
});
