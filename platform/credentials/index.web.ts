import type { Credentials } from './types';

// The browser has no key store: credentials live as long as the login record, and all tabs share both.
export const credentials: Credentials = {
  get: async (key) => localStorage.getItem(`credentials.${key}`),
  set: async (key, value) => localStorage.setItem(`credentials.${key}`, value),
  remove: async (key) => localStorage.removeItem(`credentials.${key}`),
};
