import { openURL } from '../../platform/links';
import { AnalyticsErrorLogger } from '../app/analytics/tracker';

/** Whether what an editor entered leads out of the app: to a web page, a call or a mail. */
export const leadsOutside = (link: string) => /^\s*(https?:\/\/|tel:|mailto:)/i.test(link);

/** Opens a URL outside the app. A failure is only logged: the guest can see that nothing opened. */
export const openLink = (url: string) =>
  openURL(url).catch((error) => AnalyticsErrorLogger.sendNewRelicLog('open', 'Linking', error));
