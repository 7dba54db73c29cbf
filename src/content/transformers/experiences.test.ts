/*
 * Checks the booking list and the details page as the MCR site receives them. Pages are set with
 * contentPages and then read through fetchContent, so query and transformer are tested together.
 * The list test is about numbering, fallbacks and empty rails. The details test runs the same page
 * twice and changes only the type of its link.
 */
import { container, entry, flexPage, link, media, rail, richText } from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const assets = 'http://localhost:8100/assets/';

describe('the second property', () => {
  it('lists what can be booked by the rails of its page', async () => {
    // The address has a leading slash and a trailing space, and both must be gone in the result.
    // Of the two descriptions, only the short one may reach the product.
    const spa = entry('MlTeaserCard', 'Spa card', {
      title: 'Spa',
      description: 'A long text',
      shortDescription: 'A short text',
      productType: 'Experience',
      image: media('Spa', 'spa.jpg'),
      onClickImageUrl: '/experiences/spa ',
      cta: link('Book Now', 'https://book.example'),
    });
    // This card has no title, picture, address or cta, only a link. Its address and its button
    // target must both come from that link, and the button falls back to "Buy Tickets".
    const elsewhere = entry('MlTeaserCard', 'Tour card', { link: link('Details', 'https://tour.example') });
    // The empty rail stands between two filled ones on purpose, and the container comes first to
    // show that only rails are counted.
    contentPages([
      flexPage(
        { title: 'Experiences', slug: 'experiences' },
        container('Text'),
        rail('Rest', [spa], { productType: 'Experience' }),
        rail('Soon', []),
        rail('', [elsewhere]),
      ),
    ]);
    // Returns a list of one button, as each product carries exactly one.
    const cta = (title: string, target: string) => [
      { title, cta_type: 'Primary', target, target_type: 'Link' },
    ];
    // The sections are '1' and '3', as strings: "Soon" was number 2 and is dropped without
    // renumbering. The untitled rail has an empty id and title but stays, because it has a card.
    const products_by_category = [
      {
        category_id: 'rest',
        category_title: 'Rest',
        category_section: '1',
        product_type: 'Experience',
        products_list: [
          {
            title: 'Spa',
            name: 'Spa card',
            description: 'A short text',
            mobile_hero_image: `${assets}spa.jpg?secure`,
            onClickImageUrl: 'experiences/spa',
            sitecore_id: 'experiences/spa',
            product_type: 'Experience',
            is_booking_allowed: true,
            location_coordinates: '',
            mobile_ctas: cta('Book Now', 'https://book.example'),
          },
        ],
      },
      {
        category_id: '',
        category_title: '',
        category_section: '3',
        product_type: '',
        products_list: [
          {
            title: '',
            name: 'Tour card',
            description: '',
            mobile_hero_image: '',
            onClickImageUrl: 'https://tour.example',
            sitecore_id: 'https://tour.example',
            product_type: '',
            is_booking_allowed: true,
            location_coordinates: '',
            mobile_ctas: cta('Buy Tickets', 'https://tour.example'),
          },
        ],
      },
    ];
    // The answer wraps the categories in data and adds the site code and the site id, here '1'.
    expect(await fetchContent('EXPERIENCES', {}, 'MCR')).toEqual({
      siteCode: 'MCR',
      siteId: '1',
      data: { products_by_category },
    });
  });

  const slug = 'entertainment/songs';
  // Builds the same page each time, apart from the link's action type. The second section and the
  // second slide are there to prove that only the first of each is read.
  const show = (actionType: string) => {
    const text = entry('MlSubheadingSection', 'Text', {
      description: richText('One voice. A full band. Doors open at seven.'),
      linksCollection: [link('Bar Menu', 'https://menu.example', { actionType })],
    });
    const more = entry('MlSubheadingSection', 'More', { description: richText('Not read') });
    return flexPage(
      { title: 'Songs', slug, productType: 'Show' },
      entry('OrHeroCarousel', 'Carousel', {
        slidesCollection: [media('Hall', 'hall.jpg'), media('Stage', 'stage.jpg')],
      }),
      container('Text', text, more),
    );
  };

  // The target survives only for the type "Menu". For another type the button keeps its title but
  // leads nowhere.
  it.each([
    ['Menu', 'https://menu.example'],
    ['External Link', ''],
  ])('reads the page of a show whose link is of the type "%s"', async (actionType, target) => {
    contentPages([show(actionType)]);
    const cta = { title: 'Bar Menu', target, target_type: 'Link', cta_type: 'Secondary' };
    // The short description is the first two of three sentences, without the full stop after the
    // second. The same button is expected under both mobile_ctas and ctas.
    expect(await fetchContent('EXPERIENCES_DETAILS', { pageSlug: slug }, 'MCR')).toEqual({
      title: 'Songs',
      name: 'Songs',
      description: 'One voice. A full band. Doors open at seven.',
      short_description: 'One voice. A full band',
      mobile_hero_image: `${assets}hall.jpg?secure`,
      is_booking_allowed: true,
      product_type: 'Show',
      carousel_content: [{ mobile_image_source: `${assets}hall.jpg?secure`, is_video: false }],
      mobile_ctas: [cta],
      ctas: [cta],
      location_coordinates: '',
    });
  });
});
