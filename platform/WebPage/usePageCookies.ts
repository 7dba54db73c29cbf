import { useEffect, useEffectEvent, useState } from 'react';
import { cookieStore } from '../cookies';

/** One change after the other: a page that goes must not take the cookies of the next one along. */
let changes: Promise<unknown> = Promise.resolve();

function replace(address: string, cookies: string[]) {
  const change = changes.then(() => cookieStore.replace(address, cookies));
  changes = change.catch(() => {});
  return change;
}

type Listeners = { onCookies?: (cookies: string[]) => void; onError?: (reason: string) => void };

/**
 * Gives a page its cookies before it loads and drops them when it goes. Where they cannot be given the page stays
 * away: it might find those of the guest before.
 */
export function usePageCookies(address: string | null, cookies: string[] | undefined, listeners: Listeners) {
  const own = cookies?.length ? address : null;
  const [isReady, setReady] = useState(!own);
  const give = useEffectEvent((to: string) =>
    replace(to, cookies ?? []).then(
      () => setReady(true),
      () => listeners.onError?.('The cookies of the page could not be set'),
    ),
  );
  useEffect(() => {
    if (!own) return;
    give(own);
    return () => void replace(own, []).catch(() => {});
  }, [own]);

  // Unread, the cookies last told stay in force.
  const tellCookies = () => own && cookieStore.read(own).then(listeners.onCookies, () => {});
  return { isReady, tellCookies };
}
