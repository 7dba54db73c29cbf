/*
 * Prepares the list of bookable experiences and the details of one of them for the MCR site. The
 * list goes from rails to numbered categories and from cards to products with one ticket button
 * each. The details combine the page's first text container with the hero picture, which the
 * caller supplies through the answer object. Missing values become empty strings in both results.
 */
import type {
  ContentCta,
  ContentProduct,
  ExperienceDetailsContent,
  ExperiencesContent,
} from '../../app/records/content';
import { getSiteId } from '../../utils/site';
import { ticketCta } from '../shared/ctas';
import type { HeroCarouselSlides } from '../shared/entries';
import { blocksOf, type ContentEntry, firstOfType, itemsOf, slugOrUrlOf } from '../shared/entries';
import { named } from '../shared/named';
import { firstTwoSentences } from '../shared/richText';
import { getDescription } from '../shared/transformerHelpers';

const railsOf = (page: ContentEntry | undefined) =>
  blocksOf(page?.template).filter(({ __typename }) => __typename === 'OrCardRail');

/**
 * Only the card's short description is used. The address from slugOrUrlOf serves both as the link
 * and as the id, so the two must stay equal.
 */
function toBookable(card: ContentEntry): ContentProduct {
  // The fallback to an empty array lets the destructuring work when the card has no image or its
  // mobile picture is null; picture is then undefined.
  const [picture] = card.image?.imageMobile ?? [];
  // The address of a picture may come under either of two spellings, so both are tried before
  // settling for ''.
  return {
    title: card.title || '',
    name: card.name || '',
    description: card.shortDescription || '',
    mobile_hero_image: picture?.secureUrl || picture?.secure_url || '',
    onClickImageUrl: slugOrUrlOf(card),
    sitecore_id: slugOrUrlOf(card),
    product_type: card.productType || '',
    is_booking_allowed: true,
    location_coordinates: '',
    mobile_ctas: [ticketCta(card)],
  };
}

/** Empty rails are dropped after numbering, so the others keep their section numbers. */
export const transformExperiencesMCR = named(
  'Error getting Experiences in MCR in book transformer:',
  (page: ContentEntry | undefined, siteCode: string): ExperiencesContent => {
    // Positions count rails only, starting at 1, because railsOf has already removed other blocks.
    // With a container and then three rails, the rails are '1', '2' and '3'.
    const categories = railsOf(page).map((rail, position) => ({
      category_id: rail._id || '',
      category_title: rail.title || '',
      category_section: String(position + 1),
      product_type: rail.productType || '',
      products_list: itemsOf(rail.itemsCollection).map(toBookable),
    }));
    const products_by_category = categories.filter(({ products_list }) => products_list.length > 0);
    // The site code is the one passed in, while getSiteId is called without it.
    return { siteCode, siteId: getSiteId(), data: { products_by_category } };
  },
);

export const transformExperiencesDetailsMCR = named(
  'Error getting Experiences Details in MCR in book transformer:',
  (
    page: ContentEntry | undefined,
    _siteCode: string,
    answer: { getHeroCarouselSlides: () => HeroCarouselSlides | null },
  ): ExperienceDetailsContent => {
    const title = page?.title || '';
    // The picture is not read from the page here but asked of the answer object, which may return
    // null.
    const picture = answer.getHeroCarouselSlides()?.imageMobile || '';
    // Takes the first block that contains a text section, so blocks such as the hero carousel and
    // containers without such a section are passed over.
    const container = blocksOf(page?.template).find((block) =>
      firstOfType(blocksOf(block), 'MlSubheadingSection'),
    );
    // getDescription expects a list of containers. Giving it just this one keeps texts from
    // further containers out of the description.
    const description = container ? getDescription([container]) : '';
    // Only the first link of the container's first block becomes a button. If there is none, link
    // is undefined and the button's title and target are empty.
    const [link] = itemsOf(blocksOf(container)[0]?.linksCollection);
    // The href is kept only for links of the type "Menu"; a link of the type "External Link"
    // yields a button with a title and an empty target.
    const cta: ContentCta = {
      title: link?.label || '',
      target: (link?.actionType === 'Menu' && link.href) || '',
      target_type: 'Link',
      cta_type: 'Secondary',
    };
    // One button object stands in both lists, and carousel_content always has one slide, even when
    // the picture is ''.
    return {
      title,
      name: title,
      description,
      short_description: firstTwoSentences(description).trim(),
      mobile_hero_image: picture,
      is_booking_allowed: true,
      product_type: page?.productType || '',
      carousel_content: [{ mobile_image_source: picture, is_video: false }],
      mobile_ctas: [cta],
      ctas: [cta],
      location_coordinates: '',
    };
  },
);
