export type Device = {
  brand: string;
  model: string;
  /** "Handset", "Tablet", "Desktop" and the like. */
  type: string;
  /** Names the hardware, the same for all phones of a kind. */
  hardwareId: string;
  /** Names this installation. */
  uniqueId: string;
  isEmulator: boolean;
};

export type DeviceModule = {
  getDevice: () => Promise<Device>;
  isTablet: () => boolean;
  isLandscape: () => boolean;
  appVersion: string;
  buildNumber: string;
  bundleId: string;
};
