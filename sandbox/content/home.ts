import type { SiteCode } from '../resort.ts';
import { diningOffers } from './dining.ts';
import { flexPage, type Offer, rail, teaserCard } from './entries.ts';
import { experienceOffers } from './experiences.ts';
import { packageOffers } from './packages.ts';
import { roomOffers } from './rooms.ts';
import { shopOffers } from './shops.ts';
import { showOffers } from './shows.ts';

/** The first two restaurants of every view. */
const featuredRestaurants = (siteCode: SiteCode) =>
  Object.values(diningOffers(siteCode)).flatMap((offers) => offers.slice(0, 2));

const railOf = (title: string, productType: string, offers: Offer[]) =>
  rail(title, offers.map(teaserCard), { productType });

export function homePage(siteCode: SiteCode) {
  const rails = [
    railOf('Dining', 'Dining', featuredRestaurants(siteCode)),
    railOf('Exclusives & Packages', 'Exclusives & Packages', packageOffers(siteCode)),
    railOf('Shows', 'Show', showOffers(siteCode)),
    railOf('Rooms & Suites', 'Room', roomOffers(siteCode)),
    railOf('Experiences', 'Experience', experienceOffers(siteCode)),
    railOf('Shops', 'Shop', shopOffers(siteCode)),
  ];
  return flexPage({ title: 'Home', slug: 'mobileHome' }, ...rails);
}
