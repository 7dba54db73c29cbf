let read = () => Date.now();

/** The time by which the services tell the day, and what has expired. */
export const now = () => read();

/** The clock runs on from `time`, and returns there whenever `period` milliseconds have passed. */
export function setClock(time: number, period = Number.POSITIVE_INFINITY) {
  const setAt = Date.now();
  read = () => time + ((Date.now() - setAt) % period);
}
