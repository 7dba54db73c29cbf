export type Inbox = {
  /** Opens the message inbox of a property over the app. */
  openInboxScreen: (siteCode: string) => void;
  /** Asks for the number of unread messages; the answer comes as the event "inboxBadgeCount". */
  getContentCardCount: () => void;
};
