/*
 * Checks that cards and pages still work when editors leave content incomplete or irregular:
 * missing fields, odd product types, addresses in various forms, blocks in an unexpected order.
 * Each test signs in at a site, changes one content entry, fetches the card as its list delivers
 * it and presses it with that list's own handler. The change has to come before the fetch, because
 * the card is built from the changed content. The first table compares where the press leads; the
 * second renders the page that opens and compares its text and buttons.
 */
import { screen } from '@testing-library/react-native';
import * as links from '../../platform/links';
import { fetchBookDetails } from '../actions/book';
import { fetchRoomDetailsService } from '../actions/rooms';
import type { ContentProduct } from '../app/records/content';
import { getStore } from '../app/store/StoreHolder';
import { fetchContent } from '../content/fetchContent';
import { startSignedIn } from '../testing/actions';
import { PATIENT, setOnline } from '../testing/book';
import { editContent } from '../testing/contentPages';
import { showScreens } from '../testing/screens';
import { setFavoriteList } from '../utils/favorites';
import type { CardPress, CardProduct } from '../widgets/cardProduct';
import { BookDetails } from './book/details/BookDetails';
import { openRestaurant, openShow } from './book/landing/cardPress';
import { openRoomCard } from './book/rooms/openRoomCard';
import { RoomDetails } from './book/rooms/RoomDetails';
import { openExperience, openFavorite, openShop, openTransport } from './book/venues/cardPresses';
import { gotoScreen } from './home/gotoScreen';

type SiteCode = 'SVR' | 'MCR';

const start = (siteCode: SiteCode) => {
  startSignedIn({}, siteCode);
  setOnline(true);
};

/**
 * With satisfies, each handler is checked against CardPress while the keys stay literal, so List
 * below is the union of exactly these names. A list added here can be used in the tables at once.
 */
const presses = {
  HOME: gotoScreen,
  DINING: openRestaurant,
  SHOWS: openShow,
  EXPERIENCES: openShow,
  EXPERIENCE_LIST: openExperience,
  TRANSPORTATION: openTransport,
  ROOMS: openRoomCard,
  SHOPS: openShop,
  favourites: openFavorite,
} satisfies Record<string, CardPress>;
type List = keyof typeof presses;

/** The card as its list's query and transformer give it. */
async function cardOn(list: List, title: string, siteCode: SiteCode): Promise<CardProduct> {
  // Favourites have no query of their own here: the card is fetched from HOME, saved as a
  // favourite and read back from the saved lists. The last product of the flattened lists is
  // taken, so this relies on a new favourite being put at the end.
  if (list === 'favourites') {
    const card = await cardOn('HOME', title, siteCode);
    const { favoriteList } = await setFavoriteList(true, card);
    return favoriteList.flatMap(({ products_list }) => products_list).at(-1) as ContentProduct;
  }
  let found: CardProduct | undefined;
  // JSON.stringify serves only as a walk through the whole answer: its replacer sees each nested
  // value at any depth, and the resulting string is thrown away. Other objects may bear the same
  // title, so only one with an onClickImageUrl key counts as a card, even if that is null. The
  // first match is kept.
  JSON.stringify(await fetchContent(list, {}, siteCode), (_key, value) => {
    if (value?.title === title && 'onClickImageUrl' in value) found ??= value;
    return value;
  });
  // Fails here with the list and the title, rather than later in a handler that is given
  // undefined.
  if (!found) throw new Error(`${list} has no card "${title}"`);
  return found;
}

/** Presses a card: the route that opens, or the address that leaves the app. */
function press(list: List, card: CardProduct) {
  // A second spyOn returns the existing spy with its former calls, so these are cleared; otherwise
  // the address of an earlier press could be read as that of this one. The mocked result keeps the
  // address from really being opened.
  const openURL = jest.spyOn(links, 'openURL').mockClear().mockResolvedValue();
  const dispatch = jest.fn();
  presses[list](card, { dispatch, goBack: jest.fn() });
  // If the handler dispatches nothing, the spread adds nothing, and name and params are undefined.
  return { ...dispatch.mock.lastCall?.[0].payload, address: openURL.mock.lastCall?.[0] };
}

describe('a card', () => {
  /** What the guest sees after the press: an address, or a route and the title of its page. */
  async function follow(list: List, card: CardProduct) {
    const { name, params, address } = press(list, card);
    // An address that leaves the app decides the outcome, whatever else was dispatched.
    if (address) return address;
    if (name === 'web_view') return `web_view ${params.extra.targetUrl}`;
    if (name === 'room_details') {
      // The press gives only an id. The title is read from the store after the fetch, so a row
      // passes only if that id finds the right room.
      await getStore().dispatch(fetchRoomDetailsService(params.detailsId));
      return `${name} ${getStore().getState().rooms.roomDetails?.title}`;
    }
    // Covers a press that opened nothing, such as the DINING card whose onClickImageUrl is null,
    // as well as a route that no row expects.
    if (name !== 'book_details') return 'nowhere';
    // The title comes from the fetched details and not from the card, which shows that the link,
    // however it is written, has found its page.
    const { onClickImageUrl } = params.data;
    const { details } = await getStore().dispatch(fetchBookDetails(onClickImageUrl, params.data));
    return `${name} ${details?.title}`;
  }

  const partner = 'https://partner.example/table';
  // The address is only in the nested link, while the usual field is null. The rows with it expect
  // the guest to leave the app as if the usual field had held the address.
  const byLink = { onClickImageUrl: null, link: { __typename: 'AtLink', href: partner } };
  // A row gives the site, the list, the card's title, the fields to overwrite and the expected
  // outcome. The same partner address leaves the app from HOME but opens in web_view from the
  // favourites, so the list matters as much as the card. Paths are tried with and without a
  // leading slash, with a trailing slash, a query and a fragment, and have to find the same page.
  it.each<[SiteCode, List, string, object, string]>([
    ['SVR', 'HOME', 'Amber & Rye', { productType: null }, 'book_details Amber & Rye'],
    ['SVR', 'DINING', 'Amber & Rye', { productType: 'Restaurant' }, 'book_details Amber & Rye'],
    ['SVR', 'DINING', 'Amber & Rye', { productType: 'Room' }, 'room_details Amber & Rye'],
    ['MCR', 'DINING', 'Harbor & Hearth', { productType: 'Nightlife' }, 'book_details Harbor & Hearth'],
    ['SVR', 'EXPERIENCE_LIST', 'Solana Spa', { productType: 'Spa' }, 'book_details Solana Spa'],
    ['MCR', 'EXPERIENCES', 'River Kayaks', { productType: '' }, 'book_details River Kayaks'],
    ['SVR', 'HOME', 'Deluxe King', { onClickImageUrl: partner }, partner],
    ['MCR', 'HOME', 'Harbor & Hearth', { onClickImageUrl: partner }, partner],
    ['SVR', 'DINING', 'Amber & Rye', { onClickImageUrl: partner }, partner],
    ['MCR', 'DINING', 'Harbor & Hearth', { onClickImageUrl: 'tel:7025550110' }, 'tel:7025550110'],
    ['MCR', 'TRANSPORTATION', 'Valet Parking', { onClickImageUrl: partner }, partner],
    ['SVR', 'ROOMS', 'Deluxe King', { onClickImageUrl: partner }, partner],
    ['MCR', 'ROOMS', 'Family Days', { onClickImageUrl: partner }, partner],
    ['MCR', 'SHOPS', 'Harborline', { onClickImageUrl: 'http://shop.example' }, 'http://shop.example'],
    [
      'SVR',
      'EXPERIENCE_LIST',
      'Solana Spa',
      { onClickImageUrl: 'mailto:spa@x.example' },
      'mailto:spa@x.example',
    ],
    ['SVR', 'SHOWS', 'Meridian', { onClickImageUrl: 'http://x.example' }, 'web_view http://x.example'],
    ['SVR', 'SHOWS', 'Meridian', { onClickImageUrl: null }, 'book_details Meridian'],
    ['SVR', 'HOME', 'Meridian', { onClickImageUrl: null }, 'book_details Meridian'],
    ['SVR', 'favourites', 'Amber & Rye', { onClickImageUrl: partner }, `web_view ${partner}`],
    ['SVR', 'favourites', 'Amber & Rye', { productType: 'Bistro' }, 'book_details Amber & Rye'],
    ['SVR', 'DINING', 'Amber & Rye', { onClickImageUrl: null }, 'nowhere'],
    ['SVR', 'HOME', 'Amber & Rye', { productType: 'Casino' }, 'book_details Amber & Rye'],
    ['SVR', 'HOME', 'Solana Spa', byLink, partner],
    ['SVR', 'EXPERIENCE_LIST', 'Solana Spa', byLink, partner],
    ['SVR', 'EXPERIENCE_LIST', 'Solana Spa', { ...byLink, productType: 'Shop' }, partner],
    [
      'SVR',
      'DINING',
      'Amber & Rye',
      { onClickImageUrl: '/dining/amber-and-rye/' },
      'book_details Amber & Rye',
    ],
    [
      'SVR',
      'HOME',
      'Amber & Rye',
      { productType: null, onClickImageUrl: '/dining/amber-and-rye/?from=app' },
      'book_details Amber & Rye',
    ],
    [
      'MCR',
      'EXPERIENCES',
      'River Lights',
      { onClickImageUrl: 'entertainment/river-lights#when' },
      'book_details River Lights',
    ],
    [
      'SVR',
      'ROOMS',
      'Deluxe King',
      { onClickImageUrl: '/rooms-and-suites/deluxe-king/' },
      'room_details Deluxe King',
    ],
  ])('at %s on the list %s: "%s" with %j leads to %s', async (siteCode, list, title, fields, outcome) => {
    start(siteCode);
    // The fields are laid over the entry: a null replaces the value, and whatever a row does not
    // name stays as it was.
    editContent('MlTeaserCard', title, (card) => ({ ...card, ...fields }));
    expect(await follow(list, await cardOn(list, title, siteCode))).toBe(outcome);
  });
});

describe('a page', () => {
  // Both types are derived from editContent, so the changes below keep to what it accepts.
  type Change = Parameters<typeof editContent>[2];
  type Entry = Parameters<Change>[0];

  // Turns an edit of the list of blocks into a change of the whole page. Page and template are
  // copied with only blocksCollection replaced, so the original entry is not modified.
  const withBlocks =
    (edit: (blocks: Entry[]) => unknown[]): Change =>
    ({ template, ...page }) => {
      const { blocksCollection, ...flex } = template as Entry;
      return { ...page, template: { ...flex, blocksCollection: edit(blocksCollection as Entry[]) } };
    };
  // For a page that is irregular without any edit, as River Kayaks, which has no menu.
  const asItIs: Change = (page) => page;
  // Puts null in place of every block of the type instead of removing it, so the list keeps its
  // length and the page has to cope with an empty entry.
  const without = (type: string) =>
    withBlocks((blocks) => blocks.map((one) => (one.__typename === type ? null : one)));
  // Puts a container ahead of the page's own blocks, with an empty title and a text whose content
  // is null. A page that simply took the first container for its main text would find nothing in
  // it.
  const underNotice = withBlocks((blocks) => {
    const named = { _id: 'notice', name: 'Notice Container', sys: { __typename: 'Sys', id: 'notice' } };
    const blocksCollection = [{ ...named, __typename: 'MlRichText', content: null }];
    return [{ ...named, __typename: 'OrContainer', title: '', blocksCollection }, ...blocks];
  });
  /** Its own text has no links; the text further down has them. */
  const aboveBookable = withBlocks((blocks) => {
    // The replacer empties linksCollection at any depth, and parsing the string gives a copy apart
    // from the original blocks. The original containers then follow with their links intact. The
    // rows expect no booking button from them: Amber & Rye shows MENU and phone, but not RESERVE A
    // TABLE.
    const withoutLinks = JSON.stringify(blocks, (name, value) => (name === 'linksCollection' ? [] : value));
    return [...JSON.parse(withoutLinks), ...blocks.filter(({ __typename }) => __typename === 'OrContainer')];
  });
  // The same for a text entry: only its links change.
  const withLinks =
    (edit: (links: Entry[]) => Entry[]): Change =>
    (text) => ({ ...text, linksCollection: edit(text.linksCollection as Entry[]) });
  // Keeps the first link alone and puts a plain link made from it in front. The page has to pass
  // over that one and still show BOOK NOW.
  const accessibilityFirst = withLinks(([booking]) => [
    { ...booking, label: 'Accessibility', variant: 'link', href: 'https://x.example' },
    booking,
  ]);
  // Without labels, the booking button falls back to a general wording: Amber & Rye then has BOOK
  // NOW where its label would give RESERVE A TABLE.
  const withoutLabels = withLinks((links) => links.map((link) => ({ ...link, label: null })));

  // The buttons of a complete restaurant page, in the order in which they are shown.
  const table = ['MENU', 'TERMS', 'phone', 'RESERVE A TABLE'];
  // After the site, the list and the card's title, a row names the entry to edit by its type and
  // name, which may be the page, its text or the card itself. Then come the change, a text that
  // has to appear and the words of all the buttons in their order.
  it.each<[string, SiteCode, List, string, string, Change, string, string[]]>([
    [
      'under a notice',
      'SVR',
      'DINING',
      'Amber & Rye',
      'PgPage Dining > Amber & Rye',
      underNotice,
      '5 p.m. - 10:30 p.m. daily',
      table,
    ],
    [
      'without its carousel',
      'SVR',
      'DINING',
      'Amber & Rye',
      'PgPage Dining > Amber & Rye',
      without('OrHeroCarousel'),
      '5 p.m. - 10:30 p.m. daily',
      table,
    ],
    [
      'under a notice',
      'MCR',
      'DINING',
      'Harbor & Hearth',
      'PgPage Dining > Harbor & Hearth',
      underNotice,
      '5 p.m. - 10 p.m. daily',
      table,
    ],
    [
      'without a menu',
      'MCR',
      'EXPERIENCE_LIST',
      'River Kayaks',
      'PgPage Experience > River Kayaks',
      asItIs,
      'River Kayaks',
      ['TERMS', 'phone', 'MAKE A RESERVATION'],
    ],
    [
      'under a notice',
      'SVR',
      'EXPERIENCE_LIST',
      'Solana Spa',
      'PgPage Experience > Solana Spa',
      underNotice,
      'Solana Spa',
      ['phone', 'BOOK NOW'],
    ],
    [
      'under a notice',
      'SVR',
      'SHOWS',
      'The Velvet Hour',
      'PgPage Show > The Velvet Hour',
      underNotice,
      'The Velvet Hour',
      ['TERMS', 'BUY TICKETS'],
    ],
    [
      'above what can be booked',
      'SVR',
      'EXPERIENCE_LIST',
      'Night Sky Deck',
      'PgPage Experience > Night Sky Deck',
      aboveBookable,
      'Night Sky Deck',
      ['phone'],
    ],
    [
      'above what can be booked',
      'SVR',
      'DINING',
      'Amber & Rye',
      'PgPage Dining > Amber & Rye',
      aboveBookable,
      'Amber & Rye',
      ['MENU', 'phone'],
    ],
    [
      'above what can be booked',
      'MCR',
      'DINING',
      'Harbor & Hearth',
      'PgPage Dining > Harbor & Hearth',
      aboveBookable,
      'Harbor & Hearth',
      ['MENU', 'phone'],
    ],
    [
      'without its text',
      'SVR',
      'SHOWS',
      'The Velvet Hour',
      'PgPage Show > The Velvet Hour',
      without('OrContainer'),
      'The Velvet Hour',
      ['BUY TICKETS'],
    ],
    [
      'with links without labels',
      'SVR',
      'DINING',
      'Amber & Rye',
      'MlSubheadingSection Amber & Rye Text',
      withoutLabels,
      'Amber & Rye',
      ['MENU', 'TERMS', 'phone', 'BOOK NOW'],
    ],
    [
      'whose card names it by its link only',
      'SVR',
      'favourites',
      'The Velvet Hour',
      'MlTeaserCard The Velvet Hour',
      (card) => ({ ...card, onClickImageUrl: null }),
      'The Velvet Hour',
      ['TERMS', 'BUY TICKETS'],
    ],
    [
      'with another link first',
      'SVR',
      'ROOMS',
      'Deluxe King',
      'MlSubheadingSection Deluxe King Text',
      accessibilityFirst,
      'Deluxe King',
      ['BOOK NOW'],
    ],
    [
      'without its banner',
      'MCR',
      'ROOMS',
      'River King',
      'PgPage Rooms > River King',
      without('OrHeroBanner'),
      'River King',
      [],
    ],
  ])('%s at %s on the list %s: "%s"', async (_name, siteCode, list, title, edited, change, text, buttons) => {
    start(siteCode);
    // Splits at the first space: "PgPage Dining > Amber & Rye" gives the type "PgPage" and the
    // name "Dining > Amber & Rye".
    const [, type, name] = /^(\w+) (.*)/.exec(edited) ?? [];
    editContent(type, name, change);
    // The card is fetched only after the edit, and the route and params of its press are what the
    // screen is rendered with.
    const { name: route, params } = press(list, await cardOn(list, title, siteCode));
    await showScreens({ book_details: BookDetails, room_details: RoomDetails }, [route, params]);
    // The page fills in asynchronously, so its text is awaited first; the query below looks once
    // and does not wait.
    await screen.findByText(text, {}, PATIENT);
    // queryAll returns an empty list where getAll would throw, and River King without its banner
    // is expected to have no button.
    const shown = screen.queryAllByTestId(/header_btn_text|phone_btn|booking_btn_text|bookroom_title/);
    // A button whose content is not a plain string is written as "phone", the word the rows use
    // for it.
    const words = shown.map(({ props: { children } }) => (typeof children === 'string' ? children : 'phone'));
    // Compares the whole list, so a button too many or in another place fails as well as a missing
    // one.
    expect(words).toEqual(buttons);
  });
});
