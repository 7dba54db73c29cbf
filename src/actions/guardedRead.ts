import { isLoggedIn } from '../services/session';
import { getSiteCode } from '../utils/site';

/** What an answer belongs to: it is of use only while this is still the current one. */
export type Owner = 'guest' | 'property' | 'both';

/**
 * Remembers for whom something is asked; the result tells whether that still holds. What nobody signed in
 * asked for serves the guest who signs in meanwhile.
 */
export function rememberOwner(owner: Owner): () => boolean {
  const playerId = owner === 'property' ? '' : isLoggedIn();
  const siteCode = owner === 'guest' ? '' : getSiteCode();
  return () => (!playerId || playerId === isLoggedIn()) && (!siteCode || siteCode === getSiteCode());
}

type Running = { isCurrent: () => boolean; done: Promise<void>; next?: Promise<void> };

/**
 * Runs a read unless it runs already for the same owner; then the call is dropped, or, when what it is to
 * show may be newer than the read under way, made once more after that one.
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
