import { showAlert } from '../alert';
import { emitNativeEvent } from '../nativeEvents';
import type { Inbox } from './types';

// Set it to a number to play the arrival of messages.
const place = 'platform.unreadMessages';

export const InboxModule: Inbox = {
  openInboxScreen: (siteCode) => {
    showAlert('Inbox', `The messages of ${siteCode} are shown here on a phone.`);
    localStorage.removeItem(place);
    emitNativeEvent('inboxBadgeCount', 0);
  },
  getContentCardCount: () => emitNativeEvent('inboxBadgeCount', Number(localStorage.getItem(place))),
};
