/*
 * Checks the list of shows and the page of a single show at two properties. The list is built from
 * rails of cards. A single show can come from two sources: a card that leads to its address, which
 * wins, or else the blocks of its own page. The blocks shared by the detail tests are text, terms
 * and a ticket bar, and each test adds its own pictures. As elsewhere, `contentPages` must run
 * before `fetchContent`.
 */
import {
  asset,
  button,
  container,
  entry,
  flexPage,
  link,
  media,
  rail,
  richText,
} from '../../../sandbox/content/entries.ts';
import { contentPages } from '../../testing/contentPages';
import { fetchContent } from '../fetchContent';

const assets = 'http://localhost:8100/assets/';
/**
 * An empty list of mobile pictures makes the desktop picture the expected one, even in the mobile
 * field.
 */
const desktopOnly = { imageMobile: [], imageDesktop: asset('wide.jpg') };

it.each(['SVR', 'MCR'])('lists the shows of %s by their rails', async (siteCode) => {
  const songs = entry('MlTeaserCard', 'Songs card', {
    title: 'Songs',
    description: 'A long text',
    shortDescription: 'A short text',
    productType: 'Concert',
    image: media('Songs', 'songs.jpg'),
    onClickImageUrl: '/entertainment/songs',
    cta: button('Tickets', 'https://tickets.example'),
    link: link('Details', '/entertainment/songs'),
  });
  // Without a page address or a ticket button, the address of the `link` has to serve as both. The
  // missing product type should come out as 'Show'.
  const elsewhere = entry('MlTeaserCard', 'Tour', {
    image: media('Tour', '', desktopOnly),
    link: link('Details', 'https://tour.example'),
  });
  // The rail of lounges must be left out of both the filters and the categories. 'Soon' has no
  // shows but is still a filter, and the untitled rail is a category but no filter.
  contentPages([
    flexPage(
      { title: 'Shows', slug: 'entertainment' },
      rail('Nightlife Lounges', [songs]),
      container('Text'),
      rail('Soon', []),
      rail('nightlife', [songs]),
      rail('', [elsewhere]),
    ),
  ]);
  const product = (page: string, target: string) => ({
    operational_hours: '',
    sitecore_id: page,
    onClickImageUrl: page,
    mobile_ctas: [{ title: 'Buy Tickets', cta_type: 'Primary', target, target_type: 'Link' }],
    ctas: [],
  });
  // The sections are the strings '3' and '4', not '1' and '2', so blocks that give no category can
  // still use up numbers. The made-up title 'Show Category 5' is one above its section.
  const products_by_category = [
    {
      category_title: 'nightlife',
      category_section: '3',
      product_type: '',
      products_list: [
        {
          ...product('entertainment/songs', 'https://tickets.example'),
          title: 'Songs',
          name: 'Songs',
          description: 'A long text',
          short_description: 'A short text',
          mobile_hero_image: `${assets}songs.jpg?secure`,
          product_type: 'Concert',
        },
      ],
    },
    {
      category_title: 'Show Category 5',
      category_section: '4',
      product_type: '',
      products_list: [
        {
          ...product('https://tour.example', 'https://tour.example'),
          title: '',
          name: '',
          description: '',
          short_description: '',
          mobile_hero_image: `${assets}wide.jpg?secure`,
          product_type: 'Show',
        },
      ],
    },
  ];
  expect(await fetchContent('SHOWS', {}, siteCode)).toEqual({
    siteCode,
    siteId: '1',
    data: { carousel_content: [], description: '', filters: ['Soon', 'nightlife'], products_by_category },
  });
});

describe('the page of a show', () => {
  const slug = 'entertainment/songs';
  const variables = { slug, pageSlug: slug };
  // The title of this heading is expected in `mobile_page_title`, while `title` and `name` stay
  // empty when a show is read from its blocks.
  const text = entry('MlSubheadingSection', 'Text', {
    title: 'An Evening of Songs',
    description: richText('Ninety minutes.'),
  });
  // The address of the link inside this text becomes the target of the 'Terms' button.
  const terms = entry('MlRichText', 'Terms', {
    content: richText([['Terms apply', 'https://terms.example']]),
  });
  const blocks = [
    container('Terms', terms),
    container('Text', text),
    entry('OrReservationBar', 'Bar', { ctasCollection: [button('Get Tickets', 'https://tickets.example')] }),
  ];
  const film = 'https://films.example/songs.mp4';
  // The banner has both a picture and a film. The picture then serves as the poster, and the film
  // as the source for both sizes.
  const banner = entry('OrHeroBanner', 'Banner', {
    backgroundAsset: media('Film', 'film.jpg', { mobileVideoUrl: film }),
  });
  const carousel = (...slidesCollection: ReturnType<typeof entry>[]) =>
    entry('OrHeroCarousel', 'Carousel', { slidesCollection });
  const lostPicture = entry('MlMedia', 'Lost picture');

  // One picture fills all four image fields. The playback options are null, not an empty object,
  // when there is no film.
  const slide = (path: string, video = '') => ({
    mobile_image_source: `${assets}${path}?secure`,
    desktop_image_source: `${assets}${path}?secure`,
    video_poster_mobile: `${assets}${path}?secure`,
    video_poster_desktop: `${assets}${path}?secure`,
    mobile_video_source: video,
    desktop_video_source: video,
    is_video: video !== '',
    video_options: video
      ? { autoplay: true, loop: true, controls: false, muted: true, playsInline: true, background: true }
      : null,
  });
  // `slides` needs at least one element, since the first gives the hero image. The same slides are
  // expected under three names, and both buttons are there even when their addresses are empty.
  const record = (
    slides: { mobile_image_source: string }[],
    ticket: [string, string],
    termsAddress = '',
  ) => ({
    title: '',
    mobile_page_title: 'An Evening of Songs',
    name: '',
    description: 'Ninety minutes.',
    mobile_hero_image: slides[0].mobile_image_source,
    product_type: '',
    sitecore_id: '',
    carousel_content: slides,
    contentCarousel: slides,
    header_carousel: slides,
    mobile_ctas: [
      {
        title: ticket[0],
        cta_type: 'Primary',
        target: ticket[1],
        target_product_type: '',
        target_type: 'Link',
      },
      {
        title: 'Terms',
        cta_type: 'Secondary',
        target: termsAddress,
        target_product_type: '',
        target_type: 'Link',
      },
    ],
    location_coordinates: '',
  });

  it.each([
    ['SVR', record([slide('hall.jpg')], ['Get Tickets', 'https://tickets.example'], 'https://terms.example')],
    // The second property's document leaves out where tickets are sold, and the terms.
    ['MCR', record([slide('hall.jpg')], ['', ''])],
  ])('of %s is read from its blocks', async (siteCode, expected) => {
    // The carousel's picture is used although the banner stands before it, and the lost picture
    // beside it leaves no slide.
    contentPages([flexPage({ slug }, banner, carousel(lostPicture, media('Hall', 'hall.jpg')), ...blocks)]);
    expect(await fetchContent('SHOW_DETAILS', variables, siteCode)).toEqual(expected);
  });

  // The rows go down the fallbacks: with no usable carousel picture the banner is shown, with no
  // banner either a lost picture gives one slide with an empty source, and with no picture blocks
  // at all the list is empty.
  it.each([
    ['plays the film of its banner', [carousel(lostPicture), banner], [slide('film.jpg', film)]],
    [
      'keeps the place of a lost picture',
      [carousel(lostPicture)],
      [{ mobile_image_source: '', mobile_image_alternate_text: 'Marivel Castamer ', is_video: false }],
    ],
    ['can do without pictures', [], []],
  ])('%s', async (_name, pictures, expected) => {
    contentPages([flexPage({ slug }, ...pictures, ...blocks)]);
    // `toMatchObject` lets the other fields of the show be, but the number of slides must still be
    // the same.
    expect(await fetchContent('SHOW_DETAILS', variables, 'SVR')).toMatchObject({
      carousel_content: expected,
    });
  });

  // Both sources exist here, and the card has to win: its description replaces that of the blocks,
  // and the ticket and terms addresses stay empty even though the blocks hold them.
  it.each(['SVR', 'MCR'])('of %s gives way to a card that leads to it', async (siteCode) => {
    // The two pictures differ on purpose: the desktop one has just a plain `url`, which must be
    // passed on unchanged.
    const card = entry('MlTeaserCard', 'Songs card', {
      title: 'Songs',
      description: 'From the card',
      image: media('Songs', 'songs.jpg', { imageDesktop: [{ url: 'https://pictures.example/wide.jpg' }] }),
      onClickImageUrl: slug,
    });
    contentPages([flexPage({ slug: 'entertainment' }, rail('Shows', [card])), flexPage({ slug }, ...blocks)]);
    // A slide made from a card has three fields, without the poster and video fields of a slide
    // made from blocks.
    const picture = {
      mobile_image_source: `${assets}songs.jpg?secure`,
      desktop_image_source: 'https://pictures.example/wide.jpg',
      is_video: false,
    };
    // `title` comes from the card's title, but `name` is the name of the entry, 'Songs card', and
    // the id is that of the card.
    expect(await fetchContent('SHOW_DETAILS', variables, siteCode)).toEqual({
      ...record([picture], ['', '']),
      title: 'Songs',
      name: 'Songs card',
      mobile_page_title: '',
      description: 'From the card',
      sitecore_id: 'songs-card',
    });
  });

  it('is null when there is neither a card nor a page', async () => {
    // The spy keeps the message out of the test output and records it for the last check.
    const log = jest.spyOn(console, 'log').mockImplementation();
    contentPages([]);
    expect(await fetchContent('SHOW_DETAILS', variables, 'SVR')).toBeNull();
    expect(log).toHaveBeenCalledWith('No show data found');
  });
});
