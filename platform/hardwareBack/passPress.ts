const SECOND_PRESS = 350;
let usedAt = Number.NEGATIVE_INFINITY;

/**
 * Passes a press on to a handler, unless the one before has just been used: the second press of an impatient guest would
 * close what the first has uncovered. Returns whether the press is used up.
 */
export function passPress(handler: () => boolean) {
  if (performance.now() - usedAt < SECOND_PRESS) return true;
  const isUsed = handler();
  if (isUsed) usedAt = performance.now();
  return isUsed;
}
