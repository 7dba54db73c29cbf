import { countFailure } from '../../../platform/crashLog';
import { appVersion, buildNumber } from '../../../platform/device';
import { maskSecrets } from '../log/masking';
import { engagement } from './engagement';
import { ANALYTICS_PAGE_NAME } from './names';

const pageNames: Set<string> = new Set(Object.values(ANALYTICS_PAGE_NAME));

const notePushFailure = (error: unknown) => console.log('Push messages are not set up', error);

/** Screens go through `triggerAnalytics` and its like, which add what all events carry. */
export const AnalyticsTracker = {
  async track(eventName: string, parameters: Record<string, unknown> = {}) {
    try {
      if (!eventName) throw new Error('trackerTag must be specified.');
      await engagement.logCustomEvent(eventName, {
        ...parameters,
        ...(pageNames.has(eventName) && { page: eventName }),
        app_version: `${appVersion}(${buildNumber})`,
      });
    } catch (error) {
      throw new Error(`Braze can not be tracked. ${error}`);
    }
  },

  /** Ties this device, with its push messages, to the guest who has signed in. */
  setupPushNotifications(playerId: string) {
    engagement.changeUser(playerId).catch(notePushFailure);
  },

  /** At startup: retries a setup that failed in the previous run. */
  resumePushNotifications() {
    engagement.resumeChangeOfUser().catch(notePushFailure);
  },
};

const GENERAL_ERROR = 'General_Error';

/** Small failures that are counted, not looked into: they do not go to the remote log. */
export const AnalyticsErrorLogger = {
  sendNewRelicLog(message: string, service: string, value: unknown) {
    const details = { [`${service}_${message}`]: maskSecrets(value) };
    countFailure(GENERAL_ERROR, details)
      .then((isCounted) => (isCounted ? undefined : engagement.logCustomEvent(GENERAL_ERROR, details)))
      .catch((error) => console.log('The failure is not counted', error));
  },
};
