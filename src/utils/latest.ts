/** Lets only the latest of several runs count. Each call starts a run and returns its "still the latest?" check. */
export function createLatest(): () => () => boolean {
  let last = 0;
  return () => {
    const mine = ++last;
    return () => mine === last;
  };
}
