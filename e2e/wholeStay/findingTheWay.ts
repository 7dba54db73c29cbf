// What a guest does when the app does not go on as it should.
import { ok } from 'node:assert/strict';
import { errors, type Page } from 'playwright-core';
import { resort } from '../../sandbox/resort.ts';
import { setBluetooth } from '../doors.ts';
import { closeKeyMenu } from '../keySteps.ts';
import { id, isInHouse, isPaid, signInSteps, signInWindow } from './chapters.ts';
import type { Chapter, Guest, Property, Step } from './guest.ts';

/** Seconds on the phone: how long a guest looks at a screen that offers nothing, and at one that says "wait". */
const PATIENCE = { idle: 12, masked: 240 };
const MOST_STEPS = 60;
const MOST_REPEATS = 3;

const masks = id(
  /masking_overlay$|masking_switch_loading$|waiting_container$|waitloading_container$|card_loading$|idverification_loading|doorimage_container$/,
);
/** The sign-in page lies over the app and its mask, and a tab that has been left may keep one. */
const isMasked = async ({ page }: Guest) =>
  !signInWindow(page) &&
  (await masks(page).and(page.locator('css=:not([inert] *)')).filter({ visible: true }).count()) > 0 &&
  // The slide-up uses the same mask.
  !(await page.getByTestId('slideup_modal_container').isVisible());
const isAtHome = async (guest: Guest) => Boolean(await guest.find(guest.page.getByTestId('home_container')));

/** If the phone's settings are offered, she allows there what the app asks for. */
export const readsAlert: Step = {
  name: 'reads an alert',
  sees: (page) => page.getByRole('alertdialog').getByRole('button').last(),
  async does(page, seen) {
    const question = await page.getByRole('alertdialog').last().innerText();
    if (question.includes('Settings')) {
      if (question.includes('Location')) await page.context().grantPermissions(['geolocation']);
      if (question.includes('Bluetooth')) await setBluetooth({ page }, 'PoweredOn');
    }
    await seen.click();
  },
};

const hasAskedDesk = () => isInHouse() || resort.awaited.length > 0;

/** What the app offers after a failure. */
const remedies: Step[] = [
  { name: 'tries again', sees: (page) => page.getByText(/^(try again|retry|refresh)$/i) },
  // In these stays the room is free, so only a guest whose check-in has reached the desk has anything to wait for.
  {
    name: 'reads that her room is being prepared',
    sees: id('room_notready_done_btn'),
    claims: hasAskedDesk,
  },
  {
    name: 'reads that she cannot check in',
    sees: id('checkin_notavailable_done_btn'),
    claims: () => !isPaid(),
  },
  {
    name: 'takes note',
    sees: id(/(slideup_modal|tryagain|idverification|checkout_confirmation)_done_btn$/),
  },
];

/** Where the guest was asked whether the check-in is to end, this is the yes. */
const endsIt: Step = { name: 'ends it', sees: id('slideup_modal_cancel_btn') };
const closesKeyMenu: Step = {
  name: 'closes the key menu',
  sees: id('floating_menu_use_key_btn'),
  does: closeKeyMenu,
};
const closesPage: Step = {
  name: 'closes the page',
  sees: (page) =>
    id(/web_view_close_btn|room_ready_banner_btn/)(page).or(page.getByText('CLOSE', { exact: true })),
};
const turnsToHome: Step = {
  name: 'turns to Home',
  sees: (page) => page.getByRole('tab', { name: 'Home', selected: false }),
};

export const pressBackKey = (page: Page) => page.evaluate(() => dispatchEvent(new PopStateEvent('popstate')));

/** One screen back, by the means that it offers. */
async function leave(guest: Guest) {
  const { page } = guest;
  if (signInWindow(page)) return signInWindow(page).close();
  const button = await guest.choose([readsAlert, endsIt, closesKeyMenu, closesPage, turnsToHome]);
  if (button) await guest.take(button);
  else await pressBackKey(page);
  await guest.wait(1000);
  const question = await guest.choose([endsIt]);
  if (question) await guest.take(question);
}

export async function outwaitMasks(guest: Guest) {
  for (let seconds = 0; await isMasked(guest); seconds += 5) {
    ok(seconds < PATIENCE.masked, 'A mask stays');
    await guest.wait(5000);
    const alert = await guest.choose([readsAlert]);
    if (alert) await guest.take(alert);
  }
}

export async function goHome(guest: Guest) {
  for (let screens = 0; signInWindow(guest.page) || !(await isAtHome(guest)); screens++) {
    ok(screens < 10, 'There is no way back to Home');
    await leave(guest);
    await guest.wait(1000);
    await outwaitMasks(guest);
  }
}

async function visitAnotherTab(guest: Guest) {
  await guest.page.getByRole('tab', { name: 'Book' }).click();
  await guest.wait(1000);
}

/** Navigates away from a pending request, unless a mask takes every touch. */
export async function walkAway(guest: Guest, { system }: Property) {
  // On Android she also tries the back key.
  if (system === 'ios' && (await isMasked(guest))) return;
  if (!signInWindow(guest.page) && (await isAtHome(guest))) await visitAnotherTab(guest);
  else await leave(guest);
}

/** Works towards the chapter's last step: takes the furthest available step, and restarts from Home if none is. */
export async function getThrough(guest: Guest, { name, steps }: Chapter, onStep: (name: string) => void) {
  const taken: string[] = [];
  let sinceHome: Step[] = [];
  const choices = [readsAlert, ...steps.toReversed(), ...remedies];
  for (let idle = 0; ; ) {
    ok(taken.length < MOST_STEPS, `The guest does not get through the ${name}: ${taken.join(', ')}`);
    await guest.wait(idle < 2 ? 1000 : 3000);
    const untried = choices.filter((step) => sinceHome.filter((one) => one === step).length < MOST_REPEATS);
    let chosen = await guest.choose(untried);
    if (chosen && remedies.includes(chosen.step)) {
      // A screen that is sliding in may show its button before its text.
      await guest.wait(1000);
      chosen = await guest.choose(untried);
    }
    if (chosen) {
      idle = 0;
      // After an alert she tries everything once more.
      if (chosen.step === readsAlert) sinceHome = sinceHome.filter((one) => one === readsAlert);
      sinceHome.push(chosen.step);
      taken.push(chosen.step.name);
      onStep(chosen.step.name);
      const isDone = await guest.take(chosen).then(() => true, unlessGone);
      if (isDone && chosen.step === steps.at(-1)) return;
    } else if (await isMasked(guest)) await outwaitMasks(guest);
    else if (++idle * 3 > PATIENCE.idle) {
      idle = 0;
      sinceHome = [];
      ok(taken.filter((one) => one === 'goes Home').length < 3, `The guest is stuck: ${taken.join(', ')}`);
      taken.push('goes Home');
      onStep('goes Home');
      await beginAnew(guest, name);
    }
  }
}

/** A screen may change under the finger, or its window close: the guest looks again. */
function unlessGone(error: Error) {
  if (error instanceof errors.TimeoutError || error.message.includes('has been closed')) return false;
  throw error;
}

/** Returns to Home, which refetches on focus, and signs in again if the session has ended. */
async function beginAnew(guest: Guest, chapter: string) {
  const { page } = guest;
  await goHome(guest);
  await visitAnotherTab(guest);
  await page.getByRole('tab', { name: 'Home' }).click();
  await guest.wait(1000);
  if (['arrival', 'sign-in'].includes(chapter) || !(await page.getByText('Already a Solmere').isVisible()))
    return;
  await page.getByTestId('toggle_drawer_button').click();
  for (const step of signInSteps) await guest.take({ step, seen: step.sees(page) });
}
