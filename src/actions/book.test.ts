import { getStore } from '../app/StoreHolder';
import * as content from '../content/fetchContent';
import { startSignedIn, turn } from '../testing/actions';
import { fetchBook, fetchBookDetails } from './book';

const state = () => getStore().getState();
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

describe('the lists of the Book tab', () => {
  it.each([
    ['SVR', 'SHOWS', 1],
    ['MCR', 'EXPERIENCES', 0],
  ] as const)('are at %s the restaurants and the %s', async (siteCode, key, lingering) => {
    startSignedIn({}, siteCode);
    const record = { siteCode, siteId: '', data: { products_by_category: [] } };
    const fetchContent = jest.spyOn(content, 'fetchContent').mockResolvedValue(record);
    getStore().dispatch(fetchBook([{ siteCode: 'SVR' }, { siteCode: 'MCR' }]));
    await settle();
    expect(fetchContent.mock.calls).toEqual([['DINING'], [key]]);
    expect(state().book).toMatchObject({ diningAction: [record, record], showsAction: record });
    expect(state().common.overlayCount).toBe(lingering);
    await new Promise((resolve) => setTimeout(resolve, 800 * lingering));
    expect(state().common.overlayCount).toBe(0);
  });

  it('are told apart from empty ones when they cannot be read', async () => {
    startSignedIn({ book: { diningAction: [] } });
    await turn('POST /content-system', { status: 500 });
    getStore().dispatch(fetchBook([{ siteCode: 'SVR' }]));
    await settle();
    expect(state()).toMatchObject({
      book: { diningAction: null, showsAction: null },
      common: { overlayCount: 0 },
    });
  });
});

describe('the page of a product', () => {
  it('is joined with what its card says', async () => {
    startSignedIn({ book: { bookDeepLinkError: true } });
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
    expect(state().book.bookDeepLinkError).toBe(false);
  });

  it.each([
    ['SVR', { product_type: 'Show' }, '/shows/songs', 'SHOW_DETAILS', '/shows/songs', 'shows/songs'],
    ['MCR', { product_type: 'Shows' }, 'shows/songs', 'EXPERIENCES_DETAILS', '/shows/songs', 'shows/songs'],
    ['SVR', { product_type: 'Venue' }, 'pool', 'EXPERIENCE_LIST_DETAILS', 'pool', 'pool'],
    ['MCR', { product_type: 'Venue' }, 'pool', 'DINING_DETAILS', 'pool', 'pool'],
    ['SVR', {}, 'old/grill', 'DINING_DETAILS', 'dining-and-nightlife/dining/grill', 'old/grill'],
    [
      'SVR',
      { product_type: 'Show', isFromFavorites: true },
      'dining/amber-and-rye',
      'DINING_DETAILS',
      'dining/amber-and-rye',
      'dining/amber-and-rye',
    ],
  ] as const)('at %s for %j at %p is read as %s', async (siteCode, product, asked, key, slug, pageSlug) => {
    startSignedIn({}, siteCode);
    const card = { productType: asked.startsWith('dining') ? 'Dining' : '', title: 'Card' };
    const queryContent = jest
      .spyOn(content, 'queryContent')
      .mockResolvedValue({ mlTeaserCardCollection: { items: [card] } });
    await getStore().dispatch(fetchBookDetails(asked, product));
    expect(queryContent).toHaveBeenLastCalledWith(key, { slug, pageSlug }, siteCode);
  });

  it('stays the last one that was asked for, also when an older answer comes after it', async () => {
    startSignedIn();
    await turn('POST /content-system', { delay: 60, times: 1 });
    const older = getStore().dispatch(fetchBookDetails('no/such-page'));
    await getStore().dispatch(fetchBookDetails('dining/amber-and-rye'));
    await older;
    expect(state().book).toMatchObject({
      bookDetailsAction: { title: 'Amber & Rye' },
      bookDeepLinkError: false,
    });
  });

  it('that nobody knows sends the guest back and leaves the held page', async () => {
    startSignedIn();
    await getStore().dispatch(fetchBookDetails('no/such-page'));
    expect(state()).toMatchObject({
      book: { bookDetailsAction: null, bookDeepLinkError: true },
      common: { error: { message: 'Error transforming data' }, overlayCount: 0 },
    });
  });
});
