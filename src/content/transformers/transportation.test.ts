/*
 * Checks that the cards of all rails end up in one flat list, for both site codes. One card is
 * filled in and one has nothing but its entry name, which shows the fallback of each field.
 */
import { entry, flexPage, media, rail } from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const assets = 'http://localhost:8100/assets/';

it.each(['SVR', 'MCR'])('lists the means of transport of %s', async (siteCode) => {
  const ferry = entry('MlTeaserCard', 'Ferry card', {
    title: 'Ferry',
    description: 'A long text',
    shortDescription: 'A short text',
    productType: 'Transportation',
    image: media('Ferry', 'ferry.jpg', { imageDesktop: [{ url: `${assets}wide.jpg` }] }),
    onClickImageUrl: '/transportation/ferry',
  });
  // The empty rail in the middle must leave no gap: the expected list holds the ferry and then the
  // bare card.
  const rails = [rail('Water', [ferry]), rail('Air', []), rail('Road', [entry('MlTeaserCard', 'Bare')])];
  contentPages([flexPage({ title: 'Getting Around', slug: 'transportation' }, ...rails)]);
  // What a card without values gives. The product type is null rather than an empty string,
  // because toTransport passes it on without a fallback.
  const bare = {
    contact_number: '',
    ctas: [],
    description: '',
    desktop_hero_image: '',
    hotel_id: '',
    is_video: false,
    location_coordinates: '',
    mobile_calendar_image: '',
    mobile_ctas: [],
    mobile_hero_image: '',
    mobile_video_poster_image: '',
    mobile_video_source: '',
    product_type: null,
    reference_id: '',
    short_description: '',
    sitecore_id: '',
    tablet_hero_image: '',
    title: '',
    onClickImageUrl: '',
  };
  // The page is titled 'Getting Around', yet the expected title is empty, since the transformer
  // fills the fields of the list itself with constants. The leading slash of the card's link is
  // gone in both fields made from it.
  expect(await fetchContent('TRANSPORTATION', {}, siteCode)).toEqual({
    carousel_content: [],
    description: '',
    title: '',
    transportation_list: [
      {
        ...bare,
        description: 'A long text',
        // Not the secure URL that other lists use.
        desktop_hero_image: `${assets}wide.jpg`,
        mobile_hero_image: `${assets}ferry.jpg`,
        product_type: 'Transportation',
        short_description: 'A short text',
        sitecore_id: 'transportation/ferry',
        title: 'Ferry',
        onClickImageUrl: 'transportation/ferry',
      },
      bare,
    ],
  });
});
