/*
 * Checks the home page of both properties against one and the same set of entries, so that
 * differences in the results come from the site code alone. Values common to both are declared
 * once at the top, and each test adds its own ids and buttons. Two further tests cover the query
 * for cards that lead to a page, which returns entries untransformed, and the case without a home
 * page.
 */
import { entry, flexPage, link, media, rail } from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent, queryContent } from '../fetchContent';

/**
 * The full card: each field the home page reads has a value. Its media has a film as well as a
 * picture, yet is_video is expected to be false, with the film given only in mobile_video_source.
 */
const steakhouse = entry('MlTeaserCard', 'Steakhouse', {
  title: 'Steakhouse',
  description: 'A long text',
  shortDescription: 'A short text',
  productType: 'Dining',
  image: media('Steak', 'steak.jpg', { videoUrl: 'https://videos.example/1' }),
  onClickImageUrl: '/dining/steakhouse',
  cta: link('Book', '/reserve/steakhouse'),
  productCategory: entry('SmGeneralDetailConfig', 'Steakhouse', {
    phoneNumber: '7025550110',
    menu: 'https://menus.example/steak',
  }),
});
/**
 * The bare card has nothing but a web address, so it shows the fallback of each field.
 */
const elsewhere = entry('MlTeaserCard', 'Elsewhere', { onClickImageUrl: 'https://elsewhere.example/' });

/**
 * The empty rail and the banner lie between the two filled rails, so the test notices if either is
 * counted or shown.
 */
const home = flexPage(
  { title: 'Home', slug: 'mobileHome' },
  rail('Dining', [steakhouse], { productType: 'Dining' }),
  rail('Nothing today', []),
  entry('OrHeroBanner', 'Banner'),
  rail('More', [elsewhere]),
);

const picture = 'http://localhost:8100/assets/steak.jpg?secure';
/**
 * The address loses its leading slash in both fields. The phone number is expected under two names
 * with the same value.
 */
const shared = {
  sitecore_id: 'dining/steakhouse',
  onClickImageUrl: 'dining/steakhouse',
  product_type: 'Dining',
  title: 'Steakhouse',
  description: 'A long text',
  short_description: 'A short text',
  desktop_hero_image: picture,
  mobile_hero_image: picture,
  is_video: false,
  mobile_video_source: 'https://videos.example/1',
  phone_number: '7025550110',
  contact_number: '7025550110',
};
/**
 * Product type, title and description are passed on as null, while the short description and the
 * pictures become ''. The phone fields are missing here because they are added only when there is
 * a number.
 */
const bare = {
  sitecore_id: 'https://elsewhere.example/',
  onClickImageUrl: 'https://elsewhere.example/',
  reference_id: 'https://elsewhere.example/',
  product_type: null,
  title: null,
  description: null,
  short_description: '',
  desktop_hero_image: '',
  mobile_hero_image: '',
  is_video: false,
  mobile_video_source: '',
};
/**
 * Takes the products of the two filled rails in page order. "More" is number 2 although it is the
 * third rail, because empty rails go before the numbering. Its view-all link is off, since the
 * rail has no product type.
 */
const page = (...[first, second]: object[]) => ({
  carousel_content: [],
  title: 'Home',
  description: '',
  filters: [],
  products_by_category: [
    {
      category_title: 'Dining',
      category_section: 1,
      product_type: 'Dining',
      menu_name: '',
      display_view_all_link: true,
      products_list: [first],
    },
    {
      category_title: 'More',
      category_section: 2,
      product_type: null,
      menu_name: '',
      display_view_all_link: false,
      products_list: [second],
    },
  ],
});

it('reads the home page of the first property', async () => {
  contentPages([home]);
  // Only what the Book Now buttons of both cards share; ids and targets differ and are added
  // below.
  const book = { title: 'Book Now', cta_type: 'Primary', target_type: 'Link' };
  const details = { title: 'View Details', cta_type: 'Secondary', target_type: 'Content' };
  const reserve = 'reserve/steakhouse';
  const menu = 'https://menus.example/steak';
  // With a menu the first card has three buttons and a menu field of its own; without one the
  // second has two buttons, and only productCategory.menu is left, as ''. The reference_id keeps
  // the slash of the address as entered, unlike the other address fields.
  expect(await fetchContent('HOME', {}, 'SVR')).toEqual(
    page(
      {
        ...shared,
        reference_id: '/dining/steakhouse',
        productCategory: { menu },
        menu,
        mobile_ctas: [
          { ...book, sitecore_id: 'steakhouse-mobile-book', target: reserve, target_product_type: reserve },
          {
            ...details,
            sitecore_id: 'steakhouse-mobile-details',
            target: 'dining/steakhouse',
            target_product_type: reserve,
          },
          {
            sitecore_id: 'steakhouse-menu',
            title: 'Menu',
            cta_type: 'Secondary',
            target: menu,
            target_product_type: '',
            target_type: 'Link',
          },
        ],
      },
      {
        ...bare,
        productCategory: { menu: '' },
        mobile_ctas: [
          {
            ...book,
            sitecore_id: 'elsewhere-mobile-book',
            target: 'https://elsewhere.example/',
            target_product_type: '',
          },
          {
            ...details,
            sitecore_id: 'elsewhere-mobile-details',
            target: 'https://elsewhere.example/',
            target_product_type: '',
          },
        ],
      },
    ),
  );
});

it('reads the home page of the second property', async () => {
  contentPages([home]);
  const book = { title: 'Book Now', cta_type: 'Primary', target_product_type: '', target_type: 'Link' };
  // On this site the details button leads to the id of the card entry, such as steakhouse, and its
  // product type is always "Experience".
  const details = {
    title: 'View Details',
    cta_type: 'Secondary',
    target_product_type: 'Experience',
    target_type: 'Content',
  };
  // The buttons are expected in ctas while mobile_ctas stays empty. The second card has no cta
  // link, so its Book Now button falls back to the card's own address.
  expect(await fetchContent('HOME', {}, 'MCR')).toEqual(
    page(
      {
        ...shared,
        reference_id: 'dining/steakhouse',
        mobile_ctas: [],
        ctas: [
          { ...book, sitecore_id: 'steakhouse-book', target: 'reserve/steakhouse' },
          { ...details, sitecore_id: 'steakhouse-details', target: 'steakhouse' },
        ],
      },
      {
        ...bare,
        mobile_ctas: [],
        ctas: [
          { ...book, sitecore_id: 'elsewhere-book', target: 'https://elsewhere.example/' },
          { ...details, sitecore_id: 'elsewhere-details', target: 'elsewhere' },
        ],
      },
    ),
  );
});

it('finds the cards that lead to a page', async () => {
  contentPages([home]);
  // Uses queryContent, so the items come back as the query selects them and no transformer has
  // touched them. The slug is given with its leading slash, just as it is stored on the card.
  const { mlTeaserCardCollection } = await queryContent('DEEP_LINK', { slug: '/dining/steakhouse' }, 'MCR');
  // The exact comparison also proves that the card leading elsewhere is not found and that no
  // other fields are fetched.
  expect(mlTeaserCardCollection?.items).toEqual([
    {
      __typename: 'MlTeaserCard',
      productType: 'Dining',
      title: 'Steakhouse',
      shortDescription: 'A short text',
      productCategory: {
        __typename: 'SmGeneralDetailConfig',
        menu: 'https://menus.example/steak',
        phoneNumber: '7025550110',
      },
    },
  ]);
});

it('has no home page to show where the content system has none', async () => {
  // With no pages set the answer must be null, which callers can tell apart from a home page
  // without rails.
  contentPages([]);
  expect(await fetchContent('HOME', {}, 'SVR')).toBeNull();
});
