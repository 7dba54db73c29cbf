import { ok } from 'node:assert/strict';
import { setClock } from '../../sandbox/clock.ts';
import { AnswerCutOff, json } from '../../sandbox/frame.ts';
import type { Road } from '../road.ts';
import { bookings, signInWindow } from './chapters.ts';
import { getThrough, goHome, outwaitMasks, walkAway } from './findingTheWay.ts';
import { type Kept, letHoursPass, type Recorded, START, startApp } from './goodDay.ts';
import { createGuest, type Guest, type Property } from './guest.ts';
import { createWitness, nameOf } from './traffic.ts';

export const FAULTS = ['status 500', 'answer lost', 'no JSON', 'late answer'] as const;
export type Fault = (typeof FAULTS)[number];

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
      // The browser takes no command while one of its windows waits for a page: that one is left at once.
      if (received.path === '/identity/authorize') await signInWindow(page).close();
      else {
        heldPath = received.path;
        await lateAnswer.promise;
      }
    }
    return given;
  });

  /** Does not stay for an answer that is late. */
  const impatient: Guest = {
    ...guest,
    async wait(ms) {
      await guest.wait(ms);
      if (!heldPath) return;
      await walkAway(guest, property);
      await guest.wait(1000);
      heldPath = null;
      lateAnswer.resolve();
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
