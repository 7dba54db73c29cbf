/*
 * Reports button presses and the open entry of the account screen to analytics, naming the landing
 * page in each action.
 */
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { setAnalyticsAction, setAnalyticsState } from '../../../utils/analytics';

export const reportButton = (event: string, name: string, linkName: string) =>
  setAnalyticsAction({ name, type: 'Button', linkName, page: ANALYTICS_PAGE_NAME.MY_ACCOUNT_LANDING }, event);

export function reportOpenEntry(title: string) {
  // A string pattern replaces only the first match, which is enough for a title of two words:
  // 'Communication Preferences' becomes 'communicationpreferences' and then 'commprefs'.
  const name = title.toLowerCase().replace(' ', '').replace('communicationpreferences', 'commprefs');
  setAnalyticsState(`solmere_state_myaccount_${name}`);
  reportButton(ANALYTICS_EVENT_NAME.MY_ACCOUNT_LANDING_ACTION, 'My Account', title);
}
