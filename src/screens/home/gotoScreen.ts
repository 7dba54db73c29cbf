/*
 * Reports a tap on a home card, stops a playing video and then has openCard open the card's
 * target. originOf supplies what openCard needs to know about where the card came from: the kind
 * of page, flags for that kind and the menu. The analytics call and the stop come first, so they
 * happen wherever the card leads.
 */
import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { getStore } from '../../app/store/StoreHolder';
import { setAnalyticsAction } from '../../utils/analytics';
import type { NavigationHandle } from '../../utils/navigation';
import { stopPlayingVideo } from '../../utils/video';
import type { CardProduct } from '../../widgets/cardProduct';
import { openCard } from '../../widgets/openCard';

const { SHOW_TYPE } = AppConstants;

/** The analytics event for a page that could not be shown. */
const eventName = 'solmere_error_home_carousel';

/**
 * Keys are lower case because originOf lowers the product type before it looks here. A new kind
 * must be added in lower case or it will not be found.
 */
const showTypes = new Map<string, string>([
  ['restaurant', 'dining'],
  ['dining', 'dining'],
  ['rooms-offers', 'experiences'],
  ['show', 'shows'],
  ['venue', 'venue'],
  ['experience', SHOW_TYPE.EXPERIENCES],
  ['transportation', SHOW_TYPE.TRANSPORTATION],
]);

/** Opens what a card of the home screen is about. */
export function gotoScreen(product: CardProduct, navigation: NavigationHandle) {
  const { product_type, title, type } = product;
  setAnalyticsAction(
    {
      name: type,
      type: AppConstants.GENERAL_ANALYTICS.TEASER_CARD,
      linkName: product_type ?? '',
      linkId: product.sitecore_id,
      page: `${type}_${title}_detail`,
    },
    ANALYTICS_EVENT_NAME.HOME_SCREEN_TEASER_CARD_ACTION,
  );
  stopPlayingVideo(getStore().getState().common.stopVideoAction);

  openCard(product, navigation, originOf(product));
}

function originOf(product: CardProduct) {
  // A missing or unknown type ends as "nightlife". "Restaurant" becomes "dining" and gets
  // isFromDining without any isFromShow.
  const kind = product.product_type?.toLowerCase() ?? '';
  const showType = showTypes.get(kind) ?? 'nightlife';
  return {
    eventName,
    showType,
    ...(showType === 'dining'
      ? { isFromDining: true }
      : // Only the shows that the content system writes in this way are booked as shows.
        { isFromShow: product.product_type === 'Show' }),
    ...(kind === 'transportation' && { isFromTransportation: true }),
    productCategory: { menu: product.productCategory?.menu || '' },
  };
}
