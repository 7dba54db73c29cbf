import type { SiteCode } from '../resort.ts';
import { diningPages } from './dining.ts';
import type { Entry } from './entries.ts';
import { experiencePages } from './experiences.ts';
import { homePage } from './home.ts';
import { packageOffers } from './packages.ts';
import { registrationCard, roomPages } from './rooms.ts';
import { shopOffers } from './shops.ts';
import { showPages } from './shows.ts';
import { venuePage } from './venuePage.ts';

export type Space = {
  token: string;
  pages: Entry[];
  /** The entries whose content is a JSON value. */
  documents: Entry[];
};

function pages(siteCode: SiteCode): Entry[] {
  const offers = [packageOffers, shopOffers].flatMap((list) => list(siteCode));
  return [
    homePage(siteCode),
    ...diningPages(siteCode),
    ...showPages(siteCode),
    ...experiencePages(siteCode),
    ...roomPages(siteCode),
    ...offers.map((offer) => venuePage(siteCode, offer)),
  ];
}

export const spaces: { [spaceId: string]: Space } = {
  sandboxsvr01: { token: 'sandbox-content-svr', pages: pages('SVR'), documents: [registrationCard('SVR')] },
  sandboxmcr01: { token: 'sandbox-content-mcr', pages: pages('MCR'), documents: [registrationCard('MCR')] },
};
