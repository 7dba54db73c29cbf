export type Settings = {
  /** The system's page of this app. False where there is none to open. */
  openAppSettings: () => Promise<boolean>;
  /** The system's network page; on iOS, which opens no page but the app's own, that one. */
  openNetworkSettings: () => Promise<boolean>;
};
