/*
 * Manages web page cookies through the native cookie manager; on iOS `replace` and `read` both
 * name the WebKit store, while `clear` empties all stores.
 */
import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './types';

const webViews = { iosCookieStore: 'webKit' } as const;

export const cookieStore: CookieStore = {
  async replace(address, cookies) {
    await CookieManager.clearAll(webViews);
    const secure = address.startsWith('https:');
    // Runs after the clearing, which would otherwise wipe these cookies.
    for (const cookie of cookies)
      await CookieManager.set(address, { ...cookie, path: '/', secure }, webViews);
  },
  read: async (address) => [...(await CookieManager.getAsArray(address, webViews))],
  async clear() {
    await CookieManager.clearAllStores();
  },
};
