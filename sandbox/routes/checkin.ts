/*
 * Answers the questions and commands around taking a room, and the identity checks that go with
 * it. Validation reports whether a stay may be checked in; the two check-in commands share
 * checkIn, which hands the change of the record to resort.awaitReads instead of making it at once.
 * A proven identity ends up in resort.idsOnFile, which the check for an ID on file reads back.
 */
import { endpointRoutes } from '../endpoints.ts';
import { json, type Routes } from '../frame.ts';
import { at, type Booking, isSameName, resort, type Stay } from '../resort.ts';
import { UNPROVEN } from './identityCheck.ts';

const refuse = (message: string) => json({ status: 'error', message });

/** The desk takes its time: the app sees the guest in house when it looks for the second time. */
function checkIn({ playerId, record }: Booking<Stay>) {
  resort.awaitReads(playerId, 2, () => {
    record.status = 'INHOUSE';
    // A room number that the record has already is kept; 1207 fills in where there is none.
    record.room_number ||= '1207';
  });
}

/** From the question whether a guest may check in to the room that they get. */
export const checkinRoutes: Routes = endpointRoutes({
  CHECKIN_VALIDATION: ({ query }) => {
    const booking = resort.findStay(query.reservationId);
    if (booking?.playerId !== query.playerId) return refuse('Unknown reservation');
    const { siteCode, record } = booking;
    // A queued stay is answered before its status is looked at: its room is not ready, whatever
    // the date.
    if (record.checkin_queued) return json({ isCheckinAble: false, status: 'roomIsNotReady' });
    const isExpected = record.status === 'RESERVED' || record.status === 'ROOM_IS_READY';
    // Both are date texts with the largest unit first, so they compare as text. A check-in at
    // 15:00 today is below 23:59 and passes, as does an earlier day; tomorrow does not.
    const isCheckinAble = isExpected && record.check_in_date <= at(siteCode, 0, '23:59');
    return json({
      isCheckinAble,
      // A guest who is in house, or has left, has no room to take.
      roomNumber: (isExpected && record.room_number) || undefined,
      roomStatus: 'INSPECTED',
      status: 'success',
    });
  },
  CHECKIN_RESERVATION: (request) => {
    const { playerId, reservationId } = request.json<{ playerId: string; reservationId: string }>();
    const booking = resort.findStay(reservationId);
    if (booking?.playerId !== playerId) return json({ success: false, message: 'Unknown reservation' });
    if (booking.record.checkin_queued) {
      return json({ success: false, checkinResponse: { status: 'roomIsNotReady' } });
    }
    checkIn(booking);
    return json({ success: true, checkinResponse: { status: 'success' } });
  },
  UPDATE_RESERVATION_CHECKIN: (request) => {
    const { confirmationId, roomNumber } = request.json<{ confirmationId: string; roomNumber: string }>();
    const booking = resort.findStay(confirmationId);
    if (!booking || !roomNumber) return refuse('Unknown reservation or room');
    // The number has to be set before checkIn, which keeps one that is there.
    booking.record.room_number = roomNumber;
    checkIn(booking);
    return json({ status: 'success' });
  },

  SITECORE_CHECK_ID_ON_FILE: ({ query }) =>
    json({ isVerified: resort.idsOnFile.includes(query.playerId), status: 'success' }),
  SITECORE_CHECK_ID_MATCH: (request) => {
    const { firstName, lastName, playerId } = request.json<Record<string, string>>();
    const guest = resort.guests.find((one) => one.playerId === playerId);
    const isVerified = isSameName(firstName, guest?.firstName) && isSameName(lastName, guest?.lastName);
    return json({ isVerified, status: 'success' });
  },
  SITECORE_IDME_IDENTITY_VERIFICATION: ({ query }) => {
    const guest = resort.guests.find(({ playerId }) => playerId === query.playerId);
    if (!guest || !query.code || !URL.canParse(query.callbackUri)) return refuse('The code is not valid');
    // A check that proved nothing still answers with success, but with both flags false, and the
    // guest's ID does not go on file.
    if (query.code.startsWith(UNPROVEN)) {
      const headers = { isVerified: false, isAgeVerified: false };
      return json({ headers, body: { option: query.method }, status: 'success' });
    }
    // From here on SITECORE_CHECK_ID_ON_FILE finds this guest. A repeated check adds the id once
    // more, which makes no difference to that lookup.
    resort.idsOnFile.push(guest.playerId);
    return json({
      headers: { isVerified: true, isAgeVerified: true },
      body: {
        first_name: guest.firstName,
        last_name: guest.lastName,
        email: guest.email,
        phone: guest.phone,
        birth_date: guest.dateOfBirth,
        address: guest.address.address1,
        city: guest.address.city,
        state: guest.address.stateProvince,
        zip: guest.address.postalCode,
        country: 'US',
        option: query.method,
      },
      status: 'success',
    });
  },
});
