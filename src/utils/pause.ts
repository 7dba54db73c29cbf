/** Ends early when the signal is aborted. */
export function pause(milliseconds: number, signal?: AbortSignal) {
  return new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      signal?.removeEventListener('abort', end);
      resolve();
    };
    const timer = setTimeout(end, signal?.aborted ? 0 : milliseconds);
    signal?.addEventListener('abort', end);
  });
}

/** Ends with the work, or at the time limit. Only the work's end counts: how it ends is its own affair. */
export function within(limit: number, work: Promise<unknown>) {
  const done = new AbortController();
  const end = () => done.abort();
  work.then(end, end);
  return pause(limit, done.signal);
}
