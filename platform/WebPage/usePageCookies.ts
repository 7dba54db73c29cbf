import { useEffect, useEffectEvent, useState } from 'react';
import { cookieStore } from '../cookies';
import type { Cookie } from '../cookies/types';
import { oneAtATime } from '../oneAtATime';

const inTurn = oneAtATime();

/** The page that opened last. An earlier page that unmounts later must not clear this one's cookies. */
let holder: symbol | undefined;

type Listeners = { onCookies?: (cookies: Cookie[]) => void; onError?: (reason: string) => void };

/**
 * Sets a private page's cookies before it loads and clears all cookies on unmount: Android has one jar for all pages,
 * and incognito mode only empties it when a view opens. If they cannot be set, the page is not loaded, as it might see
 * the previous guest's cookies.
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
    // If the read fails, the caller keeps the cookies that were last reported.
    if (own && cookies?.length) cookieStore.read(own).then(listeners.onCookies, () => {});
  };
  return { isReady, tellCookies };
}
