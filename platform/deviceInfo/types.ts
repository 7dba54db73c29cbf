/** What the phone's own side knows of the last run. Every answer comes through a callback, once. */
export type DeviceInfo = {
  /** True when the app was terminated since its last run. */
  getAppTerminatedStatus: (answer: (wasTerminated: boolean) => void) => void;
  /** Forgets the termination. */
  setAppTerminatedStatus: (answer: () => void) => void;
};
