/** Animations run beside the script thread, so they go on while it is busy. */
export const NATIVE_DRIVER = true;
