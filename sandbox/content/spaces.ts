/*
 * Assembles the whole content of each property and files it under a space id, together with a
 * token. Two helpers gather what the other content modules build for a site code, one for pages
 * and one for documents, and the table at the end calls both for each property.
 */
import type { SiteCode } from '../resort.ts';
import { casinoPages } from './casino.ts';
import { diningPages } from './dining.ts';
import type { Entry } from './entries.ts';
import { experiencePages } from './experiences.ts';
import { homePage } from './home.ts';
import { informationDocuments } from './information.ts';
import { packageOffers } from './packages.ts';
import { rewardsDocuments, rewardsPage } from './rewards.ts';
import { registrationCard, roomPages } from './rooms.ts';
import { shopPages } from './shops.ts';
import { showPages } from './shows.ts';
import { transportationPages } from './transportation.ts';
import { venuePage } from './venuePage.ts';

export type Space = {
  token: string;
  pages: Entry[];
  /** The entries whose content is a JSON value. */
  documents: Entry[];
};

/**
 * Casino pages exist for MCR only, so their builder takes no site code. Packages arrive as plain
 * offers and get their pages here.
 */
const pages = (siteCode: SiteCode): Entry[] => [
  homePage(siteCode),
  ...diningPages(siteCode),
  ...showPages(siteCode),
  ...experiencePages(siteCode),
  ...roomPages(siteCode),
  ...(siteCode === 'MCR' ? casinoPages() : []),
  ...shopPages(siteCode),
  ...transportationPages(siteCode),
  ...packageOffers(siteCode).map((offer) => venuePage(siteCode, offer)),
  rewardsPage(siteCode),
];

const documents = (siteCode: SiteCode): Entry[] => [
  registrationCard(siteCode),
  ...rewardsDocuments(siteCode),
  ...informationDocuments(siteCode),
];

/**
 * Built once, when the module is first imported, so all readers share the same entries and would
 * see each other's changes.
 */
export const spaces: { [spaceId: string]: Space } = {
  sandboxsvr01: { token: 'sandbox-content-svr', pages: pages('SVR'), documents: documents('SVR') },
  sandboxmcr01: { token: 'sandbox-content-mcr', pages: pages('MCR'), documents: documents('MCR') },
};
