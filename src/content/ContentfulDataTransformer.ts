/*
 * Picks the entry that an answer is about and turns it into the object for a screen. The
 * constructor chooses the entry, then transform looks up the route key in a table, takes the
 * function of the property and calls it with the entry, the site code and the instance itself.
 * Through that instance a transformer can use the readers for phone number, hours, description and
 * carousel. These search the blocks of the page again from the raw answer, not from the chosen
 * entry.
 */
import type { API_URL_ROUTES } from '../config/apiRoutes';
import type { HeroCarouselSlides } from './shared/entries';
import {
  blocksOf,
  type ContentData,
  type ContentEntry,
  firstImage,
  firstOfType,
  itemsOf,
  present,
  richTextOf,
} from './shared/entries';
import { sanitizeUrl } from './shared/transformerHelpers';
import {
  transformCasinoDetailsMCR,
  transformCasinoMCR,
  transformCasinoOtherMCR,
} from './transformers/casino';
import {
  transformDiningDetailsMCR,
  transformDiningDetailsSVR,
  transformDiningMCR,
  transformDiningSVR,
} from './transformers/dining';
import {
  transformExperienceListDetailsSVR,
  transformExperiencesListSVR,
} from './transformers/experienceList';
import { transformExperiencesDetailsMCR, transformExperiencesMCR } from './transformers/experiences';
import { transformHomeMCR, transformHomeSVR } from './transformers/home';
import { transformRewardBenefitsDisclaimer, transformRewardBenefitsTable } from './transformers/rewards';
import {
  transformRoomDetailsMCR,
  transformRoomDetailsSVR,
  transformRoomsMCR,
  transformRoomsSVR,
} from './transformers/rooms';
import { transformShopMCR, transformShopSVR } from './transformers/shops';
import { transformShowDetailsSVR, transformShowSVR } from './transformers/shows';
import { transformRoomFeatureMCR, transformRoomFeatureSVR } from './transformers/stay';
import { transformTransportationDetailsMCR, transformTransportationMCR } from './transformers/transportation';

/**
 * Limits the table below to keys that API_URL_ROUTES knows; a misspelt key fails to compile.
 */
type RouteKey = (typeof API_URL_ROUTES)[keyof typeof API_URL_ROUTES]['key'];
/**
 * The page may be undefined, so a transformer has to cope with an answer that holds none.
 */
type Transformer = (
  page: ContentEntry | undefined,
  siteCode: string,
  contentCommon: ContentfulDataTransformer,
) => unknown;
type Pair = { SVR: Transformer; MCR: Transformer };

/**
 * For routes whose two properties share a function. The type parameter keeps the function's own
 * return type, which ContentRecord reads from the table.
 */
const both = <One extends Transformer>(transformer: One) => ({ SVR: transformer, MCR: transformer });

/** By route key and property, the function that turns a page into the object that the screens read. */
const transformers = {
  HOME: { SVR: transformHomeSVR, MCR: transformHomeMCR },
  DINING: { SVR: transformDiningSVR, MCR: transformDiningMCR },
  DINING_DETAILS: { SVR: transformDiningDetailsSVR, MCR: transformDiningDetailsMCR },
  SHOWS: both(transformShowSVR),
  SHOW_DETAILS: both(transformShowDetailsSVR),
  EXPERIENCES: both(transformExperiencesMCR),
  EXPERIENCES_DETAILS: both(transformExperiencesDetailsMCR),
  EXPERIENCE_LIST: both(transformExperiencesListSVR),
  EXPERIENCE_LIST_DETAILS: both(transformExperienceListDetailsSVR),
  CASINO: both(transformCasinoMCR),
  CASINO_DETAILS: both(transformCasinoDetailsMCR),
  PROMOTIONS: both(transformCasinoOtherMCR),
  ROOMS: { SVR: transformRoomsSVR, MCR: transformRoomsMCR },
  ROOM_DETAILS: { SVR: transformRoomDetailsSVR, MCR: transformRoomDetailsMCR },
  FEATURE_ROOM: { SVR: transformRoomFeatureSVR, MCR: transformRoomFeatureMCR },
  SHOPS: { SVR: transformShopSVR, MCR: transformShopMCR },
  TRANSPORTATION: both(transformTransportationMCR),
  TRANSPORTATION_DETAILS: both(transformTransportationDetailsMCR),
  REWARD_BENEFIT: both(transformRewardBenefitsTable),
  REWARD_DISCLAIMER: both(transformRewardBenefitsDisclaimer),
} satisfies { [Key in RouteKey]?: Pair };

type Transformers = typeof transformers;
/**
 * For a literal key this is the union of what the SVR and MCR functions return; for a key known
 * just as a string it is unknown.
 */
type ContentRecord<Key> = Key extends keyof Transformers
  ? ReturnType<Transformers[Key]['SVR' | 'MCR']>
  : unknown;

/** Hands one answer of the content system to the transformer of its route key and property. */
export class ContentfulDataTransformer<Key extends string = string> {
  readonly graphQLData: ContentData | null | undefined;
  readonly type: Key;
  readonly siteCode: string;
  /** The page, or the card, that the answer is about. */
  readonly items: ContentEntry | undefined;
  readonly sanitizeUrl = sanitizeUrl;

  constructor(graphQLData: ContentData | null | undefined, type: Key, siteCode: string) {
    this.graphQLData = graphQLData;
    this.type = type;
    this.siteCode = siteCode;
    // Only show details may be about a teaser card. Without a card, and for other keys, the first
    // page is taken.
    const [card] = type === 'SHOW_DETAILS' ? itemsOf(graphQLData?.mlTeaserCardCollection) : [];
    this.items = card ?? itemsOf(graphQLData?.pgPageCollection)[0];
  }

  /**
   * Compares the exact code. In transform, whatever is not "SVR" gets the MCR function.
   */
  isSVR(): boolean {
    return this.siteCode === 'SVR';
  }

  /** Null when nothing transforms this key, or when it failed. */
  transform(): ContentRecord<Key> | null {
    // Widened to string keys because type may be a string outside the table; the lookup then gives
    // undefined, which the check below catches.
    const table: { [key: string]: Pair | undefined } = transformers;
    const pair = table[this.type];
    if (!pair) {
      console.error('Invalid type provided:', this.type);
      return null;
    }
    // An error thrown by a transformer is logged and becomes null, so callers have to handle null
    // and need no catch of their own for it.
    try {
      const transformer = this.isSVR() ? pair.SVR : pair.MCR;
      return transformer(this.items, this.siteCode, this) as ContentRecord<Key>;
    } catch (error) {
      console.error('Error transforming data:', error, 'Type:', this.type);
      return null;
    }
  }

  /**
   * Starts from the first page even where items holds a card, so the readers below describe the
   * page and not the card.
   */
  private blocks(): ContentEntry[] {
    return blocksOf(itemsOf(this.graphQLData?.pgPageCollection)[0]?.template);
  }

  /** Finds the item with this title in the row of facts beside the page's text. */
  private fact(title: string): ContentEntry | undefined {
    // Reduces a block to those inner blocks that have a list of items. A plain description block
    // beside the facts drops out here.
    const facts = this.blocks()
      .map((block) => blocksOf(block).filter(({ itemsCollection }) => itemsCollection?.items))
      .find((groups) =>
        groups.some((group) => itemsOf(group.itemsCollection).some((one) => one.title === title)),
      );
    return itemsOf(facts?.[0].itemsCollection).find((one) => one.title === title);
  }

  /**
   * Gives the first text with a digit, whole and untrimmed. It looks at the direct children of the
   * paragraphs, so the text inside a link is not seen: after a linked number, " or 555-0111" is
   * the result.
   */
  getPhoneNumber(): string | null {
    const paragraphs = present(richTextOf(this.fact('TELEPHONE')?.description)?.json?.content);
    const texts = paragraphs.flatMap(({ content }) => present(content)).map(({ value }) => value);
    return texts.find((text) => /\d/.test(text ?? '')) ?? null;
  }

  getOperationalHours(): string[] | null {
    // Takes the first text of a paragraph and drops paragraphs that start without one. Null means
    // that there is no such document; an empty list means that it holds no text.
    const document = richTextOf(this.fact('HOURS OF OPERATION')?.description)?.json;
    return document?.content
      ? present(document.content).flatMap(({ content }) => content?.[0]?.value || [])
      : null;
  }

  /**
   * Relies on the layout of the page: the text is in the first inner block of the second block.
   * Paragraphs are joined by a blank line, and one without a leading text still adds its
   * separator, as in "Daily" followed by two line breaks. An empty result becomes null.
   */
  getDescription(): string | null {
    const text = richTextOf(blocksOf(this.blocks()[1])[0]?.description);
    const paragraphs = present(text?.json?.content).map(({ content }) => content?.[0]?.value);
    return paragraphs.join('\n\n') || null;
  }

  getHeroCarouselSlides(): HeroCarouselSlides | null {
    // The collection is kept beside its first slide because carousel_content belongs to the
    // collection.
    const slides = firstOfType(this.blocks(), 'OrHeroCarousel')?.slidesCollection;
    const [slide] = itemsOf(slides);
    // A first slide of another type, or none, gives null; later slides are not tried.
    if (slide?.__typename !== 'MlMedia') return null;
    return {
      imageMobile: firstImage(slide.imageMobile),
      imageDesktop: firstImage(slide.imageDesktop),
      name: slide.name,
      carouselContent: slides?.carousel_content ?? null,
    };
  }
}
