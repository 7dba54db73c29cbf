/*
 * Turns content pages into the list of experiences and into the details of a single one. For the
 * list, each card rail becomes a category and each of its cards a product, and categories without
 * products are dropped. For the details, the blocks of the page are searched for a title, texts,
 * links and slides, and each search has its own order of precedence. Nothing is kept between
 * calls, but one slides array is placed under three names in a result, so a change through one
 * name shows in the others.
 */
import type {
  ContentCarouselItem,
  ContentCta,
  ExperienceListContent,
  ExperienceListDetailsContent,
  ExperienceProduct,
} from '../../app/records/content';
import { formatContentfulSlug } from '../../utils/url';
import { linkCta } from '../shared/ctas';
import {
  blocksOf,
  type ContentEntry,
  firstImage,
  firstOfType,
  type ImageAsset,
  itemsOf,
  plainTextOf,
  richTextOf,
  slugOrUrlOf,
} from '../shared/entries';
import { named } from '../shared/named';
import { readRichText } from '../shared/richText';
import { mediaSlide } from '../shared/slides';
import { textLinksOf } from '../shared/venueDetails';

/** Editors keep the hours as a paragraph with a heading of its own: "HOURS:  Daily 10am - 6pm". */
const formatHoursOfOperation = (text: string | null | undefined): string =>
  (text ?? '')
    .replaceAll('\\r\\n', ' ')
    .replace(/HOURS:\s+/, '')
    .replace(/\s+/g, ' ')
    .trim();

/** An empty array means that there is deliberately no picture. */
const addressIn = (assets: ImageAsset[] | ImageAsset | null | undefined) =>
  Array.isArray(assets) ? firstImage(assets) : assets?.secure_url;

/**
 * Builds one product from a card, its media and its category entry. The rail's title is handed in
 * because the card itself does not know which rail holds it.
 */
function toExperience(card: ContentEntry, railTitle: string): ExperienceProduct {
  const { cta, image, productCategory: category } = card;
  const title = card.title || '';
  const address = card.onClickImageUrl ?? '';
  const slug = slugOrUrlOf(card);
  // The ?? matters here: an empty mobile array gives '', which ?? keeps, so no picture is shown.
  // With || the desktop picture would come back. Mobile null and desktop wide.jpg gives wide.jpg.
  const picture = addressIn(image?.imageMobile) ?? addressIn(image?.imageDesktop) ?? '';
  const slides: ContentCarouselItem[] = [
    { mobile_image_source: picture, mobile_image_alternate_text: image?.name || '', is_video: false },
  ];
  // A card address containing "http" is used as it stands and beats the button's own link.
  // Otherwise the link's href is formatted, so /reserve/spa becomes reserve/spa, and a card
  // without a link gets ''.
  const button: ContentCta = {
    sitecore_id: '{}',
    title: cta?.label || '',
    cta_type: 'Primary',
    target: address.includes('http') ? address : formatContentfulSlug(cta?.href),
    target_product_type: '',
    target_type: 'Link',
    action_type: cta?.actionType || '',
  };
  // Missing texts become '' so that readers of a product need no null checks, and a missing
  // category becomes {}. The hours are cleaned only in operational_hours: "HOURS:   Daily 10am -
  // 6pm" becomes "Daily 10am - 6pm", while productCategory keeps the text as entered.
  return {
    sitecore_id: slug,
    name: category?.name || '',
    title,
    description: plainTextOf(card.description) || '',
    short_description: card.shortDescription || '',
    product_type: card.productType || '',
    onClickImageUrl: slug,
    mobile_page_title: title,
    mobile_image_source: picture,
    desktop_image_source: picture,
    contentCarousel: slides,
    header_carousel: slides,
    carousel_content: slides,
    productCategory: category ?? {},
    operational_hours: formatHoursOfOperation(category?.hoursOfOperation),
    dressCode: category?.dressCode || '',
    phone_number: category?.phoneNumber || '',
    menu: category?.menu || '',
    location: category?.location || '',
    systemId: category?.systemId || '',
    mobile_ctas: [button],
    railTitle,
  };
}

export const transformExperiencesListSVR = named(
  'Error in transformExperiencesListSVR:',
  (page: ContentEntry | undefined): ExperienceListContent => {
    const rails = blocksOf(page?.template).filter(({ __typename }) => __typename === 'OrCardRail');
    // The rail's title is used twice, as the heading of the category and as railTitle on each
    // product in it.
    const categories = rails.map(({ productType, title, itemsCollection }) => ({
      type: productType || '',
      category_title: title || '',
      products_list: itemsOf(itemsCollection).map((card) => toExperience(card, title || '')),
    }));
    // Filtering after the mapping is enough, because categories here carry no position number that
    // a dropped rail could disturb.
    return {
      products_by_category: categories.filter(({ products_list }) => products_list.length > 0),
      product_type: 'experience',
    };
  },
);

/**
 * Paragraphs are trimmed and joined by a space, while line breaks inside a paragraph survive. The
 * short description in describe relies on those breaks.
 */
const textOf = ({ description }: ContentEntry) =>
  readRichText(richTextOf(description), { join: ' ', trimParagraphs: true }).trim();

/** An event block's text takes precedence over the page's other texts, wherever it is on the page. */
function describe(containers: ContentEntry[]): { description: string; short_description: string } {
  const inner = containers.flatMap(blocksOf);
  // Two separate searches give events their precedence; a single search for either type would
  // follow page order. An event must have text that is not blank, so an empty one does not hide a
  // later event or section. A section only needs content in its document.
  const source =
    inner.find((block) => block.__typename === 'MlEvent' && textOf(block)) ??
    inner.find(
      (block) => block.__typename === 'MlSubheadingSection' && richTextOf(block.description)?.json?.content,
    );
  const description = source ? textOf(source) : '';
  // Reached when no block qualifies and also when the chosen section holds only blank text.
  if (!description) {
    const invitation = 'Join us for this special experience at Solmere Velmora.';
    return { description: invitation, short_description: invitation };
  }
  // An untitled source is shortened to its first line: "Full moon ride\nOnly in May Bring a coat"
  // gives "Full moon ride".
  return { description, short_description: source?.title || description.split('\n')[0] };
}

/**
 * Picks the slides at the top of the page. A mobile film is preferred to the general one, for the
 * banner and for carousel slides alike.
 */
function slidesOf(blocks: ContentEntry[]): ContentCarouselItem[] {
  const videoOf = (media: ContentEntry | null | undefined) => media?.mobileVideoUrl || media?.videoUrl;
  const banner = firstOfType(blocks, 'OrHeroBanner');
  // A banner replaces the carousel entirely, wherever the two stand on the page, so the result
  // then has one slide.
  if (banner) return [mediaSlide(banner.backgroundAsset, videoOf(banner.backgroundAsset))];
  // Media entries with neither a mobile picture nor a film would give blank slides, so they are
  // left out before the mapping.
  return itemsOf(firstOfType(blocks, 'OrHeroCarousel')?.slidesCollection)
    .filter((slide) => slide.imageMobile?.[0] || videoOf(slide))
    .map((slide) => mediaSlide(slide, videoOf(slide)));
}

/**
 * Not exported itself: the async function at the end wraps it, so that errors reach callers as a
 * rejected promise.
 */
const readDetails = named(
  'Error in transformExperienceListDetailsSVR:',
  (page: ContentEntry | undefined): ExperienceListDetailsContent | null => {
    // Null tells the caller that there is no page, unlike a page without blocks, which still gets
    // a title and the invitation.
    if (!page?.template) {
      console.log('No blocks found');
      return null;
    }
    const blocks = blocksOf(page.template);
    const containers = blocks.filter(({ __typename }) => __typename === 'OrContainer');
    // The title is sought in the first container only, whereas describe looks through all of them.
    const inner = blocksOf(containers[0]);
    const title = firstOfType(inner, 'MlSubheadingSection')?.title || page.title || '';
    const { links } = textLinksOf(page);
    // The word must be given in lower case, since only the link's texts are lowered before
    // comparing. The first link whose ariaLabel or name contains it wins; a null label simply does
    // not match.
    const linkTo = (word: string) =>
      links.find(({ ariaLabel, name }) =>
        [ariaLabel, name].some((text) => text?.toLowerCase().includes(word)),
      );
    const slides = slidesOf(blocks);
    // Fields with a fixed '' or null have no source in the page and are filled so that the result
    // keeps its full shape.
    return {
      title,
      mobile_page_title: title,
      ...describe(containers),
      phone_number: '',
      mobile_ctas: [
        linkCta('Secondary', 'Menu', linkTo('menu')),
        linkCta('Secondary', 'Terms'),
        linkCta('Primary', 'Book Now', linkTo('reservation')),
      ],
      operational_hours: '',
      location_coordinates: '',
      account_id: '',
      product_type: 'Experience',
      sitecore_id: page.slug || '',
      contact_number: '',
      event_id: '',
      venue_id: '',
      artist_id: '',
      party_size: null,
      carousel_content: slides,
      contentCarousel: slides,
      header_carousel: slides,
    };
  },
);

/** Async: it rejects where the other transformers throw. */
export const transformExperienceListDetailsSVR = async (page: ContentEntry | undefined) => readDetails(page);
