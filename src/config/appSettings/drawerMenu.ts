/*
 * Builds the drawer menu of each property once, at import, from small entry records;
 * appSettingsDefaults then puts each list under drawerMenu. Sections and entries that both
 * properties show are single constants placed in both lists, so changing one in place at run time
 * would alter both menus. Array order is the order of sections and entries. The shared constants
 * must stay above the lists, which read them as the module loads.
 */
import { GetEnvironmentValueOf } from '../../app/environment/environment';
import type { DrawerMenuSection, NavigationMenuEntry } from '../../app/records/settings';

/**
 * The spread of more comes last, so it overrides the defaults: passing sign_in_required: true
 * yields a visible entry that needs sign-in. The navigation value may be a screen name such as
 * 'inbox' or a full web address.
 */
const entry = (
  text: string,
  navigation: string,
  more: Partial<NavigationMenuEntry> = {},
): NavigationMenuEntry => ({ text, navigation, show_navigation: true, sign_in_required: false, ...more });

const svrSite = GetEnvironmentValueOf('CONTENTFUL.SVR.BASE_URL');
const mcrSite = GetEnvironmentValueOf('CONTENTFUL.MCR.BASE_URL');
/**
 * Each property has its own ids: 1 and 2 serve the first menu, 3 and 4 the second. An id of 3 ends
 * the address in term_id=3.
 */
const termsPage = (id: number) => `${GetEnvironmentValueOf('TERMS_SITE')}/tc/index.cfm?term_id=${id}`;

/**
 * Present in both menus but with show_navigation turned off, unlike every other entry here.
 */
const resortMap = entry('Resort Map', 'locator', { show_navigation: false });
const magazine = entry('Solmere Magazine', `${GetEnvironmentValueOf('MAGAZINE_SITE')}/digital-editions/`);

const myDetails: DrawerMenuSection = {
  title: 'MY DETAILS',
  menus: [
    entry('My Account', 'my_account', { sign_in_required: true }),
    entry('Itinerary', 'itinerary', { sign_in_required: true }),
    entry('Inbox', 'inbox', { sign_in_required: true }),
  ],
};

const curated: DrawerMenuSection = { title: 'SOLMERE CURATED', menus: [entry('Favorites', 'favorites')] };

/**
 * Both menus list both sites, so each property also links to its own.
 */
const properties: DrawerMenuSection = {
  title: 'PROPERTIES',
  menus: [entry('Solmere and Marivel Velmora', svrSite), entry('Marivel Castamer', mcrSite)],
};

export const svrDrawerMenu: DrawerMenuSection[] = [
  {
    title: 'PLAN YOUR TRIP',
    menus: [entry('Book a Room', 'book_rooms'), entry('Air & Hotel', 'air_hotel'), resortMap],
  },
  myDetails,
  { title: 'POKER', menus: [entry('Information & Live Games', GetEnvironmentValueOf('POKER_PAGE_URL'))] },
  {
    title: 'FAQ',
    menus: [
      entry('Digital Check In', 'checkin_faq'),
      entry('Digital Key', 'digitalkey_faq'),
      entry('Digital Check Out', 'checkout_faq'),
    ],
  },
  curated,
  {
    title: 'COMPANY',
    menus: [
      entry('About Us', `${svrSite}/about-us`),
      entry('Hotel Information', `${svrSite}/hotel-information`),
      entry('Privacy Policy', `${svrSite}/privacy-policy`),
      entry('Accessibility Policy', `${svrSite}/accessibility-policy`),
      entry('Solmere Rewards Privacy Policy', termsPage(1)),
      entry('Terms Of Use', termsPage(2)),
      magazine,
    ],
  },
  properties,
];

/**
 * Unlike the first menu, Privacy Policy here opens a terms page instead of a page on the
 * property's site, and Casino carries a nested entry.
 */
export const mcrDrawerMenu: DrawerMenuSection[] = [
  {
    title: 'PLAN YOUR TRIP',
    menus: [
      entry('Book a Room', 'book_rooms'),
      entry('Transportation', 'transportation'),
      resortMap,
      entry('Casino', 'casino_tab_screen', { sub_menus: [entry('Casino', 'slots')] }),
    ],
  },
  myDetails,
  curated,
  {
    title: 'COMPANY',
    menus: [
      entry('About Us', `${mcrSite}/about-us`),
      entry('Hotel Information', `${mcrSite}/hotel-information`),
      entry('Accessibility Policy', `${mcrSite}/accessibility-policy`),
      entry('Privacy Policy', termsPage(3)),
      entry('Terms Of Use', termsPage(4)),
      magazine,
    ],
  },
  properties,
];
