export type Links = {
  /** The link that started the app, or null. */
  getInitialURL: () => Promise<string | null>;
  /** Links that arrive while the app runs. Returns an unsubscribe function. */
  onLink: (handler: (url: string) => void) => () => void;
  /** Rejects when the system cannot open the URL. */
  openURL: (url: string) => Promise<void>;
  canOpenURL: (url: string) => Promise<boolean>;
};
