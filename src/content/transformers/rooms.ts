/*
 * Builds the room lists and room details of two properties from their content pages. For a list,
 * `toCategories` drops empty rails and turns cards into products, while the caller decides which
 * buttons a card gets. For details, a room starts from `emptyRoom`, takes what can be collected
 * from all blocks at once, and is then changed block by block in page order. That order matters,
 * since later blocks can replace the title and a floor plan uses the title set so far. All four
 * transformers return null when there is no page.
 */
import type {
  ContentCategory,
  ContentCta,
  ContentProduct,
  RoomDetailsContent,
  RoomFeature,
  RoomListContent,
} from '../../app/records/content';
import { formatContentfulSlug } from '../../utils/url';
import { randomCtaId } from '../shared/ctas';
import {
  blocksOf,
  type ContentEntry,
  firstImage,
  firstOfType,
  itemsOf,
  plainTextOf,
  present,
  richTextOf,
} from '../shared/entries';
import { named } from '../shared/named';
import { firstTwoSentences, readBullets, readRichText } from '../shared/richText';

/**
 * The target is passed in ready for use, since one property links to the address as typed and the
 * other to its slug.
 */
const bookNow = (
  { _id }: ContentEntry,
  target: string,
  target_product_type: string | null | undefined,
): ContentCta => ({
  sitecore_id: `${_id}-mobile-book`,
  title: 'Book Now',
  cta_type: 'Primary',
  target,
  target_product_type,
  target_type: 'Link',
});

/**
 * The target is the card's own page, so a card without an address still gets this button, with an
 * empty target.
 */
const viewDetails = (
  { _id, onClickImageUrl }: ContentEntry,
  target_product_type: string | null | undefined,
): ContentCta => ({
  sitecore_id: `${_id}-mobile-details`,
  title: 'View Details',
  cta_type: 'Secondary',
  target: formatContentfulSlug(onClickImageUrl),
  target_product_type,
  target_type: 'Content',
});

/**
 * `sitecore_id` is the slug of the card's page and not its `_id`, so two cards that lead to the
 * same page share it. A null title is passed on, while a null short description becomes an empty
 * string.
 */
const toProduct = (card: ContentEntry, mobile_ctas: ContentCta[]): ContentProduct => ({
  sitecore_id: formatContentfulSlug(card.onClickImageUrl),
  product_type: card.productType,
  title: card.title,
  description: plainTextOf(card.description),
  mobile_hero_image: firstImage(card.image?.imageMobile),
  is_video: false,
  mobile_video_source: '',
  mobile_video_poster_image: '',
  short_description: card.shortDescription || '',
  onClickImageUrl: formatContentfulSlug(card.onClickImageUrl),
  mobile_ctas,
});

/**
 * Rails without cards are removed before the numbering, so the sections run 1, 2, 3 without gaps.
 * `buttonsOf` is called once for each card.
 */
const toCategories = (
  rails: ContentEntry[],
  buttonsOf: (card: ContentEntry) => ContentCta[],
): ContentCategory[] =>
  rails
    .filter(({ itemsCollection }) => itemsOf(itemsCollection).length > 0)
    .map((rail, position) => ({
      category_title: rail.title ?? '',
      category_section: position + 1,
      product_type: rail.productType || '',
      menu_name: '',
      display_view_all_link: false,
      products_list: itemsOf(rail.itemsCollection).map((card) => toProduct(card, buttonsOf(card))),
    }));

/** "Hotel > Rooms Mobile" is meant for editors; guests read "Rooms". */
const shortenTitle = (title: string) =>
  title
    .slice(title.lastIndexOf('>') + 1)
    .replace(/\bMobile\b/g, '')
    .trim();

export const transformRoomsSVR = named(
  'Error transforming SVR rooms list data:',
  (page: ContentEntry | undefined): RoomListContent | null => {
    if (!page) return null;
    const blocks = blocksOf(page.template);
    const categories = toCategories(blocks, (card) => {
      // The button gets the address as it was typed, '/book/suite', and the slug 'book/suite'
      // serves as the product type of both buttons. Without an address the booking button is left
      // out.
      const address = card.cta?.href;
      const type = formatContentfulSlug(address);
      return [...(address ? [bookNow(card, address, type)] : []), viewDetails(card, type)];
    });
    // Titles are taken from all blocks, including rails without cards. Just `undefined` is
    // filtered out, so a title that is null stays in the list.
    return {
      title: blocks.map(({ title }) => title).filter((title) => title !== undefined),
      description: '',
      filters: [],
      products_by_category: categories.map((category) => ({
        ...category,
        category_title: shortenTitle(category.category_title),
      })),
    };
  },
);

export const transformRoomsMCR = named(
  'Error transforming MCR rooms list data:',
  (page: ContentEntry | undefined): RoomListContent | null => {
    if (!page) return null;
    // The rails lie one level deeper here, under the options of a selectable page, and are joined
    // in the order of the options. A rail that stands under two options gives two categories.
    const rails = itemsOf(page.template?.optionsCollection).flatMap(({ bottomBlocksCollection }) =>
      itemsOf(bottomBlocksCollection),
    );
    return {
      title: page.title,
      description: '',
      filters: [],
      products_by_category: toCategories(rails, (card) => [
        bookNow(card, formatContentfulSlug(card.cta?.href), card.productType),
        viewDetails(card, card.productType),
      ]),
    };
  },
);

/**
 * A function and not a constant, because the transformers change the room they build: each call
 * gives new arrays and a new `features` object.
 */
export const emptyRoom = (): RoomDetailsContent => ({
  room_type_code: '',
  room_type_codes: [],
  features_title: '',
  features: { features: [] },
  room_exploring_options_title: '',
  video_link: '',
  room_floor_plan_title: '',
  room_floor_plan_image: '',
  room_virtual_tour_title: '',
  room_virtual_tour_link: '',
  sitecore_id: '',
  title: '',
  mobile_page_title: '',
  description: '',
  short_description: '',
  product_type: '',
  carousel_content: [],
  mobile_ctas: [],
});

/**
 * The ids are drawn anew on each call, so the same page gives different ids every time it is read.
 */
const ctasOf = ({ linksCollection }: ContentEntry) =>
  itemsOf(linksCollection).map(
    ({ label, variant, href }): ContentCta => ({
      sitecore_id: randomCtaId(),
      title: label || '',
      cta_type: variant === 'button-primary' ? 'Primary' : 'Secondary',
      target: href || '',
      target_product_type: '',
      target_type: 'Link',
    }),
  );

const toSlide = (mobile_image_source: string) => ({
  mobile_image_source,
  is_video: false,
  desktop_video_loop: '1',
});

/**
 * Items without mobile pictures are dropped before a slide is made, so the gallery has no empty
 * slides from them.
 */
const galleryOf = (block: ContentEntry) =>
  itemsOf(block.itemsCollection)
    .map(({ galleryImage }) => galleryImage?.imageMobile)
    .filter((assets) => assets?.length)
    .map((assets) => toSlide(firstImage(assets)));

/**
 * Nothing is filtered here: a slide whose picture is lost keeps its place with an empty source.
 */
const slidesOf = (block: ContentEntry) =>
  present(block.slidesCollection?.carousel_content).map(({ mobile_image_source }) =>
    toSlide(firstImage(mobile_image_source)),
  );

/**
 * Looks one level down, at the blocks inside each block. A bullet list that stands directly on the
 * page is not read.
 */
const featuresOf = (blocks: ContentEntry[]): RoomFeature[] =>
  blocks
    .flatMap(blocksOf)
    .flatMap(({ content }) => readBullets(content))
    .map((text) => ({ caption: text, feature: text }));

/**
 * An empty heading keeps the title that the room already has, but still copies it to
 * `mobile_page_title`. That field therefore stays empty until a heading is met.
 */
function setTitle(room: RoomDetailsContent, { title }: ContentEntry) {
  room.title = title || room.title;
  room.mobile_page_title = room.title;
}

/** The link text uses `room.title`, which a block further up the page has set. */
function showFloorPlan(room: RoomDetailsContent, address: string) {
  room.room_floor_plan_image = address;
  room.room_floor_plan_title = `Click here to view the ${room.title} floor plan`;
}

const HEADING = 'MlSubheadingSection';

/**
 * Tries three places in turn: the first heading found inside a block, a block with 'Description'
 * in its name, and the main block. `??` moves on when a description is null or undefined, but an
 * empty string would end the search.
 */
function getDescription(blocks: ContentEntry[]): string {
  const headings = blocks.map((block) => firstOfType(blocksOf(block), HEADING));
  // The block itself is looked at before its children, since a heading may stand directly on the
  // page. Headings without a description are passed over.
  const describedIn = (block: ContentEntry | undefined) =>
    [block, ...blocksOf(block)].find((one) => one?.__typename === HEADING && one.description)?.description;
  const isMain = ({ __typename, name }: ContentEntry) =>
    __typename === HEADING ||
    (name?.includes('Container') && !/Frequently Asked Questions|Divider/.test(name));
  // Only the very first heading counts in this step. If it has no description, a later heading is
  // reached through the next two steps or not at all.
  const description =
    headings.find(Boolean)?.description ??
    describedIn(blocks.find(({ name }) => name?.includes('Description'))) ??
    describedIn(blocks.find(isMain));
  return readRichText(richTextOf(description), { join: '\n\n' });
}

export const transformRoomDetailsSVR = named(
  'Error transforming SVR room details data:',
  (page: ContentEntry | undefined): RoomDetailsContent | null => {
    if (!page) return null;
    const blocks = blocksOf(page.template);
    const description = getDescription(blocks);
    // The spread must come first, or the empty values would overwrite the ones given here. The
    // page title is a fallback that a heading can replace in the loop below.
    const room: RoomDetailsContent = {
      ...emptyRoom(),
      title: page.title || '',
      features_title: 'ROOM FEATURES',
      features: { features: featuresOf(blocks) },
      room_exploring_options_title: 'Explore the Room',
      description,
      short_description: firstTwoSentences(description),
      product_type: page.productType || '',
      carousel_content: blocks.flatMap((block) => [...galleryOf(block), ...slidesOf(block)]),
      mobile_ctas: blocks.flatMap((block) => [block, ...blocksOf(block)].flatMap(ctasOf)),
    };
    for (const block of blocks) {
      const [media] = itemsOf(firstOfType(blocksOf(block), 'OrModal')?.modalContentCollection);
      // The mobile picture wins; the desktop one is used when the first gives an empty string.
      const plan = firstImage(media?.imageMobile) || firstImage(media?.imageDesktop);
      // The plan is handled before the heading of the same block, so its text uses the title from
      // an earlier block or, failing that, from the page.
      if (plan) showFloorPlan(room, plan);
      const heading = block.__typename === HEADING ? block : firstOfType(blocksOf(block), HEADING);
      if (heading) setTitle(room, heading);
    }
    return room;
  },
);

export const transformRoomDetailsMCR = named(
  'Error transforming MCR room details data:',
  (page: ContentEntry | undefined): RoomDetailsContent | null => {
    if (!page) return null;
    const blocks = blocksOf(page.template);
    // Features and slides come from the same helpers as at the other property, but buttons are
    // read from the `content` of each block, and carousel slides are not collected.
    const room: RoomDetailsContent = {
      ...emptyRoom(),
      title: page.title || '',
      features_title: 'MARIVEL CASTAMER ROOM FEATURES',
      features: { features: featuresOf(blocks) },
      room_exploring_options_title: 'Explore the Room',
      product_type: page.productType || '',
      carousel_content: blocks.flatMap(galleryOf).map((slide) => ({ ...slide, mobile_video_source: '' })),
      mobile_ctas: blocks.flatMap(({ content }) => ctasOf(content ?? {})),
    };
    for (const block of blocks) {
      // The title is set before the inner blocks are read, so a floor plan inside this same block
      // can already use it.
      if (block.content?.__typename === HEADING) setTitle(room, block.content);
      for (const { imagesCollection, description } of blocksOf(block)) {
        // The empty array lets the destructuring give `undefined` when there is no image or no
        // plan.
        const [plan] = itemsOf(imagesCollection)[0]?.room_floor_plan_image ?? [];
        if (plan) showFloorPlan(room, plan.url ?? '');
        room.features_title = block.room_features_title || room.features_title;
        const text = richTextOf(description);
        // An item without text leaves the description alone; of several items with text, the last
        // one wins. Empty paragraphs are kept, so one between two texts gives four line breaks.
        if (text) {
          room.description = readRichText(text, { join: '\n\n', keepEmptyParagraphs: true });
        }
      }
    }
    return room;
  },
);
