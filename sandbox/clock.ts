let ahead = 0;

/** The time by which the services tell the day, and what has expired. */
export const now = () => Date.now() + ahead;

/** The clock runs on from there. */
export function setClock(time: number) {
  ahead = time - Date.now();
}
