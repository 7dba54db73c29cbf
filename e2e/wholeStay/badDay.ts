import { ok } from 'node:assert/strict';
import { errors } from 'playwright-core';
import { setClock } from '../../sandbox/clock.ts';
import { AnswerCutOff, json } from '../../sandbox/frame.ts';
import { closeKeyMenu } from '../keySteps.ts';
import type { Road } from '../road.ts';
import { bookings, id, signInSteps, signInWindow } from './chapters.ts';
import { type Kept, letHoursPass, type Recorded, START, startApp } from './goodDay.ts';
import { type Chapter, createGuest, type Guest, type Property, type Step } from './guest.ts';
import { createWitness, nameOf } from './traffic.ts';

export const FAULTS = ['status 500', 'answer lost', 'no JSON', 'late answer'] as const;
export type Fault = (typeof FAULTS)[number];

/** Seconds on the phone: how long a guest looks at a screen that offers nothing, and at one that says "wait". */
const PATIENCE = { idle: 12, masked: 240 };
const MOST_STEPS = 60;
const MOST_REPEATS = 3;

const masks = id(
  /masking_overlay$|masking_switch_loading$|waiting_container$|waitloading_container$|card_loading$|idverification_loading|doorimage_container$/,
);
/** The sign-in page lies over the app and its mask. */
const isMasked = async ({ page }: Guest) =>
  !signInWindow(page) &&
  (await masks(page).filter({ visible: true }).count()) > 0 &&
  // A sheet stands on the same mask.
  !(await page.getByTestId('slideup_modal_container').isVisible());
const isAtHome = async (guest: Guest) => Boolean(await guest.find(guest.page.getByTestId('home_container')));

const readsAlert: Step = {
  name: 'reads an alert',
  sees: (page) => page.getByRole('alertdialog').getByRole('button').last(),
};

/** What the app offers after a failure. */
const remedies: Step[] = [
  { name: 'tries again', sees: (page) => page.getByText(/^(try again|retry|refresh)$/i) },
  {
    name: 'takes note',
    sees: id(
      /(slideup_modal|tryagain|idverification|notavailable|room_notready|checkout_confirmation)_done_btn$/,
    ),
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

/** One screen back, by the means that it offers. */
async function leave(guest: Guest) {
  const { page } = guest;
  if (signInWindow(page)) return signInWindow(page).close();
  const button = await guest.choose([readsAlert, endsIt, closesKeyMenu, closesPage]);
  if (button) await guest.take(button);
  else await page.evaluate(() => dispatchEvent(new PopStateEvent('popstate')));
  await guest.wait(1000);
  const question = await guest.choose([endsIt]);
  if (question) await guest.take(question);
}

async function outwaitMasks(guest: Guest) {
  for (let seconds = 0; await isMasked(guest); seconds += 5) {
    ok(seconds < PATIENCE.masked, 'A mask stays');
    await guest.wait(5000);
    const alert = await guest.choose([readsAlert]);
    if (alert) await guest.take(alert);
  }
}

async function goHome(guest: Guest) {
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

/** Goes for the chapter's last step: always the furthest one that is offered, and from Home anew when none is. */
async function getThrough(guest: Guest, { name, steps }: Chapter, onStep: (name: string) => void) {
  const taken: string[] = [];
  let sinceHome: Step[] = [];
  const choices = [readsAlert, ...steps.toReversed(), ...remedies];
  for (let idle = 0; ; ) {
    ok(taken.length < MOST_STEPS, `The guest does not get through the ${name}: ${taken.join(', ')}`);
    await guest.wait(idle < 2 ? 1000 : 3000);
    const untried = choices.filter((step) => sinceHome.filter((one) => one === step).length < MOST_REPEATS);
    const chosen = await guest.choose(untried);
    if (chosen) {
      idle = 0;
      sinceHome.push(chosen.step);
      taken.push(chosen.step.name);
      onStep(chosen.step.name);
      const isDone = await guest.take(chosen).then(() => true, unlessTimeout);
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

/** A screen may change under the finger: the guest looks again. */
function unlessTimeout(error: unknown) {
  if (error instanceof errors.TimeoutError) return false;
  throw error;
}

/** Home reads again when it is returned to. A guest whose sign-in has ended signs in again. */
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

/** Ends the app of the case before, and puts resort and phone back to the beginning of the chapter. */
async function rewind({ page, origin }: Road, kept: Kept) {
  const context = page.context();
  await signInWindow(page)?.close();
  await page.goto(`${origin}/sandbox/switches`);
  const { cookies, origins }: Kept['memory'] = JSON.parse(
    JSON.stringify(kept.memory).replaceAll(kept.origin, origin),
  );
  await page.evaluate(
    (entries) => {
      localStorage.clear();
      for (const { name, value } of entries) localStorage.setItem(name, value);
    },
    origins.flatMap(({ localStorage }) => localStorage),
  );
  await context.clearCookies();
  await context.addCookies(cookies);
  await page.clock.setSystemTime(kept.time);
  setClock(kept.time);
  kept.restoreResort();
}

/**
 * One chapter in which one request goes wrong. It does so until the guest does something about it, so the app's own
 * second tries fail too.
 */
export async function chapterOnABadDay(road: Road, property: Property, target: Recorded, fault: Fault) {
  const { page } = road;
  const { chapter } = target;
  await rewind(road, target.kept);
  const witness = createWitness();
  const lateAnswer = Promise.withResolvers<void>();
  let state: 'ahead' | 'due' | 'struck' | 'over' = 'ahead';
  let heldPath: string | null = null;
  const guest = createGuest(road, (url) => new URL(url).pathname === heldPath);

  road.intercept(async (received, answer) => {
    const isHit = (state === 'due' || state === 'struck') && nameOf(received) === target.request;
    if (isHit) state = fault === 'late answer' ? 'over' : 'struck';
    const given = isHit && fault === 'status 500' ? json({ message: 'Internal error' }, 500) : await answer();
    witness.see(received, given);
    if (!isHit || !given) return given;
    if (fault === 'answer lost') throw new AnswerCutOff();
    if (fault === 'no JSON') return { status: 200, type: 'text/html', body: '<html>Sign in to the Wi-Fi' };
    if (fault === 'late answer') {
      heldPath = received.path;
      await lateAnswer.promise;
    }
    return given;
  });

  /** A mask takes every touch, but not Android's back key. */
  async function leaveBeforeTheAnswer() {
    if (property.system === 'android' || !(await isMasked(guest))) {
      if (!signInWindow(page) && (await isAtHome(guest))) await visitAnotherTab(guest);
      else await leave(guest);
    }
    await guest.wait(1000);
    heldPath = null;
    lateAnswer.resolve();
  }

  const impatient: Guest = {
    ...guest,
    async wait(ms) {
      await guest.wait(ms);
      if (!heldPath) return;
      await leaveBeforeTheAnswer();
      await guest.wait(1000);
    },
  };

  try {
    if (target.step === START && !chapter.after) state = 'due';
    await startApp(road, property);
    page.setDefaultTimeout(10_000);
    await impatient.wait(1000);
    if (target.step === START && chapter.after) state = 'due';
    await letHoursPass(guest, chapter);
    await getThrough(impatient, chapter, (step) => {
      if (state === 'struck') state = 'over';
      if (state === 'ahead' && step === target.step) state = 'due';
    });
    for (const ms of [1000, 30_000]) await impatient.wait(ms);
    ok(['struck', 'over'].includes(state), 'The request was not sent');
    state = 'over';
    await outwaitMasks(guest);
    await goHome(guest);
  } finally {
    lateAnswer.resolve();
  }
  ok(bookings().length <= 1, 'The room was booked twice');
  witness.testify();
}
