export type Position = { latitude: number; longitude: number };

/** One fresh fix. It fails after `timeout` milliseconds without one. */
export type GetCurrentPosition = (timeout: number) => Promise<Position>;
