/** A browser has no tracking prompt. */
export const askToTrack = () => {};
