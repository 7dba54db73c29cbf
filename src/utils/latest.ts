/** Of several runs only the last one counts: each start gives back whether it still is that one. */
export function createLatest(): () => () => boolean {
  let last = 0;
  return () => {
    const mine = ++last;
    return () => mine === last;
  };
}
