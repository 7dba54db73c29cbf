// Shared by the two tables: replays one chapter of the fault-free stay from its snapshot.
import { setClock } from '../../sandbox/clock.ts';
import type { Received } from '../../sandbox/frame.ts';
import type { Road } from '../road.ts';
import { signInWindow } from './chapters.ts';
import { goHome, outwaitMasks } from './findingTheWay.ts';
import { type Kept, startApp } from './goodDay.ts';
import { createGuest, type Property } from './guest.ts';
import { createWitness } from './traffic.ts';

export type Case = {
  name: string;
  walk: (road: Road) => Promise<void>;
  /** Whether `npm test` runs it too. */
  isInEveryRun: boolean;
};

/** Closes the previous case's app, and restores the resort and the phone to the beginning of the chapter. */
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

/** One request of a replay can be held: the guest does not wait for its answer. */
export async function beginReplay(road: Road, property: Property, kept: Kept) {
  await rewind(road, kept);
  const witness = createWitness();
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
  };
}
