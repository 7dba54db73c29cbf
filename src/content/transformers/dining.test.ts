import {
  container,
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
  const steakhouse = entry('MlTeaserCard', 'Steakhouse card', {
    title: 'Steakhouse',
    description: 'A long text',
    shortDescription: 'A short text',
    productType: 'Dining',
    image: media('Steak', 'steak.jpg'),
    onClickImageUrl: '/dining/steakhouse',
  });
  const bare = entry('MlTeaserCard', 'Bare');
  const options = {
    All: [rail('Everything', [steakhouse, bare])],
    // Only the first property skips an empty rail and reads the next.
    Fine: [rail('Soon', []), rail('Fine Dining', [steakhouse], { productType: 'Dining' })],
    Closed: [],
    Quick: [rail('', [bare])],
  };
  const products = [
    {
      title: 'Steakhouse',
      name: 'Steakhouse',
      description: 'A long text',
      short_description: 'A short text',
      mobile_hero_image: `${assets}steak.jpg?secure`,
      is_booking_allowed: false,
      product_type: 'Dining',
      sitecore_id: 'dining/steakhouse',
      onClickImageUrl: 'dining/steakhouse',
    },
  ];
  const fine = {
    category_title: 'Fine Dining',
    category_section: '0',
    product_type: 'Dining',
    products_list: products,
  };
  const quick = {
    category_title: 'Dining Category 3',
    category_section: '2',
    product_type: '',
    products_list: [
      {
        title: '',
        name: '',
        description: '',
        short_description: '',
        mobile_hero_image: '',
        is_booking_allowed: false,
        product_type: '',
        sitecore_id: '',
        onClickImageUrl: '',
      },
    ],
  };

  it.each([
    ['SVR', 'dining', [fine, quick]],
    ['MCR', 'dining-and-nightlife', [quick]],
  ])('of %s stands on the page "%s"', async (siteCode, slug, products_by_category) => {
    contentPages([selectablePage({ title: 'Dining', slug }, options)]);
    const filters = products_by_category.map(({ category_title }) => category_title);
    expect(await fetchContent('DINING', {}, siteCode)).toEqual({
      siteCode,
      siteId: '1',
      data: { products_by_category, filters },
    });
  });
});

describe('the page of a restaurant', () => {
  const fact = (title: string, ...text: Parameters<typeof richText>) =>
    entry('MlVertical', title, { title, description: richText(...text) });
  const facts = entry('MlHorizontalGroup', 'Facts', {
    itemsCollection: [
      fact('HOURS OF OPERATION', 'Daily 5 p.m.', 'Closed Mondays'),
      fact('TELEPHONE', ['Call ', ['702-555-0110', 'tel:7025550110']]),
      fact('Dress Code', 'Smart casual'),
      fact('Social', 'Follow us'),
    ],
  });
  const text = entry('MlSubheadingSection', 'Text', {
    title: 'Steak & Sea Grill',
    description: richText('Fine dining. Open late. Dress smart.', [
      'See our ',
      ['news', 'https://news.example'],
    ]),
    linksCollection: [
      link('Terms', 'https://terms.example', { actionType: 'Terms' }),
      link('Reserve', 'https://reserve.example', { actionType: 'External Link' }),
    ],
  });
  const carousel = (content: ReturnType<typeof entry>) =>
    entry('OrHeroCarousel', 'Carousel', {
      slidesCollection: [media('Hall', 'hall.jpg'), entry('MlMedia', 'Lost picture')],
      content,
    });
  const fields = { name: 'Dining > Steak & Sea Grill', title: 'Grill', slug: 'dining/grill' };

  const cta = (title: string, target: string, action_type: string, cta_type = 'Secondary') => ({
    sitecore_id: expect.stringMatching(/^\{[a-z\d]+\}$/),
    title,
    cta_type,
    target,
    target_product_type: title === 'View Menu' ? 'Dining' : '',
    target_type: 'Link',
    action_type,
  });
  const slide = (path: string) => ({
    mobile_image_source: path && `${assets}${path}?secure`,
    mobile_image_alternate_text: 'Marivel Castamer Grill',
    is_video: false,
  });
  const record = (own: { mobile_page_title: string; ctas: object[] }) => ({
    dine_id: 'steakseagrill',
    is_booking_allowed: true,
    operational_hours_title: 'Hours',
    operational_hours: 'Daily 5 p.m.\nClosed Mondays',
    attire: 'Smart casual',
    phone_number: '702-555-0110',
    booking_engine: 'Seven Rooms',
    mobile_hero_image: `${assets}hall.jpg?secure`,
    is_video: false,
    title: 'Grill',
    description: 'Fine dining. Open late. Dress smart.\n\nSee our news',
    short_description: 'Fine dining. Open late',
    product_type: '',
    hotel_id: 'Marivel',
    reference_id: 'https://menu.example',
    location_coordinates: '',
    carousel_content: [slide('hall.jpg'), slide('')],
    mobile_ctas: own.ctas,
    ...own,
  });

  it('is read at the first property', async () => {
    const menu = entry('MlVertical', 'Menu', {
      title: 'Menu',
      linksCollection: [link('Menu', 'https://menu.example', { actionType: 'Menu' })],
    });
    contentPages([
      flexPage(
        fields,
        carousel(entry('MlSubheadingSection', 'Beside')),
        container('Grill Description', text, facts),
        container('Grill Menu', menu),
      ),
    ]);
    const ctas = [
      cta('View Menu', 'https://menu.example', ''),
      cta('Terms', 'https://terms.example', 'Terms'),
      cta('Reserve', 'https://reserve.example', 'External Link', 'Primary'),
    ];
    expect(await fetchContent('DINING_DETAILS', { slug: 'dining/grill' }, 'SVR')).toEqual(
      record({ mobile_page_title: 'Steak & Sea Grill', ctas }),
    );
  });

  it('is read at the second property', async () => {
    const beside = entry('MlSubheadingSection', 'Beside', {
      buttonsCollection: [entry('AtButton', 'Grill MENU', { label: 'Food', href: 'https://menu.example' })],
      linksCollection: [link('Menu', 'https://old-menu.example', { actionType: 'Menu' })],
    });
    contentPages([flexPage(fields, carousel(beside), container('Grill Description', text, facts))]);
    const ctas = [
      cta('Menu', 'https://menu.example', 'Menu'),
      cta('Terms', 'https://terms.example', 'Terms'),
      cta('Reserve', 'https://reserve.example', 'External Link', 'Primary'),
    ];
    expect(await fetchContent('DINING_DETAILS', { slug: 'dining/grill' }, 'MCR')).toEqual(
      record({ mobile_page_title: 'Grill', ctas }),
    );
  });

  it('finds the menu of the first property in a column when it has no container', async () => {
    const menu = entry('MlVertical', 'Links', { linksCollection: [link('Menu', 'https://menu.example')] });
    const column = entry('MlColumn', 'Column', { blocksCollection: [menu] });
    contentPages([flexPage(fields, container('Text', text, column))]);
    expect(await fetchContent('DINING_DETAILS', { slug: 'dining/grill' }, 'SVR')).toMatchObject({
      reference_id: 'https://menu.example',
      ctas: [{ target: 'https://menu.example', action_type: 'Terms' }, {}, {}],
    });
  });

  it.each([
    ['a relative address', { href: '/terms' }],
    ['a button of its own', { variant: 'button-primary' }],
  ])('shows no terms of the second property behind %s, and no map as booking', async (_name, given) => {
    const links = [
      link('Terms', 'https://terms.example', { actionType: 'Terms', ...given }),
      link('View Map', 'https://map.example', { actionType: 'External Link' }),
    ];
    const heading = entry('MlSubheadingSection', 'Text', { linksCollection: links });
    const banner = entry('OrHeroBanner', 'Banner', { backgroundAsset: media('Hall', 'hall.jpg') });
    contentPages([flexPage(fields, banner, container('Text', heading))]);
    expect(await fetchContent('DINING_DETAILS', { slug: 'dining/grill' }, 'MCR')).toMatchObject({
      carousel_content: [slide('hall.jpg')],
      ctas: [
        { title: 'Menu', target: '' },
        { title: 'Terms', target: '' },
        { title: '', target: '', action_type: '' },
      ],
    });
  });

  it('has empty texts where there is no such page', async () => {
    contentPages([]);
    expect(await fetchContent('DINING_DETAILS', { slug: 'dining/grill' }, 'SVR')).toMatchObject({
      dine_id: '',
      title: '',
      description: '',
      short_description: '',
      phone_number: '',
      mobile_hero_image: '',
    });
  });
});
