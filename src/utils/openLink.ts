import { openURL } from '../../platform/links';
import { AnalyticsErrorLogger } from '../app/analytics/tracker';

/** Opens an address outside the app. The guest sees it for himself when that fails; it is counted. */
export const openLink = (url: string) =>
  openURL(url).catch((error) => AnalyticsErrorLogger.sendNewRelicLog('open', 'Linking', error));
