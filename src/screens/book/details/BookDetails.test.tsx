/*
 * Runs the details screen against a simulated content service, from a card, a link or a favourite,
 * and checks what it shows, stores, reports and leaves on the navigation stack. `startAtVelmora`
 * prepares the state before each test, `turn` changes how the service answers and `turnBack`
 * undoes that. Much of it is about order: answers that fail, come late or belong to a page already
 * left. For that reason many checks wait, and those for something absent often follow `atRest`.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as alerts from '../../../../platform/alert';
import * as links from '../../../../platform/links';
import * as permissions from '../../../../platform/permissions';
import * as DBManager from '../../../app/preferences/DBManager';
import type { BookDetailsParams } from '../../../app/routes/book';
import { noConnectionAction } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { received, turn, turnBack } from '../../../testing/actions';
import { currentParams, PATIENT, press, pull, setOnline, startAtVelmora } from '../../../testing/book';
import { editContent } from '../../../testing/contentPages';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { FavoritesScreen } from '../venues/FavoritesScreen';
import { BookDetails } from './BookDetails';

/**
 * The slug serves as id and as address, as long as a test doesn't override one of them.
 */
const product = (slug: string, product_type = 'Dining') => ({
  sitecore_id: slug,
  onClickImageUrl: slug,
  product_type,
});
const amber = { data: product('dining/amber-and-rye'), showType: 'dining', isFromDining: true };
const lirio = { ...amber, data: product('dining/casa-lirio') };
/**
 * A link brings an address and a flag but no id, type or title, so the screen has nothing to show
 * until the page is read.
 */
const linkTo = (onClickImageUrl: string) => ({ data: { onClickImageUrl, isFromDeepLink: true } });

const state = () => getStore().getState();
/**
 * The favourites screen is registered too, because one test goes there and opens a product from
 * its list.
 */
const open = (params: BookDetailsParams) =>
  showScreens({ book_details: BookDetails, favorites: FavoritesScreen }, ['book_details', params]);
/**
 * With the default key the open page is given the new params; the test that passes 2 gets a second
 * page on top, which `goBack` removes again.
 */
const openNext = (params: BookDetailsParams, key = 0) =>
  act(() => navigateToPage(navigationRef, 'book_details', params, true, key));
const title = (text: string) =>
  waitFor(() => expect(screen.getByTestId('book_details_body_title')).toHaveTextContent(text), PATIENT);
/**
 * Waits until at least `count` requests have gone out, whether or not they have been answered.
 */
const requests = (count: number) =>
  waitFor(
    async () => expect((await received('/content-system')).length).toBeGreaterThanOrEqual(count),
    PATIENT,
  );
/**
 * Waits until the store counts no overlay. A check that something did not happen means little
 * before that, as an answer could still be on its way.
 */
const atRest = () => waitFor(() => expect(state().common.overlayCount).toBe(0), PATIENT);

/**
 * Assigned anew before each test, so the events of one don't show up in the next.
 */
let events: () => string[];
beforeEach(() => {
  ({ events } = startAtVelmora());
});

it('shows a restaurant, calls it, opens its menu, and leaves nothing behind', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue(undefined);
  await open(amber);
  await title('Amber & Rye');
  expect(screen.getByText('5 p.m. - 10:30 p.m. daily')).toBeTruthy();
  expect(screen.getByTestId('book_details_booking_btn_text')).toHaveTextContent('RESERVE A TABLE');
  await press('book_details_phone_btn');
  expect(openURL).toHaveBeenCalledWith('tel:7025550110');

  await press('book_details_header_btn_0');
  const extra = { headerTitle: 'Amber & Rye', targetUrl: expect.stringMatching(/menus.amber-and-rye$/) };
  await waitFor(() => expect(currentParams()).toMatchObject({ extra }), PATIENT);
  // The whole list is compared, so an event sent twice or in another order fails as well.
  expect(events()).toEqual([
    'solmere_state_dining_details_loggedin',
    'solmere_action_dining_details_phone',
    'solmere_action_dining_details_menu',
  ]);
  // Leaves the menu first; the back button pressed next is that of the details, and closing them
  // clears the stored product.
  await act(() => navigationRef.goBack());
  await press('book_details_back_btn');
  await waitFor(() => expect(state().book.bookDetailsAction).toBeNull());
});

// A link to an unknown page closes the screen by itself. The good link starts with a slash, yet
// the favourite is stored without one.
it('closes for a dead link, and opens for the next good one', async () => {
  await open(linkTo('no/such-page'));
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav']), PATIENT);
  await openNext(linkTo('/dining/amber-and-rye'));
  await title('Amber & Rye');
  await press('book_details_favorite_btn');
  await waitFor(() => expect(state().common.favoriteListId).toEqual(['dining/amber-and-rye']));
  expect(openRoutes()).toEqual(['drawerNav', 'book_details']);
  // A link names no `showType`, so its place between the underscores stays empty.
  expect(events()[0]).toBe('solmere_state__details');
});

// Only the page gets another slug. Unlike the dead link above, the screen stays open and says what
// happened.
it('says that the page of a link is gone while its card still stands', async () => {
  editContent('PgPage', 'Dining > Amber & Rye', (page) => ({ ...page, slug: 'draft' }));
  await open(linkTo('dining/amber-and-rye'));
  await screen.findByText('This page is no longer available.', {}, PATIENT);
});

// The last row carries both flags: the screen stays open as for a favourite and doesn't close as
// for a dead link.
it.each([
  ['a card', product('no/such-page')],
  ['a favourite', { ...product('no/such-page'), isFromFavorites: true }],
  ['a favourite from a link', { slug: 'no/such-page', isFromDeepLink: true, isFromFavorites: true }],
])('says that the page of %s is gone, and offers no second try', async (_name, data) => {
  await open({ ...amber, data });
  await screen.findByText('This page is no longer available.', {}, PATIENT);
  await atRest();
  expect(screen.queryByTestId('book_details_retry_btn')).toBeNull();
  expect(openRoutes()).toEqual(['drawerNav', 'book_details']);
});

// The columns are the source, the params, the event for the failure and the way to ask again: a
// pull for a list, a button for a link.
it.each([
  ['a list', amber, 'solmere_error_dining_landing_card', () => act(() => pull('book_details_container'))],
  ['a link', linkTo('dining/amber-and-rye'), 'solmere_error__landing', () => press('book_details_retry_btn')],
])('tells that a page from %s could not be read, and tries again', async (_name, params, event, askAgain) => {
  await turn('POST /content-system', { status: 500 });
  await open(params);
  await waitFor(() => expect(events()).toContain(event), PATIENT);
  await atRest();
  await screen.findByTestId('book_details_failed');
  expect(openRoutes()).toEqual(['drawerNav', 'book_details']);
  // The service has to be well again before the second try, or that would fail too.
  await turnBack();
  await askAgain();
  await title('Amber & Rye');
});

// The first request is held back until the second has failed, so the answers arrive in reverse
// order.
it("keeps the answer to a link's first read when it comes after the second has failed", async () => {
  await turn('POST /content-system', { status: 500 });
  // Taken before the mock is replaced below, as the new one passes its requests on to it.
  const send = jest.mocked(fetch).getMockImplementation() as typeof fetch;
  const { promise: secondHasFailed, resolve } = Promise.withResolvers<void>();
  let asked = 0;
  jest.mocked(fetch).mockImplementation(async (address, request) => {
    // The counter goes up only for content requests, since `&&` stops at other addresses; with
    // `asked` at 1 the request waits, and later ones go straight through to the 500.
    if (String(address).includes('/content-system') && ++asked === 1) await secondHasFailed;
    return send(address, request);
  });
  await open(linkTo('dining/amber-and-rye'));
  await screen.findByTestId('book_details_failed', {}, PATIENT);
  // The held request is sent on only after `resolve`, so the service must be turned back before
  // that for it to get a good answer.
  await turnBack();
  resolve();
  await title('Amber & Rye');
});

it('reads a favourite that was marked on the page of a link, also at the second try', async () => {
  await open(linkTo('dining/amber-and-rye'));
  await title('Amber & Rye');
  await press('book_details_favorite_btn');
  await screen.findByLabelText('Amber & Rye favorite');
  await press('book_details_back_btn');
  await act(() => navigateToPage(navigationRef, 'favorites'));
  // Reads fail from here on, after the favourite has been marked from a good page. The retry must
  // still know which product to read.
  await turn('POST /content-system', { status: 500 });
  await fireEvent.press(await screen.findByText('Amber & Rye'));
  await screen.findByTestId('book_details_failed', {}, PATIENT);
  await turnBack();
  await press('book_details_retry_btn');
  await title('Amber & Rye');
});

it('reads the page once the connection is back', async () => {
  setOnline(false);
  await open(amber);
  await waitFor(() => expect(state().common.noConnectionAction.isConnected).toBe(false));
  await screen.findByTestId('book_details_failed');
  setOnline(true);
  // The test reports the connection to the store itself; that is what sets off the new read,
  // without a press or a pull.
  await act(() => void getStore().dispatch(noConnectionAction({ isConnected: true })));
  await title('Amber & Rye');
  // One reading of the page takes two requests, so two in all means that the connection's return
  // caused a single reading.
  expect(await received('/content-system')).toHaveLength(2);
});

it.each([
  ['has closed', () => act(() => navigationRef.goBack())],
  ['has been given another product', async () => {}],
])('drops the answer for a page that %s', async (_name, leave) => {
  // The delay covers two requests, the number that opening Amber & Rye sends, so that those for
  // Casa Lirio are answered at once.
  await turn('POST /content-system', { delay: 1000, times: 2 });
  await open(amber);
  // Both must be out before the page is left; otherwise Casa Lirio would use up one of the delays.
  await requests(2);
  await leave();
  await openNext(lirio);
  await title('Casa Lirio');
  await atRest();
  // Asked again once the late answers are in: the first check could pass before they had a chance
  // to overwrite the title.
  await title('Casa Lirio');
  expect(state().book.bookDetailsAction?.title).toBe('Casa Lirio');
});

it('shows nothing of the last link while the next one is read', async () => {
  await open(linkTo('dining/amber-and-rye'));
  await title('Amber & Rye');
  // The delay gives the next line time to look at the screen before the new page has arrived.
  await turn('POST /content-system', { delay: 100 });
  await openNext(linkTo('dining/casa-lirio'));
  expect(screen.queryByText('Amber & Rye')).toBeNull();
  await title('Casa Lirio');
});

// The second page lies on top of the first, so going back must show the first product, not the one
// read last.
it('keeps its product while the page of another comes and goes', async () => {
  await open(amber);
  await title('Amber & Rye');
  await openNext(lirio, 2);
  await title('Casa Lirio');
  await act(() => navigationRef.goBack());
  await title('Amber & Rye');
});

// These entries bring their own text, which is on the screen without waiting for a page.
describe('a casino entry, shown before its page is read', () => {
  const data = {
    type: 'casino',
    sitecore_id: 'poker',
    short_description: 'Live games',
    location_coordinates: 'P1',
  };

  // `prepare` runs after the screen has opened, so that only what follows, the saving of the
  // favourite, meets the failure. The press is reported even though the heart stays empty.
  it.each([
    ['cannot be written', data, () => jest.spyOn(DBManager, 'setValue').mockRejectedValue(new Error('full'))],
    ['has no id', { ...data, sitecore_id: '' }, () => {}],
  ])('keeps an empty heart when it %s', async (_name, data, prepare) => {
    await open({ data, showType: 'Other Casino' });
    prepare();
    await press('book_details_favorite_btn');
    await received();
    expect(screen.getByTestId('book_details_favorite_btn')).not.toBeSelected();
    expect(screen.getByText('Live games')).toBeTruthy();
    expect(events()).toEqual(['solmere_state_other casino_details', 'solmere_action_othercasino_favorite']);
  });

  it('shows the map also to a guest who keeps the location off', async () => {
    jest.spyOn(permissions, 'checkPermission').mockResolvedValue('denied');
    // Answers the alert at once by pressing its first button, so the test doesn't stop at a
    // dialog.
    jest.spyOn(alerts, 'showAlert').mockImplementation((_title, _text, buttons) => buttons?.[0].onPress?.());
    await open({ data, showType: 'casino' });
    await press('book_details_locator_btn');
    await waitFor(() => expect(currentParams()).toMatchObject({ extra: { headerTitle: 'LOCATOR' } }));
    // The refused permission is reported as an error, although the map opens all the same.
    expect(events()).toContain('solmere_error_casino_details_locator');
  });
});

// The card's id is "card" while the page has its own. Adding and removing must use the same one of
// the two, or the second press would leave the entry in the list.
it('fills and empties the heart of a product whose page has another id than its card', async () => {
  await open({ data: { ...product('entertainment/the-velvet-hour', 'Show'), sitecore_id: 'card' } });
  await title('The Velvet Hour');
  await press('book_details_favorite_btn');
  await screen.findByLabelText('The Velvet Hour favorite');
  await press('book_details_favorite_btn');
  await screen.findByLabelText('The Velvet Hour unfavorite');
  expect(state().common.favoriteListId).toEqual([]);
});
