import { randomUUID } from 'node:crypto';
import { type Answer, page, type Routes, type SandboxRequest } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { resort } from '../resort.ts';

const style = `
  * { box-sizing: border-box }
  body { margin: 0; background: #FFFDF9; color: #3E1D0B; font: 17px/1.6 system-ui, sans-serif }
  img { display: block; width: 100%; height: 220px; object-fit: cover }
  main { max-width: 640px; margin: 0 auto; padding: 28px 24px 48px }
  h1 { margin: 0 0 12px; font: 32px/1.2 Georgia, 'Times New Roman', serif }
  p { margin: 0 0 16px; color: #5A3A27 }
  a, button { display: block; width: 100%; margin: 12px 0; padding: 14px; border: 1px solid #006F62; border-radius: 2px;
    background: none; color: #006F62; font: 600 16px system-ui, sans-serif; text-align: center; text-decoration: none;
    cursor: pointer }
  .first { background: #006F62; color: #FFF }
  dl { display: grid; grid-template-columns: auto auto; gap: 10px; margin: 0 0 20px; padding: 16px 0;
    border: solid #E3DED7; border-width: 1px 0 }
  dd { margin: 0; text-align: right }`;

/** A web view on a phone brings this object along; in a browser's frame the page has to. */
const bridge =
  "window.ReactNativeWebView ??= { postMessage: (text) => parent.postMessage({ webPage: text }, '*') }";

const webPage = (title: string, picture: string, content: string) =>
  page(`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${style}</style>
<script>${bridge}</script>
${picture && `<img src="/assets/pages/${picture}.jpg" alt="">`}
<main><h1>${title}</h1>${content}</main>
</html>`);

const cookieOf = ({ headers }: SandboxRequest, name: string) =>
  headers.cookie?.split(`${name}=`)[1]?.split(';')[0];

const booking = '/booking/ibe/index.aspx';

/** Rooms are booked here. The engine knows the guest by a cookie that the app has had encrypted. */
function bookingPage(request: SandboxRequest): Answer {
  const { query } = request;
  const guestText = Buffer.from(cookieOf(request, 'Solmere.Mobile.RoomBooking') ?? '', 'hex').toString();
  const playerId = new URLSearchParams(guestText).get('playerid');
  const guest = resort.guests.find((one) => one.playerId === playerId);
  const session = cookieOf(request, 'ASP.NET_SessionId') ?? randomUUID();
  const rows = Object.entries({
    Arrival: query.checkin ?? 'Tomorrow',
    Departure: query.checkout ?? 'In three days',
    Rooms: query.rooms ?? '1',
    Adults: query.adults ?? '2',
  }).map(([name, value]) => `<dt>${name}</dt><dd>${escapeHtml(value)}</dd>`);
  const greeting = guest
    ? `<p>Member rates for ${escapeHtml(guest.firstName)} are included.</p>`
    : '<p>Members stay for less.</p><a href="/identity/account/login">Sign in for member rates</a>';
  return {
    ...webPage(
      'Choose your room',
      'room-suite',
      `${greeting}<dl>${rows.join('')}</dl><a class="first" href="${booking}?step=booked">Book the Garden Suite</a>`,
    ),
    headers: { 'set-cookie': `ASP.NET_SessionId=${session}; Path=/` },
  };
}

/** Every document is right, and the guest may refuse to show one. */
function identityCheck({ query }: SandboxRequest): Answer {
  const back = (outcome: Record<string, string>) =>
    escapeHtml(`${query.redirect_uri}?${new URLSearchParams(outcome)}`);
  return webPage(
    'Confirm your identity',
    '',
    `<p>A photo of your document and one of your face, and you are done.</p>
     <a class="first" href="${back({ code: randomUUID() })}">Show my passport</a>
     <a href="${back({ error: 'access_denied' })}">Do not share</a>`,
  );
}

/** The page between an address that is for the app and the app, which takes over. */
const returnPage = () => webPage('Back to the app', '', '<p>One moment, please.</p>');

const rooms = `<a class="first" href="${booking}">Choose a room</a>`;

const sitePages: Record<string, [title: string, picture: string, content: string]> = {
  '/site': ['Welcome', 'resort-tower', '<p>Rooms with a view, good kitchens and quiet gardens.</p>'],
  '/site/about-us': ['About Us', 'garden', '<p>Two resorts, run by people who like guests.</p>'],
  '/site/hotel-information': ['Hotel Information', 'lounge', '<p>The desk is open day and night.</p>'],
  '/site/hotel-information/hotel-and-rooms': ['Hotel and Rooms', 'room', '<p>Rooms are ready at three.</p>'],
  '/site/privacy-policy': ['Privacy Policy', '', '<p>What you tell us stays with us.</p>'],
  '/site/accessibility-policy': ['Accessibility Policy', '', '<p>Every door opens for everyone.</p>'],
  '/site/promotion-terms': ['Promotion Terms', '', '<p>One prize a day for each member.</p>'],
  '/site/terms/tc/index.cfm': ['Terms', '', '<p>Be kind, and pay at the end.</p>'],
  '/site/poker': ['Poker Room', 'slots', '<p>Live games from noon on.</p>'],
  '/site/magazine/digital-editions/': ['The Magazine', 'sea', '<p>This season: the sea in winter.</p>'],
  '/site/rewards-shop': ['Rewards Shop', 'shops', '<p>Robes, candles and towels for your points.</p>'],
  '/site/air-and-hotel': ['Air & Hotel', 'sea', `<p>Fly in and stay, in one booking.</p>${rooms}`],
  '/site/documents/redemption-list.pdf': ['Redemption List', '', '<p>Dining, spa, shows and shops.</p>'],
};

const ticket = (title: string) => (request: SandboxRequest) =>
  webPage(title, 'shows', `<p>Number ${escapeHtml(request.params.id)}, two seats in row 4.</p>`);

/** A promotion's game. It tells its own window when the guest has played enough. */
const game = () =>
  webPage(
    'Daily Spin',
    '',
    `<p>You won a breakfast for two.</p>
     <button class="first" onclick="postMessage({ event: 'ROUTE', action: 'GoBack' })">Done</button>`,
  );

/** Pages that the app shows in its web view or hands to the phone's browser. */
export const pageRoutes: Routes = {
  [`GET ${booking}`]: bookingPage,
  'GET /identity-check/oauth/authorize': identityCheck,
  'GET /identity/account/login': returnPage,
  'GET /idme': returnPage,
  'GET /site/tickets/event/{id}': ticket('Tickets'),
  'GET /site/tickets/order/{id}': ticket('Your Order'),
  'POST /promotions/content/launch/promotions/{id}': game,
  ...Object.fromEntries(
    Object.entries(sitePages).map(([path, texts]) => [`GET ${path}`, () => webPage(...texts)]),
  ),
};
