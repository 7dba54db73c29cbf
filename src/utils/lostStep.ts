/**
 * Shown when a web page is left for one that does not load. Nobody can tell whether a form arrived whose answer did not:
 * it may have booked a room, so the guest is not asked to send it again.
 */
export const STEP_LOST =
  'We could not load the next page. Your last step may have gone through all the same: please check before you repeat it.';
