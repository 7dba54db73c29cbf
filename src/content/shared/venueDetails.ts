import type { VenueDetailsContent } from '../../app/records/content';
import { blocksOf, type ContentEntry, firstOfType, itemsOf, richTextOf } from './entries';
import { firstTwoSentences } from './richText';
import { extractCarouselContent, extractHeroBannerContent } from './slides';
import { findPhoneNumber, getDescription } from './transformerHelpers';

type Own = Pick<
  VenueDetailsContent,
  'operational_hours' | 'attire' | 'mobile_page_title' | 'reference_id' | 'ctas'
>;

/** The record of a venue's page: what all kinds of venues read alike, and what each reads its own way. */
export function venueDetails(page: ContentEntry | undefined, own: Own): VenueDetailsContent {
  const blocks = blocksOf(page?.template);
  const slides = extractCarouselContent(firstOfType(blocks, 'OrHeroCarousel'), page?.title);
  const banner = extractHeroBannerContent(firstOfType(blocks, 'OrHeroBanner'), page?.title);
  const carousel_content = slides.length > 0 ? slides : banner;
  const description = getDescription(blocks);
  const name = page?.name?.split(' > ').at(-1) ?? '';
  return {
    dine_id: name.toLowerCase().replace(/[^a-z\d]/g, ''),
    is_booking_allowed: true,
    operational_hours_title: 'Hours',
    phone_number: findPhoneNumber(page),
    booking_engine: 'Seven Rooms',
    mobile_hero_image: carousel_content[0].mobile_image_source,
    is_video: false,
    title: page?.title || '',
    description,
    short_description: firstTwoSentences(description),
    product_type: page?.productType || '',
    hotel_id: 'Marivel',
    location_coordinates: '',
    carousel_content,
    mobile_ctas: own.ctas,
    ...own,
  };
}

/** The texts and links beside the pictures of a venue's page. */
export const mainTextOf = (blocks: ContentEntry[]): ContentEntry => blocksOf(blocks[1])[0] ?? {};

export const firstTextOf = (item: ContentEntry | undefined): string =>
  richTextOf(item?.description)?.json?.content?.[0]?.content?.[0]?.value || '';

export function dressCodeOf(blocks: ContentEntry[]): string {
  const container = blocks.find(({ name }) => /Container|Description/.test(name ?? ''));
  const group = itemsOf(firstOfType(blocksOf(container), 'MlHorizontalGroup')?.itemsCollection);
  return firstTextOf(group.find(({ title }) => title === 'Dress Code'));
}
