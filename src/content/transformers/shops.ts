/*
 * Turns the cards of a selectable page into one flat list of shops. `shopList` walks from options
 * to rails to cards in page order, and `toShop` maps each card without looking at the others. Both
 * properties share this one function under two names.
 */
import type { ContentCta, ContentProduct, ShopListContent } from '../../app/records/content';
import { formatContentfulSlug } from '../../utils/url';
import { type ContentEntry, firstImage, itemsOf, plainTextOf } from '../shared/entries';
import { named } from '../shared/named';

function toShop(card: ContentEntry): ContentProduct {
  // One address serves the shop and its button; '/shops/hats' becomes 'shops/hats', a target of
  // type 'content'.
  const target = formatContentfulSlug(card.onClickImageUrl);
  const picture = firstImage(card.image?.imageMobile);
  // The same object goes into `ctas` and `mobile_ctas`, so a change to one would show in the
  // other.
  const cta: ContentCta = {
    sitecore_id: '{}',
    title: '',
    cta_type: 'Primary',
    target,
    target_product_type: card.productType,
    target_type: target.includes('https') ? 'link' : 'content',
  };
  return {
    ctas: [cta],
    description: plainTextOf(card.description) || '',
    desktop_hero_image: picture,
    is_video: false,
    mobile_ctas: [cta],
    mobile_hero_image: picture,
    product_type: card.productType || '',
    short_description: card.shortDescription || '',
    sitecore_id: card.image?._id || '',
    tablet_hero_image: picture,
    title: card.title || '',
    onClickImageUrl: target,
    location_coordinates: '',
  };
}

/** A shop that stands in two views of the page is listed twice. */
function shopList(page: ContentEntry | undefined): ShopListContent {
  // Without a page this gives no rails, and the result is an empty list, not null.
  const rails = itemsOf(page?.template?.optionsCollection).flatMap((option) =>
    itemsOf(option.bottomBlocksCollection),
  );
  return {
    carousel_content: [],
    description: '',
    title: '',
    shop_list: rails.flatMap((rail) => itemsOf(rail.itemsCollection).map(toShop)),
  };
}

export const transformShopSVR = named('transformShopSVR', shopList);
export const transformShopMCR = named('transformShopMCR', shopList);
