/*
 * Builds the page of a single offer and leaves out the optional parts that the offer has no data
 * for. The carousel comes first, then the description beside the facts, then menu, film and the
 * caller's extra entries. The site code decides only where the menu link stands. slidesOf and
 * filmBanner are exported because the show pages arrange the same parts differently.
 */
import type { SiteCode } from '../resort.ts';
import {
  container,
  type Entry,
  entry,
  flexPage,
  link,
  media,
  type Offer,
  picturePath,
  richText,
} from './entries.ts';

/**
 * By product type. Types not listed here get "Book Now".
 */
const bookingLabels: Record<string, string> = {
  Dining: 'Reserve a Table',
  Experience: 'Make a Reservation',
};

const fact = (title: string, ...text: Parameters<typeof richText>) =>
  entry('MlVertical', title, { title, description: richText(...text) });

/** What a guest wants to know before going, in a row beside the description. */
function facts({ title, hours, phone, dressCode }: Offer): Entry {
  // An offer with none of these still gets its group, with an empty list.
  const itemsCollection = [];
  if (hours) itemsCollection.push(fact('HOURS OF OPERATION', hours));
  if (phone) {
    // Puts a dash after the third and the sixth character: 7025550190 is shown as 702-555-0190.
    // Fewer than six characters stay as they are. The link keeps the undashed number.
    const text = phone.replace(/^(...)(...)/, '$1-$2-');
    itemsCollection.push(fact('TELEPHONE', [[text, `tel:${phone}`]]));
  }
  if (dressCode) itemsCollection.push(fact('Dress Code', dressCode));
  return entry('MlHorizontalGroup', `${title} Facts`, { itemsCollection });
}

/** What else there is to see, by the kind of offer. */
const surroundings: Record<string, string[]> = {
  Dining: ['restaurant', 'cocktail'],
  Room: ['bath', 'lounge'],
  Show: ['arena', 'resort'],
  Shop: ['shop', 'clothes'],
  Casino: ['lounge', 'cocktail'],
  Transportation: ['tower', 'resort'],
};

/**
 * The offer's own picture leads, followed by two for its type. A show with the picture `arena`
 * gives arena, arena, resort, numbered 1 to 3, so the number tells equal kinds apart. The copy
 * made for picturePath leaves the offer itself unchanged.
 */
export const slidesOf = (offer: Offer) =>
  [offer.picture, ...(surroundings[offer.productType] ?? ['resort', 'pool'])].map((picture, place) =>
    media(`${offer.title} ${place + 1}`, picturePath({ ...offer, picture }, String(place + 1))),
  );

/**
 * Callers check `offer.film` first, since nothing here handles a missing one.
 */
export const filmBanner = (offer: Offer) =>
  entry('OrHeroBanner', `${offer.title} Film`, {
    backgroundAsset: media(`${offer.title} film`, picturePath(offer), {
      type: 'Video',
      videoUrl: offer.film,
      mobileVideoUrl: offer.film,
    }),
  });

/** The page of an offer: pictures, a text with its links, what to know, and whatever else it holds. */
export function venuePage(siteCode: SiteCode, offer: Offer, ...more: Entry[]): Entry {
  const { title, slug, productType, description, menu, booking } = offer;
  const menuLinks = menu ? [link('Menu', menu, { actionType: 'Menu' })] : [];
  const text = entry('MlSubheadingSection', `${title} Text`, {
    title,
    description: richText(description),
    linksCollection: booking
      ? [
          link('Terms', '{local}/site/terms/booking', { actionType: 'Terms' }),
          link(bookingLabels[productType] ?? 'Book Now', booking, { actionType: 'External Link' }),
        ]
      : [],
  });
  // Each property keeps its menus in a place of its own.
  const isFirst = siteCode === 'SVR';
  // SVR shows the menu in a block below the description, MCR as a link beside the carousel.
  // Without a menu neither appears.
  const besideCarousel = entry('MlSubheadingSection', `${title} Carousel Text`, {
    title,
    linksCollection: isFirst ? [] : menuLinks,
  });
  const menuBlock = entry('MlVertical', `${title} Menu`, { title: 'Menu', linksCollection: menuLinks });
  return flexPage(
    { name: `${productType} > ${title}`, title, slug, productType },
    entry('OrHeroCarousel', `${title} Carousel`, {
      slidesCollection: slidesOf(offer),
      content: besideCarousel,
    }),
    container(`${title} Description`, text, facts(offer)),
    ...(isFirst && menu ? [container(`${title} Menu`, menuBlock)] : []),
    ...(offer.film ? [filmBanner(offer)] : []),
    ...more,
  );
}
