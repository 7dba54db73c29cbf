import { credentials } from '../credentials';
import { emitNativeEvent } from '../nativeEvents';
import { kit, onPushEvent } from './kit';
import { overHttp } from './overHttp';
import type { EngagementKit } from './types';

/** Storage key for a user id that the service has not confirmed yet. It survives a restart. */
const UNTOLD_USER = 'engagement.untoldUser';

/**
 * Analytics events, push messages and the inbox. Each operation uses the native module if that implements it, and
 * otherwise the HTTP endpoint at `url`.
 */
export function createEngagement(url: string) {
  const intake = overHttp(url);
  const operation = <Name extends keyof EngagementKit>(name: Name) =>
    (kit[name] ?? intake[name]) as EngagementKit[Name];

  let counts = 0;
  async function getContentCardCount() {
    const mine = ++counts;
    try {
      const cards = await operation('getContentCards')();
      // Only the latest request counts: the previous guest's response may arrive after this guest's.
      if (mine === counts) emitNativeEvent('inboxBadgeCount', cards.filter(({ viewed }) => !viewed).length);
    } catch {
      // The badge keeps its last count.
    }
  }

  async function changeUser(userId: string) {
    // Try the change even if the pending id cannot be stored.
    await credentials.set(UNTOLD_USER, userId).catch(() => {});
    await operation('changeUser')(userId);
    getContentCardCount();
    await operation('setPushSubscription')('subscribed');
    if ((await credentials.get(UNTOLD_USER)) === userId) await credentials.remove(UNTOLD_USER);
  }

  return {
    logCustomEvent: operation('logCustomEvent'),
    getInitialPushURL: operation('getInitialPushURL'),
    onPushEvent,
    /** Ties the phone and its push messages to a guest. */
    changeUser,
    /** Retries a failed `changeUser`; otherwise the phone would stay tied to the previous guest. */
    async resumeChangeOfUser() {
      const userId = await credentials.get(UNTOLD_USER);
      if (userId) await changeUser(userId);
    },
    /** On sign-out: cancels the retry of `changeUser` and ignores an unread count that is in flight. */
    forgetUser() {
      counts++;
      return credentials.remove(UNTOLD_USER);
    },
    InboxModule: {
      isAvailable: Boolean(kit.openInboxScreen),
      openInboxScreen: (siteCode: string) => kit.openInboxScreen?.(siteCode),
      /** Asks for the number of unread messages; the answer comes as the event "inboxBadgeCount". */
      getContentCardCount,
    },
  };
}
