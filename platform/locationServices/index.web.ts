/** In a browser the permission is enough: there is nothing to switch on. */
export const switchOnLocationServices = async (): Promise<void> => {};
