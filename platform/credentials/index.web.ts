import type { Credentials } from './types';

// The browser has no key store: credentials live as long as the tab.
export const credentials: Credentials = {
  get: async (key) => sessionStorage.getItem(`credentials.${key}`),
  set: async (key, value) => sessionStorage.setItem(`credentials.${key}`, value),
  remove: async (key) => sessionStorage.removeItem(`credentials.${key}`),
};
