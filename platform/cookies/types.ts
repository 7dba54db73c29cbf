/** The cookies of the app's web pages, also those that a page's own script may not read. Each is "name=value". */
export type CookieStore = {
  /** Drops every cookie, and gives these to the host of the address. */
  replace: (address: string, cookies: string[]) => Promise<void>;
  read: (address: string) => Promise<string[]>;
};
