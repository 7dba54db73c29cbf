import CookieManager from '@preeternal/react-native-cookie-manager';
import type { CookieStore } from './types';

const webViews = { iosCookieStore: 'webKit' } as const;

export const cookieStore: CookieStore = {
  async replace(address, cookies) {
    await CookieManager.clearAll(webViews);
    for (const cookie of cookies) {
      const [name, ...value] = cookie.split('=');
      await CookieManager.set(address, { name, value: value.join('='), path: '/' }, webViews);
    }
  },
  read: async (address) =>
    (await CookieManager.getAsArray(address, webViews)).map(({ name, value }) => `${name}=${value}`),
};
