/*
 * Runs the details of casino and transport venues from content entries to the finished record.
 * Each test builds a page, hands it to `contentPages` and then calls `fetchContent` with a route
 * key, a slug and a site code, so the pages have to be set before the fetch. `pageOf` makes the
 * usual page and `record` the usual result; tests vary the links and buttons beside the pictures
 * or in the text. The buttons are expected in a fixed order: menu, terms, primary.
 */
import {
  button,
  container,
  type Entry,
  entry,
  flexPage,
  link,
  media,
  richText,
} from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

type Texts = { links?: Entry[]; buttons?: Entry[] };

const assets = 'http://localhost:8100/assets/';
const slug = 'rides/ferry';

const fact = (title: string, ...text: Parameters<typeof richText>) =>
  entry('MlVertical', title, { title, description: richText(...text) });
/**
 * These titles supply the hours, the telephone number and the attire of `record`. The number is
 * expected as printed, 702-555-0110, not as the digits in the URI.
 */
const facts = entry('MlHorizontalGroup', 'Facts', {
  itemsCollection: [
    fact('HOURS OF OPERATION', 'Daily 5 a.m.'),
    fact('TELEPHONE', [['702-555-0110', 'tel:7025550110']]),
    fact('Dress Code', 'Dry shoes'),
  ],
});
/**
 * Three sentences let a test tell the full description from the short one, "Fast. Quiet", which
 * stops after two and drops the final full stop.
 */
const heading = ({ links = [], buttons = [] }: Texts) =>
  entry('MlSubheadingSection', 'Text', {
    description: richText('Fast. Quiet. Free.'),
    linksCollection: links,
    buttonsCollection: buttons,
  });

/** A later text, which is about something else. */
const gifts = () => heading({ links: [{ ...book, label: 'Buy a Gift Card' }] });

/** `beside`: what stands next to the pictures. */
function pageOf(text: Texts, beside: Texts = {}, slides = [media('Pier', 'pier.jpg')], path = slug) {
  // The bare title section, the later gift text and the banner are there to be passed over: the
  // description, links and pictures are expected from the entries before them.
  return flexPage(
    { name: 'Rides > Ferry No. 1', title: 'Ferry', slug: path, productType: 'Ride' },
    entry('OrHeroCarousel', 'Carousel', { slidesCollection: slides, content: heading(beside) }),
    container('Ferry Description', entry('MlSubheadingSection', 'Title'), heading(text), facts, gifts()),
    entry('OrHeroBanner', 'Banner', { backgroundAsset: media('Deck', 'deck.jpg') }),
  );
}

/**
 * The alt text ends in the page's title, not in the name of the picture, "Pier".
 */
const slide = (path: string) => ({
  mobile_image_source: `${assets}${path}?secure`,
  mobile_image_alternate_text: 'Marivel Castamer Ferry',
  is_video: false,
});
/**
 * The id is random, so just its form is compared: braces around lower-case letters and digits.
 * `cta('Menu')` stands for a button without a target, which keeps its place in the list.
 */
const cta = (title: string, target = '', action_type = '', cta_type = 'Secondary') => ({
  sitecore_id: expect.stringMatching(/^\{[a-z\d]+\}$/),
  title,
  cta_type,
  target,
  target_product_type: '',
  target_type: 'Link',
  action_type,
});
/**
 * `own` is spread last and adds `ctas`, so the same buttons are expected under `ctas` and
 * `mobile_ctas`.
 */
const record = (own: { dine_id: string; product_type: string; reference_id: string; ctas: object[] }) => ({
  is_booking_allowed: true,
  operational_hours_title: 'Hours',
  operational_hours: 'Daily 5 a.m.',
  attire: 'Dry shoes',
  phone_number: '702-555-0110',
  booking_engine: 'Seven Rooms',
  mobile_hero_image: `${assets}pier.jpg?secure`,
  is_video: false,
  title: 'Ferry',
  mobile_page_title: 'Ferry',
  description: 'Fast. Quiet. Free.',
  short_description: 'Fast. Quiet',
  hotel_id: 'Marivel',
  location_coordinates: '',
  carousel_content: [slide('pier.jpg')],
  mobile_ctas: own.ctas,
  ...own,
});

const terms = (href: string, variant = 'link') => link('Terms', href, { actionType: 'Terms', variant });
/**
 * `gifts` stands above this constant but reads it when called within a test. As a plain value it
 * would be evaluated on load, before `book` is set, and throw.
 */
const book = link('Book', 'https://book.example', { actionType: 'External Link' });
const menu = (href: string) => link('Menu', href, { actionType: 'Menu' });

it.each(['CASINO_DETAILS', 'TRANSPORTATION_DETAILS'])(
  'reads the page behind %s at the second property',
  async (key) => {
    // Two menus compete here. The button wins over the link, and its name matches in spite of the
    // capitals.
    const beside = {
      links: [menu('https://old-menu.example')],
      buttons: [entry('AtButton', 'Ferry MENU', { href: 'https://menu.example' })],
    };
    contentPages([pageOf({ links: [terms('https://terms.example'), book] }, beside)]);
    const ctas = [
      cta('Menu', 'https://menu.example', 'Menu'),
      cta('Terms', 'https://terms.example', 'Terms'),
      cta('Book', 'https://book.example', 'External Link', 'Primary'),
    ];
    // "Rides > Ferry No. 1" becomes `ferryno1`: the part after the arrow in lower case, without
    // spaces and full stop. The product type stays empty although the page has one.
    expect(await fetchContent(key, { slug }, 'MCR')).toEqual(
      record({ dine_id: 'ferryno1', product_type: '', reference_id: 'https://menu.example', ctas }),
    );
  },
);

it('reads one page for all means of transport of the first property, without its links', async () => {
  const links = [terms('https://terms.example'), book];
  // The requested slug belongs to the first page, which has no links. The second page has them,
  // yet the buttons stay empty because the first property's document doesn't select them;
  // `undefined` keeps the default picture.
  contentPages([pageOf({}), pageOf({ links }, { links }, undefined, 'transportation')]);
  const ctas = [cta('Menu'), cta('Terms'), cta('', '', '', 'Primary')];
  // `dine_id` is empty because that document doesn't ask for the page's name, while `productType`
  // is selected and arrives as "Ride".
  expect(await fetchContent('TRANSPORTATION_DETAILS', { slug }, 'SVR')).toEqual(
    record({ dine_id: '', product_type: 'Ride', reference_id: '', ctas }),
  );
});

// For a casino a path is completed with the site's address and a full URL is kept, whatever the
// variant. For transport each row breaks one condition, a full URL or the plain link variant, and
// either is enough to leave the target empty.
it.each([
  ['CASINO_DETAILS', '/terms', 'link', 'http://localhost:8100/site/terms'],
  ['CASINO_DETAILS', 'https://terms.example', 'button-primary', 'https://terms.example'],
  ['TRANSPORTATION_DETAILS', '/terms', 'link', ''],
  ['TRANSPORTATION_DETAILS', 'https://terms.example', 'button-primary', ''],
])('takes in %s the terms at %s behind a %s for %p', async (key, href, variant, target) => {
  contentPages([pageOf({ links: [terms(href, variant)] })]);
  // An empty object matches any button, but the list still has to have three entries, so the terms
  // are checked at the second place.
  expect(await fetchContent(key, { slug }, 'MCR')).toMatchObject({
    ctas: [{}, { title: 'Terms', target }, {}],
  });
});

const bookingButton = button('Reserve', 'https://reserve.example');

// In the first row a menu link to "/" counts as no menu address. In the third, the text's menu
// comes before the one beside the pictures, and because this first link is itself marked primary,
// the last button stays empty although `book` follows.
it.each<[string, Texts, Texts, menuAddress: string, primary: object]>([
  ['a button when no link leads on', { links: [menu('/')], buttons: [bookingButton] }, {}, '', bookingButton],
  ['a link beside the pictures at last', {}, { links: [menu('/menu'), book] }, '/menu', book],
  [
    'nothing when the first one is the menu',
    { links: [{ ...menu('/card'), variant: 'link-primary' }, book] },
    { links: [menu('/menu')] },
    '/card',
    { label: '', href: '' },
  ],
])('leads on with %s', async (_name, text, beside, menuAddress, primary) => {
  contentPages([pageOf(text, beside)]);
  const { label, href } = primary as { label: string; href: string };
  // The menu's address is expected twice, as the reference and as the first button's target.
  expect(await fetchContent('CASINO_DETAILS', { slug }, 'MCR')).toMatchObject({
    reference_id: menuAddress,
    ctas: [{ target: menuAddress }, {}, { title: label, target: href }],
  });
});

it('takes the links under the pictures, not those of a notice above or of a later text', async () => {
  const leadingTo = (label: string) => ({ links: [{ ...book, label }] });
  // Each section has a link with its own label, so the result shows where it came from. The terms
  // come from the section under the pictures; having no other link, it leaves the primary button
  // to "Reserve" beside the pictures.
  const page = flexPage(
    { title: 'Ferry', slug },
    container('Notice', heading(leadingTo('News'))),
    entry('OrHeroCarousel', 'Carousel', { content: heading(leadingTo('Reserve')) }),
    container('Ferry Description', heading({ links: [terms('https://terms.example')] })),
    container('Gifts', heading(leadingTo('Buy a Gift Card'))),
  );
  contentPages([page]);
  expect(await fetchContent('CASINO_DETAILS', { slug }, 'MCR')).toMatchObject({
    ctas: [{}, { target: 'https://terms.example' }, { title: 'Reserve' }],
  });
});

it('shows the banner where there are no other pictures', async () => {
  // The empty list has to be passed explicitly, since leaving it out would bring back the default
  // picture and hide the banner.
  contentPages([pageOf({}, {}, [])]);
  expect(await fetchContent('CASINO_DETAILS', { slug }, 'MCR')).toMatchObject({
    mobile_hero_image: `${assets}deck.jpg?secure`,
    carousel_content: [slide('deck.jpg')],
  });
});
