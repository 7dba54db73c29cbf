/*
 * Turns a table of shows into the entertainment page, with a rail for each heading, and a page for
 * each show. railsOf is the centre: it adds slug, product type and booking address to the texts,
 * and both the rails and, through showOffers, the single pages take their offers from it. A card
 * and its page therefore agree on the slug. showPage arranges its page itself instead of calling
 * venuePage, but borrows the carousel slides and the film banner from that module.
 */
import type { SiteCode } from '../resort.ts';
import {
  button,
  container,
  type Entry,
  entry,
  flexPage,
  kebab,
  link,
  type Offer,
  offerRail,
  richText,
} from './entries.ts';
import { filmBanner, slidesOf } from './venuePage.ts';

/**
 * Only what is written by hand. A text in the table that set its own slug, product type or booking
 * would be a type error, so these come from toOffer alone.
 */
type Show = Pick<Offer, 'title' | 'picture' | 'short' | 'description' | 'film'>;

/**
 * The order here is the order of the rails and of the offers in them, because object keys that are
 * not whole numbers keep the order in which they were written. A heading such as "2000" would move
 * to the front. Meridian alone has a film, which changes the top of its page.
 */
const shows: Record<SiteCode, Record<string, Show[]>> = {
  SVR: {
    'Now Playing': [
      {
        title: 'An Evening of Songs',
        picture: 'show',
        short: 'Ninety minutes, one voice, a full band',
        description:
          'The songs you know, sung as if for the first time. A band of twelve fills the Grand Theater. Doors open one hour before the show.',
      },
      {
        title: 'Meridian',
        picture: 'fireworks',
        film: '{local}/site/videos/file.clip/meridian.mp4',
        short: 'Acrobats over a stage of water',
        description:
          'Thirty acrobats fly, dive and vanish over a stage of water. The first three rows may get wet. Suitable for ages five and up.',
      },
      {
        title: 'Strings & Sparks',
        picture: 'arena',
        short: 'A violin, forty lasers',
        description:
          'Old concertos meet new light. The violin leads, the lasers follow. Earplugs are free at the door.',
      },
    ],
    'Comedy & Magic': [
      {
        title: 'The Velvet Hour',
        picture: 'comedy',
        short: 'Comedy after nine',
        description:
          'Three comedians, no script and a very dry host. New faces every week. Guests are 18 or older.',
      },
      {
        title: 'The Great Pellegrin',
        picture: 'show',
        short: "Magic at arm's length",
        description: 'He will borrow your watch. He may give it back. Sixty seats make it hard to look away.',
      },
      {
        title: 'Two Chairs, No Plan',
        picture: 'comedy',
        short: 'You shout a word, they play a story',
        description:
          'Two actors, two chairs and whatever the room calls out. No evening can be repeated. Late guests get a part.',
      },
    ],
  },
  MCR: {
    'Live Music': [
      {
        title: 'River Lights',
        picture: 'fireworks',
        short: 'Music and light on the water',
        description:
          'Fountains, lanterns and a string quartet on a raft. Take a blanket and a seat on the steps. In rain we move to the atrium.',
      },
      {
        title: 'Harvest Moon Concerts',
        picture: 'show',
        short: 'Folk and country in the old barn',
        description:
          'Fiddles, banjos and a floor made for boots. Two bands play each night. Supper is served at long tables.',
      },
      {
        title: 'Castamer Arena Live',
        picture: 'arena',
        short: 'The big tours stop here',
        description:
          'Ten thousand seats and not one bad view. Names change every weekend. Parking is free with a ticket.',
      },
    ],
    'Laughter & Stories': [
      {
        title: 'The Late Laugh',
        picture: 'comedy',
        short: 'Stand-up for people who slept in',
        description: 'Five comedians in one hour. The best heckle wins a dessert. Guests are 18 or older.',
      },
      {
        title: 'Tales by the Fire',
        picture: 'fireplace',
        short: 'Stories for small and tall listeners',
        description:
          'A storyteller, a harp and a real fire. Forty minutes are just right for children. Hot chocolate is included.',
      },
      {
        title: 'The Barn Players',
        picture: 'show',
        short: 'A new play every month',
        description:
          'A house ensemble of nine plays what it wrote itself. The stage is close enough to touch. Talk to the cast at the bar afterwards.',
      },
    ],
  },
};

/** By the rail of the shows page that they stand on. */
function railsOf(siteCode: SiteCode): [title: string, offers: Offer[]][] {
  // Slug and booking address both derive from the title. A new title moves the page and its
  // booking address together, and two shows of one property with the same title would share both.
  const toOffer = (show: Show): Offer => ({
    ...show,
    slug: `entertainment/${kebab(show.title)}`,
    productType: 'Show',
    booking: `{local}/site/reserve/${kebab(show.title)}`,
  });
  // Pairs rather than an object, so that callers can map over heading and offers at once. SVR
  // gives two pairs of three offers each, and so does MCR.
  return Object.entries(shows[siteCode]).map(([title, list]) => [title, list.map(toOffer)]);
}

/**
 * The same offers without their headings, first rail first: 3 + 3 = 6 for either property.
 */
export const showOffers = (siteCode: SiteCode) => railsOf(siteCode).flatMap(([, offers]) => offers);

/** Pictures, a text, where tickets are sold and, at the second property, what is served. */
function showPage(offer: Offer): Entry {
  // The default only covers the optional type of `booking`: each offer from railsOf has one.
  const { title, slug, productType, description, booking = '' } = offer;
  // The menu address comes from the title and not from `offer.menu`, which the texts above have no
  // field for.
  const text = entry('MlSubheadingSection', `${title} Text`, {
    title,
    description: richText(description),
    linksCollection: [link('Bar Menu', `{local}/site/menus/${kebab(title)}-bar`, { actionType: 'Menu' })],
  });
  // The inner pair is a label and its address, so the sentence ends in a link.
  const terms = entry('MlRichText', `${title} Terms`, {
    content: richText(['All sales are subject to our ', ['terms of booking', '{local}/site/terms/booking']]),
  });
  // A film takes the place of the carousel here, whereas venuePage shows it in addition to the
  // slides. Meridian thus gets the banner and no slides, and the other shows get three slides
  // each.
  return flexPage(
    { name: `Show > ${title}`, title, slug, productType },
    offer.film
      ? filmBanner(offer)
      : entry('OrHeroCarousel', `${title} Carousel`, { slidesCollection: slidesOf(offer) }),
    container(`${title} Description`, text, terms),
    entry('OrReservationBar', `${title} Tickets`, { ctasCollection: [button('Buy Tickets', booking)] }),
  );
}

/**
 * The first page's slug is also the prefix that toOffer puts before each show's slug. showPage is
 * handed to `map` directly, so a second parameter added to it would receive the index.
 */
export const showPages = (siteCode: SiteCode): Entry[] => [
  flexPage(
    { title: 'Entertainment', slug: 'entertainment' },
    ...railsOf(siteCode).map(([title, offers]) => offerRail(title, 'Show', offers)),
  ),
  ...showOffers(siteCode).map(showPage),
];
