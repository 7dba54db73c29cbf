/*
 * Answers with the stays, dinners and show tickets of one player at one property, taken as they
 * are from the shared resort.
 */
import { json, type Routes } from '../frame.ts';
import { type Booking, resort } from '../resort.ts';

export const reservationRoutes: Routes = {
  'GET /integration/usercontent/reservation/user/{playerId}': ({ params, query }) => {
    // Comes before the lists are built, so that a change set off by this read can be in them.
    resort.passRead(params.playerId);
    const own = <Wire>(bookings: Booking<Wire>[]) =>
      bookings
        .filter((one) => one.playerId === params.playerId && one.siteCode === query.siteCode)
        .map((one) => one.record);
    return json({
      room_reservations: own(resort.stays),
      dining_reservations: own(resort.dinners),
      entertainment_reservations: own(resort.showTickets),
      coralcard_summary_carousel: { title: '' },
    });
  },
};
