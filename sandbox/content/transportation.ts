/*
 * Makes offers of a property's rides and builds from them a rail of cards and a page for each
 * ride. The rail stands on a page with the slug `transportation`, which is a full venue page for
 * SVR and a page with nothing but the rail for MCR. The offers are made once per call and serve
 * both the rail and the single pages, so cards and pages cannot differ in their texts or slugs.
 */
import type { SiteCode } from '../resort.ts';
import { type Entry, flexPage, kebab, type Offer, offerRail } from './entries.ts';
import { venuePage } from './venuePage.ts';

type Ride = Pick<Offer, 'title' | 'picture' | 'short' | 'description' | 'hours'>;

/**
 * Both properties list three rides, and their order carries over to the offers and the single
 * pages. `hours` is free text that the page's facts show as written, so "Open 24 hours" is as
 * valid as a range.
 */
const rides: Record<SiteCode, Ride[]> = {
  SVR: [
    {
      title: 'Airport Shuttle',
      picture: 'transportation road',
      short: 'Every half hour, from the north door',
      description:
        'Twenty minutes to the terminals, every half hour. Bags travel below, you sit above. Board at the north door.',
      hours: '5 a.m. - 1 a.m. daily',
    },
    {
      title: 'Monorail',
      picture: 'transportation tower',
      short: 'Above the traffic to the arena',
      description:
        'Six stops in eleven minutes, high above the traffic. Hotel guests ride free. The platform is behind the garden pool.',
      hours: '7 a.m. - 2 a.m. daily',
    },
    {
      title: 'Limousine Service',
      picture: 'transportation night',
      short: 'A driver for an hour or an evening',
      description:
        'A quiet car, cold water and a driver who knows the back entrance. Book two hours ahead. The desk calls you when the car is there.',
      hours: 'Open 24 hours',
    },
  ],
  MCR: [
    {
      title: 'Harbor Ferry',
      picture: 'transportation river sea',
      short: 'Downtown by water in fifteen minutes',
      description:
        'The nicest way downtown: fifteen minutes, coffee on board. Boats leave from our own pier. Bicycles ride free.',
      hours: '7 a.m. - 10 p.m. daily',
    },
    {
      title: 'Station Shuttle',
      picture: 'transportation road',
      short: 'To the trains every twenty minutes',
      description:
        'A small electric bus to the trains and back. No ticket is needed. Board at the garage, level one.',
      hours: '6 a.m. - midnight daily',
    },
    {
      title: 'Valet Parking',
      picture: 'transportation resort',
      short: 'Hand over the key and walk in',
      description:
        'Hand over the key and walk in. Your car waits at the door ten minutes after you call. Electric cars are charged overnight.',
      hours: 'Open 24 hours',
    },
  ],
};

/**
 * The phone number belongs to the property, not to the ride, so all rides of one property share
 * it. It is written as bare digits because venuePage puts it into a `tel:` link unchanged and adds
 * the dashes for display itself. The slug follows from the title, so renaming a ride moves its
 * page.
 */
const rideOffers = (siteCode: SiteCode) =>
  rides[siteCode].map(
    (ride): Offer => ({
      ...ride,
      slug: `transportation/${kebab(ride.title)}`,
      productType: 'Transportation',
      phone: siteCode === 'SVR' ? '7025550190' : '6175550190',
    }),
  );

/** At the first property the list's page also tells what there is to know of all of them. */
const overview: Offer = {
  title: 'Getting Around',
  slug: 'transportation',
  productType: 'Transportation',
  picture: 'transportation road',
  short: 'Shuttles, trains and cars',
  description:
    'The shuttle, the monorail and our cars leave from the north door. The desk there knows all the times. Ask for help with your bags.',
  phone: '7025550190',
  hours: 'Open 24 hours',
};

/**
 * Gives four pages for either property: the one with the rail and three for the rides. For SVR the
 * rail is passed as an extra entry and so comes after the description and the facts of `overview`.
 * Both branches must keep the same slug, which is written once here and once in that constant.
 */
export function transportationPages(siteCode: SiteCode): Entry[] {
  const offers = rideOffers(siteCode);
  const cards = offerRail('Getting Around', 'Transportation', offers);
  return [
    siteCode === 'SVR'
      ? venuePage(siteCode, overview, cards)
      : flexPage({ title: 'Transportation', slug: 'transportation' }, cards),
    ...offers.map((offer) => venuePage(siteCode, offer)),
  ];
}
