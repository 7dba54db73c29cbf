import { ANALYTICS_EVENT_NAME as EVENT, ANALYTICS_PAGE_NAME as PAGE } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ExperienceProduct } from '../../../app/records/content';
import { setAnalyticsAction } from '../../../utils/analytics';
import { navigateToPage } from '../../../utils/navigation';
import { openLink } from '../../../utils/openLink';
import { mapFeaturesUrl } from '../../../utils/url';
import type { CardPress } from '../../../widgets/cardProduct';

const { SHOW_TYPE } = AppConstants;
const { TEASER_CARD } = AppConstants.GENERAL_ANALYTICS;

export const openShop: CardPress = (shop, navigation) => {
  const report = (eventName: string, linkName: string, linkId: string) =>
    setAnalyticsAction(
      { name: 'Shop List', type: TEASER_CARD, linkName, linkId, page: PAGE.SHOP_LANDING },
      eventName,
    );

  const cta = shop.mobile_ctas?.[0];
  if (!cta) return report(EVENT.SHOPS_LANDING_ERROR, 'Ctas Not Setup', shop.sitecore_id);
  report(EVENT.SHOPS_LANDING_CARD_ACTION, shop.title ?? '', cta.target);
  if (!cta.target)
    return report(EVENT.SHOPS_LANDING_ERROR, AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP, shop.sitecore_id);
  if (cta.target_type.toLowerCase() !== 'content') return openLink(cta.target);

  const showType = mapFeaturesUrl(cta.target_product_type ?? null);
  const data = { ...shop, sitecore_id: cta.target, product_type: showType };
  navigateToPage(
    navigation,
    'book_details',
    { data, showType, isFromDining: showType === 'dining' },
    true,
    1,
  );
};

export const openTransport: CardPress = (data, navigation) => {
  const isFromTransportation = data.product_type?.toLowerCase() === AppConstants.SHOW_TYPE.TRANSPORTATION;
  const params = { data, showType: SHOW_TYPE.TRANSPORTATION, isFromTransportation };
  navigateToPage(navigation, 'book_details', params, true);
};

export const openExperience: CardPress = (product, navigation) => {
  const isOutside = product.onClickImageUrl.includes('http') || product.product_type === 'Shop';
  const target = product.mobile_ctas?.[0]?.target ?? '';
  if (isOutside && !target) return;
  setAnalyticsAction(
    {
      name: 'Experiences',
      type: TEASER_CARD,
      linkName: product.mobile_page_title || product.title || '',
      linkId: product.sitecore_id,
      page: PAGE.EXPERIENCE_LANDING,
    },
    EVENT.EXPERIENCE_LANDING_CARD_ACTION,
  );
  if (isOutside) return openLink(target);

  const contact_number = (product as ExperienceProduct).productCategory?.phoneNumber ?? undefined;
  const params = { data: { ...product, contact_number }, showType: SHOW_TYPE.EXPERIENCES };
  navigateToPage(navigation, 'book_details', params, true);
};

/** Plural types, as the favourites store them ("Shows"), match none of the cases. */
function originOf(productType: string) {
  switch (productType.toLowerCase()) {
    case 'experience':
      return { showType: SHOW_TYPE.EXPERIENCES };
    case 'restaurant':
    case 'dining':
      return { showType: 'dining', isFromDining: true };
    case 'shop':
      return { showType: SHOW_TYPE.EXPERIENCES, isFromShops: true };
    case 'rooms-offers':
      return { showType: SHOW_TYPE.ROOM_EXPERIENCES };
    case 'show':
      return { showType: 'shows', isFromShow: productType === 'Show' };
    default:
      return { showType: productType, isFromShow: false };
  }
}

export const openFavorite: CardPress = (product, navigation) => {
  const { title, onClickImageUrl } = product;
  setAnalyticsAction(
    {
      name: 'Favorites',
      type: TEASER_CARD,
      linkName: title ?? '',
      linkId: product.sitecore_id,
      page: PAGE.FAVORITES_LANDING,
    },
    EVENT.FAVORITES_LANDING_CARD_ACTION,
  );
  // A favourite saved from its details page has a slug here instead of a URL.
  if (onClickImageUrl?.includes('http')) {
    return navigateToPage(navigation, 'web_view', { headerTitle: title, targetUrl: onClickImageUrl });
  }
  const data = { ...product, isFromFavorites: true };
  navigateToPage(navigation, 'book_details', { data, ...originOf(product.product_type ?? '') }, true);
};
