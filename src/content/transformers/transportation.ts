/*
 * Maps the transportation page to a flat list of products, and a single means of transport to its
 * details. The list drops the division into rails but keeps the order of rails and of cards within
 * them. The details are left to offerDetails, which gets a rule for picking links.
 */
import type { ContentProduct, TransportationListContent } from '../../app/records/content';
import { formatContentfulSlug } from '../../utils/url';
import { blocksOf, type ContentEntry, itemsOf, plainTextOf } from '../shared/entries';
import { named } from '../shared/named';
import { offerDetails } from '../shared/venueDetails';

function toTransport(card: ContentEntry): ContentProduct {
  // Used for the id and the click target alike: '/transportation/ferry' becomes
  // 'transportation/ferry' in both.
  const slug = formatContentfulSlug(card.onClickImageUrl);
  return {
    contact_number: '',
    ctas: [],
    description: plainTextOf(card.description) || '',
    desktop_hero_image: card.image?.imageDesktop?.[0]?.url || '',
    hotel_id: '',
    is_video: false,
    location_coordinates: '',
    mobile_calendar_image: '',
    mobile_ctas: [],
    mobile_hero_image: card.image?.imageMobile?.[0]?.url || '',
    mobile_video_poster_image: '',
    mobile_video_source: '',
    product_type: card.productType,
    reference_id: '',
    short_description: card.shortDescription || '',
    sitecore_id: slug,
    tablet_hero_image: '',
    title: card.title || '',
    onClickImageUrl: slug,
  };
}

export const transformTransportationMCR = named(
  'Error transforming transportation:',
  (page: ContentEntry | undefined): TransportationListContent => ({
    carousel_content: [],
    description: '',
    title: '',
    transportation_list: blocksOf(page?.template).flatMap((rail) =>
      itemsOf(rail.itemsCollection).map(toTransport),
    ),
  }),
);

/**
 * The callback lets a link through only if it contains 'http' and its variant does not contain
 * 'primary'. A link without a variant passes, while a relative path gives an empty string.
 */
export const transformTransportationDetailsMCR = named(
  'Error transforming transportation details:',
  (page: ContentEntry | undefined) =>
    offerDetails(page, ({ href, variant }) =>
      href?.includes('http') && !variant?.includes('primary') ? href : '',
    ),
);
