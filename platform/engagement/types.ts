type PushEvent = {
  /** "push_opened" once the guest has opened the message. */
  type: string;
  url?: string;
};

export type Engagement = {
  /** Gives back the end of the subscription. */
  onPushEvent: (handler: (event: PushEvent) => void) => () => void;
  /** The address in the push message that started the app, or null. */
  getInitialPushURL: () => Promise<string | null>;
};
