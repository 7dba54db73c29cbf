import type { Routes } from '../frame.ts';
import { webPage } from '../webPage.ts';

/** Each processor's form hands the card on in its own way: `submit` gets the card's key and its expiry date. */
const cardForm = (submit: string) =>
  webPage(
    'Your card',
    '',
    `<form>
      <label>Card number<input name="number" inputmode="numeric" value="4000 0000 0000 1000" required></label>
      <div class="pair">
        <label>Expiry date<input name="expiry" value="12/30" pattern="\\d\\d/\\d\\d" required></label>
        <label>Security code<input name="code" inputmode="numeric" value="123" required></label>
      </div>
      <button class="first">Use this card</button>
      <p class="hint">This is the sandbox: every card is right, but one that ends in 0002 is declined.</p>
    </form>
    <script>
      const submit = ${submit};
      document.forms[0].onsubmit = (event) => {
        event.preventDefault();
        const { number, expiry } = event.target.elements;
        const isDeclined = number.value.trim().endsWith('0002');
        submit(isDeclined ? 'declined' : 'card-' + Date.now(), expiry.value.replace('/', ''));
      };
    </script>`,
  );

/** The card forms of both processors. */
export const cardEntryRoutes: Routes = {
  // It stands in a frame of a page that the app writes, and speaks to that page.
  'GET /card-entry/freedompay': () =>
    cardForm("(key) => parent.postMessage({ type: 3, data: { paymentKeys: [key], attributes: [] } }, '*')"),
  'GET /card-entry/shift4/': () =>
    cardForm('(token, expDate) => ReactNativeWebView.postMessage(JSON.stringify({ token, expDate }))'),
};
