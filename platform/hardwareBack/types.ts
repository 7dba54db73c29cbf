export type HardwareBack = {
  /** The newest handler runs first and returns true to consume the press. Returns an unsubscribe function. */
  onHardwareBack: (handler: () => boolean) => () => void;
  /** Until the returned function is called, a press does nothing, whoever listens. Alerts and modals still get it. */
  blockHardwareBack: () => () => void;
  /** Starts listening where the system has no back key of its own; `goBack` runs when no handler consumes the press. */
  startHardwareBack: (goBack: () => void) => () => void;
};
