import { randomUUID } from 'node:crypto';
import { basename, extname } from 'node:path';
import { type Routes, redirect, type SandboxRequest } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { webPage } from '../webPage.ts';

/** Shown briefly at a return URL, until the app takes over. */
const returnPage = () => webPage('Back to the app', '', '<p>One moment, please.</p>');

const rooms = '<a class="first" href="/booking/ibe/index.aspx">Book a room</a>';

const sitePages: Record<string, [title: string, picture: string, content: string]> = {
  '/site': ['Welcome', 'resort-tower', '<p>Rooms with a view, good kitchens and quiet gardens.</p>'],
  '/site/about-us': ['About Us', 'garden', '<p>Two resorts, run by people who like guests.</p>'],
  '/site/hotel-information': ['Hotel Information', 'lounge', '<p>The desk is open day and night.</p>'],
  '/site/hotel-information/hotel-and-rooms': ['Hotel and Rooms', 'room', '<p>Rooms are ready at three.</p>'],
  '/site/privacy-policy': ['Privacy Policy', '', '<p>What you tell us stays with us.</p>'],
  '/site/accessibility-policy': ['Accessibility Policy', '', '<p>Every door opens for everyone.</p>'],
  '/site/terms/booking': ['Terms of Booking', '', '<p>You can cancel until the day before.</p>'],
  '/site/offer-terms.html': ['Offer Terms', '', '<p>Each offer can be used once, by its member.</p>'],
  '/site/promotion-terms': ['Promotion Terms', '', '<p>One prize a day for each member.</p>'],
  '/site/poker': ['Poker Room', 'casino', '<p>Live games from noon on.</p>'],
  '/site/magazine/digital-editions/': ['The Magazine', 'sea', '<p>This season: the sea in winter.</p>'],
  '/site/rewards-shop': ['Rewards Shop', 'shops', '<p>Robes, candles and towels for your points.</p>'],
  '/site/air-and-hotel': ['Air & Hotel', 'sea', `<p>Fly in and stay, in one booking.</p>${rooms}`],
  '/site/documents/redemption-list.pdf': ['Redemption List', '', '<p>Dining, spa, shows and shops.</p>'],
};

const terms = [
  'Terms of Use',
  'Solmere Rewards Privacy Policy',
  'Solmere Terms of Use',
  'Marivel Privacy Policy',
  'Marivel Terms of Use',
];

/** Dining and events for the guests in the house. */
const stayPage = (title: string, content: string) => () => webPage(title, 'dining', content);

/** A page that is named after the last part of its URL. */
const namedPage =
  (picture: string, content: string) =>
  ({ path }: SandboxRequest) => {
    const title = basename(path, extname(path))
      .replace(/[-_]+/g, ' ')
      .replace(/\b[a-z]/g, (letter) => letter.toUpperCase());
    return webPage(escapeHtml(title), picture, content);
  };

const menu = `<dl>
  <dt>Soup of the day</dt><dd>$9</dd>
  <dt>Garden greens</dt><dd>$12</dd>
  <dt>Dish of the house</dt><dd>$28</dd>
  <dt>Cake of the day</dt><dd>$8</dd></dl>`;

const ticket = (title: string) => (request: SandboxRequest) =>
  webPage(title, 'shows', `<p>Number ${escapeHtml(request.params.id)}, two seats in row 4.</p>`);

/** The vendor starts a session and redirects to the game, which is at another URL. */
function launch({ origin, params }: SandboxRequest) {
  const answer = redirect(`${origin}/promotions/games/${encodeURIComponent(params.id)}/index.html`);
  return {
    ...answer,
    headers: { ...answer.headers, 'set-cookie': `game=${randomUUID()}; Path=/; HttpOnly` },
  };
}

const game = () =>
  webPage(
    'Daily Spin',
    '',
    `<p>You won a breakfast for two.</p>
     <script src="game.js"></script>`,
  );

/** The game tells its own window when the guest has played enough. */
const gameScript = () => ({
  status: 200,
  type: 'text/javascript',
  body: `const done = Object.assign(document.createElement('button'), { className: 'first', textContent: 'Done' });
    done.onclick = () => postMessage({ event: 'ROUTE', action: 'GoBack' });
    document.querySelector('main').append(done);`,
});

/** Pages that the app shows in its web view or hands to the phone's browser. */
export const pageRoutes: Routes = {
  'GET /identity/account/login': returnPage,
  'GET /site/tickets/event/{id}': ticket('Tickets'),
  'GET /site/tickets/order/{id}': ticket('Your Order'),
  'GET /site/terms/tc/index.cfm': ({ query }) =>
    webPage(terms[Number(query.term_id)] ?? terms[0], '', '<p>Be kind, and pay at the end.</p>'),
  'GET /site/vyo/{siteCode}/present/personalize': stayPage(
    'Reserve for tonight',
    '<p>Tables by the garden, and the late show.</p>',
  ),
  'GET /site/vyo/{siteCode}/present/itinerary': stayPage(
    'Your reservations',
    '<p>Nothing is reserved for tonight yet.</p>',
  ),
  'POST /promotions/content/launch/promotions/{id}': launch,
  'GET /promotions/games/{id}/index.html': game,
  'GET /promotions/games/{id}/game.js': gameScript,
  ...Object.fromEntries(
    Object.entries(sitePages).map(([path, texts]) => [`GET ${path}`, () => webPage(...texts)]),
  ),
  'GET /site/menus/*': namedPage('dining', menu),
  'GET /site/reserve/*': namedPage('dining', '<p>Call us, and the table is yours.</p>'),
  // Whatever else is linked somewhere has a page too.
  'GET /site/*': namedPage('lounge', '<p>Ask at the desk: we are happy to tell you more.</p>'),
};
