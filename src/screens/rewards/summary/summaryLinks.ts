/*
 * Builds the press handlers of the Rewards tab from the navigation object and the property's
 * settings. Handlers that open a page go through navigateToPage, and web addresses pass through
 * getViewableUrl first. The settings are read when summaryLinks is called, so the handlers must be
 * built again after the settings change.
 */
import { ANALYTICS_EVENT_NAME, ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PropertySettings } from '../../../app/records/settings';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { setAnalyticsAction } from '../../../utils/analytics';
import { getViewableUrl } from '../../../utils/documentViewer';
import { navigateToPage } from '../../../utils/navigation';

/** The Rewards tab's navigation handlers, with their analytics events. */
export function summaryLinks(navigation: ScreenNavigation, settings: PropertySettings | null) {
  // Without settings or a wallet section the empty object leaves both values undefined, and the
  // handlers that need an address do nothing.
  const { shopRewards, compDollarRedemptionUrl: redemptionUrl } = settings?.solmereWallet ?? {};
  return {
    onLearnMorePress: () => navigateToPage(navigation, 'reward_program_details'),

    onRewardsBenefitsPress: () => navigateToPage(navigation, 'rewards_benefits', { headerTitle: 'BENEFITS' }),

    onHostPress() {
      const params = { locationId: settings?.siteId, locationName: settings?.locationName ?? '' };
      navigateToPage(navigation, 'contact_host', params, true);
      setAnalyticsAction(
        {
          name: 'Contact Host',
          type: 'Link',
          linkName: 'Contact Host',
          page: ANALYTICS_PAGE_NAME.WALLET_LANDING,
        },
        ANALYTICS_EVENT_NAME.CORALCARD_LANDING_CONTACTHOST_ACTION,
      );
    },

    onShopPress() {
      // Leaves before the analytics event too, so a press that opens nothing is not counted as a
      // visit to the shop.
      if (!shopRewards?.ctaUrl) return;
      navigateToPage(navigation, 'web_view', {
        headerTitle: 'SHOP SOLMERE REWARDS',
        targetUrl: getViewableUrl(shopRewards.ctaUrl),
        noInterceptedLoginUrl: true,
      });
      setAnalyticsAction(
        {
          name: 'Shop Solmere Rewards',
          type: 'Link',
          linkName: shopRewards.ctaText,
          linkId: shopRewards.ctaUrl,
          page: ANALYTICS_PAGE_NAME.WALLET_LANDING,
        },
        ANALYTICS_EVENT_NAME.SHOP_REWARDS_ACTION,
      );
    },

    // Only reports; opening the list is left to openRedemptionList, so a caller that wants both
    // must call both. The event is sent even when there is no address, with linkId undefined.
    reportRedemptionList: () =>
      setAnalyticsAction(
        {
          name: 'Comp Dollar Redemption List',
          type: 'Button',
          linkName: 'Comp Dollar Redemption',
          linkId: redemptionUrl,
          page: ANALYTICS_PAGE_NAME.POINT_BALANCE_LANDING,
        },
        ANALYTICS_EVENT_NAME.POINT_BALANCE_COMP_DOLLAR_REDEMPTION,
      ),

    openRedemptionList() {
      // A property without a redemption address gets no web view, rather than one with an empty
      // target.
      if (!redemptionUrl) return;
      navigateToPage(navigation, 'web_view', {
        headerTitle: AppConstants.REWARD_SUMMARY_REDEMPTION_LIST,
        targetUrl: getViewableUrl(redemptionUrl),
      });
    },
  };
}
