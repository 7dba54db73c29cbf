// Shared by the two tables: replays one chapter of the fault-free stay from its snapshot.
import { isDeepStrictEqual } from 'node:util';
import { setClock } from '../../sandbox/clock.ts';
import type { Received } from '../../sandbox/frame.ts';
import { resort } from '../../sandbox/resort.ts';
import type { Road } from '../road.ts';
import { OPENED_DOOR, signInWindow, stay } from './chapters.ts';
import { goHome, outwaitMasks } from './findingTheWay.ts';
import { type Kept, startApp } from './goodDay.ts';
import { type Chapter, createGuest, type Property } from './guest.ts';
import { createWitness } from './traffic.ts';

export type Case = {
  name: string;
  walk: (road: Road) => Promise<void>;
  /** Whether `npm test` runs it too. */
  isInEveryRun: boolean;
};

/** Closes the previous case's app, and restores the resort and the phone to the beginning of the chapter. */
export async function rewind({ page, origin }: Road, kept: Kept) {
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
  await context.clearPermissions();
  await context.grantPermissions(kept.permissions);
  await page.clock.setSystemTime(kept.time);
  setClock(kept.time);
  kept.restoreResort();
}

/** Returns a check that since then only the stay under test was paid, changed or opened. */
function watchOthers() {
  const others = () => {
    const own = stay();
    const isOther = (id: string) => id !== own?.reservation_id;
    return {
      stays: resort.stays.map(({ record }) => record).filter((record) => record !== own),
      payments: Object.entries(resort.payments).filter(([id]) => isOther(id)),
      keys: resort.access.credentials.filter(({ reservationId }) => isOther(reservationId)),
      doors: resort.access.openedDoors.filter((room) => room !== own?.room_number),
    };
  };
  const before = structuredClone(others());
  return () => isDeepStrictEqual(others(), before);
}

/** One request of a replay can be held: the guest does not wait for its answer. */
export async function beginReplay(road: Road, property: Property, kept: Kept, prepare?: () => unknown) {
  await rewind(road, kept);
  prepare?.();
  const witness = createWitness();
  const isOthersUntouched = watchOthers();
  const released = Promise.withResolvers<void>();
  let heldPath: string | null = null;
  const guest = createGuest(road, (url) => new URL(url).pathname === heldPath);

  return {
    guest,
    witness,
    isHolding: () => heldPath !== null,
    hold({ path }: Received) {
      heldPath = path;
      return released.promise;
    },
    release() {
      heldPath = null;
      released.resolve();
    },
    async startApp() {
      await startApp(road, property);
      road.page.setDefaultTimeout(10_000);
    },
    /** Whatever went wrong, no mask stays and there is a way back to Home. */
    async end() {
      await outwaitMasks(guest);
      await goHome(guest);
    },
    /**
     * What of the chapter's goals is not so at the resort. The second property offers the key on the check-in's last
     * screen alone, so a guest who has lost that screen need not have opened the door there.
     */
    missed({ goals = {} }: Chapter, hasLostLastScreen: boolean) {
      const all = { ...goals, 'nothing of another stay was paid, changed or opened': isOthersUntouched };
      const isExcused = (goal: string) =>
        goal === OPENED_DOOR && hasLostLastScreen && property.siteCode === 'MCR';
      return Object.entries(all).flatMap(([goal, isMet]) => (isMet() || isExcused(goal) ? [] : [goal]));
    },
  };
}
