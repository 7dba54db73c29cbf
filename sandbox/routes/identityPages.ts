/*
 * Renders the one page of the identity provider in three variants, for signing in, signing up and
 * changing the e-mail address. signInPage picks the house and asks contentOf for the title, fields
 * and links that fit the query; the sign-in variant adds the list of guests, taken from resort at
 * that moment. The form has no action, so it is posted to the current address, and the query with
 * the return address, state and challenge comes along with it.
 */
import { type Answer, page } from '../frame.ts';
import { escapeHtml } from '../html.ts';
import { type Guest, resort } from '../resort.ts';

const style = `
  * { box-sizing: border-box }
  body { margin: 0; min-height: 100vh; background: #E9DFD0; color: #12343B; font: 16px/1.5 system-ui, sans-serif }
  header { height: 176px; background: #12343B; color: #E9DFD0; text-align: center; padding-top: 28px; position: relative }
  header svg.hills { position: absolute; bottom: -1px; left: 0; width: 100%; height: 60px }
  .crest { display: inline-grid; place-items: center; width: 56px; height: 56px; border: 1px solid #C9A66B;
    border-radius: 50%; font: 28px Georgia, serif; color: #E9DFD0 }
  .house { margin: 10px 0 0; letter-spacing: .24em; font-size: 12px; text-transform: uppercase }
  main { max-width: 400px; margin: 0 auto; padding: 16px 28px 40px }
  h1 { font: 30px/1.2 Georgia, 'Times New Roman', serif; margin: 0 0 6px }
  .lead { margin: 0 0 22px; color: #4A646A }
  label { display: block; margin: 0 0 14px; font-size: 13px; font-weight: 600 }
  input { display: block; width: 100%; margin-top: 5px; padding: 12px 14px; border: 1px solid #B9AE9C; border-radius: 8px;
    background: #FFFDF9; color: inherit; font: 16px system-ui, sans-serif }
  input:focus-visible, button:focus-visible, a:focus-visible { outline: 2px solid #A87C35; outline-offset: 2px }
  .wrong { margin: 0 0 16px; padding: 10px 14px; border-radius: 8px; background: #F6E3DC; color: #7A2E1D; font-size: 14px }
  .continue { width: 100%; margin-top: 8px; padding: 14px; border: 0; border-radius: 999px; background: #12343B; color: #FFF;
    font: 600 16px system-ui, sans-serif; cursor: pointer }
  .continue:hover { background: #1D4A53 }
  .cancel { display: block; margin: 10px auto 0; padding: 8px; width: max-content; color: inherit }
  .other { margin: 20px 0 0; padding-top: 18px; border-top: 1px solid #D3C7B4; text-align: center; font-size: 14px }
  a { color: inherit }
  .guests { margin: 0 0 22px; padding: 0; list-style: none; font-size: 13px; line-height: 1.3; color: #4A646A }
  .guests li { display: flex; align-items: center; gap: 10px; margin: 8px 0 }
  .guests button { flex: 0 0 120px; padding: 6px 4px; border: 1px solid #B9AE9C; border-radius: 16px; background: #FFFDF9;
    color: #12343B; font: inherit; font-weight: 600; cursor: pointer }
  .guests button:hover { border-color: #12343B }`;

/**
 * Without a fixed aspect ratio the drawing stretches to any width at 60 pixels of height. The
 * front hill has the background colour of the body, so the header seems to end along its outline.
 */
const hills = `<svg class="hills" viewBox="0 0 400 60" preserveAspectRatio="none" aria-hidden="true">
  <path d="M0 34C70 6 120 8 190 30S330 50 400 18V60H0Z" fill="#2C555D"/>
  <path d="M0 48C60 26 130 30 200 46S340 56 400 36V60H0Z" fill="#E9DFD0"/></svg>`;

/**
 * The value is escaped, the label and the name are not, so those have to be fixed text. As each
 * field is required, the browser does not submit an empty one.
 */
const field = (label: string, name: string, value = '', type = 'text', help = 'off') =>
  `<label>${label}<input name="${name}" type="${type}" value="${escapeHtml(value)}" autocomplete="${help}" required></label>`;

type House = 'Solmere Velmora' | 'Marivel Castamer';

/** What each guest has at first, in the order in which the page lists them. */
function whoHasWhat(house: House): Record<string, string> {
  const here = (first: string, second: string) => (house === 'Solmere Velmora' ? first : second);
  // The keys must match the first names in resort.guests, and their order is that of the list.
  return {
    Jane: here(
      'In house with a key; her second stay begins today and can be checked in',
      'Arrives today, and her room is ready',
    ),
    John: here('In house until today; has yet to switch his key on', 'Arrives today, and waits for a room'),
    Helen: here('Has arrived today, and can share her key', 'Has no stay here'),
    Mary: 'Has booked nothing',
    Paul: 'Leaves today: parking pass, shared stay, checked out, refused ticket, no-show',
    Ruth: 'Arrives today: check-in, pre-registered, waiting, desk only, room ready',
    Victor: here('In house with three companions, so he can invite nobody else', 'Has no stay here'),
    Frank: 'Founder tier, with large balances',
    Irene: 'Inner circle, the tier by invitation',
    Carl: 'A credit account, whose profile is locked',
    Nora: 'Has not told her date of birth',
  };
}

function guestList(house: House) {
  const lines = whoHasWhat(house);
  const names = Object.keys(lines);
  // The eleven names take the places 0 to 10. A guest who is not among them, such as one who has
  // just signed up as Alex, gets 11 and comes last, without a description.
  const place = ({ firstName }: Guest) =>
    names.includes(firstName) ? names.indexOf(firstName) : names.length;
  // toSorted leaves resort.guests as it is; sorting in place could change which guest is prefilled
  // as guests[0] and which one, guests[2], is the template for new accounts.
  const rows = resort.guests
    .toSorted((one, other) => place(one) - place(other))
    .map(
      ({ email, firstName, lastName }) =>
        `<li><button type="button" data-email="${escapeHtml(email)}">${escapeHtml(`${firstName} ${lastName}`)}</button>${lines[firstName] ?? ''}</li>`,
    );
  return `<ul class="guests">${rows.join('')}</ul>`;
}

type Query = Record<string, string>;

/**
 * The rest of the query goes along, so switching between signing in and signing up keeps the
 * return address, state and challenge. An entry in changes replaces one of the same name; an empty
 * screen_hint thus ends the sign-up.
 */
function addressWith(query: Query, changes: Query) {
  return escapeHtml(`/identity/authorize?${new URLSearchParams({ ...query, ...changes })}`);
}

function contentOf(query: Query, house: House) {
  const email = field('E-mail', 'email', resort.guests[0].email, 'email', 'username');
  const password = field('Password', 'password', 'any password', 'password', 'current-password');
  // Comes first, so this scope wins over a sign-up hint. The e-mail field says which account it
  // is, and newEmail is what authorize then stores.
  if (query.scope?.includes('change:email')) {
    return {
      title: 'Change your e-mail',
      lead: 'You sign in with the new address from then on.',
      fields: email + field('New e-mail', 'newEmail', '', 'email') + password,
      other: '',
    };
  }
  if (query.screen_hint === 'signup') {
    // Submitting the prefilled values a second time is refused, as their address has an account by
    // then.
    return {
      title: 'Create your account',
      lead: 'Earn rewards from your first stay on.',
      fields:
        field('First name', 'firstName', 'Alex') +
        field('Last name', 'lastName', 'Example') +
        field('E-mail', 'email', 'alex@example.com', 'email') +
        field('Password', 'password', 'any password', 'password', 'new-password'),
      other: `<p class="other">You have an account? <a href="${addressWith(query, { screen_hint: '' })}">Sign in</a></p>`,
    };
  }
  return {
    title: 'Welcome back',
    lead: 'This is the sandbox: choose a guest. Every password is right.',
    fields: guestList(house) + email + password,
    other: `<p class="other">New here? <a href="${addressWith(query, { screen_hint: 'signup' })}">Create an account</a></p>`,
  };
}

/** The page for signing in, signing up and changing the e-mail address, as the request asks. */
export function signInPage(query: Query, wrong = ''): Answer {
  // Cancelling is a plain link to the return address, with the state that the app sent, and posts
  // nothing.
  const cancelled = new URLSearchParams({
    error: 'access_denied',
    error_description: 'User did not authorize the request',
    state: query.state ?? '',
  });
  // A missing or different site code also gives Solmere Velmora.
  const house = query['ext-sitecode'] === 'mcr' ? 'Marivel Castamer' : 'Solmere Velmora';
  const { title, lead, fields, other } = contentOf(query, house);
  // The title, lead, fields, other and wrong enter the markup unescaped, so they must be fixed
  // text or be escaped where they are built. The script fills in the chosen guest's address and
  // moves the focus to Continue, so Enter signs in.
  return page(`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>${style}</style>
<header><div class="crest">${house[0]}</div><p class="house">${house}</p>${hills}</header>
<main>
  <h1>${title}</h1>
  <p class="lead">${lead}</p>
  ${wrong && `<p class="wrong" role="alert">${wrong}</p>`}
  <form method="post">
    ${fields}
    <button class="continue">Continue</button>
    <a class="cancel" href="${escapeHtml(`${query.redirect_uri}?${cancelled}`)}">Cancel</a>
  </form>
  ${other}
</main>
<script>
  for (const button of document.querySelectorAll('[data-email]'))
    button.onclick = () => {
      document.querySelector('[name=email]').value = button.dataset.email;
      document.querySelector('.continue').focus();
    };
</script>
</html>`);
}
