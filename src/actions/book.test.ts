/*
 * Checks how the lists of the Book tab and the page of a product get from the content system into
 * the store. The first group reads both lists at either property. The second follows
 * fetchBookDetails through its choice of query, its second attempt under another slug, its time
 * limits, overlapping calls and its two kinds of failure. Tests set up the signed-in state first
 * and then change the content or its timing with contentPages or turn.
 */
import { waitFor } from '@testing-library/react-native';
import { container, entry, flexPage, link } from '../../sandbox/content/entries.ts';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn, turn } from '../testing/actions';
import { contentPages } from '../testing/contentPages';
import { fetchBook, fetchBookDetails } from './book';

const state = () => getStore().getState();

describe('the lists of the Book tab', () => {
  it.each([
    ['SVR', 'the shows', ['Now Playing', 'Comedy & Magic']],
    ['MCR', 'the experiences', ['Shows', 'Spa & Rest', 'Outdoors']],
  ] as const)('are at %s the restaurants and %s', async (siteCode, _name, rails) => {
    startSignedIn({}, siteCode);
    // Not awaited, so that the overlay count below is read while both requests are still open.
    getStore().dispatch(fetchBook([{ siteCode: 'SVR' }, { siteCode: 'MCR' }]));
    // The guest can go elsewhere meanwhile.
    expect(state().common.overlayCount).toBe(0);
    // expect.anything() matches neither null nor undefined, so the wait ends only when both lists
    // are stored.
    const both = { diningAction: expect.anything(), showsAction: expect.anything() };
    await waitFor(() => expect(state().book).toMatchObject(both));
    const { diningAction, showsAction } = state().book;
    // Two properties in the settings give two entries, and both hold the restaurants of the
    // current one.
    expect(diningAction).toEqual([expect.objectContaining({ siteCode }), diningAction?.[0]]);
    // At MCR the experiences are stored in the same field as the shows, which is why one check
    // serves both rows.
    expect(showsAction?.data.products_by_category.map((one) => one.category_title)).toEqual(rails);
  });

  it('are told apart from empty ones when they cannot be read', async () => {
    // Starting from an empty list shows that a failed read replaces it with null, the value that
    // means "not known".
    startSignedIn({ book: { diningAction: [] } });
    await turn('POST /content-system', { status: 500 });
    getStore().dispatch(fetchBook([{ siteCode: 'SVR' }]));
    const failed = { book: { diningAction: null, showsAction: null }, common: { overlayCount: 0 } };
    await waitFor(() => expect(state()).toMatchObject(failed));
  });
});

describe('the page of a product', () => {
  it('is joined with what its card says', async () => {
    // The error flag starts as true to prove that a new read resets it.
    startSignedIn({ book: { bookDeepLinkError: true } });
    // No product_type is passed, so the query and the stored type must come from the content
    // alone.
    await getStore().dispatch(fetchBookDetails('dining/amber-and-rye', { isFromDeepLink: true }));
    expect(state().book.bookDetailsAction).toMatchObject({
      title: 'Amber & Rye',
      slug: 'dining/amber-and-rye',
      sitecore_id: 'dining/amber-and-rye',
      product_type: 'dining',
      short_description: 'Dry-aged steaks over an oak fire',
      phone_number: '7025550110',
      isFromDeepLink: true,
      isFromFavorites: false,
      mobile_ctas: expect.arrayContaining([
        expect.objectContaining({
          title: 'View Menu',
          target: expect.stringMatching(/site.menus.amber-and-rye$/),
        }),
      ]),
    });
    expect(state().book.bookDetailsAction?.ctas).toEqual(state().book.bookDetailsAction?.mobile_ctas);
    expect(state().book.bookDeepLinkError).toBe(false);
  });

  const show = { product_type: 'Show' };
  const venue = { product_type: 'Venue' };
  // For an unknown kind only the last part of old/harbor-and-hearth is kept and looked up under
  // the dining path, which gives this slug.
  const grill = 'dining-and-nightlife/dining/harbor-and-hearth';
  // The columns after the product are the slug asked for, the slug stored (null when it is the
  // same) and the button titles in order. Shows differ by property: SVR stores
  // /entertainment/the-velvet-hour without its leading slash, while MCR stores
  // entertainment/river-lights with one added.
  it.each([
    ['SVR', 'a show', show, 'entertainment/the-velvet-hour', null, ['Buy Tickets', 'Terms']],
    [
      'SVR',
      'a show that a link names',
      show,
      '/entertainment/the-velvet-hour',
      'entertainment/the-velvet-hour',
      ['Buy Tickets', 'Terms'],
    ],
    [
      'SVR',
      'a restaurant that a link names',
      {},
      '/dining/amber-and-rye',
      'dining/amber-and-rye',
      ['View Menu', 'Terms', 'Reserve a Table'],
    ],
    ['MCR', 'a show that a link names', show, '/entertainment/river-lights', null, ['Bar Menu']],
    ['MCR', 'a show', show, 'entertainment/river-lights', '/entertainment/river-lights', ['Bar Menu']],
    ['SVR', 'a venue', venue, 'experiences/solana-spa', null, ['Menu', 'Terms', 'Book Now']],
    ['MCR', 'a venue', venue, 'experiences/river-kayaks', null, ['Menu', 'Terms', 'Make a Reservation']],
    ['MCR', 'an unknown kind', {}, 'old/harbor-and-hearth', grill, ['Menu', 'Terms', 'Reserve a Table']],
    [
      'SVR',
      'a favorite under an old kind',
      { ...show, isFromFavorites: true },
      'dining/amber-and-rye',
      null,
      ['View Menu', 'Terms', 'Reserve a Table'],
    ],
  ] as const)('is found at %s for %s', async (siteCode, _name, product, asked, slug, buttons) => {
    startSignedIn({}, siteCode);
    await getStore().dispatch(fetchBookDetails(asked, product));
    const details = state().book.bookDetailsAction;
    expect(details?.slug).toBe(slug ?? asked);
    expect(details?.mobile_ctas?.map(({ title }) => title)).toEqual(buttons);
    expect(details?.carousel_content?.[0].mobile_image_source).toMatch(/^http.*jpg/);
  });

  it('that cannot be understood is a failure like any other', async () => {
    startSignedIn();
    // A number where the label's text belongs makes the transformer fail, although the page is
    // found. The guest must then get an ordinary failure with the overlay gone.
    const links = [link('Menu', '', { ariaLabel: 1 })];
    const text = entry('MlSubheadingSection', 'Text', { linksCollection: links });
    contentPages([flexPage({ slug: 'experiences/spa' }, container('Text', text))]);
    await getStore().dispatch(fetchBookDetails('experiences/spa', venue));
    expect(state()).toMatchObject({
      book: { bookDetailsAction: null },
      common: { error: { message: 'Error in transformExperienceListDetailsSVR:' }, overlayCount: 0 },
    });
  });

  // The numbers are the delay of each query and the expected total in seconds. Dining needs the
  // card and the page, 15 + 15 = 30. Bistro is no known kind, so the page is asked for under a
  // dining slug and then under its own, 15 + 15 + 15 = 45. On a dead line the card's timeout ends
  // everything at 20, without waiting again for the page.
  it.each([
    ['comes on a slow line', 'Dining', 15, 30, 'Amber & Rye'],
    ['comes there too when its kind is unknown', 'Bistro', 15, 45, 'Amber & Rye'],
    ['fails on a dead one as soon as any read', 'Bistro', 500, 20, undefined],
  ])('%s', async (_name, product_type, delay, seconds, title) => {
    startSignedIn();
    await turn('POST /content-system', { delay: delay * 1000 });
    // The clock is faked only after turn has finished its own request. setImmediate and nextTick
    // stay real so that work between the timers can go on.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
    const done = jest.fn();
    getStore().dispatch(fetchBookDetails('dining/amber-and-rye', { product_type })).then(done);
    // For 30 seconds this looks at 29.99 and then at 30.49, so ending too early fails the test as
    // well as ending too late.
    await jest.advanceTimersByTimeAsync(seconds * 1000 - 10);
    expect(done).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(500);
    jest.useRealTimers();
    expect(done.mock.lastCall?.[0].details?.title).toBe(title);
  });

  it('stays when an answer that nobody wants any more comes after it', async () => {
    startSignedIn();
    // Only the first query is delayed, so the older call is overtaken by the newer one and ends
    // last.
    await turn('POST /content-system', { delay: 60, times: 1 });
    // isWanted returns false, so neither the missing card nor the missing page of this call may
    // touch what the newer one stored.
    const older = getStore().dispatch(fetchBookDetails('no/such-page', {}, undefined, () => false));
    await getStore().dispatch(fetchBookDetails('dining/amber-and-rye'));
    await older;
    expect(state().book).toMatchObject({
      bookDetailsAction: { title: 'Amber & Rye' },
      bookDeepLinkError: false,
    });
  });

  it.each([
    ['nobody knows', null, true],
    ['cannot be read', { status: 500 }, false],
  ])('that %s is told from the other failure', async (_name, change, isGone) => {
    startSignedIn();
    if (change) await turn('POST /content-system', change);
    const outcome = await getStore().dispatch(fetchBookDetails('no/such-page'));
    // Both flags need an actual answer that nothing is there. After a status 500 nothing is known
    // about the slug, so both stay false.
    expect(outcome).toEqual({ details: null, isUnknown: isGone, isGone });
    expect(state()).toMatchObject({ book: { bookDetailsAction: null }, common: { overlayCount: 0 } });
  });
});
