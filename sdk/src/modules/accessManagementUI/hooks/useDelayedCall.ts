import { useCallback, useEffect, useEffectEvent, useState } from 'react';

/** Returns a function that runs the latest `call` after the delay, unless the component has unmounted by then. */
export function useDelayedCall(call: (() => void) | undefined, delay: number) {
  const [isDue, setIsDue] = useState(false);
  const run = useEffectEvent(() => {
    setIsDue(false);
    call?.();
  });

  useEffect(() => {
    if (!isDue) return;
    const timer = setTimeout(() => run(), delay);
    return () => clearTimeout(timer);
  }, [isDue, delay]);

  return useCallback(() => setIsDue(true), []);
}
