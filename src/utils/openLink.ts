import { openURL } from '../../platform/links';
import { AnalyticsErrorLogger } from '../app/analytics/tracker';

/** Opens a URL outside the app. A failure is only logged: the guest can see that nothing opened. */
export const openLink = (url: string) =>
  openURL(url).catch((error) => AnalyticsErrorLogger.sendNewRelicLog('open', 'Linking', error));
