/*
 * Counts down in whole seconds while it is switched on and not held, and reports once when it gets
 * to zero.
 */
import { useEffect, useEffectEvent, useState } from 'react';

const TICK = 1000;

export function useCountDown({
  startTime = 10,
  isHeld = false,
  onCountDownEnds,
}: {
  startTime?: number;
  isHeld?: boolean;
  onCountDownEnds?: () => void;
}) {
  const [counter, setCounter] = useState(startTime);
  const [countingDown, setCountingDown] = useState(false);

  // A hold clears the interval but keeps the number. Once it is lifted, the next tick takes a full
  // second again.
  useEffect(() => {
    if (!countingDown || isHeld) return;
    const ticks = setInterval(() => setCounter((left) => Math.max(0, left - 1)), TICK);
    return () => clearInterval(ticks);
  }, [countingDown, isHeld]);

  const end = useEffectEvent(() => {
    setCountingDown(false);
    onCountDownEnds?.();
  });
  useEffect(() => {
    if (countingDown && counter <= 0) end();
  }, [countingDown, counter]);

  return {
    counter,
    countingDown,
    /** Returns a function that stops the countdown. */
    countDown: () => {
      setCountingDown(true);
      return () => setCountingDown(false);
    },
    // `countDown` does not refill the counter, so a new run needs this first: started at 0, it
    // would end at once.
    reset: () => {
      setCountingDown(false);
      setCounter(startTime);
    },
  };
}
