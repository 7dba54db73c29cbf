export type Links = {
  /** The link that started the app, or null. */
  getInitialURL: () => Promise<string | null>;
  /** Links that arrive while the app runs; gives back the end of the subscription. */
  onLink: (handler: (url: string) => void) => () => void;
  /** Fails when the system cannot open the address. */
  openURL: (url: string) => Promise<void>;
  canOpenURL: (url: string) => Promise<boolean>;
};
