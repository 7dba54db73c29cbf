/*
 * Builds a property's home page from the offers of the other content modules, one rail for each
 * kind. It holds no texts of its own but the titles, so a change to an offer shows up here by
 * itself.
 */
import type { SiteCode } from '../resort.ts';
import { diningOffers } from './dining.ts';
import { flexPage, offerRail } from './entries.ts';
import { experienceOffers } from './experiences.ts';
import { packageOffers } from './packages.ts';
import { roomOffers } from './rooms.ts';
import { shopOffers } from './shops.ts';
import { showOffers } from './shows.ts';

/** The first two restaurants of every view. */
const featuredRestaurants = (siteCode: SiteCode) =>
  Object.values(diningOffers(siteCode)).flatMap((offers) => offers.slice(0, 2));

export function homePage(siteCode: SiteCode) {
  // The order here is the order in which the rails are handed to the page.
  const rails = [
    offerRail('Dining', 'Dining', featuredRestaurants(siteCode)),
    offerRail('Exclusives & Packages', 'Exclusives & Packages', packageOffers(siteCode)),
    offerRail('Shows', 'Show', showOffers(siteCode)),
    offerRail('Rooms & Suites', 'Room', roomOffers(siteCode)),
    offerRail('Experiences', 'Experience', experienceOffers(siteCode)),
    offerRail('Shops', 'Shop', shopOffers(siteCode)),
  ];
  return flexPage({ title: 'Home', slug: 'mobileHome' }, ...rails);
}
