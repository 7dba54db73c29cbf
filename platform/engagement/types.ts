type PushEvent = {
  /** "push_opened" once the guest has opened the message. */
  type: string;
  url?: string;
};

export type ContentCard = { id: string; viewed: boolean };

/** All that the app asks of the engagement service. */
export type EngagementKit = {
  logCustomEvent: (name: string, properties: Record<string, unknown>) => Promise<void>;
  /** Ties the phone, with its events and messages, to a guest. */
  changeUser: (userId: string) => Promise<void>;
  setPushSubscription: (subscription: 'subscribed') => Promise<void>;
  /** The URL in the push message that launched the app, or null. */
  getInitialPushURL: () => Promise<string | null>;
  /** The messages of the guest's inbox. */
  getContentCards: () => Promise<ContentCard[]>;
  /** Opens the message inbox of a property over the app. Absent where there is none. */
  openInboxScreen?: (siteCode: string) => void;
};

export type KitSide = {
  /** The operations that the platform implements itself. */
  kit: Partial<EngagementKit>;
  /** Returns an unsubscribe function. */
  onPushEvent: (handler: (event: PushEvent) => void) => () => void;
};
