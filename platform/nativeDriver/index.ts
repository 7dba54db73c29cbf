/** Animations run on the UI thread, so they keep going while the JS thread is busy. */
export const NATIVE_DRIVER = true;
