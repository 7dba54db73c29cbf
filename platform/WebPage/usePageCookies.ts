import { useEffect, useEffectEvent, useState } from 'react';
import { cookieStore } from '../cookies';
import type { Cookie } from '../cookies/types';
import { oneAtATime } from '../oneAtATime';

const inTurn = oneAtATime();

/** The page that opened last. One that slides away after that must not take its cookies along. */
let holder: symbol | undefined;

type Listeners = { onCookies?: (cookies: Cookie[]) => void; onError?: (reason: string) => void };

/**
 * Gives a private page its cookies before it loads and drops all when it goes: Android has one jar for all pages,
 * which its private mode empties only when a view opens. Where they cannot be given the page stays away: it might
 * find those of the guest before.
 */
export function usePageCookies(address: string | null, cookies: Cookie[] | undefined, listeners: Listeners) {
  const own = cookies ? address : null;
  const [isReady, setReady] = useState(!own);
  const give = useEffectEvent((to: string) =>
    inTurn(() => cookieStore.replace(to, cookies ?? [])).then(
      () => setReady(true),
      () => listeners.onError?.('The cookies of the page could not be set'),
    ),
  );
  useEffect(() => {
    if (!own) return;
    const mine = Symbol();
    holder = mine;
    give(own);
    return () => {
      if (holder === mine) inTurn(() => cookieStore.replace(own, [])).catch(() => {});
    };
  }, [own]);

  const tellCookies = () => {
    // Unread, the cookies last told stay in force.
    if (own && cookies?.length) cookieStore.read(own).then(listeners.onCookies, () => {});
  };
  return { isReady, tellCookies };
}
