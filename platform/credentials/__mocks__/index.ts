import type { Credentials } from '../types';

const stored = new Map<string, string>();

/** For tests that ask for it: a key store that lasts as long as their file. */
export const credentials: Credentials = {
  get: async (key) => stored.get(key) ?? null,
  set: async (key, value) => void stored.set(key, value),
  remove: async (key) => void stored.delete(key),
};
