/** The browser has one thread for both. */
export const NATIVE_DRIVER = false;
