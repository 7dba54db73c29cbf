/*
 * Serves the two steps of a booking under one address: GET shows the chosen room, dates and guest,
 * and POST books them. The form has no action, so it posts back to the same URL, and both steps
 * derive site, room, dates and guest from the same query and cookies. Unusable choices of room or
 * date fall back to defaults instead of failing.
 */
import { randomUUID } from 'node:crypto';
import { packageOffers } from '../content/packages.ts';
import { roomOffers } from '../content/rooms.ts';
import type { Answer, Routes, SandboxRequest } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { at, propertyIds, resort, type SiteCode } from '../resort.ts';
import { webPage } from '../webPage.ts';

const cookieOf = ({ headers }: SandboxRequest, name: string) =>
  headers.cookie?.split(`${name}=`)[1]?.split(';')[0];

/** The engine identifies the guest by a cookie, or by an offer link's `paramkey`. Both arrive encrypted. */
function guestOf(request: SandboxRequest) {
  // An offer link's key goes before the cookie. The value is read as the hex form of a query
  // string such as playerid=70000003&key=any; with neither present, no player id results and the
  // guest is undefined.
  const secret = request.query.paramkey ?? cookieOf(request, 'Solmere.Mobile.RoomBooking') ?? '';
  const text = new URLSearchParams(Buffer.from(secret, 'hex').toString());
  const playerId = text.get('playerid') ?? text.get('solmereid');
  return resort.guests.find((one) => one.playerId === playerId);
}

const siteCodeOf = ({ query }: SandboxRequest): SiteCode =>
  query.propertyID === propertyIds.MCR ? 'MCR' : 'SVR';

function roomOf(request: SandboxRequest) {
  const offers = roomOffers(siteCodeOf(request));
  // An unknown or missing room code selects the site's first offer.
  return offers.find(({ code }) => code === request.query.room) ?? offers[0];
}

const dayLength = 24 * 60 * 60 * 1000;

/** How many days from today a date like "1/5/2026" is at the property. */
function daysUntil(siteCode: SiteCode, date: string | undefined, otherwise: number) {
  // A missing date leaves the three parts undefined, Date.UTC then gives NaN, and the fallback is
  // returned.
  const [month, day, year] = date?.split('/').map(Number) ?? [];
  // The property's local midnight is read as if it were UTC, like the date below, so clock changes
  // cannot shift the count. With today at 2026-06-10, 6/12/2026 gives 2.
  const today = Date.parse(`${at(siteCode, 0, '00:00')}Z`);
  const days = Math.round((Date.UTC(year, month - 1, day) - today) / dayLength);
  return Number.isNaN(days) ? otherwise : days;
}

const datesOf = (request: SandboxRequest): [number, number] => {
  const from = daysUntil(siteCodeOf(request), request.query.checkin, 1);
  // A stay has at least one night: with from at 2, a checkout on the same day also gives 2 and is
  // raised to 3. Without a checkout date it lasts two nights.
  return [from, Math.max(from + 1, daysUntil(siteCodeOf(request), request.query.checkout, from + 2))];
};

const dateText = (date: string) =>
  new Date(date).toLocaleDateString('en-US', { weekday: 'short', month: 'long', day: 'numeric' });

const rows = (values: Record<string, string>) =>
  `<dl>${Object.entries(values)
    .map(([name, value]) => `<dt>${name}</dt><dd>${escapeHtml(value)}</dd>`)
    .join('')}</dl>`;

const nameFields = `<div class="pair">
  <label>First name<input name="firstName" value="Jane" required></label>
  <label>Last name<input name="lastName" value="Doe" required></label></div>`;

function choice(request: SandboxRequest): Answer {
  const { query } = request;
  const guest = guestOf(request);
  const room = roomOf(request);
  const offer = packageOffers(siteCodeOf(request)).find(({ slug }) => slug === `offers/${query.offer}`);
  const [from, to] = datesOf(request).map((days) => dateText(at(siteCodeOf(request), days, '12:00')));
  const greeting = guest
    ? `<p>Member rates for ${escapeHtml(guest.firstName)} are included.</p>`
    : '<p>Members stay for less.</p><a href="/identity/account/login">Sign in for member rates</a>';
  // The order of the keys is the order of the rows; without a matching offer the spread adds no
  // Package row.
  const details = {
    ...(offer && { Package: offer.title }),
    Room: room.title,
    Arrival: from,
    Departure: to,
    Rooms: query.rooms ?? '1',
    Adults: query.adults ?? '2',
  };
  return {
    ...webPage(
      'Book your room',
      (offer ?? room).picture,
      `${greeting}${rows(details)}<form method="post">${guest ? '' : nameFields}
        <button class="first">Book this room</button></form>`,
    ),
    headers: {
      'set-cookie': `ASP.NET_SessionId=${cookieOf(request, 'ASP.NET_SessionId') ?? randomUUID()}; Path=/; HttpOnly`,
    },
  };
}

/** The stay is in the app as soon as the guest is back; without an account it is found by its number. */
function book(request: SandboxRequest): Answer {
  const guest = guestOf(request);
  const form = request.form();
  // The form's names are used for a guest without an account, which is when choice shows those
  // fields.
  const bookedBy = guest ?? { firstName: form.get('firstName') ?? '', lastName: form.get('lastName') ?? '' };
  const { code, title, picture } = roomOf(request);
  const room = { room_code: code, room_name: title };
  const stay = resort.book(guest?.playerId ?? '', siteCodeOf(request), datesOf(request), room, bookedBy);
  const details = {
    Room: stay.room_name,
    Arrival: dateText(stay.check_in_date),
    Departure: dateText(stay.check_out_date),
    Confirmation: stay.external_reservation_id ?? stay.confirmation_id,
  };
  return webPage(
    'Your room is booked',
    picture,
    `<p>We look forward to you, ${escapeHtml(bookedBy.firstName)}.</p>${rows(details)}`,
  );
}

/** The booking engine, where guests choose and book their rooms. */
export const bookingRoutes: Routes = { 'GET /booking/*': choice, 'POST /booking/*': book };
