import { isLoggedIn } from '../services/session';
import { getSiteCode } from '../utils/site';

/** What a response belongs to. It is stale once that guest or property is no longer the current one. */
export type Owner = 'guest' | 'property' | 'both';

/**
 * Captures the current guest and/or property, and returns a function that says whether they are still current. A
 * request made while signed out stays current when a guest signs in meanwhile.
 */
export function rememberOwner(owner: Owner): () => boolean {
  const playerId = owner === 'property' ? '' : isLoggedIn();
  const siteCode = owner === 'guest' ? '' : getSiteCode();
  return () => (!playerId || playerId === isLoggedIn()) && (!siteCode || siteCode === getSiteCode());
}

type Running = { isCurrent: () => boolean; done: Promise<void>; next?: Promise<void> };

/**
 * Runs a read unless one is already in flight for the same owner. In that case the call is dropped or, with `isNewer`,
 * queued to run once after it.
 */
export type GuardedRead = {
  (read: () => Promise<void>, isNewer?: boolean): Promise<void>;
  /** Whether another read waits for the one under way. */
  hasNext: () => boolean;
};

export function createGuardedRead(owner: Owner): GuardedRead {
  let running: Running | null = null;

  const run = (read: () => Promise<void>, isNewer = false): Promise<void> => {
    if (running?.isCurrent()) {
      if (!isNewer) return Promise.resolve();
      const { isCurrent, done } = running;
      running.next ??= done.then(() => (isCurrent() ? run(read, true) : undefined));
      return running.next;
    }
    const isCurrent = rememberOwner(owner);
    const done = read().finally(() => {
      if (running === mine) running = null;
    });
    const mine: Running = { isCurrent, done };
    running = mine;
    return done;
  };
  return Object.assign(run, { hasNext: () => Boolean(running?.next && running.isCurrent()) });
}
