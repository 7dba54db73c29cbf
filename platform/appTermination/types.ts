/** What the native side knows of the last run. Each method calls its callback once. */
export type DeviceInfo = {
  /** True when the app was terminated since its last run. */
  getAppTerminatedStatus: (answer: (wasTerminated: boolean) => void) => void;
  /** Forgets the termination. */
  setAppTerminatedStatus: (answer: () => void) => void;
};
