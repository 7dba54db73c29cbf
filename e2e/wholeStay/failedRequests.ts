// The first table: each request of the stay goes wrong in four ways.
import { deepEqual, ok } from 'node:assert/strict';
import { AnswerCutOff, json } from '../../sandbox/frame.ts';
import type { Road } from '../road.ts';
import { bookings, signInWindow, takesKey } from './chapters.ts';
import { getThrough, walkAway } from './findingTheWay.ts';
import { letHoursPass, type Recorded, START } from './goodDay.ts';
import { type Guest, titleOf } from './guest.ts';
import { beginReplay, type Case } from './replay.ts';
import { isNews, movesMoneyOrKeys, nameOf } from './traffic.ts';

const FAULTS = ['status 500', 'answer lost', 'no JSON', 'late answer'] as const;
type Fault = (typeof FAULTS)[number];

/** The faults that can end differently here. */
function faultsOf({ chapter, request }: Recorded) {
  const isRead = /^GET |^POST \/content-system/.test(request);
  return FAULTS.filter((fault) => {
    // The service has done its work, and nobody knows.
    if (fault === 'answer lost') return !isRead;
    if (fault === 'no JSON') return movesMoneyOrKeys(request) && !chapter.road;
    return fault === 'status 500' || !chapter.road;
  });
}

/** Requests that are sent on a timer, at every step, or at every return to Home. */
const ROUTINE = /^POST \/(log|engagement)\/|^GET .*(remote-config|content-cards|\/(users|rewards)\/\{id\})$/;

/**
 * Keeps each request once per step that sends it. A routine request is kept only once overall, except that the
 * check-in's gateway reads count separately.
 */
function distinct(recorded: Recorded[]) {
  const keyOf = ({ chapter, step, request }: Recorded) =>
    ROUTINE.test(request)
      ? `${chapter.name === 'check-in' && request.includes('/gateway/')} ${request}`
      : `${titleOf(chapter)} ${step} ${request}`;
  const keys = recorded.map(keyOf);
  return recorded.filter(
    (one, place) => keys.indexOf(keyOf(one)) === place && isNews(one.chapter, one.step, one.request),
  );
}

/** How often the step sends a request to the access backend before the last time, which may be on another screen. */
const earlierOnes = (recorded: Recorded[], { kept, step, request }: Recorded) =>
  request.includes('/access/')
    ? recorded.filter((one) => one.kept === kept && one.step === step && one.request === request).length - 1
    : 0;

export const failedRequestCases = (recorded: Recorded[]): Case[] =>
  distinct(recorded).flatMap((target) => {
    const { property, chapter, step, request } = target;
    const name = `${property.siteCode} ${titleOf(chapter)}, ${step}: ${request}`;
    const cases = faultsOf(target).map((fault) => ({
      name: `${name}: ${fault}`,
      walk: (road: Road) => chapterWithFault(road, target, fault),
      isInEveryRun: !chapter.road && movesMoneyOrKeys(request),
    }));
    const earlier = earlierOnes(recorded, target);
    if (earlier > 0)
      cases.push({
        name: `${name}: status 500 the last time`,
        walk: (road) => chapterWithFault(road, target, 'status 500', earlier),
        isInEveryRun: false,
      });
    return cases;
  });

/**
 * Replays one chapter with one failing request. The request keeps failing until the guest reacts, so the app's own
 * retries fail too.
 */
async function chapterWithFault(road: Road, target: Recorded, fault: Fault, earlier = 0) {
  const { property, chapter } = target;
  const replay = await beginReplay(road, property, target.kept);
  const { guest, witness } = replay;
  let state: 'ahead' | 'due' | 'struck' | 'over' = 'ahead';

  road.intercept(async (received, answer) => {
    const isDue = (state === 'due' || state === 'struck') && nameOf(received) === target.request;
    const isHit = isDue && earlier-- <= 0;
    if (isHit) state = fault === 'late answer' ? 'over' : 'struck';
    const given = isHit && fault === 'status 500' ? json({ message: 'Internal error' }, 500) : await answer();
    witness.see(received, given);
    if (!isHit || !given) return given;
    if (fault === 'answer lost') throw new AnswerCutOff();
    if (fault === 'no JSON') return { status: 200, type: 'text/html', body: '<html>Sign in to the Wi-Fi' };
    if (fault === 'late answer') {
      // The browser accepts no commands while one of its windows waits for a page, so close that window at once.
      if (received.path === '/identity/authorize') await signInWindow(road.page).close();
      else await replay.hold(received);
    }
    return given;
  });

  /** A guest who navigates away instead of waiting for a late response. */
  const impatient: Guest = {
    ...guest,
    async wait(ms) {
      await guest.wait(ms);
      if (!replay.isHolding()) return;
      await walkAway(guest, property);
      await guest.wait(1000);
      replay.release();
      await guest.wait(1000);
    },
  };

  try {
    if (target.step === START && !chapter.after) state = 'due';
    await replay.startApp();
    await impatient.wait(1000);
    // After a night, whichever request comes first renews the token.
    const isRenewal = target.request.endsWith('refresh_token');
    if ((target.step === START || isRenewal) && chapter.after) state = 'due';
    await letHoursPass(guest, chapter);
    await getThrough(impatient, chapter, (step) => {
      if (state === 'struck') state = 'over';
      if (state === 'ahead' && step === target.step) state = 'due';
    });
    for (const ms of [1000, 30_000]) await impatient.wait(ms);
    ok(['struck', 'over'].includes(state), 'The request was not sent');
    state = 'over';
    await replay.end();
  } finally {
    replay.release();
  }
  ok(bookings().length <= (chapter.road ? 2 : 1), 'The room was booked twice');
  witness.testify();
  const hasWalkedAway = fault === 'late answer' && target.step === takesKey.name;
  deepEqual(replay.missed(chapter, hasWalkedAway), [], 'Not so in the end');
}
