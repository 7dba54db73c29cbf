/*
 * Exercises the four venue lists and the press handlers of their cards against a simulated backend
 * and the real store. Screens are mounted by route name through showScreens, and turn replaces the
 * answer of the content request until turnBack restores it. The handlers are also driven directly
 * from a table that checks the route reached, the links opened and the events sent. Session, store
 * and replies must be prepared before a screen is shown, and event watching must begin before the
 * press.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { openURL } from '../../../../platform/links';
import * as permissions from '../../../../platform/permissions';
import type { ContentProduct, OpeningHours } from '../../../app/records/content';
import { updateFavoriteData, updateSelectedSettings } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { startSignedIn, turn, turnBack } from '../../../testing/actions';
import { watchEvents } from '../../../testing/events';
import { showScreens } from '../../../testing/screens';
import { setFavoriteList } from '../../../utils/favorites';
import { navigationRef } from '../../../utils/navigation';
import type { CardPress } from '../../../widgets/cardProduct';
import { openExperience, openFavorite, openShop, openTransport } from './cardPresses';
import { ExperiencesLandingScreen } from './ExperiencesLandingScreen';
import { FavoritesScreen } from './FavoritesScreen';
import { ShopHours } from './ShopHours';
import { ShopsLandingScreen } from './ShopsLandingScreen';
import { TransportationScreen } from './TransportationScreen';

// Replaces the module with automatic mocks, so openURL records its calls and no link leaves the
// test.
jest.mock('../../../../platform/links');

const content = 'POST /content-system';
const screens = {
  shops: ShopsLandingScreen,
  transportation: TransportationScreen,
  experience: ExperiencesLandingScreen,
  favorites: FavoritesScreen,
};
/**
 * The product is frozen, so a handler that writes to it throws instead of changing it unnoticed.
 * The freeze is shallow: nested values such as mobile_ctas stay writable.
 */
const productOf = (title: string, fields: object = {}): ContentProduct =>
  Object.freeze({ title, sitecore_id: title, onClickImageUrl: 'slug', ...fields });

// Each row gives the route, the prefix of the notice's test ids and a text that appears once the
// second read succeeds.
it.each([
  ['shops', 'shops_landing', 'Harborline'],
  ['transportation', 'transportation', /Shuttle/],
  ['experience', 'experiencelanding', /Spa/],
] as const)('%s tells of a failed read, and reads again on request', async (name, testID, card) => {
  startSignedIn({}, 'MCR');
  // The failure has to be in place before the screen mounts, because mounting starts the first
  // read.
  await turn(content, { status: 500 });
  await showScreens(screens, [name]);
  const retry = await screen.findByTestId(`${testID}_retry_btn`);
  // The normal answer is restored before the press, so the retry itself can succeed.
  await turnBack();
  await fireEvent.press(retry);
  await screen.findAllByText(card);
});

describe('the shops', () => {
  // The content request is made to fail, so any shop on the screen must have come from the store
  // and not from a read.
  const open = async (shop_list?: ContentProduct[]) => {
    startSignedIn({ shops: { shopListAction: { shop_list } } });
    await turn(content, { status: 500 });
    await showScreens(screens, ['shops']);
  };

  it('stand in the order of character codes, and the stored list stays as it is', async () => {
    const stored = ['apple', 'Zebra', 'Bakery'].map((title) => productOf(title));
    await open(stored);
    // By character code B (66) comes before Z (90), and Z before a (97). The letter index follows
    // the cards: '#' stands for the hours row, and 'apple' is listed under a capital A.
    expect(screen.getByTestId('shops_landing_container')).toHaveTextContent('BakeryZebraapple#BZA');
    // Proves that the screen sorted a copy: the first stored entry has not moved.
    expect(stored[0].title).toBe('apple');
  });

  it('have a pin when their place is known, which opens the map', async () => {
    jest.spyOn(permissions, 'checkPermission').mockResolvedValue('granted');
    // Only the second shop has coordinates. The label query below fails on more than one match, so
    // it also proves that the first shop has no pin.
    await open([productOf('Bakery'), productOf('Hats', { location_coordinates: 'P1' })]);
    // The pin opens the map only when settings are selected, so they are put in the store before
    // the press.
    await act(() => void getStore().dispatch(updateSelectedSettings(appSettingsDefaults[0])));
    const sent = watchEvents();
    await fireEvent.press(screen.getByLabelText(/^locate/));
    await waitFor(() =>
      expect(navigationRef.getCurrentRoute()?.params).toMatchObject({ extra: { headerTitle: 'LOCATOR' } }),
    );
    expect(await sent()).toContain('sma_action_shops_landing_locator: Wayfinding');
  });

  it('survive a record without a list', async () => {
    // With shop_list undefined the screen counts as not loaded, reads, gets status 500 and must
    // show the failed notice rather than crash.
    await open();
    await screen.findByTestId('shops_landing_failed');
  });

  const from = (start_time: string, end_time: string) => [{ start_time, end_time }];
  // The columns are the stored hours, the weekday text and the weekend text. Without hours both
  // texts fall back to defaults. In the second case the weekday span runs from the earliest
  // opening to the latest closing: 10:00, 11:00 and 09:00 give 09:00, while 21:00, 22:00 and 20:00
  // give 10:00 p.m. In the third an empty Sunday is ignored, and Saturday alone sets the weekend.
  it.each<[OpeningHours, string, string]>([
    [{}, '10:00 a.m to 11:00 p.m', '10:00 a.m to 12:00 a.m'],
    [
      { sunday: from('10:00', '21:00'), monday: from('11:00', '22:00'), wednesday: from('09:00', '20:00') },
      '09:00 a.m to 10:00 p.m',
      '10:00 a.m to 12:00 a.m',
    ],
    [
      { sunday: [], monday: from('09:00', '22:00'), saturday: from('11:00', '23:00') },
      '09:00 a.m to 10:00 p.m',
      '11:00 a.m to 11:00 p.m',
    ],
  ])('are open by %j', async (hours, weekdays, weekend) => {
    await render(<ShopHours hours={hours} />);
    screen.getByText(`Sunday - Thursday ${weekdays}`);
    screen.getByText(`Friday and Saturday ${weekend}`);
  });
});

describe('a press on a card', () => {
  const site = 'https://site.example';
  // Builds the card's single button. Tests that care only about the target get a content link to a
  // shop.
  const leadingTo = (target: string, target_type = 'content', target_product_type = 'Shop') => ({
    mobile_ctas: [{ target, target_type, target_product_type }],
  });
  const details = (params: object) => ({ name: 'book_details', params });
  // The route that is current before any press, expected when nothing opens inside the app.
  const stays = { name: 'drawerNav' };
  const shop = 'sma_action_shops_landing_card: A';
  const experience = 'sma_action_experiences_landing_card: A';
  const favorite = 'sma_action_favorites_landing_card: A';

  // Each row holds the handler, the fields added to the card, the outcome and the events in order.
  // An object outcome is the route expected to be current, while a string is an address expected
  // to go to openURL.
  it.each<[CardPress, object, object | string, string[]]>([
    [openShop, {}, stays, ['sma_error_shops_landing: Ctas Not Setup']],
    [openShop, leadingTo(''), stays, [shop, 'sma_error_shops_landing: Link Not Setup']],
    [openShop, leadingTo(site, 'link'), site, [shop]],
    [
      openShop,
      leadingTo('hats'),
      details({ data: { sitecore_id: 'hats', product_type: 'shops' }, isFromDining: false }),
      [shop],
    ],
    [
      openShop,
      leadingTo('pie', 'Content', 'Restaurant'),
      details({ showType: 'dining', isFromDining: true }),
      [shop],
    ],
    [openTransport, { product_type: 'Transportation' }, details({ isFromTransportation: true }), []],
    [openTransport, {}, details({ showType: 'transportation', isFromTransportation: false }), []],
    [openExperience, { onClickImageUrl: site }, site, [experience]],
    [openExperience, { onClickImageUrl: `${site}/card`, ...leadingTo(site) }, `${site}/card`, [experience]],
    [openExperience, { product_type: 'Shop', ...leadingTo(site) }, site, [experience]],
    [openExperience, { product_type: 'Shop', ...leadingTo('') }, stays, []],
    [
      openExperience,
      { productCategory: { phoneNumber: '555' } },
      details({ data: { contact_number: '555' }, showType: 'experiences' }),
      [experience],
    ],
    [
      openFavorite,
      { onClickImageUrl: site },
      { name: 'web_view', params: { extra: { headerTitle: 'A', targetUrl: site } } },
      [favorite],
    ],
    [
      openFavorite,
      { product_type: 'Restaurant' },
      details({ data: { isFromFavorites: true }, showType: 'dining', isFromDining: true }),
      [favorite],
    ],
    [
      openFavorite,
      { product_type: 'Shows', onClickImageUrl: undefined, slug: 'slug' },
      details({ showType: 'Shows', isFromShow: false }),
      [favorite],
    ],
  ])('%p with %j', async (press, fields, outcome, events) => {
    startSignedIn();
    // Calls recorded by earlier rows are cleared, since the whole list of calls is compared below.
    jest.mocked(openURL).mockClear().mockResolvedValue(undefined);
    await showScreens({});
    const sent = watchEvents();
    const card = productOf('A', fields);
    press(card, navigationRef);
    const isOutside = typeof outcome === 'string';
    // An outside address must leave the app on the route where it was.
    await waitFor(() => expect(navigationRef.getCurrentRoute()).toMatchObject(isOutside ? stays : outcome));
    // Compares all calls, so a row that stays inside the app also proves that no link was opened.
    expect(jest.mocked(openURL).mock.calls).toEqual(isOutside ? [[outcome]] : []);
    expect(await sent()).toEqual(events);
    // A freshly built product serves as the reference, which also covers the nested values that
    // the freeze leaves open.
    expect(card).toEqual(productOf('A', fields));
  });
});

it("shows this property's favourites until the last heart is taken away", async () => {
  startSignedIn({}, 'MCR');
  // These two favourites are saved while another property is active, so they must not show up
  // after the next sign-in.
  await setFavoriteList(true, productOf('Far Diner', { product_type: 'Dining' }));
  await setFavoriteList(true, productOf('Far Spa', { product_type: 'Experience' }));
  startSignedIn();
  const marked = await setFavoriteList(true, productOf('Near Spa', { product_type: 'Experience' }));
  // The list returned by setFavoriteList is put into the store by hand, because the screen is
  // mounted only afterwards.
  getStore().dispatch(updateFavoriteData(marked.favoriteList, marked.favoriteListId));
  await showScreens(screens, ['favorites']);
  expect(screen.getByTestId('favorite_container')).toHaveTextContent('ExperiencesNear Spa');
  // Only one favourite is shown, so a single press on its heart must bring up the empty text.
  await fireEvent.press(screen.getByTestId('common_favorite_btn'));
  await screen.findByText('No Favorites Found');
});

it('gives the favourites of each kind one readable heading, however their type is written', async () => {
  startSignedIn();
  // 'shops' and 'Shops' are kept apart on purpose, with another kind between them. The expected
  // text has both under one heading, placed where the first of them stood, and 'rooms-offers'
  // spelt out as 'Room Offers'.
  const groups = Object.entries({ shops: 'Hats', 'rooms-offers': 'Stay Three', Shops: 'Shoes' }).map(
    ([category_title, title]) => ({
      category_title,
      products_list: [{ ...productOf(title), property: 'SVR' }],
    }),
  );
  getStore().dispatch(updateFavoriteData(groups, []));
  await showScreens(screens, ['favorites']);
  expect(screen.getByTestId('favorite_container')).toHaveTextContent('ShopsHatsShoesRoom OffersStay Three');
});
