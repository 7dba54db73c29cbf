/*
 * Renders the tester's page for the simulated phone: where it is, whether its key stack answers,
 * and which doors have opened. The place and silence buttons send their change with `hold` and
 * then reload, so the page is rendered again from the server's state. Bluetooth takes another
 * path: it lives in this browser's `localStorage` and never reaches the server.
 */
import { webPage } from '../webPage.ts';
import type { Phone } from './state.ts';

// The app in another tab of this browser follows the Bluetooth state at once.
const script = `
  const hold = (change) => fetch('/locks/phone', { method: 'PUT', body: JSON.stringify(change) }).then(() => location.reload());
  const bluetooth = document.getElementById('bluetooth');
  const isOn = (localStorage.getItem('platform.bluetooth') ?? 'PoweredOn') === 'PoweredOn';
  bluetooth.textContent = isOn ? 'Switch Bluetooth off' : 'Switch Bluetooth on';
  bluetooth.onclick = () => {
    localStorage.setItem('platform.bluetooth', isOn ? 'PoweredOff' : 'PoweredOn');
    location.reload();
  };`;

/**
 * The keys are sent as `place`, so they must stay values of `Phone['place']`.
 */
const places = {
  ownDoor: 'At the door of your room',
  wrongDoor: 'At another door',
  outOfReach: 'Out of reach',
};

/** The page on which a tester controls the simulated phone. */
export function phonePage({ phone, openedDoors }: { phone: Phone; openedDoors: string[] }) {
  // When the phone is at a numbered door, no button is marked as `first`.
  const choices = Object.entries(places).map(
    ([place, text]) =>
      `<button class="${place === phone.place ? 'first' : ''}" onclick="hold({ place: '${place}' })">${text}</button>`,
  );
  return webPage(
    'Your phone and the doors',
    '',
    `<p>Where is the phone?</p>${choices.join('')}
<dl><dt>Doors opened</dt><dd>${openedDoors.join(', ') || 'None'}</dd></dl>
<button id="bluetooth"></button>
<button onclick="hold({ isSilent: ${!phone.isSilent} })">Let the key stack ${phone.isSilent ? 'answer again' : 'fall silent'}</button>
<script>${script}</script>`,
  );
}
