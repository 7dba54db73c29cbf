import { GetEnvironmentValueOf } from '../../app/environment/environment';
import type {
  CasinoLandingContent,
  ContentCategory,
  ContentCta,
  ContentProduct,
  OtherCasinoContent,
} from '../../app/records/content';
import type { SiteCode } from '../../app/records/settings';
import { getSiteId } from '../../utils/site';
import { formatContentfulSlug } from '../../utils/url';
import { blocksOf, type ContentEntry, firstImage, itemsOf, plainTextOf } from '../shared/entries';
import { named } from '../shared/named';
import { offerDetails } from '../shared/venueDetails';

function landingProduct(card: ContentEntry): ContentProduct {
  const slug = formatContentfulSlug(card.onClickImageUrl);
  const cta: ContentCta = {
    sitecore_id: card._id || '',
    title: card.cta?.label || '',
    cta_type: 'Primary',
    target: slug,
    target_product_type: card.productType || '',
    target_type: 'Content',
  };
  return {
    title: card.title || '',
    name: card.name || '',
    sitecore_id: card._id || '',
    product_type: card.productType || '',
    description: plainTextOf(card.description) || '',
    short_description: card.shortDescription || '',
    mobile_hero_image: firstImage(card.image?.imageMobile),
    is_booking_allowed: false,
    operational_hours: '',
    mobile_ctas: [cta],
    ctas: [cta],
    onClickImageUrl: slug,
  };
}

export const transformCasinoMCR = named(
  'transformCasinoMCR',
  (page: ContentEntry | undefined): CasinoLandingContent => {
    const [option] = itemsOf(page?.template?.optionsCollection);
    const rails = itemsOf(option?.bottomBlocksCollection);
    const products_by_category = rails.flatMap((rail, position): ContentCategory[] => {
      const cards = itemsOf(rail.itemsCollection);
      if (cards.length === 0) return [];
      return [
        {
          category_title: rail.title || '',
          category_section: String(position),
          product_type: rail.productType || '',
          products_list: cards.map(landingProduct),
        },
      ];
    });
    return { siteId: getSiteId(), data: { products_by_category } };
  },
);

function otherProduct(card: ContentEntry): ContentProduct {
  const description = plainTextOf(card.description) || '';
  const cta: ContentCta = {
    sitecore_id: '{}',
    title: '',
    cta_type: 'Primary',
    target: formatContentfulSlug(card.cta?.href),
    target_product_type: card.productType || '',
    target_type: 'Content',
  };
  return {
    contact_number: '',
    ctas: [cta],
    description,
    desktop_hero_image: firstImage(card.image?.imageDesktop),
    hotel_id: '',
    is_video: false,
    location_coordinates: '',
    mobile_calendar_image: '',
    mobile_ctas: [cta],
    mobile_hero_image: firstImage(card.image?.imageMobile),
    mobile_video_poster_image: '',
    mobile_video_source: '',
    product_type: 'Casino',
    reference_id: '',
    short_description: description,
    sitecore_id: '{}',
    tablet_hero_image: '',
    title: card.title || '',
    onClickImageUrl: formatContentfulSlug(card.onClickImageUrl),
  };
}

export const transformCasinoOtherMCR = named(
  'transformCasinoOtherMCR',
  (page: ContentEntry | undefined): OtherCasinoContent => ({
    carousel_content: [],
    description: '',
    title: '',
    casino_list: blocksOf(page?.template).flatMap((rail) => itemsOf(rail.itemsCollection).map(otherProduct)),
  }),
);

export const transformCasinoDetailsMCR = named(
  'transformCasinoDetailsMCR',
  (page: ContentEntry | undefined, siteCode: string) =>
    offerDetails(page, ({ href }) => {
      const isOnSite = href && !href.startsWith('http');
      return isOnSite
        ? GetEnvironmentValueOf(`CONTENTFUL.${siteCode as SiteCode}.BASE_URL`) + href
        : href || '';
    }),
);
