import { useCallback, useEffect, useRef } from 'react';
import type { ScreenNavigation } from '../app/routes/RouteParams';
import { getStore } from '../app/store/StoreHolder';

const currentGuest = () => getStore().getState().auth.login.playerId;

/** For a road of several steps to ask after each wait: is its screen still in the stack, for the same guest? */
export function useIsOpen(navigation: Pick<ScreenNavigation, 'getState'>, { key }: { key: string }) {
  const guest = useRef(currentGuest());
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  // A screen that slides away is still mounted.
  return useCallback(
    () =>
      isMounted.current &&
      guest.current === currentGuest() &&
      navigation.getState().routes.some((route) => route.key === key),
    [navigation, key],
  );
}
