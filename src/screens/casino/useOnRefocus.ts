import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/**
 * Calls `onRefocus` when the screen gains focus, except for the focus it has on mount. The returned ref is true from
 * then until the screen blurs.
 */
export function useOnRefocus(onRefocus: () => void) {
  const isMounted = useRef(false);
  const hasReturned = useRef(false);
  useFocusEffect(
    useCallback(() => {
      hasReturned.current = isMounted.current;
      if (hasReturned.current) onRefocus();
      return () => {
        hasReturned.current = false;
      };
    }, [onRefocus]),
  );
  useEffect(() => {
    isMounted.current = true;
  }, []);
  return hasReturned;
}
