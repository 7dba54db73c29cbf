import { NativeModules } from 'react-native';
import { emitNativeEvent } from '../nativeEvents';
import type { Inbox } from './types';

// The inbox is drawn by the engagement service's closed kit, which a phone project adds as a native module of this
// name. Without it there are no messages.
export const InboxModule: Inbox = NativeModules.InboxModule ?? {
  openInboxScreen: () => {},
  getContentCardCount: () => emitNativeEvent('inboxBadgeCount', 0),
};
