/*
 * Checks how teaser cards and flex pages from the content system become the experience list and
 * the page of one experience. Each test first hands its pages to contentPages and then calls
 * fetchContent with a query name, variables and a site code, so the whole path from stored entry
 * to transformed answer runs. The pages must be set before the call, because fetchContent reads
 * what was set last. The first group covers cards inside rails, the second the texts, buttons and
 * slides of a single page.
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

/**
 * Expected picture addresses are this prefix, the file name and "?secure", for example
 * spa.jpg?secure at the end.
 */
const assets = 'http://localhost:8100/assets/';

describe('the list', () => {
  // The hours carry everything the clean-up handles: the heading with several spaces, a real line
  // break, the typed characters \r\n and a trailing space. Card and category have different names,
  // which shows which one ends up in the product's name.
  const spa = entry('MlTeaserCard', 'Spa card', {
    title: 'Spa',
    description: 'A long text',
    shortDescription: 'A short text',
    productType: 'Experience',
    image: media('Stones', 'spa.jpg'),
    onClickImageUrl: '/experiences/spa',
    cta: link('Book Now', '/reserve/spa', { actionType: 'External Link' }),
    productCategory: entry('SmGeneralDetailConfig', 'Solana Spa', {
      hoursOfOperation: 'HOURS:   Daily 10am - 6pm\nClosed\\r\\nTuesdays ',
      dressCode: 'Robe',
      phoneNumber: '7025550170',
      menu: 'https://menu.example',
      location: 'East Wing',
      systemId: 'spa',
    }),
  });
  // The name comes from the category entry, "Solana Spa", and not from the card's own "Spa card".
  // Both address fields hold the card's address without its leading slash, and one picture serves
  // mobile and desktop.
  const product = {
    sitecore_id: 'experiences/spa',
    name: 'Solana Spa',
    title: 'Spa',
    description: 'A long text',
    short_description: 'A short text',
    product_type: 'Experience',
    onClickImageUrl: 'experiences/spa',
    mobile_page_title: 'Spa',
    mobile_image_source: `${assets}spa.jpg?secure`,
    desktop_image_source: `${assets}spa.jpg?secure`,
    operational_hours: 'Daily 10am - 6pm Closed Tuesdays',
    dressCode: 'Robe',
    phone_number: '7025550170',
    menu: 'https://menu.example',
    location: 'East Wing',
    systemId: 'spa',
    railTitle: 'Rest',
  };
  // A card yields exactly one slide, and its alternate text is the name of the media entry.
  const slides = [
    {
      mobile_image_source: `${assets}spa.jpg?secure`,
      mobile_image_alternate_text: 'Stones',
      is_video: false,
    },
  ];
  // The card's address has no "http" in it, so the target is the link's /reserve/spa without the
  // leading slash. The id is the fixed text {} for cards.
  const cta = {
    sitecore_id: '{}',
    title: 'Book Now',
    cta_type: 'Primary',
    target: 'reserve/spa',
    target_product_type: '',
    target_type: 'Link',
    action_type: 'External Link',
  };

  // Both site codes must give the same answer. The rail "Soon" has no cards and the container is
  // no rail, so neither may appear among the categories.
  it.each(['SVR', 'MCR'])('of %s holds each rail with its cards', async (siteCode) => {
    contentPages([
      flexPage(
        { title: 'Experiences', slug: 'experiences' },
        rail('Soon', []),
        container('Text'),
        rail('Rest', [spa], { productType: 'Wellness' }),
      ),
    ]);
    // The category entry is passed on whole, so its hoursOfOperation stays as typed while
    // operational_hours beside it is cleaned. The comparison is exact: a new field in the product
    // fails here until it is added.
    expect(await fetchContent('EXPERIENCE_LIST', {}, siteCode)).toEqual({
      products_by_category: [
        {
          type: 'Wellness',
          category_title: 'Rest',
          products_list: [
            {
              ...product,
              contentCarousel: slides,
              header_carousel: slides,
              carousel_content: slides,
              productCategory: {
                __typename: 'SmGeneralDetailConfig',
                _id: 'solana-spa',
                name: 'Solana Spa',
                hoursOfOperation: 'HOURS:   Daily 10am - 6pm\nClosed\\r\\nTuesdays ',
                dressCode: 'Robe',
                phoneNumber: '7025550170',
                menu: 'https://menu.example',
                location: 'East Wing',
                systemId: 'spa',
              },
              mobile_ctas: [cta],
            },
          ],
        },
      ],
      product_type: 'experience',
    });
  });

  it('sends a card with a web address there, and shows no wide picture in place of a removed one', async () => {
    // The same desktop picture is given to two cards, so only the state of their mobile picture
    // decides whether it is shown.
    const wide = { imageDesktop: asset('wide.jpg') };
    // The empty imageMobile array means a picture was taken away on purpose, so the desktop one
    // must not step in. The card's web address must also win over the button's /elsewhere.
    const shop = entry('MlTeaserCard', 'Shop', {
      onClickImageUrl: 'https://shop.example',
      cta: button('Go', '/elsewhere'),
      image: media('Shop', '', { ...wide, imageMobile: [] }),
    });
    // Here imageMobile is null, which means nothing was set, so the desktop picture is used. The
    // card has neither link nor category, which covers the empty target and the empty
    // productCategory object.
    const onlyWide = entry('MlTeaserCard', 'Wide', { image: media('', '', { ...wide, imageMobile: null }) });
    // The mobile picture is a single asset instead of an array, the other shape that has to be
    // read.
    const single = entry('MlTeaserCard', 'Single', {
      image: media('', '', { imageMobile: asset('one.jpg')[0] }),
    });
    contentPages([flexPage({ slug: 'experiences' }, rail('Shops', [shop, onlyWide, single]))]);
    // Only the named fields are compared, but the arrays must still have the same length, so a
    // fourth product or a second button would fail.
    expect(await fetchContent('EXPERIENCE_LIST', {}, 'SVR')).toMatchObject({
      products_by_category: [
        {
          products_list: [
            { mobile_image_source: '', mobile_ctas: [{ title: 'Go', target: 'https://shop.example' }] },
            {
              mobile_image_source: `${assets}wide.jpg?secure`,
              productCategory: {},
              mobile_ctas: [{ target: '' }],
            },
            { mobile_image_source: `${assets}one.jpg?secure` },
          ],
        },
      ],
    });
  });
});

describe('the page of an experience', () => {
  const slug = 'experiences/ride';
  // The site defaults to SVR, and only the test that compares both sites passes a code. Call it
  // after contentPages, since it fetches at once.
  const read = (siteCode = 'SVR') => fetchContent('EXPERIENCE_LIST_DETAILS', { slug }, siteCode);
  const film = 'https://films.example/ride.mp4';
  // The empty middle paragraph and the padded first one must not leave extra spaces: the text
  // reads "Two hours. See the map." The links cover both ways of matching: "Book" is found through
  // its ariaLabel, "Camp Menu" through its name because its ariaLabel is null.
  const text = entry('MlSubheadingSection', 'Text', {
    title: 'Red Canyon Ride',
    description: richText(' Two hours. ', '', ['See the ', ['map', 'https://map.example'], '.']),
    linksCollection: [
      link('Terms', 'https://terms.example'),
      link('Book', 'https://reserve.example', { ariaLabel: 'Make a Reservation' }),
      link('Camp Menu', 'https://menu.example', { ariaLabel: null }),
    ],
  });
  // Each argument becomes a paragraph of its own, while a line break inside an argument stays
  // within that paragraph.
  const event = (...description: string[]) =>
    entry('MlEvent', 'Event', { description: richText(...description) });
  // The middle entry has neither picture nor film and must be skipped, so three entries give two
  // slides.
  const carousel = entry('OrHeroCarousel', 'Carousel', {
    slidesCollection: [
      media('Hills', 'hills.jpg'),
      entry('MlMedia', 'Lost picture'),
      entry('MlMedia', 'Film', { videoUrl: film }),
    ],
  });

  // One picture fills all four picture fields and one film both video fields. Without a film,
  // is_video is false and video_options is null rather than an empty object.
  const slide = (picture: string, video = '') => ({
    mobile_image_source: picture,
    desktop_image_source: picture,
    video_poster_mobile: picture,
    video_poster_desktop: picture,
    mobile_video_source: video,
    desktop_video_source: video,
    is_video: video !== '',
    video_options: video
      ? { autoplay: true, loop: true, controls: false, muted: true, playsInline: true, background: true }
      : null,
  });
  // The id is matched by pattern only, braces around lower-case letters and digits, so the tests
  // do not depend on its value.
  const cta = (title: string, target: string, cta_type = 'Secondary') => ({
    sitecore_id: expect.stringMatching(/^\{[a-z\d]+\}$/),
    title,
    cta_type,
    target,
    target_product_type: '',
    target_type: 'Link',
    action_type: '',
  });

  // The section's title must win over the page's own title "Ride", and it also serves as the short
  // description.
  it.each(['SVR', 'MCR'])('is read at %s', async (siteCode) => {
    contentPages([flexPage({ title: 'Ride', slug }, carousel, container('Text', text))]);
    const slides = [slide(`${assets}hills.jpg?secure`), slide('', film)];
    // The buttons have a fixed order that differs from the order of the links on the page. The
    // Terms button is built without a link, hence its empty target.
    expect(await read(siteCode)).toEqual({
      title: 'Red Canyon Ride',
      mobile_page_title: 'Red Canyon Ride',
      description: 'Two hours. See the map.',
      short_description: 'Red Canyon Ride',
      phone_number: '',
      mobile_ctas: [
        cta('Menu', 'https://menu.example'),
        cta('Terms', ''),
        cta('Book Now', 'https://reserve.example', 'Primary'),
      ],
      operational_hours: '',
      location_coordinates: '',
      account_id: '',
      product_type: 'Experience',
      sitecore_id: slug,
      contact_number: '',
      event_id: '',
      venue_id: '',
      artist_id: '',
      party_size: null,
      carousel_content: slides,
      contentCarousel: slides,
      header_carousel: slides,
    });
  });

  // The carousel stands before the banner and the event after the text, so neither result can come
  // from page order alone. The event with an empty text in the first container must be passed over
  // for the one in the second.
  it('opens with the film of its banner, and tells of an event first', async () => {
    const banner = entry('OrHeroBanner', 'Banner', {
      backgroundAsset: media('Film', 'film.jpg', {
        videoUrl: 'https://films.example/wide.mp4',
        mobileVideoUrl: film,
      }),
    });
    contentPages([
      flexPage(
        { title: 'Ride', slug },
        carousel,
        banner,
        container('Text', event(''), text),
        container('Event', event('Full moon ride\nOnly in May', 'Bring a coat')),
      ),
    ]);
    // The event has no title, so the short description is the first line of its text. Title and
    // buttons still come from the section, and the single slide shows that the mobile film was
    // chosen over the wide one.
    expect(await read()).toMatchObject({
      title: 'Red Canyon Ride',
      description: 'Full moon ride\nOnly in May Bring a coat',
      short_description: 'Full moon ride',
      mobile_ctas: [
        { target: 'https://menu.example' },
        { target: '' },
        { target: 'https://reserve.example' },
      ],
      carousel_content: [slide(`${assets}film.jpg?secure`, film)],
    });
  });

  it('invites where nothing is said, and is null where there is no page', async () => {
    // Reading without a page writes to the console, and the spy keeps that out of the test output.
    jest.spyOn(console, 'log').mockImplementation();
    const invitation = 'Join us for this special experience at Solmere Velmora.';
    // The page exists but has no blocks, so the title falls back to the page's own and both texts
    // to the invitation.
    contentPages([flexPage({ title: 'Ride', slug })]);
    expect(await read()).toMatchObject({
      title: 'Ride',
      description: invitation,
      short_description: invitation,
      carousel_content: [],
    });
    // Setting the pages again replaces the earlier ones, so the second read finds nothing and must
    // give null instead of an empty page.
    contentPages([]);
    expect(await read()).toBeNull();
  });
});
