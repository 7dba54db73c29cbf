/*
 * Turns one property's table of experiences into offers, and those into rails and pages. `railsOf`
 * is the one place that reads the table; both exports go through it, so the list page, the detail
 * pages and the home page agree on slugs and booking links. The offers are built anew on each call
 * and nothing is cached.
 */
import type { SiteCode } from '../resort.ts';
import { type Entry, flexPage, kebab, type Offer, offerRail } from './entries.ts';
import { showOffers } from './shows.ts';
import { venuePage } from './venuePage.ts';

/**
 * The part of an offer that is written by hand in the table. The slug, product type, phone and
 * booking link are missing on purpose: `toOffer` derives them, so they cannot drift from the
 * title.
 */
type Experience = Pick<Offer, 'title' | 'picture' | 'film' | 'short' | 'description' | 'hours' | 'location'>;

/**
 * The inner keys are shown as rail titles, and both they and the lists keep the order in which
 * they are written. The type demands an entry for each site code. A title feeds the slug and the
 * booking link, so renaming an experience moves its page, and two experiences of one property need
 * titles that differ after `kebab`.
 */
const experiences: Record<SiteCode, Record<string, Experience[]>> = {
  SVR: {
    'Spa & Pools': [
      {
        title: 'Solana Spa',
        picture: 'spa',
        short: 'Stone, steam and a long silence',
        description:
          'Warm stone, eucalyptus steam and hands that know what they do. Arrive an hour early for the pools. Treatments start at ten.',
        hours: '9 a.m. - 8 p.m. daily',
        location: 'East Wing, Level 2',
      },
      {
        title: 'Garden Pool',
        picture: 'pool',
        short: 'Palms, cabanas and cold towels',
        description:
          'Three pools and a lazy river between old palms. Cabanas seat eight. Cold towels come by every half hour.',
        hours: '8 a.m. - 9 p.m. daily',
        location: 'Palm Garden',
      },
      {
        title: 'Salt Cave',
        picture: 'spa night',
        short: 'Forty-five minutes of salty air',
        description:
          'Walls of rose salt, a deck chair and a blanket. The air does the rest. Leave your phone in the locker.',
        hours: '10 a.m. - 7 p.m. daily',
        location: 'East Wing, Level 1',
      },
    ],
    'Out and About': [
      {
        title: 'Red Canyon Ride',
        picture: 'desert',
        film: '{local}/site/videos/file.clip/red-canyon-ride.mp4',
        short: 'On horseback into the red hills',
        description:
          'A guide, a calm horse and two hours of red rock. Sunrise rides end with breakfast at the camp. Boots can be borrowed.',
        hours: 'Departures at 6 a.m. and 4 p.m.',
        location: 'North Gate',
      },
      {
        title: 'Desert Links',
        picture: 'golf',
        short: 'Eighteen holes, one lake',
        description:
          'Eighteen holes run along the lake and back. The light is best at seven. Clubs and shoes are for rent.',
        hours: '6 a.m. until dusk',
        location: 'Clubhouse',
      },
      {
        title: 'Night Sky Deck',
        picture: 'night stars',
        short: 'Telescopes on the roof',
        description:
          'An astronomer shows you the rings of a planet and the craters of the moon. Blankets and cocoa are on us. On cloudy nights we tell stories.',
        hours: '9 p.m. - 1 a.m., Wednesday to Sunday',
        location: 'Tower Roof',
      },
    ],
  },
  MCR: {
    'Spa & Rest': [
      {
        title: 'Birchwater Spa',
        picture: 'spa',
        short: 'A forest bath under glass',
        description:
          'Birch steam, a cold plunge and a warm bench. The quiet room looks into the treetops. Stay as long as you like.',
        hours: '9 a.m. - 9 p.m. daily',
        location: 'Lake House',
      },
      {
        title: 'The Quiet Library',
        picture: 'fireplace books',
        short: 'Four thousand books and one rule',
        description:
          'Armchairs, a fire and four thousand books. The one rule is in the name. Tea is served at four.',
        hours: 'Open 24 hours',
        location: 'Main House, Level 2',
      },
      {
        title: 'Morning Stretch',
        picture: 'forest',
        short: 'Half an hour on the lawn',
        description:
          'Thirty easy minutes on the lawn behind the lake house. Mats are laid out at seven. In rain we stretch in the atrium.',
        hours: '7 a.m. daily',
        location: 'Lake Lawn',
      },
    ],
    Outdoors: [
      {
        title: 'River Kayaks',
        picture: 'river lake',
        short: 'Two hours on calm water',
        description:
          'Paddle past herons and old mills. A guide goes with every group. Dry bags are included.',
        hours: '9 a.m. - 5 p.m., May to October',
        location: 'Boat Dock',
      },
      {
        title: 'Canopy Walk',
        picture: 'forest garden',
        short: 'A bridge among the treetops',
        description:
          'Nine bridges hang between old oaks. The highest is sixty feet up. Children need to be seven.',
        hours: '10 a.m. until dusk',
        location: 'Forest Gate',
      },
      {
        title: 'Fairway Pines',
        picture: 'golf',
        short: 'A course cut through the pines',
        description:
          'Narrow, green and honest. Eighteen holes cut through old pines. The halfway house serves chowder.',
        hours: '6 a.m. until dusk',
        location: 'Golf House',
      },
      {
        title: 'Snow & Ice Rink',
        picture: 'winter mountain',
        short: 'Skates, lights and hot cider',
        description:
          'Skate under ten thousand small lights. Lessons start at four. The cider is hot from November to March.',
        hours: '12 p.m. - 10 p.m., November to March',
        location: 'Market Square',
      },
    ],
  },
};

/**
 * One number for each property, shared by all its experiences. Digits only, kept as text.
 */
const phones = { SVR: '7025550170', MCR: '6175550170' };

/** By the rail of the experiences page that they stand on. */
function railsOf(siteCode: SiteCode): [title: string, offers: Offer[]][] {
  // The spread comes first and the derived fields after it. `{local}` has no dollar sign, so it is
  // not filled in here and stays in the booking link as literal text, just as in the `film` path
  // of the table.
  const toOffer = (experience: Experience): Offer => ({
    ...experience,
    slug: `experiences/${kebab(experience.title)}`,
    productType: 'Experience',
    phone: phones[siteCode],
    booking: `{local}/site/reserve/${kebab(experience.title)}`,
  });
  // `Object.entries` yields text keys in the order of writing, which sets the order of the rails.
  // A rail title made of digits only would jump to the front.
  return Object.entries(experiences[siteCode]).map(([title, list]) => [title, list.map(toOffer)]);
}

/**
 * Drops the rail titles and joins the lists in rail order: 3 + 3 = 6 offers for SVR, 3 + 4 = 7 for
 * MCR.
 */
export const experienceOffers = (siteCode: SiteCode) => railsOf(siteCode).flatMap(([, offers]) => offers);

/** The second property has no page of its own for its shows. */
export function experiencePages(siteCode: SiteCode): Entry[] {
  // Every rail of the table becomes one block, under its key as the title. `map` returns a new
  // array, so the `unshift` below changes neither the table nor a later call.
  const rails = railsOf(siteCode).map(([title, offers]) => offerRail(title, 'Experience', offers));
  // Puts the shows ahead of the property's own two rails. They are added to the rails only and not
  // to `experienceOffers`, so no detail page is made for them here and they do not turn up in the
  // home page's rail of experiences.
  if (siteCode === 'MCR') rails.unshift(offerRail('Shows', 'Show', showOffers(siteCode)));
  // The list page comes first, then one page for each experience in rail order: 7 entries for SVR,
  // 8 for MCR.
  return [
    flexPage({ title: 'Experiences', slug: 'experiences' }, ...rails),
    ...experienceOffers(siteCode).map((offer) => venuePage(siteCode, offer)),
  ];
}
