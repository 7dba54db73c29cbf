import { useCallback, useEffect, useRef } from 'react';
import type { ScreenNavigation } from '../app/routes/RouteParams';
import { getStore } from '../app/store/StoreHolder';

const currentGuest = () => getStore().getState().auth.login.playerId;

/** Returns a check to call after each `await`: is the screen still in the stack, and the guest still the same? */
export function useIsOpen(navigation: Pick<ScreenNavigation, 'getState'>, { key }: { key: string }) {
  const guest = useRef(currentGuest());
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  // A popped screen stays mounted while it animates out, so the stack is checked too.
  return useCallback(
    () =>
      isMounted.current &&
      guest.current === currentGuest() &&
      navigation.getState().routes.some((route) => route.key === key),
    [navigation, key],
  );
}
