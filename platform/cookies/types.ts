/** `httpOnly`: hidden from the page's scripts. */
export type Cookie = { name: string; value: string; httpOnly?: boolean };

/** The cookies of the app's web pages, also those that a page's own script may not read. */
export type CookieStore = {
  /** Clears all cookies, then sets these for the URL's host. */
  replace: (address: string, cookies: Cookie[]) => Promise<void>;
  read: (address: string) => Promise<Cookie[]>;
  /** Drops every cookie, also those of the app's own requests. */
  clear: () => Promise<void>;
};
