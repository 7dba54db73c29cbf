/*
 * Checks the room list and the page of one room at two properties whose pages are laid out
 * differently. The shared fixtures are cards, rails and blocks, and builders such as `product` and
 * `record` fill in the empty fields, so that a test spells out just what its page adds. Every test
 * installs its pages with `contentPages` before it calls `fetchContent`. Expected values that both
 * properties share stand in `suiteFields` and `found`; what differs between them is written in the
 * tests.
 */
import {
  bulletList,
  container,
  type Entry,
  entry,
  flexPage,
  link,
  media,
  rail,
  richText,
  selectablePage,
} from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const assets = 'http://localhost:8100/assets/';

describe('the list', () => {
  // Both addresses start with a slash, so the tests show where it is cut off and where the address
  // is passed on as it was typed.
  const suite = entry('MlTeaserCard', 'Suite', {
    title: 'Summit Suite',
    description: 'A long text',
    shortDescription: 'A short text',
    productType: 'Room',
    image: media('Suite', 'suite.jpg'),
    onClickImageUrl: '/rooms/summit-suite',
    cta: link('Book Now', '/book/suite'),
  });
  // With nothing but a product type, this card shows what each missing field turns into.
  const bare = entry('MlTeaserCard', 'Bare', { productType: 'Room' });
  // Two of these four blocks have no cards and must not become categories: the carousel and the
  // rail 'Soon'. The last rail has cards but no title.
  const rails = [
    entry('OrHeroCarousel', 'Carousel'),
    rail('Hotel > Mobile Rooms Mobile', [suite]),
    rail('Soon', []),
    entry('OrCardRail', 'Untitled', { itemsCollection: [bare] }),
  ];

  // `card` is the id of the card, its name in lower case. The suffix keeps the two buttons of one
  // card apart.
  const cta = (card: string, kind: 'book' | 'details', target: string, target_product_type: string) => ({
    sitecore_id: `${card}-mobile-${kind}`,
    title: kind === 'book' ? 'Book Now' : 'View Details',
    cta_type: kind === 'book' ? 'Primary' : 'Secondary',
    target,
    target_product_type,
    target_type: kind === 'book' ? 'Link' : 'Content',
  });
  // A missing title or description stays null, while a missing short description, picture or
  // address becomes an empty string. `fields` is spread last so that it can replace these
  // defaults.
  const product = (fields: object) => ({
    sitecore_id: '',
    product_type: 'Room',
    title: null,
    description: null,
    mobile_hero_image: '',
    is_video: false,
    mobile_video_source: '',
    mobile_video_poster_image: '',
    short_description: '',
    onClickImageUrl: '',
    ...fields,
  });
  const suiteFields = {
    sitecore_id: 'rooms/summit-suite',
    title: 'Summit Suite',
    description: 'A long text',
    mobile_hero_image: `${assets}suite.jpg?secure`,
    short_description: 'A short text',
    onClickImageUrl: 'rooms/summit-suite',
  };
  // `category_section` counts from 1 over the rails that have cards, so the untitled rail is
  // number 2 although it is the fourth block.
  const category = (category_title: string, category_section: number, one: object) => ({
    category_title,
    category_section,
    product_type: '',
    menu_name: '',
    display_view_all_link: false,
    products_list: [one],
  });
  const fields = { title: 'Rooms & Suites', slug: 'mobile-rooms-and-suites' };

  it('of the first property shortens the titles of its rails and books only behind a link', async () => {
    contentPages([flexPage(fields, ...rails)]);
    // At this property `target_product_type` holds the address of the booking link without its
    // slash, not the product type of the card. The booking target itself keeps the slash.
    const suiteCtas = [
      cta('suite', 'book', '/book/suite', 'book/suite'),
      cta('suite', 'details', 'rooms/summit-suite', 'book/suite'),
    ];
    // The list of titles stays unshortened. It includes the empty rail and the null of the
    // untitled one, but has no place for the carousel. Only the category titles are shortened:
    // 'Hotel > Mobile Rooms Mobile' becomes 'Rooms'.
    expect(await fetchContent('ROOMS', {}, 'SVR')).toEqual({
      title: ['Hotel > Mobile Rooms Mobile', 'Soon', null],
      description: '',
      filters: [],
      products_by_category: [
        category('Rooms', 1, product({ ...suiteFields, mobile_ctas: suiteCtas })),
        category('', 2, product({ mobile_ctas: [cta('bare', 'details', '', '')] })),
      ],
    });
  });

  it('of the second property joins the rails of the views that show everything', async () => {
    // The rail 'Soon' stands in two views, but without cards it makes no category in either.
    const views = { All: [rails[0], rails[1]], Suites: [rails[1]], 'All Others': [rails[2], rails[3]] };
    contentPages([selectablePage(fields, views)]);
    const suiteCtas = [
      cta('suite', 'book', 'book/suite', 'Room'),
      cta('suite', 'details', 'rooms/summit-suite', 'Room'),
    ];
    // The card without a link still gets a booking button here, with an empty target; at the first
    // property it gets none.
    const bareCtas = [cta('bare', 'book', '', 'Room'), cta('bare', 'details', '', 'Room')];
    // The title is that of the page, and the category titles keep the whole path that editors
    // typed.
    expect(await fetchContent('ROOMS', {}, 'MCR')).toEqual({
      title: 'Rooms & Suites',
      description: '',
      filters: [],
      products_by_category: [
        category('Hotel > Mobile Rooms Mobile', 1, product({ ...suiteFields, mobile_ctas: suiteCtas })),
        category('', 2, product({ mobile_ctas: bareCtas })),
      ],
    });
  });
});

describe('the page of a room', () => {
  const fields = { title: 'Summit', slug: 'rooms/summit-suite' };
  // Replaces the installed pages and then asks for the room by its slug. Without blocks it gives a
  // page that has a title and nothing else.
  const load = (siteCode: string, ...blocks: Entry[]) => {
    contentPages([flexPage(fields, ...blocks)]);
    return fetchContent('ROOM_DETAILS', { slug: 'rooms/summit-suite' }, siteCode);
  };
  // The variant decides the type of a button: `button-primary` gives Primary, and a link without
  // it gives Secondary.
  const links = [
    link('Book Now', 'https://book.example', { variant: 'button-primary' }),
    link('Call us', 'tel:7025550110'),
  ];
  const heading = (title: string, given = {}) => entry('MlSubheadingSection', title, { title, ...given });
  // The first bullet is split between text and link and must come out as one feature, 'King bed'.
  // The empty bullet must vanish.
  const features = entry('MlRichText', 'Features', {
    content: bulletList(['King ', ['bed', 'https://beds.example']], '', 'Sea view'),
  });
  const galleryItem = (name: string, galleryImage: Entry | null) =>
    entry('OrGalleryItem', name, { galleryImage });
  // 'Lost' has a medium without pictures and makes no slide at either property. 'Recommended'
  // makes a slide at the first property but not at the second.
  const gallery = entry('OrGalleryCarousel', 'Gallery', {
    itemsCollection: [
      galleryItem('Bed', media('Bed', 'bed.jpg')),
      galleryItem('Lost', entry('MlMedia', 'Lost')),
      galleryItem('Recommended', media('Pool', 'pool.jpg')),
    ],
  });

  // An empty path stays empty instead of becoming the bare address of the assets folder, which is
  // what a lost carousel picture needs.
  const slide = (path: string, more = {}) => ({
    mobile_image_source: path && `${assets}${path}?secure`,
    is_video: false,
    desktop_video_loop: '1',
    ...more,
  });
  // The ids are random, so the expectation checks their form: braces around lower-case letters and
  // digits.
  const ctas = [
    ['Book Now', 'Primary', 'https://book.example'],
    ['Call us', 'Secondary', 'tel:7025550110'],
  ].map(([title, cta_type, target]) => ({
    sitecore_id: expect.stringMatching(/^\{[a-z\d]+\}$/),
    title,
    cta_type,
    target,
    target_product_type: '',
    target_type: 'Link',
  }));
  // The defaults are those of the first property. The second has to override `features_title`.
  const record = (own: object) => ({
    room_type_code: '',
    room_type_codes: [],
    features_title: 'ROOM FEATURES',
    features: { features: [] },
    room_exploring_options_title: 'Explore the Room',
    video_link: '',
    room_floor_plan_title: '',
    room_floor_plan_image: '',
    room_virtual_tour_title: '',
    room_virtual_tour_link: '',
    sitecore_id: '',
    title: '',
    mobile_page_title: '',
    description: '',
    short_description: '',
    product_type: '',
    carousel_content: [],
    mobile_ctas: [],
    ...own,
  });
  const found = {
    features: {
      features: ['King bed', 'Sea view'].map((feature) => ({ caption: feature, feature })),
    },
    title: 'Summit Suite',
    mobile_page_title: 'Summit Suite',
    mobile_ctas: ctas,
  };

  it('is read at the first property', async () => {
    const text = heading('Summit Suite', {
      description: richText(['Sea view. King ', ['bed', 'https://beds.example'], '.'], '', 'Late check-out.'),
      linksCollection: links,
    });
    // With no mobile picture in this medium, the floor plan has to come from the desktop one.
    const plan = entry('MlMedia', 'Plan', {
      imageDesktop: [{ secure_url: '{local}/assets/plan.jpg?secure' }],
    });
    const modal = entry('OrModal', 'Modal', { modalContentCollection: [plan] });
    const carousel = entry('OrHeroCarousel', 'Carousel', {
      slidesCollection: [media('Hall', 'hall.jpg'), entry('MlMedia', 'Lost')],
    });
    // The heading stands before the block with the floor plan, because the link text is built from
    // the title known at that moment.
    const blocks = [carousel, gallery, container('Text', text), container('Features', features, modal)];
    // The lost carousel slide keeps its place as an empty string, while the lost gallery item
    // disappears. The empty paragraph adds no extra gap to the description, and the short
    // description ends after the second sentence without its full stop.
    expect(await load('SVR', ...blocks)).toEqual(
      record({
        ...found,
        room_floor_plan_title: 'Click here to view the Summit Suite floor plan',
        room_floor_plan_image: `${assets}plan.jpg?secure`,
        description: 'Sea view. King bed.\n\nLate check-out.',
        short_description: 'Sea view. King bed',
        carousel_content: ['hall.jpg', '', 'bed.jpg', 'pool.jpg'].map((path) => slide(path)),
      }),
    );
  });

  it('is read at the second property', async () => {
    const banner = entry('OrHeroBanner', 'Banner', {
      content: heading('Summit Suite', { linksCollection: links }),
    });
    // At this property one item carries both the description and the floor plan, so no modal is
    // needed.
    const item = entry('MlFeaturedItem', 'Text', {
      description: richText(['Sea view.', ' King bed.'], '', 'Late check-out.'),
      imagesCollection: [media('Plan', 'plan.jpg')],
    });
    const amenities = entry('OrContainer', 'Features', {
      title: 'Suite Amenities',
      blocksCollection: [item, features],
    });
    // Such a banner says nothing of the room.
    const notice = entry('OrHeroBanner', 'Notice', { content: entry('MlAdBanner', 'Stay longer') });
    // The empty paragraph is kept here, so two separators of two line breaks meet and give four.
    // The plan comes from the plain `url`, hence no `?secure`, and each slide has a video source
    // although it is empty.
    expect(await load('MCR', banner, notice, gallery, amenities)).toEqual(
      record({
        ...found,
        features_title: 'Suite Amenities',
        room_floor_plan_title: 'Click here to view the Summit Suite floor plan',
        room_floor_plan_image: `${assets}plan.jpg`,
        description: 'Sea view. King bed.\n\n\n\nLate check-out.',
        carousel_content: [slide('bed.jpg', { mobile_video_source: '' })],
      }),
    );
  });

  const described = heading('Suite', { description: richText('Here') });
  const plain = heading('Suite');
  // Each row makes the earlier sources fail. In the second, the first heading has no description,
  // so the container with 'Description' in its name is searched and its plain heading passed over.
  // In the last, 'Divider' rules out the container although its name has 'Container' in it.
  it.each([
    ['the first container with a heading', [container('Any', described), container('Description', plain)]],
    ['the container named so', [container('Any', plain), container('Room Description', plain, described)]],
    ['the main container', [container('Any', plain), container('Container', plain, described)]],
    ['a heading outside of containers', [container('Container > Divider', plain), described]],
  ])('takes its description at the first property from %s', async (_name, blocks) => {
    expect(await load('SVR', ...blocks)).toMatchObject({ description: 'Here' });
  });

  it.each([
    ['SVR', 'ROOM FEATURES'],
    ['MCR', 'MARIVEL CASTAMER ROOM FEATURES'],
  ])('of %s that is empty shows its name alone, and none is none', async (siteCode, features_title) => {
    // The title falls back to that of the page, but `mobile_page_title` stays empty because no
    // heading has set it.
    expect(await load(siteCode)).toEqual(record({ features_title, title: 'Summit' }));
    expect(await fetchContent('ROOM_DETAILS', { slug: 'no-such-room' }, siteCode)).toBeNull();
  });
});
