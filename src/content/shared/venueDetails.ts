import type { VenueDetailsContent } from '../../app/records/content';
import { linkCta } from './ctas';
import { blocksOf, type ContentEntry, firstOfType, itemsOf, richTextOf } from './entries';
import { firstTwoSentences } from './richText';
import { extractCarouselContent, extractHeroBannerContent } from './slides';
import {
  extractMenuUrl,
  extractOperationalHours,
  findPhoneNumber,
  getDescription,
  getDescriptionText,
  ownEntries,
} from './transformerHelpers';

type Own = Pick<
  VenueDetailsContent,
  'operational_hours' | 'attire' | 'mobile_page_title' | 'reference_id' | 'ctas'
>;

/** Builds a venue's details from the fields that all kinds of venue share and the kind-specific ones in `own`. */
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

/** The links and buttons of a page's own text, whose heading may be a block of its own. */
export function textLinksOf(page: ContentEntry | undefined) {
  const texts = ownEntries(page)
    .filter(({ __typename }) => __typename === 'MlSubheadingSection')
    .map(({ description, linksCollection, buttonsCollection }) => ({
      text: getDescriptionText(richTextOf(description)),
      links: itemsOf(linksCollection),
      buttons: itemsOf(buttonsCollection),
    }));
  const isMoreThanHeading = ({ text, links, buttons }: (typeof texts)[number]) =>
    text !== '' || links.length + buttons.length > 0;
  return texts.find(isMoreThanHeading) ?? { links: [], buttons: [] };
}

export const firstTextOf = (item: ContentEntry | undefined): string =>
  richTextOf(item?.description)?.json?.content?.[0]?.content?.[0]?.value || '';

export function dressCodeOf(blocks: ContentEntry[]): string {
  const container = blocks.find(({ name }) => /Container|Description/.test(name ?? ''));
  const group = itemsOf(firstOfType(blocksOf(container), 'MlHorizontalGroup')?.itemsCollection);
  return firstTextOf(group.find(({ title }) => title === 'Dress Code'));
}

const isExternal = ({ actionType }: ContentEntry) => actionType === 'External Link';
const isPrimary = (link: ContentEntry) => isExternal(link) || link.variant?.includes('primary');

/** The page of a casino offer or of a means of transport. The two find the URL of their terms differently. */
export function offerDetails(
  page: ContentEntry | undefined,
  termsAddress: (link: ContentEntry) => string,
): VenueDetailsContent {
  const blocks = blocksOf(page?.template);
  const beside = firstOfType(blocks, 'OrHeroCarousel')?.content;
  const besideLinks = itemsOf(beside?.linksCollection);
  const { links, buttons } = textLinksOf(page);

  const menu = besideLinks.find(({ actionType }) => actionType === 'Menu');
  const terms = links.find(({ name, actionType }) => [name, actionType].includes('Terms'));
  const primary = links.find(isPrimary) ?? buttons.find(isPrimary) ?? besideLinks.find(isExternal);
  const isPrimaryMenu = primary?.actionType === 'Menu';
  const menuAddress =
    (isPrimaryMenu ? primary.href : extractMenuUrl(itemsOf(beside?.buttonsCollection)) || menu?.href) || '';
  return venueDetails(page, {
    operational_hours: extractOperationalHours(blocks),
    attire: dressCodeOf(blocks),
    mobile_page_title: page?.title || '',
    reference_id: menuAddress,
    ctas: [
      linkCta('Secondary', 'Menu', { href: menuAddress, actionType: menu?.actionType }),
      linkCta('Secondary', 'Terms', { ...terms, href: terms && termsAddress(terms) }),
      isPrimaryMenu ? linkCta('Primary', '') : linkCta('Primary', primary?.label || '', primary),
    ],
  });
}
