import type { Routes } from '../frame.ts';
import { webPage } from '../webPage.ts';

/** The form is embedded in a screen of the app, which supplies the title and the margins. */
const inScreen = 'body { background: none } h1 { display: none } main { padding: 4px 12px 24px }';

/** Each processor's script hands the card on in its own way; `card()` gives its key and its expiry date. */
const cardForm = (script: string) =>
  webPage(
    'Your card',
    '',
    `<style>${inScreen}</style>
    <form>
      <label>Card number<input name="number" inputmode="numeric" value="4000 0000 0000 1000"></label>
      <div class="pair">
        <label>Expiry date<input name="expiry" value="12/30" pattern="\\d\\d/\\d\\d" required></label>
        <label>Security code<input name="code" inputmode="numeric" value="123" required></label>
      </div>
      <button class="first">Use this card</button>
      <p class="hint">This is the sandbox: every card is right, but one that ends in 0002 is declined.</p>
    </form>
    <script>
      const form = document.forms[0];
      const { number, expiry } = form.elements;
      const isNumberValid = () => /^\\d{13,19}$/.test(number.value.replaceAll(' ', ''));
      const card = () => ({
        key: number.value.trim().endsWith('0002') ? 'declined' : 'card-' + Date.now(),
        expDate: expiry.value.replace('/', ''),
      });
      form.addEventListener('submit', (event) => event.preventDefault());
      ${script}
    </script>`,
  );

/** Runs in an iframe of a page that the app writes, and posts every event to that page. */
const freedomPayScript = `
  const tell = (type, data) => parent.postMessage({ type, data }, '*');
  const message = 'The card number is not valid';
  onload = () => tell(2, { height: document.body.scrollHeight });
  number.onblur = () => tell(4, { emittedBy: 'CardNumber', isValid: isNumberValid(), message, type: 1 });
  form.onsubmit = () =>
    isNumberValid()
      ? tell(3, { paymentKeys: [card().key], attributes: [{ Key: 'CardIssuer', Value: 'Sandbox' }] })
      : tell(1, { errors: [{ message }] });`;

/** It takes one card only. */
const shift4Script = `
  number.oninput = () => number.setCustomValidity(isNumberValid() ? '' : 'The card number is not valid');
  form.onsubmit = () => {
    form.onsubmit = null;
    const { key, expDate } = card();
    ReactNativeWebView.postMessage(JSON.stringify({ token: key, expDate }));
  };`;

/** The card forms of both processors, and the public IP lookup that the second one needs. */
export const cardEntryRoutes: Routes = {
  'GET /card-entry/freedompay': () => cardForm(freedomPayScript),
  'GET /card-entry/shift4/': () => cardForm(shift4Script),
  'GET /public-address': () => ({ status: 200, type: 'text/plain', body: '203.0.113.7\n' }),
};
