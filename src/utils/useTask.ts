import { useEffect, useRef } from 'react';

/** Call `isOpen` after each `await` to check that the screen is still there. */
type Task = (isOpen: () => boolean) => Promise<void>;

/**
 * Runs one task at a time: a task started meanwhile is dropped, not queued. The lock is taken synchronously, because
 * two taps or two messages can arrive before the next render.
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
