import { credentials } from '../credentials';
import { emitNativeEvent } from '../nativeEvents';
import { kit, onPushEvent } from './kit';
import { overHttp } from './overHttp';
import type { EngagementKit } from './types';

/** The guest of whom the service has not heard yet. It outlasts the run. */
const UNTOLD_USER = 'engagement.untoldUser';

/** Events, push messages and the inbox: by the phone's own side where it has the means, else by the intake at `url`. */
export function createEngagement(url: string) {
  const intake = overHttp(url);
  const operation = <Name extends keyof EngagementKit>(name: Name) =>
    (kit[name] ?? intake[name]) as EngagementKit[Name];

  let counts = 0;
  async function getContentCardCount() {
    const mine = ++counts;
    try {
      const cards = await operation('getContentCards')();
      // The messages of the guest before may come after those of this one.
      if (mine === counts) emitNativeEvent('inboxBadgeCount', cards.filter(({ viewed }) => !viewed).length);
    } catch {
      // The number last told stays on the badge.
    }
  }

  async function changeUser(userId: string) {
    // A store that refuses the note must not keep the change from being tried.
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
    /** Sends a change of user again that failed: the phone would stay tied to the guest before. */
    async resumeChangeOfUser() {
      const userId = await credentials.get(UNTOLD_USER);
      if (userId) await changeUser(userId);
    },
    /** At a sign-out: the guest's change is not sent again, and a count under way is dropped. */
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
