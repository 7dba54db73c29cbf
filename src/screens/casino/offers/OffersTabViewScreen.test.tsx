/*
 * Opens the Offers screen with chosen flags, stored state and server answers, then checks what the
 * guest reads, which requests went out, and what the store and the route hold. The alert, position
 * and permission modules are mocked, so no test depends on a device. An answer set with `turn` has
 * to be in place before the load that should receive it: before `open` for the first load, or
 * before a return or a retry for a later one.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { showAlert } from '../../../../platform/alert';
import { requestPermission } from '../../../../platform/permissions';
import { getCurrentPosition } from '../../../../platform/position';
import { updateOtherCasinoLandingData } from '../../../actions/casino';
import { updatePromotionsList } from '../../../actions/offers';
import { getValueDB, PREF_KEYS, setValueDB } from '../../../app/preferences/PrefManager';
import type { FeatureFlags } from '../../../app/records/settings';
import { isDeeplinkReloadPromo } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { AuthService } from '../../../services/AuthService';
import { received, turn, turnBack } from '../../../testing/actions';
import { currentParams, PATIENT, press } from '../../../testing/book';
import { startAtMarivel } from '../../../testing/casino';
import { watchEvents } from '../../../testing/events';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { OffersTabViewScreen } from './OffersTabViewScreen';

jest.mock('../../../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../../../../platform/position', () => ({ getCurrentPosition: jest.fn() }));
// requestPermission has no answer of its own: a test that presses a fenced promotion must set one,
// or the status is undefined.
jest.mock('../../../../platform/permissions', () => ({
  checkPermission: async () => 'granted',
  requestPermission: jest.fn(),
}));
// The mock is shared by the tests, and several count its calls, so the count starts at zero for
// each.
beforeEach(() => jest.mocked(showAlert).mockClear());

const open = (extra?: string) => showScreens({ Offers: OffersTabViewScreen }, ['Offers', { extra }]);
const text = (words: string) => screen.findByText(words, {}, PATIENT);
const shownTab = (name: RegExp) => screen.findByRole('tab', { name, selected: true }, PATIENT);
const state = () => getStore().getState();
/**
 * Waits until no loading overlay is left. Tests use it before they change an answer or count
 * elements, so that a late response can't alter the result.
 */
const settled = async () => {
  await received();
  await waitFor(() => expect(state().common.overlayCount).toBe(0), PATIENT);
};
/**
 * Takes the focus from the screen and gives it back, which makes OfferList load again and lets its
 * error dialog appear. The two steps have separate `act` calls so that the effects of leaving run
 * before the return.
 */
const leaveAndReturn = async () => {
  await act(() => navigateToPage(navigationRef, 'shops'));
  await act(() => navigationRef.goBack());
};
const OFFERS = 'GET /gateway/offermgmt';
const PROMOTIONS = 'GET /promotions';

it('sends a visitor back who does not sign in', async () => {
  startAtMarivel({}, { auth: { login: { status: false } } });
  // The rejection stands for a guest who closes the sign-in. Comparing the whole list of calls
  // also proves that sign-in was asked for just once.
  const login = jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('Cancelled'));
  await open();
  await waitFor(() => expect(openRoutes()).toEqual(['drawerNav']));
  expect(login.mock.calls).toEqual([[{ screenName: 'OFFERS_SCREEN' }]]);
});

it('shows the picture of an offer that names it as PromoPanelURL alone', async () => {
  startAtMarivel();
  await open();
  await text('A Day at the Spa');
  await settled();
  const uri = 'https://assets.example.com/spa.jpg';
  // Built from an offer already in the store, so its dates and property still pass the filter. The
  // other two picture fields are null, which leaves PromoPanelURL as the one source.
  const offer = {
    ...state().offers.offersList?.[0],
    offerDisplayName: 'Spa',
    promoPanelURL: null,
    desktop_hero_image: null,
    PromoPanelURL: uri,
  };
  await turn(OFFERS, { status: 200, body: { getPlayerOffers: [offer] } });
  // The new answer is read on the return; the first load has already used the old one.
  await leaveAndReturn();
  await text('Spa');
  // More than one element can carry the label; the picture is the last.
  expect(screen.getAllByLabelText('Spa').at(-1)?.props.source).toEqual([{ uri }]);
});

it('reads the promotions once they are picked, and once only; then they are new no more', async () => {
  startAtMarivel();
  // An unset or false preference is what makes the badge appear.
  await setValueDB(PREF_KEYS.IS_PROMOTION_SCREEN_CLICKED, false);
  await open();
  await text('A Day at the Spa');
  expect(screen.getByText('New')).toBeTruthy();
  // The promotions must not be requested while the offers tab is in front.
  expect(await received('/promotions')).toHaveLength(0);

  const events = watchEvents();
  // The second tap follows at once, however busy the computer is.
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await fireEvent.press(screen.getByText('PROMOTIONS'));
  // This press hits the tab that is already active, so onTabChange calls the list's onFocus and
  // doesn't switch. It must not lead to a second request.
  await fireEvent.press(await shownTab(/PROMOTIONS/));
  now.mockRestore();
  await text('Daily Spin');
  expect(await received('/promotions')).toHaveLength(1);
  expect(await events()).toContain('sma_offers_tab: promotions');
  expect(screen.queryByText('New')).toBeNull();
  expect(getValueDB(PREF_KEYS.IS_PROMOTION_SCREEN_CLICKED)).toBe(true);
  // 1 is the place of the promotions after the offers; it is kept for the next visit.
  expect(state().offers.lastActiveOffersTab).toBe(1);
});

// Each row gives a reason, the flags and the stored state. In the last row the stored index 1 lies
// outside the single tab there is, at index 0, and the promotions must still load.
it.each<[string, ...Parameters<typeof startAtMarivel>]>([
  ['a link', {}, { common: { isDeeplinkReloadPromo: true } }],
  ['the last visit', {}, { offers: { lastActiveOffersTab: 1 } }],
  ['being the only tab', { offersTab: false }, { offers: { lastActiveOffersTab: 1 } }],
])('reads the promotions when they come first by %s', async (_why, flags, held) => {
  startAtMarivel(flags, held);
  await open('promotions');
  await text('Daily Spin');
  // The flag has to be down after opening, or the same link would count again.
  expect(state().common.isDeeplinkReloadPromo).toBe(false);
});

it('follows a link that comes while it is in front', async () => {
  startAtMarivel({}, { common: { isDeeplinkReloadPromo: true } });
  await open('offers');
  await shownTab(/OFFERS/);
  // The first link has used up the flag, so it is raised again before the second one arrives. The
  // screen is already mounted and must react to the changed params.
  await act(() => getStore().dispatch(isDeeplinkReloadPromo(true)));
  await act(() => navigateToPage(navigationRef, 'Offers', 'promotions'));
  await shownTab(/PROMOTIONS/);
});

describe('the offers', () => {
  // With the promotions tab off, the offers are the only list.
  const start = () => startAtMarivel({ promoTab: false });

  it('tell a failure from having none, and ask about it only after a return', async () => {
    start();
    await turn(OFFERS, { status: 500 });
    await open();
    await text('Something went wrong.');
    // The first failure is told in the list, without a dialog, because the guest hasn't left and
    // returned yet.
    expect(showAlert).not.toHaveBeenCalled();

    await leaveAndReturn();
    await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1), PATIENT);
    await turnBack();
    // A null list from the server means no offers, not an error.
    await turn(OFFERS, { status: 200, body: { getPlayerOffers: null } });
    await press('promo_error_cta_btn');
    await text('No offers are currently available.');
    expect(screen.queryByTestId('promo_error_cta_btn')).toBeNull();
    // Still the one call from before: the successful retry must not ask again.
    expect(showAlert).toHaveBeenCalledTimes(1);
  });

  it('show the second picture for a missing one, and open with their property', async () => {
    start();
    // The wide range keeps the offer on sale whenever the test runs, and the site code "ALL" lets
    // it pass for the selected property.
    const dates = { sellBeginDate: '2000-01-01', sellEndDate: '2999-01-01' };
    const offer = {
      ...dates,
      siteCode: 'ALL',
      offerDisplayName: 'Tea',
      desktop_hero_image: 'https://example.com/tea.jpg',
    };
    await turn(OFFERS, { status: 200, body: { getPlayerOffers: [offer] } });
    await open();
    const title = await text('Tea');
    // The offer has neither panel picture, so the card must fall back to desktop_hero_image.
    expect(screen.getAllByLabelText('Tea').at(-1)?.props.source).toMatchObject([
      { uri: offer.desktop_hero_image },
    ]);
    await fireEvent.press(title);
    // `image` is empty because PromoPanelURL is missing, and the location is that of the selected
    // property.
    expect(currentParams()).toEqual({
      extra: {
        item: { ...offer, image: '', title: 'Tea', locationId: '2', locationName: 'Marivel Castamer' },
      },
    });
  });
});

describe('the promotions', () => {
  // Without the offers tab the promotions come first and load on opening, so no test here has to
  // press a tab. Flags passed in override these two.
  const start = (flags: FeatureFlags = {}) =>
    startAtMarivel({ offersTab: false, showLeaderboard: true, ...flags });
  // Searches inside one row and gives null where there is no icon, so the result can be turned
  // into a boolean.
  const icon = (row: number) =>
    within(screen.getByTestId(`promotions_list_item_${row}`)).queryByLabelText('VIEW LEADERBOARD');
  const none = { status: 200, body: { promotions: [] } };
  const down = { status: 500 };

  // The columns are the casino card flag, the promotions' answer, the content answer (null leaves
  // it as it is) and the expected words. Casino cards hide an empty or failed promotions list;
  // once the content fails too, the promotions' own result decides the notice.
  it.each([
    [false, none, null, 'No promotions are currently available.'],
    [false, down, null, 'Something went wrong.'],
    [true, none, null, 'Double Points Sundays'],
    [true, down, null, 'Double Points Sundays'],
    [true, none, down, 'No promotions are currently available.'],
    [true, down, down, 'Something went wrong.'],
  ])(
    'with casino cards %s, the answer %j and the content %j read "%s"',
    async (showCasinoPromotions, answer, content, words) => {
      start({ showCasinoPromotions });
      await turn(PROMOTIONS, answer);
      if (content) await turn('POST /content-system', content);
      await open();
      await text(words);
      await settled();
      // The expected notices end with a full stop and the card title doesn't, so the last
      // character tells whether one notice or none should be there.
      expect(screen.queryAllByTestId('promo_error_container')).toHaveLength(words.endsWith('.') ? 1 : 0);
    },
  );

  // The failure is hidden while there are cards. Emptying them in the store afterwards must bring
  // it out without a new request.
  it('have failed also beside an empty list of casino cards', async () => {
    start({ showCasinoPromotions: true });
    await turn(PROMOTIONS, down);
    await open();
    await text('Double Points Sundays');
    await settled();
    const empty = { casino_list: [], carousel_content: [], description: '', title: '' };
    await act(() => getStore().dispatch(updateOtherCasinoLandingData(empty)));
    await text('Something went wrong.');
  });

  it('keep the leaderboard icon with its promotion when their order changes', async () => {
    start();
    await open();
    await text('Slot Race');
    expect([icon(0), icon(1)].map(Boolean)).toEqual([false, true]);
    const [spin, race] = state().offers.promotionsList?.promotions ?? [];
    // Swaps the first two promotions. Where rows are keyed by index, as in CardList, a row is
    // reused for another promotion, so an icon remembered per row would stay behind.
    await act(() => getStore().dispatch(updatePromotionsList({ promotions: [race, spin] })));
    expect([icon(0), icon(1)].map(Boolean)).toEqual([true, false]);
  });

  it('open a fenced leaderboard with a position only, and keep that for the next', async () => {
    start();
    const region = { latitude: 42, longitude: -71 };
    jest.mocked(getCurrentPosition).mockResolvedValue(region);
    // The first request is refused and later ones are granted, so the same icon can be pressed for
    // both outcomes.
    jest.mocked(requestPermission).mockResolvedValueOnce('blocked').mockResolvedValue('granted');
    // If the icon is missing, getByText throws with "No icon" in its message, which is easier to
    // trace than a press on null.
    const pressIcon = (row: number) => fireEvent.press(icon(row) ?? screen.getByText('No icon'));
    await open();
    await text('Grand Leaderboard');

    await pressIcon(3);
    await waitFor(() => expect(showAlert).toHaveBeenCalledTimes(1));
    expect(openRoutes()).not.toContain('leaderboard_screen');

    await pressIcon(3);
    await waitFor(() =>
      expect(currentParams()).toEqual({ extra: { promotionId: 9004, hasGeofence: true, region } }),
    );
    await act(() => navigationRef.goBack());
    // This promotion has no fence, so the page opens without a wait for a position, yet the region
    // found before is passed along.
    await pressIcon(1);
    expect(currentParams()).toEqual({ extra: { promotionId: 9002, hasGeofence: false, region } });
  });
});
