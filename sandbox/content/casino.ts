/*
 * Builds the casino's pages for MCR: a list page of slots, a promotions page, and a page for each
 * single offer. The text tables are first turned into offers with slugs; cards and pages are then
 * made from the same offers, so a card's link and the address of its page agree.
 */
import {
  type Entry,
  flexPage,
  link,
  listPage,
  type Offer,
  type OwnTexts,
  offersBySort,
  rail,
  teaserCard,
} from './entries.ts';
import { venuePage } from './venuePage.ts';

/** Only the second property tells of its games in the app. */
const slots: Record<string, OwnTexts[]> = {
  'New Slots': [
    {
      title: 'Copper Canyon',
      picture: 'slots',
      short: 'Five reels and a runaway train',
      description:
        'Five reels, two hundred and forty-three ways and a runaway train that stops when it likes. From a penny a spin. Row 12, beside the falls.',
    },
    {
      title: 'Midnight Heron',
      picture: 'slots',
      short: 'Free games under a full moon',
      description:
        'Three moons start ten free games. The heron doubles what it lands on. Rows 3 and 4, across from the Copper Still.',
    },
    {
      title: 'Maple Fortune',
      picture: 'slots',
      short: 'Leaves that turn to gold',
      description:
        'Every leaf that falls leaves something behind. Four jackpots grow all day long. Row 21, next to the desk.',
    },
  ],
  'High Limit': [
    {
      title: 'The Harbor Room',
      picture: 'lounge',
      short: 'Quiet machines and a good chair',
      description:
        'A room of its own with sixty machines, its own bar and a host at the door. From a dollar a spin. Guests are 21 or older.',
    },
    {
      title: 'Silver Tide',
      picture: 'slots',
      short: 'Three reels, no fuss',
      description:
        'Three reels, one line and a bell that you can hear across the room. From five dollars a spin. In the Harbor Room.',
    },
  ],
};

/**
 * The keys become the titles of the rails, in this order. Titles must differ within the table, as
 * each slug comes from its title: "Free Lessons at Noon" stands at
 * `promotions/free-lessons-at-noon`.
 */
const promotions: Record<string, OwnTexts[]> = {
  'This Week': [
    {
      title: 'Saturday Table Tournament',
      picture: 'promotions',
      short: 'Forty seats, one afternoon',
      description:
        'Forty seats, three rounds and dinner for the last table. Sign up at the rewards desk until noon.',
    },
    {
      title: 'Free Lessons at Noon',
      picture: 'promotions',
      short: 'Learn a game before you play it',
      description: 'Cards, dice or the wheel: half an hour with a dealer and chips that cost nothing.',
    },
  ],
  'All Month': [
    {
      title: 'Double Points Sundays',
      picture: 'slots',
      short: 'Every spin counts twice',
      description: 'On Sundays every point counts twice from six in the morning on. Just use your card.',
    },
  ],
};

/**
 * `teaserCard` leaves `cta` null for an offer without a booking address, and promotions have none.
 * The spread must come first, so that the link to the offer's own page replaces that null.
 */
const promotionCard = (offer: Offer) => ({
  ...teaserCard(offer),
  cta: link('View Details', `/${offer.slug}`),
});

export function casinoPages(): Entry[] {
  const slotsBySort = offersBySort(slots, 'casino/slots', 'Casino');
  const promotionsBySort = offersBySort(promotions, 'promotions', 'Casino');
  // Rails stand straight on a flex page, so promotions have no choice of views, unlike the slots.
  const rails = Object.entries(promotionsBySort).map(([title, list]) => rail(title, list.map(promotionCard)));
  // Ten entries: two overview pages, then five slots pages and three promotion pages.
  return [
    listPage({ title: 'Casino', slug: 'mobile-casino', productType: 'Casino' }, slotsBySort),
    flexPage({ title: 'Promotions', slug: 'promotions' }, ...rails),
    ...[slotsBySort, promotionsBySort]
      .flatMap((sorts) => Object.values(sorts).flat())
      .map((offer) => venuePage('MCR', offer)),
  ];
}
