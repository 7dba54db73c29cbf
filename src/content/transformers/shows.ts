/*
 * Turns content entries into the records for shows, one transformer for the overview page and one
 * for a single show. The overview walks the blocks of the page template, maps the cards of each
 * block to products and gathers block titles as filters. The details transformer takes one show
 * entry, looks up blocks of certain types in its template and fills whatever is absent with empty
 * strings. Its slides come from slidesOf, which tries several sources in turn.
 */
import type {
  ContentCarouselItem,
  ContentCategory,
  ContentProduct,
  ShowDetailsContent,
  ShowsContent,
} from '../../app/records/content';
import { getSiteId } from '../../utils/site';
import { ticketCta } from '../shared/ctas';
import {
  blocksOf,
  type ContentEntry,
  firstImage,
  firstOfType,
  itemsOf,
  plainTextOf,
  slugOrUrlOf,
} from '../shared/entries';
import { named } from '../shared/named';
import { extractCarouselContentShow, mediaSlide, pictureOf } from '../shared/slides';
import { extractTermsLink, getDescription } from '../shared/transformerHelpers';

/**
 * The slug serves both as the id and as the click target, so the two stay equal. The desktop
 * picture stands in when a card has no mobile one.
 */
function toShow(card: ContentEntry): ContentProduct {
  const slug = slugOrUrlOf(card);
  return {
    title: card.title || '',
    name: card.title || '',
    description: plainTextOf(card.description) || '',
    short_description: card.shortDescription || '',
    mobile_hero_image: firstImage(card.image?.imageMobile) || firstImage(card.image?.imageDesktop),
    operational_hours: '',
    product_type: card.productType || 'Show',
    sitecore_id: slug,
    mobile_ctas: [ticketCta(card)],
    ctas: [],
    onClickImageUrl: slug,
  };
}

/** One category for each rail that has cards. The filters name the empty ones too. */
export const transformShowSVR = named(
  'transformShowSVR',
  (page: ContentEntry | undefined, siteCode: string): ShowsContent => {
    const products_by_category: ContentCategory[] = [];
    const filters: string[] = [];
    // The position counts skipped blocks too. If the second of three blocks is empty, the third
    // still gets section '2' and, without a title, the name 'Show Category 3'.
    blocksOf(page?.template).forEach(({ title, itemsCollection }, position) => {
      // The match is case-sensitive, and a block dropped here adds no filter either. A block that
      // merely has no cards gets past this line and leaves its title in the filters.
      if (!itemsCollection?.items || title?.includes('Nightlife')) return;
      if (title) filters.push(title);
      const products_list = itemsOf(itemsCollection).map(toShow);
      if (products_list.length === 0) return;
      products_by_category.push({
        category_title: title || `Show Category ${position + 1}`,
        category_section: String(position),
        product_type: '',
        products_list,
      });
    });
    const data = { carousel_content: [], description: '', filters, products_by_category };
    return { siteCode, siteId: getSiteId(), data };
  },
);

/**
 * The first source that yields something wins: carousel slides with a mobile picture, then the
 * banner, then the captions of the carousel, then the image of the show itself.
 */
function slidesOf(show: ContentEntry, blocks: ContentEntry[]): ContentCarouselItem[] {
  const carousel = firstOfType(blocks, 'OrHeroCarousel');
  // Slides without a mobile picture are dropped, and when none is left the search goes on to the
  // banner.
  const pictured = itemsOf(carousel?.slidesCollection).filter(({ imageMobile }) => imageMobile?.[0]);
  if (pictured.length > 0) return pictured.map((slide) => mediaSlide(slide, null));

  const banner = firstOfType(blocks, 'OrHeroBanner');
  if (banner) return [mediaSlide(banner.backgroundAsset, banner.backgroundAsset?.mobileVideoUrl)];

  const captions = extractCarouselContentShow(carousel, show.title);
  // Without captions and without an image this returns the empty array, so callers get a list in
  // every case.
  if (captions.length > 0 || !show.image) return captions;
  return [
    {
      desktop_image_source: pictureOf(show.image.imageDesktop),
      mobile_image_source: pictureOf(show.image.imageMobile),
      is_video: false,
    },
  ];
}

/** Reads the card of a show, which has texts and images, or its page, which has blocks. */
export const transformShowDetailsSVR = named(
  'Error getting Show Details in SVR in book transformer:',
  (show: ContentEntry | undefined): ShowDetailsContent | null => {
    // Only a missing show gives null. A show without a template still gives a full record, with
    // empty strings in place of the absent texts.
    if (!show) {
      console.log('No show data found');
      return null;
    }
    const blocks = blocksOf(show.template);
    // Looks one level down: it finds the container that directly holds a block of the given type,
    // not that block itself.
    const containerWith = (type: string) =>
      blocks.find((block) => block.__typename === 'OrContainer' && firstOfType(blocksOf(block), type));
    const [reservation] = itemsOf(firstOfType(blocks, 'OrReservationBar')?.ctasCollection);
    // The same array goes out under three keys, so changing it through one of them changes all
    // three.
    const slides = slidesOf(show, blocks);
    return {
      title: show.title || '',
      mobile_page_title: blocksOf(containerWith('MlSubheadingSection'))[0]?.title || '',
      name: show.name || '',
      description: plainTextOf(show.description) || getDescription(blocks),
      mobile_hero_image: slides[0]?.mobile_image_source || '',
      product_type: show.productType || '',
      sitecore_id: show._id || '',
      carousel_content: slides,
      contentCarousel: slides,
      header_carousel: slides,
      mobile_ctas: [
        {
          title: reservation?.label || '',
          cta_type: 'Primary',
          target: reservation?.href || '',
          target_product_type: '',
          target_type: 'Link',
        },
        {
          title: 'Terms',
          cta_type: 'Secondary',
          target: blocks.map(extractTermsLink).find(Boolean) ?? '',
          target_product_type: '',
          target_type: 'Link',
        },
      ],
      location_coordinates: '',
    };
  },
);
