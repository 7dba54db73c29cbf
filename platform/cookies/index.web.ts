import type { CookieStore } from './types';

// Scripts cannot access HttpOnly cookies, so the sandbox, which serves the app's origin, reads and writes them through
// this endpoint. Another origin's cookies are out of reach.
const HAND = '/cookie-store';
const isOwn = (address: string) => new URL(address).origin === location.origin;

export const cookieStore: CookieStore = {
  async replace(address, cookies) {
    const texts = cookies.map(({ name, value }) => `${name}=${value}`);
    if (isOwn(address)) await fetch(HAND, { method: 'PUT', body: JSON.stringify(texts) });
  },
  async read(address) {
    const texts: string[] = isOwn(address) ? await (await fetch(HAND)).json() : [];
    return texts.map((text) => {
      const [name, ...value] = text.split('=');
      return { name, value: value.join('=') };
    });
  },
  clear: () => cookieStore.replace(location.origin, []),
};
