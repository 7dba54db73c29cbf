import { deepEqual } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { resort } from '../sandbox/resort.ts';
import { activeKeys, taps } from './doors.ts';
import { openLink } from './road.ts';

/** The link behind the notice on the lock screen. */
const KEY_LINK = 'com.solmere.mobileapp://digitalkey?confirmationId=5000011';

export const openKeyLink = (page: Page) => openLink(page, KEY_LINK);

export const startByKeyLink = (page: Page) =>
  page.goto(new URL(`/?link=${encodeURIComponent(KEY_LINK)}`, page.url()).href);

export const keyButton = (page: Page) => page.getByTestId('floating_menu_button_floating_btn');
export const keySwitch = (page: Page) => page.getByRole('switch', { name: 'Digital Key' });

export async function openKeyMenu(page: Page) {
  await page.getByTestId('floating_menu_button_floating_show_hide_digital_key_btn').click();
  await page.getByTestId('floating_menu_overlay_container').waitFor();
}

export const closeKeyMenu = (page: Page) =>
  page.getByTestId('floating_menu_mask_background').click({ position: { x: 10, y: 10 } });

/** Moves the switch of the card in front and waits until the attempt has ended. */
export async function switchKey(page: Page) {
  // Observed from inside the page: a quick attempt would be over between two polls from outside.
  const attempt = await page.evaluateHandle(() => {
    const seen = { hasBegun: false, hasEnded: false };
    new MutationObserver((_changes, observer) => {
      const isMasked = Boolean(
        document.querySelector('[data-testid="floating_menu_masking_switch_loading"]'),
      );
      seen.hasBegun ||= isMasked;
      seen.hasEnded = seen.hasBegun && !isMasked;
      if (seen.hasEnded) observer.disconnect();
    }).observe(document.body, { childList: true, subtree: true });
    return seen;
  });
  await keySwitch(page).click();
  await page.waitForFunction((seen) => seen.hasEnded, attempt);
}

/** Drags the stack to the right, which brings the next card, or to the left. */
export async function swipeCards(page: Page, towards: 'right' | 'left' = 'right') {
  await page.getByTestId('floating_menu_cardcarousel_container').hover();
  const {
    x = 0,
    y = 0,
    width = 0,
  } = (await page.getByTestId('floating_menu_cardcarousel_container').boundingBox()) ?? {};
  await page.mouse.down();
  await page.mouse.move(x + width / 2 + (towards === 'right' ? 80 : -80), y + 67, { steps: 4 });
  await page.mouse.up();
}

/** On the key screen: waits until the lock has answered, and returns the room whose door opened last. */
export async function doorOpens(page: Page) {
  await page.getByText('Unlocked', { exact: true }).waitFor();
  const revoked = taps()
    .at(-1)
    ?.filter((keyId) => !activeKeys().includes(keyId));
  deepEqual(revoked, [], 'The phone showed the reader a revoked key');
  return resort.access.openedDoors.at(-1);
}

export async function closeKeyScreen(page: Page) {
  await page.getByRole('button', { name: 'Close' }).last().click();
  await page.getByText('DIGITAL KEY', { exact: true }).last().waitFor({ state: 'detached' });
}

/** Skips the welcome of the room-ready screen. The test must have installed the clock, as `checkIn` does. */
export async function skipWelcome(page: Page) {
  await page.getByTestId('room_ready_container').waitFor();
  await fastForwardTo(page, page.getByTestId('room_notready_main_container'));
  await page.clock.fastForward(2000);
}

/** From the room-ready screen to the key screen. */
export async function activateKey(page: Page) {
  await page.getByTestId('room_notready_digitalkey_btn').click();
  await fastForwardTo(page, page.getByText('DIGITAL KEY', { exact: true }));
}

export async function fastForwardTo(page: Page, goal: ReturnType<Page['getByText']>, step = 1000) {
  for (let steps = 0; steps < 40 && !(await goal.isVisible()); steps++) {
    await page.clock.fastForward(step);
    await goal.waitFor({ timeout: 200 }).catch(() => {});
  }
  await goal.waitFor();
}
