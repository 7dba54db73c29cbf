import { useEffect, useRef } from 'react';

/** `isOpen` tells after each wait whether the screen is still there to act on the answer. */
type Task = (isOpen: () => boolean) => Promise<void>;

/**
 * Lets a screen do one thing at a time: what is asked for meanwhile is dropped, not queued. That holds from the
 * very call on, as two taps or two messages may come before the screen is drawn again.
 */
export function useTask() {
  const state = useRef({ isBusy: false, isOpen: true }).current;
  useEffect(() => {
    state.isOpen = true;
    return () => {
      state.isOpen = false;
    };
  }, [state]);

  async function run(task: Task) {
    if (state.isBusy) return;
    state.isBusy = true;
    try {
      await task(() => state.isOpen);
    } finally {
      state.isBusy = false;
    }
  }
  return { run, isBusy: () => state.isBusy };
}
