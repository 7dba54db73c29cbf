/*
 * Turns a press on a card into an analytics event and a call to openCard, with one handler for
 * each kind of list. Each handler works out the address and the show type, puts them on a copy of
 * the product and leaves the product itself untouched. Shops, experiences and favourites are
 * reported here before anything opens, while the transport handler sends no event of its own.
 */
import { ANALYTICS_EVENT_NAME as EVENT, ANALYTICS_PAGE_NAME as PAGE } from '../../../app/analytics/names';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { ExperienceProduct } from '../../../app/records/content';
import { setAnalyticsAction } from '../../../utils/analytics';
import { leadsOutside } from '../../../utils/openLink';
import { mapFeaturesUrl } from '../../../utils/url';
import type { CardPress } from '../../../widgets/cardProduct';
import { openCard } from '../../../widgets/openCard';

const { SHOW_TYPE } = AppConstants;
const { TEASER_CARD } = AppConstants.GENERAL_ANALYTICS;

export const openShop: CardPress = (shop, navigation) => {
  const report = (eventName: string, linkName: string, linkId: string) =>
    setAnalyticsAction(
      { name: 'Shop List', type: TEASER_CARD, linkName, linkId, page: PAGE.SHOP_LANDING },
      eventName,
    );

  const cta = shop.mobile_ctas?.[0];
  // A card without a button is reported as an error only, with no card event.
  if (!cta) return report(EVENT.SHOPS_LANDING_ERROR, 'Ctas Not Setup', shop.sitecore_id);
  // This goes out before the target is checked, so an empty target yields two events: the card
  // press, then the missing link.
  report(EVENT.SHOPS_LANDING_CARD_ACTION, shop.title ?? '', cta.target);
  if (!cta.target)
    return report(EVENT.SHOPS_LANDING_ERROR, AppConstants.DINING_ANALYTICS.LINK_NOT_SETUP, shop.sitecore_id);

  // For example, 'Shop' becomes 'shops' and 'Restaurant' becomes 'dining', which also sets
  // isFromDining below.
  const showType = mapFeaturesUrl(cta.target_product_type ?? null);
  // The button's target replaces both the id and the address, so the page opened is the button's
  // and not the card's.
  const data = { ...shop, sitecore_id: cta.target, onClickImageUrl: cta.target, product_type: showType };
  openCard(data, navigation, { showType, isFromDining: showType === 'dining' }, { key: 1 });
};

export const openTransport: CardPress = (data, navigation) => {
  // A missing type gives false here, yet the card still opens with the transportation show type.
  const isFromTransportation = data.product_type?.toLowerCase() === AppConstants.SHOW_TYPE.TRANSPORTATION;
  openCard(data, navigation, { showType: SHOW_TYPE.TRANSPORTATION, isFromTransportation });
};

export const openExperience: CardPress = (product, navigation) => {
  const isShop = product.product_type === 'Shop';
  const own = product.onClickImageUrl;
  // A shop without a web page of its own leads where its button does.
  const address = isShop && !leadsOutside(own) ? (product.mobile_ctas?.[0]?.target ?? '') : own;
  // A shop that leads nowhere is neither reported nor opened.
  if (isShop && !address) return;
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
  const contact_number = (product as ExperienceProduct).productCategory?.phoneNumber ?? undefined;
  // Only an outside address replaces the card's own. A button target such as 'hats' leaves
  // onClickImageUrl as it was.
  const card = { ...product, onClickImageUrl: leadsOutside(address) ? address : own, contact_number };
  openCard(card, navigation, { showType: SHOW_TYPE.EXPERIENCES });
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
      // The switch ignores case but this flag does not: 'Show' gives true, 'show' gives false.
      return { showType: 'shows', isFromShow: productType === 'Show' };
    default:
      // The type is passed on as written, so 'Shows' opens with showType 'Shows'.
      return { showType: productType, isFromShow: false };
  }
}

export const openFavorite: CardPress = (product, navigation) => {
  setAnalyticsAction(
    {
      name: 'Favorites',
      type: TEASER_CARD,
      linkName: product.title ?? '',
      linkId: product.sitecore_id,
      page: PAGE.FAVORITES_LANDING,
    },
    EVENT.FAVORITES_LANDING_CARD_ACTION,
  );
  const data = { ...product, isFromFavorites: true };
  // With isInApp set, a web address opens in the app's own web view and not through openURL.
  openCard(data, navigation, originOf(product.product_type ?? ''), { isInApp: true });
};
