export type HardwareBack = {
  /** The handler that asked last is asked first; true means that it used the press. Gives back the end. */
  onHardwareBack: (handler: () => boolean) => () => void;
  /** Starts the listening where the system has no back key of its own; `goBack` runs when nobody used the press. */
  startHardwareBack: (goBack: () => void) => () => void;
};
