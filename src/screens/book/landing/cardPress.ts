/*
 * Handles presses on the cards of the three landing lists. Each handler works out the product's
 * type, reports the press and raises a store flag through `leaveList`, then has `openCard`
 * navigate with parameters that tell where the guest came from. The handlers are plain functions,
 * not hooks, so they read the store through `getStore` at the moment of the press.
 */
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import { updateTapFromBookTab } from '../../../app/store/featureActions';
import { getStore } from '../../../app/store/StoreHolder';
import { setAnalyticsAction } from '../../../utils/analytics';
import type { CardPress, CardProduct } from '../../../widgets/cardProduct';
import { openCard } from '../../../widgets/openCard';

/** `ownType` is the list's type, used for a product without a `product_type`. */
function originOf({ product_type }: CardProduct, ownType: string) {
  // Null, missing and empty types all end up as an empty string, which the last line replaces with
  // `ownType`.
  const type = product_type?.toLowerCase() ?? '';
  if (type === 'experience') return { showType: AppConstants.SHOW_TYPE.EXPERIENCES };
  if (type === 'restaurant' || type === 'dining') return { showType: 'dining', isFromDining: true };
  if (type === 'show') return { showType: 'shows', isFromShow: true };
  // An unlisted type passes through in lower case: `Venue` gives `venue`, even in the shows list.
  return { showType: type || ownType, isFromShow: false };
}

/** Reports the press, and has the Book tab show the same list when the guest comes back. */
function leaveList(name: string, page: string, { title, sitecore_id }: CardProduct, showType: string) {
  setAnalyticsAction(
    {
      name,
      type: AppConstants.GENERAL_ANALYTICS.TEASER_CARD,
      linkName: title ?? '',
      linkId: sitecore_id,
      page,
    },
    `solmere_action_${showType}_landing_card`,
  );
  // Raised before the caller opens the card, so the flag is already set when navigation starts.
  getStore().dispatch(updateTapFromBookTab(true));
}

export const openRestaurant: CardPress = (data, navigation) => {
  const origin = originOf(data, 'dining');
  const selectedLocId = getStore().getState().common.selectedSettingsAction?.siteId;
  leaveList('Dining', ANALYTICS_PAGE_NAME.BOOK_DINING, data, origin.showType);
  openCard(data, navigation, { selectedLocId, ...origin });
};

export const openShow: CardPress = (data, navigation) => {
  const origin = originOf(data, 'shows');
  leaveList('Shows', ANALYTICS_PAGE_NAME.SHOWS_LANDING, data, origin.showType);
  openCard(data, navigation, { eventName: 'solmere_error_shows_landing', ...origin }, { isInApp: true });
};

/**
 * Does not use `originOf`, because the origin stays nightlife whatever the product is. `||` makes
 * an empty type fall back as well, and `Restaurant` becomes `dining`.
 */
export const openNightlife: CardPress = (data, navigation) => {
  const type = data.product_type?.toLowerCase() || 'nightlife';
  const showType = type === 'show' ? 'shows' : type === 'restaurant' ? 'dining' : type;
  leaveList('Nightlife', ANALYTICS_PAGE_NAME.NIGHTLIFE_LANDING, data, showType);
  openCard(data, navigation, { showType, isFromNightLife: true });
};
