/*
 * Checks the rules behind the details screens by calling their functions directly: which buttons a
 * product gets, what address a press hands to the web view, and which events, ticket addresses and
 * banner slides result. Cases build their product with `pageOf` and `cta`, and `opened` catches
 * the navigation action so that its params can be compared. The shared `settings` describe the
 * current property, and `events` is renewed before each test.
 */
import * as alerts from '../../../../platform/alert';
import * as links from '../../../../platform/links';
import * as phone from '../../../../platform/system';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { BookDetails } from '../../../app/records/book';
import type { ContentCta } from '../../../app/records/content';
import { received } from '../../../testing/actions';
import { startAtVelmora } from '../../../testing/book';
import { getBookingCta } from './bookingCta';
import { failureEventOf } from './events';
import { directToWebView, getEventData, onPrimaryButtonPress, openTicketMasterActivity } from './handOff';
import { getHeaderButtons, getHeaderTarget } from './headerButtons';
import { createImgArr, getPageSettings, type ProductPage } from './product';

const engine = 'https://engine.example/ibe/';
/**
 * The ticket key is given for iOS alone, and the engine's address appears both as a page and as a
 * base address, which the targets of the booking bar are built on.
 */
const settings = {
  siteId: '1',
  siteCode: 'SVR',
  brandId: 'brandID=7&subchan=MAP',
  propertyId: '42',
  tmApiKey: { ios: 'key' },
  endPoints: {
    shr: `${engine}index.aspx`,
    shrBaseUrl: [engine],
    siteCore: { host: 'https://one.example', route: '/site' },
    assets: { host: 'https://assets.example' },
  },
};
/**
 * A PDF on Android is expected at this prefix followed by its own encoded address.
 */
const viewer = `${AppConstants.DOCUMENT_VIEWER_URL}?embedded=true&url=`;

/**
 * `more` is spread last, so a case can add a field such as `action_type` or replace a default.
 */
const cta = (title: string, target: string, cta_type = 'Secondary', more = {}) =>
  ({ title, target, cta_type, target_type: 'Link', ...more }) as ContentCta;
const book = cta('Book', 'https://book.example', 'Primary');

/**
 * Null details stay null and stand for a page that has not loaded. Other details get a title and
 * an empty product type, which a case may override, and `params` can replace either of the two
 * settings.
 */
const pageOf = (details: Partial<BookDetails> | null, params: Partial<ProductPage> = {}): ProductPage => ({
  data: {},
  details: details && ({ title: 'Spa', product_type: '', ...details } as BookDetails),
  settings,
  pageSettings: settings,
  ...params,
});

/** The web page that something opens. */
function opened(act: (navigation: { dispatch: jest.Mock }) => void) {
  const dispatch = jest.fn();
  act({ dispatch });
  // Without a dispatch `lastCall` is undefined, and so is the result. Cases use that to show that
  // no web page was opened.
  return dispatch.mock.lastCall?.[0].payload.params.extra;
}

/**
 * Both functions are mocked together so that they agree, whichever of them the tested code asks.
 */
function runOn(system: 'ios' | 'android') {
  jest.spyOn(phone, 'systemName').mockReturnValue(system);
  jest.spyOn(phone, 'isAndroid').mockReturnValue(system === 'android');
}

let events: () => string[];
beforeEach(() => {
  ({ events } = startAtVelmora());
});

describe('the buttons of the header', () => {
  // `book` is primary and "Map" is neither a menu nor terms, so only the indexes 0 and 3 should
  // remain.
  const mobile_ctas = [cta('View Menu', 'menu'), book, cta('Map', 'map'), cta('Terms', 'terms', 'simple')];

  // "View Menu" keeps its title when opened from a show, even with the show type "dining", and for
  // room experiences. A dining context, the product type "Dining" and a show type outside the
  // experiences each turn it into MENU.
  it.each([
    [{ isFromDining: true }, ['MENU', 'TERMS']],
    [{ isFromShow: true, showType: 'dining' }, ['VIEW MENU', 'TERMS']],
    [{ showType: 'roomExperiences' }, ['VIEW MENU', 'TERMS']],
    [{ showType: 'experiences', data: { product_type: 'Dining' } }, ['MENU', 'TERMS']],
    [{ showType: 'venue' }, ['MENU', 'TERMS']],
  ])('opened with %j read %j', (params, labels) => {
    const buttons = getHeaderButtons(pageOf({ mobile_ctas }, params));
    expect(buttons).toMatchObject([
      { index: 0, label: labels[0] },
      { index: 3, label: labels[1] },
    ]);
  });

  it("have the card's menu when the page's leads nowhere", () => {
    // The card's menu stands second, behind `book`, so taking the card's first button would not
    // pass.
    const data = { mobile_ctas: [book, cta('Menu', 'of the card')] };
    const page = pageOf({ mobile_ctas: [cta('Menu', ''), cta('Terms', 'terms')] }, { data });
    expect(getHeaderButtons(page).map(({ cta }) => cta.target)).toEqual(['of the card', 'terms']);
  });

  const other = { siteId: '2', endPoints: { siteCore: { host: 'https://two.example', route: '' } } };
  it.each([
    ['ios', ' https://one.example/a.pdf ', 'https://one.example/a.pdf'],
    ['android', 'https://one.example/a.pdf', `${viewer}https%3A%2F%2Fone.example%2Fa.pdf`],
    ['android', 'https://one.example/menu', 'https://one.example/menu'],
    ['ios', '/Images/menu.jpg', 'https://two.example/Images/menu.jpg'],
    ['ios', 'https://one.example/images/menu.jpg', 'https://one.example/images/menu.jpg'],
  ] as const)('lead on %s from "%s" to %s', (system, target, address) => {
    runOn(system);
    // The number 2 has to match the text "2" of `siteId`. The relative image path then gets the
    // host of `other`, while full addresses keep their own host.
    const pageSettings = getPageSettings({ data: {}, isFromDining: true, selectedLocId: 2 }, settings, [
      settings,
      other,
    ]);
    expect(getHeaderTarget(cta('Menu', target), pageOf({}, { pageSettings }))).toBe(address);
  });
});

describe('the booking bar', () => {
  const mail = cta('Write', 'mailto:chef@resort.example', 'Primary', { action_type: 'External Link' });
  const dining = { isFromDining: true, showType: 'dining' };
  const rail = (...mobile_ctas: ContentCta[]) => ({ data: { railTitle: 'The Savorine Club', mobile_ctas } });

  it.each<[string, Partial<BookDetails> | null, Partial<ProductPage>, string | undefined]>([
    ['a restaurant that names no account', {}, dining, 'Book'],
    ['a restaurant with an empty account', { account_id: '' }, dining, undefined],
    ['such a restaurant with a page of its own', { account_id: '', product_type: 'Dining' }, dining, 'Book'],
    ['a linked experience', {}, { data: { product_type: 'experiences' } }, undefined],
    ['a button typed in lower case', { mobile_ctas: [cta('Book', book.target, 'primary')] }, {}, undefined],
    ['a mail address on the page', { mobile_ctas: [mail] }, {}, undefined],
    ['a mail address on a Savorine card', {}, rail(mail), 'Write'],
    ['a Savorine card without an external link', {}, rail({ ...mail, action_type: 'Terms' }), 'Book'],
    ['a page that has not come', null, rail(mail), undefined],
  ])('for %s', (_name, details, params, title) => {
    // `book` is the page's one button unless the row brings its own `mobile_ctas`, which are
    // spread later. Null details pass through `&&` unchanged.
    expect(getBookingCta(pageOf(details && { mobile_ctas: [book], ...details }, params))?.title).toBe(title);
  });

  // The engine's address stands only in the query here, so a search through the whole text would
  // wrongly take this page for the engine's.
  const foreign = `https://other.example/?brandID=1&next=${engine}`;
  // Each engine address gains `subchan=MAP`. One with a `brandID` also sets `isEncryptCookie`, and
  // gains the property's brand and id unless it already names a `propertyID`. An existing %20 is
  // kept while a bare space is encoded.
  it.each([
    [`${engine}?a=1`, `${engine}?a=1&subchan=MAP`, false],
    [`${engine}?brandID=1`, `${engine}?brandID=1&subchan=MAP&brandID=7&subchan=MAP&propertyID=42`, true],
    [
      `${engine}?propertyID=1&brandID=1&a=x%20y z`,
      `${engine}?propertyID=1&brandID=1&a=x%20y%20z&subchan=MAP`,
      true,
    ],
    [foreign, foreign, false],
    ['https://one.example/a.pdf', `${viewer}https%3A%2F%2Fone.example%2Fa.pdf`, false],
  ])('hands %s on', (target, targetUrl, isEncryptCookie) => {
    // The last row expects the document viewer, which is used on Android.
    runOn('android');
    const extra = opened((navigation) => onPrimaryButtonPress(pageOf({}), navigation, { ...book, target }));
    expect(extra).toEqual({ headerTitle: 'Spa', targetUrl, isEncryptCookie });
  });

  it('leaves a mail to the mail app', () => {
    const openURL = jest.spyOn(links, 'openURL').mockResolvedValue(undefined);
    expect(opened((navigation) => onPrimaryButtonPress(pageOf({}), navigation, mail))).toBeUndefined();
    expect(openURL).toHaveBeenCalledWith(mail.target);
  });
});

// The engine has to be the host of the address. Its name in the query of another site does not
// count.
it.each([
  [`${engine}calendar`, true],
  ['https://other.example/?from=engine.example', false],
])("a club's calendar at %s learns who the guest is: %s", async (targetUrl, isEncryptCookie) => {
  const page = pageOf(
    { mobile_ctas: [cta('Menu', 'old'), cta('DJs', targetUrl), book] },
    { isFromNightLife: true },
  );
  expect(opened((navigation) => directToWebView(page, navigation))).toEqual({
    headerTitle: 'NIGHTLIFE',
    targetUrl,
    isEncryptCookie,
  });
  // The event list is read only after this wait, because the event is not there as soon as the
  // page opens.
  await received();
  expect(events()).toEqual(['solmere_action_nightlife_details_djcalendar']);
});

it.each([
  ['ios', { event_id: 'E1' }, 'E1', 'action', 0],
  ['ios', { event_id: '' }, 'E2', 'action', 0],
  ['ios', {}, undefined, 'error', 0],
  ['android', { event_id: 'E1' }, undefined, 'action', 1],
] as const)('tickets on %s for %j', async (system, details, id, kind, alertCount) => {
  runOn(system);
  const alert = jest.spyOn(alerts, 'showAlert');
  const extra = opened((navigation) =>
    openTicketMasterActivity(pageOf(details), navigation, cta('Buy', 'tm://E2')),
  );
  await received();
  // `id &&` leaves the expected address undefined for the rows in which no page opens.
  expect(extra?.targetUrl).toBe(id && AppConstants.TICKETMASTER.EVENT_URL + id);
  expect(events()).toEqual([`solmere_${kind}_shows_details_bookticket`]);
  expect(alert).toHaveBeenCalledTimes(alertCount);
});

// An event id comes first. With an empty one, the venue leads to a list of events and the empty
// artist is left out. With neither, the primary button's web address is used, and the target
// "soon" is passed over.
it.each([
  [
    { event_id: 'E1', venue_id: 'V' },
    { event: 'E1', isMultiEvent: false },
  ],
  [
    { event_id: '', venue_id: 'V', artist_id: '' },
    { isMultiEvent: true, eventListParams: { venue: 'V' } },
  ],
  [{ event_id: '', mobile_ctas: [cta('Buy', 'soon', 'Primary'), book] }, { url: book.target }],
])('the tickets of %j are sold at %j', (details, place) => {
  expect(getEventData(details as BookDetails)).toMatchObject(place);
});

it.each([
  [{ showType: 'dining', isFromDining: true }, 'Dining', 'solmere_error_dining_landing_card'],
  [{ showType: 'roomExperiences' }, 'Experiences', 'solmere_error_experiences_landing'],
  [{ showType: 'venue', isFromShops: true }, 'Shops', 'solmere_error_shops_landing'],
])('a failure of %j is reported as %s', (params, name, eventName) => {
  expect(failureEventOf({ data: {}, ...params })).toMatchObject({ name, eventName });
});

/**
 * By default a slide has no picture at all, and such a slide is expected to vanish from the
 * banner.
 */
const slide = (more: object) => ({ mobile_image_source: '', is_video: false, ...more });
// The hero image steps in only where no carousel came at all: null details show it, with its space
// encoded as %20, while an empty carousel gives an empty banner.
it.each([
  [null, ['https://assets.example/hero%201.jpg']],
  [{ carousel_content: [] }, []],
  [
    {
      carousel_content: [
        slide({}),
        slide({ desktop_image_source: '/wide.jpg' }),
        slide({ is_video: true, mobile_video_source: 'film' }),
      ],
    },
    ['https://assets.example/wide.jpg', 'film'],
  ],
])('the banner of %j', (details, addresses) => {
  const slides = createImgArr(pageOf(details, { data: { mobile_hero_image: '/hero 1.jpg' } }));
  expect(slides.map(({ content }) => content.uri)).toEqual(addresses);
});
