import { useCallback, useEffect, useEffectEvent, useState } from 'react';

/** Gives a function that has `call`, as it is by then, run after the delay, unless the caller is gone. */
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
