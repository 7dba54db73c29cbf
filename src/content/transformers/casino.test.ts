import { entry, flexPage, link, media, rail, selectablePage } from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const assets = 'http://localhost:8100/assets/';

const train = entry('MlTeaserCard', 'Runaway Train', {
  title: 'Train',
  description: 'A long text',
  shortDescription: 'A short text',
  productType: 'Casino',
  image: media('Train', 'train.jpg'),
  onClickImageUrl: '/casino/train',
  cta: link('Play', '/promotions/train'),
});
const bare = entry('MlTeaserCard', 'Bare');

it('lists the games by their rails', async () => {
  const all = [rail('Soon', []), rail('Slots', [train], { productType: 'Casino' }), rail('', [bare])];
  const views = { 'High Limit': [rail('Not read', [train])], All: all };
  contentPages([selectablePage({ title: 'Casino', slug: 'mobile-casino' }, views)]);

  const game = (own: { sitecore_id: string; onClickImageUrl: string; product_type: string }, label = '') => {
    const cta = {
      sitecore_id: own.sitecore_id,
      title: label,
      cta_type: 'Primary',
      target: own.onClickImageUrl,
      target_product_type: own.product_type,
      target_type: 'Content',
    };
    return {
      title: '',
      name: 'Bare',
      description: '',
      short_description: '',
      mobile_hero_image: '',
      is_booking_allowed: false,
      operational_hours: '',
      mobile_ctas: [cta],
      ctas: [cta],
      ...own,
    };
  };
  const listed = {
    ...game(
      { sitecore_id: 'runaway-train', onClickImageUrl: 'casino/train', product_type: 'Casino' },
      'Play',
    ),
    title: 'Train',
    name: 'Runaway Train',
    description: 'A long text',
    short_description: 'A short text',
    mobile_hero_image: `${assets}train.jpg?secure`,
  };
  const unnamed = game({ sitecore_id: 'bare', onClickImageUrl: '', product_type: '' });
  expect(await fetchContent('CASINO', {}, 'MCR')).toEqual({
    siteId: '1',
    data: {
      products_by_category: [
        { category_title: 'Slots', category_section: '1', product_type: 'Casino', products_list: [listed] },
        { category_title: '', category_section: '2', product_type: '', products_list: [unnamed] },
      ],
    },
  });
});

it('lists the promotions in one row', async () => {
  const elsewhere = entry('MlTeaserCard', 'Elsewhere', { cta: link('Go', 'https://play.example') });
  const rails = [rail('This Week', [train]), rail('Soon', []), rail('Later', [elsewhere, bare])];
  contentPages([flexPage({ title: 'Promotions', slug: 'promotions' }, ...rails)]);

  const promotion = (target: string, targetProductType = '') => {
    const cta = {
      sitecore_id: '{}',
      title: '',
      cta_type: 'Primary',
      target,
      target_product_type: targetProductType,
      // Even for an external URL.
      target_type: 'Content',
    };
    return {
      contact_number: '',
      ctas: [cta],
      description: '',
      desktop_hero_image: '',
      hotel_id: '',
      is_video: false,
      location_coordinates: '',
      mobile_calendar_image: '',
      mobile_ctas: [cta],
      mobile_hero_image: '',
      mobile_video_poster_image: '',
      mobile_video_source: '',
      product_type: 'Casino',
      reference_id: '',
      short_description: '',
      sitecore_id: '{}',
      tablet_hero_image: '',
      title: '',
      onClickImageUrl: '',
    };
  };
  const listed = {
    ...promotion('promotions/train', 'Casino'),
    title: 'Train',
    description: 'A long text',
    short_description: 'A long text',
    desktop_hero_image: `${assets}train.jpg?secure`,
    mobile_hero_image: `${assets}train.jpg?secure`,
    onClickImageUrl: 'casino/train',
  };
  expect(await fetchContent('PROMOTIONS', {}, 'MCR')).toEqual({
    carousel_content: [],
    description: '',
    title: '',
    casino_list: [listed, promotion('https://play.example'), promotion('')],
  });
});
