import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

/**
 * Calls back when the screen gains focus while the caller is mounted, not for a focus that it had before.
 * The result holds true from then until the screen loses it.
 */
export function useOnReturn(onReturn: () => void) {
  const isMounted = useRef(false);
  const hasReturned = useRef(false);
  useFocusEffect(
    useCallback(() => {
      hasReturned.current = isMounted.current;
      if (hasReturned.current) onReturn();
      return () => {
        hasReturned.current = false;
      };
    }, [onReturn]),
  );
  useEffect(() => {
    isMounted.current = true;
  }, []);
  return hasReturned;
}
