/*
 * Checks that both properties give the same flat list of shops from a page with several views. The
 * page mixes cards that belong in the list with cards titled 'Not read', which must be absent from
 * the result. `shop` builds the full expected record of a card, and `own` replaces the defaults
 * where a card has more to tell.
 */
import { entry, media, rail, selectablePage } from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const assets = 'http://localhost:8100/assets/';

it.each(['SVR', 'MCR'])('lists the shops of %s, view by view', async (siteCode) => {
  const card = (name: string, onClickImageUrl: string | null = null) =>
    entry('MlTeaserCard', name, { title: name, onClickImageUrl });
  const hats = entry('MlTeaserCard', 'Hats card', {
    title: 'Hats',
    description: 'A long text',
    shortDescription: 'A short text',
    productType: 'Shop',
    image: media('Hat', 'hat.jpg'),
    onClickImageUrl: '/shops/hats',
  });
  // Cards from the first view, the fifth view and a second rail must not appear. 'Hats' is in two
  // of the views that count, to show that duplicates stay.
  const views = {
    All: [rail('Everything', [card('Not read')])],
    Clothes: [rail('Clothes', [hats]), rail('A second rail', [card('Not read')])],
    Gifts: [rail('Gifts', [hats, card('Online', 'https://shop.example')])],
    Sweets: [rail('Sweets', [card('Bare')])],
    More: [rail('More', [card('Not read')])],
  };
  contentPages([selectablePage({ title: 'Shops', slug: 'shops' }, views)]);

  const shop = (title: string, target: string, own: object = {}, productType: string | null = null) => {
    // The button passes on a missing product type as null, while the shop itself has an empty
    // string.
    const cta = {
      sitecore_id: '{}',
      title: '',
      cta_type: 'Primary',
      target,
      target_product_type: productType,
      target_type: target.startsWith('https') ? 'link' : 'content',
    };
    return {
      ctas: [cta],
      description: '',
      desktop_hero_image: '',
      is_video: false,
      mobile_ctas: [cta],
      mobile_hero_image: '',
      product_type: productType ?? '',
      short_description: '',
      sitecore_id: '',
      tablet_hero_image: '',
      title,
      onClickImageUrl: target,
      location_coordinates: '',
      ...own,
    };
  };
  const picture = `${assets}hat.jpg?secure`;
  // `sitecore_id` is the id of the picture, 'hat', and not that of the card. The one mobile
  // picture serves all three sizes.
  const listed = shop(
    'Hats',
    'shops/hats',
    {
      description: 'A long text',
      short_description: 'A short text',
      sitecore_id: 'hat',
      desktop_hero_image: picture,
      mobile_hero_image: picture,
      tablet_hero_image: picture,
    },
    'Shop',
  );
  // Shops follow the order of views, then of cards. A card without an address still gets its
  // button, with an empty target of type 'content'.
  expect(await fetchContent('SHOPS', {}, siteCode)).toEqual({
    carousel_content: [],
    description: '',
    title: '',
    shop_list: [listed, listed, shop('Online', 'https://shop.example'), shop('Bare', '')],
  });
});
