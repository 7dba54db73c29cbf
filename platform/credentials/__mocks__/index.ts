import type { Credentials } from '../types';

const stored = new Map<string, string>();

/** An in-memory key store for tests that opt in. It lasts for one test file. */
export const credentials: Credentials = {
  get: async (key) => stored.get(key) ?? null,
  set: async (key, value) => void stored.set(key, value),
  remove: async (key) => void stored.delete(key),
};
