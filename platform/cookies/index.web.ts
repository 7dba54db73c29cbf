import type { CookieStore } from './types';

// No script reaches an HttpOnly cookie, but the server of the app's own origin does: the sandbox lends its hand.
// Another origin's cookies are out of reach.
const HAND = '/cookie-store';
const isOwn = (address: string) => new URL(address).origin === location.origin;

export const cookieStore: CookieStore = {
  async replace(address, cookies) {
    if (isOwn(address)) await fetch(HAND, { method: 'PUT', body: JSON.stringify(cookies) });
  },
  read: async (address) => (isOwn(address) ? (await fetch(HAND)).json() : []),
};
