/** A browser that has the permission has the position. */
export const switchOnLocationServices = async (): Promise<void> => {};
