import { ANALYTICS_EVENT_NAME } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import { getStore } from '../../app/store/StoreHolder';
import { setAnalyticsAction } from '../../utils/analytics';
import { type NavigationHandle, navigateToPage } from '../../utils/navigation';
import { openLink } from '../../utils/openLink';
import { stopPlayingVideo } from '../../utils/video';
import type { CardProduct } from '../../widgets/cardProduct';

const { SHOW_TYPE } = AppConstants;

/** The analytics event for a page that could not be shown. */
const eventName = 'solmere_error_home_carousel';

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
  const { onClickImageUrl, product_type, title, type } = product;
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

  const kind = product_type?.toLowerCase() ?? '';
  if (kind === 'room') {
    navigateToPage(navigation, 'room_details', { detailsId: onClickImageUrl, eventName, title }, true);
  } else if (onClickImageUrl.includes('http')) {
    openLink(product.mobile_ctas?.[0]?.target || onClickImageUrl);
  } else {
    navigateToPage(navigation, 'book_details', detailsOf(product, kind), true);
  }
}

function detailsOf(product: CardProduct, kind: string) {
  const showType = showTypes.get(kind) ?? 'nightlife';
  return {
    data: product,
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
