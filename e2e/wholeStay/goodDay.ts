import { deepEqual, equal, ok } from 'node:assert/strict';
import type { BrowserContext } from 'playwright-core';
import { billOf } from '../../sandbox/bill.ts';
import { now, setClock } from '../../sandbox/clock.ts';
import { resort } from '../../sandbox/resort.ts';
import type { Road } from '../road.ts';
import { setResortHour } from '../stayRoad.ts';
import { bookings, chaptersAt } from './chapters.ts';
import { type Chapter, createGuest, type Guest, type Property } from './guest.ts';
import { createWitness, nameOf } from './traffic.ts';

/** A snapshot of the resort and the phone at the beginning of a chapter. */
export type Kept = {
  restoreResort: () => void;
  memory: Awaited<ReturnType<BrowserContext['storageState']>>;
  permissions: string[];
  origin: string;
  time: number;
};

/** A request of the stay, with the step after which it went out. */
export type Recorded = { property: Property; chapter: Chapter; kept: Kept; step: string; request: string };

export const START = 'starts the app';
const PATIENCE = 60;
const HOUR = 3_600_000;

export const phoneAt = ({ siteCode }: Property) => ({
  timezoneId: siteCode === 'SVR' ? 'America/Los_Angeles' : 'America/New_York',
  permissions: ['geolocation'],
});

export async function startApp({ page, origin }: Road, { system }: Property) {
  // Without a camera the parking ticket is typed. The browser's own page for a frame that failed has no devices.
  await page.addInitScript(() => {
    if (navigator.mediaDevices) navigator.mediaDevices.enumerateDevices = async () => [];
  });
  await page.goto(`${origin}/?system=${system}`);
}

/** In debug mode every request and every answer goes to the log, so no secret is missing there by luck. */
function logEverything({ siteCode }: Property) {
  const name = `app_feature_flags_${siteCode}`;
  resort.remoteConfig[name] = JSON.stringify({ ...JSON.parse(resort.remoteConfig[name]), debugMode: true });
}

/** Takes every step in order, and fails if the app shows anything else instead. */
async function walk(guest: Guest, { name, steps }: Chapter, onStep: (name: string) => void) {
  for (const step of steps.filter(({ isDetour }) => !isDetour)) {
    let chosen = null;
    for (let seconds = 0; !chosen; seconds++) {
      ok(seconds < PATIENCE, `${name}: the guest never ${step.name}`);
      await guest.wait(1000);
      chosen = await guest.choose([step]);
    }
    onStep(step.name);
    await guest.take(chosen);
  }
  await guest.wait(1000);
}

async function keep({ page, origin }: Road): Promise<Kept> {
  const mayLocate = async () =>
    (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted';
  return {
    restoreResort: resort.keep(),
    memory: await page.context().storageState(),
    permissions: (await page.evaluate(mayLocate)) ? ['geolocation'] : [],
    origin,
    time: await page.evaluate(() => Date.now()),
  };
}

/** A guest whose requests are recorded while nothing goes wrong. */
export function createRecording(road: Road, property: Property) {
  const guest = createGuest(road);
  const witness = createWitness();
  const recorded: Recorded[] = [];
  let place: Omit<Recorded, 'request'> | undefined;

  async function play(chapter: Chapter, start?: () => Promise<unknown>) {
    const kept = await keep(road);
    setClock(kept.time);
    place = { property, chapter, kept, step: START };
    await start?.();
    await letHoursPass(guest, chapter);
    await walk(guest, chapter, (step) => {
      place = { property, chapter, kept, step };
    });
    for (const [goal, isMet] of Object.entries(chapter.goals ?? {}))
      ok(isMet(), `Not so in the end: ${goal}`);
  }

  road.intercept(async (received, answer) => {
    const request = nameOf(received);
    if (request && place) recorded.push({ ...place, request });
    const given = await answer();
    witness.see(received, given);
    return given;
  });
  return { guest, witness, recorded, play };
}

/** The whole stay without faults, in one run of the app. Returns its requests. */
export async function stayOnAGoodDay(road: Road, property: Property) {
  const { witness, recorded, play } = createRecording(road, property);
  logEverything(property);
  await setResortHour(road.page, 16, property.siteCode);
  for (const [number, chapter] of chaptersAt(property).entries())
    await play(chapter, number === 0 ? () => startApp(road, property) : undefined);

  const [booking] = bookings();
  equal(bookings().length, 1);
  equal(booking.siteCode, property.siteCode);
  equal(billOf(booking).due, 0);
  const room = booking.record.room_number;
  deepEqual(resort.access.openedDoors, property.siteCode === 'SVR' ? [room] : [room, room]);
  witness.testify();
  return recorded;
}

/** Advances the clocks of both the resort and the phone. */
export async function letTimePass(guest: Guest, ms: number) {
  setClock(now() + ms);
  await guest.wait(ms);
}

export async function letHoursPass(guest: Guest, { after }: Chapter) {
  if (after) await letTimePass(guest, after * HOUR);
}
