/*
 * Runs real actions through the complete store and compares the slices before and after. Most
 * cases preload a few fields with `createAppStore`, dispatch one action and look at the result, so
 * they cover the reducers together with the way the store is put together. Sign-out and a change
 * of property get tests of their own because a single action there has to reach several slices.
 * The tables at the end pin down smaller rules, one action per row.
 */
import { REDUX_ACTION_TYPES as ACTION, VERSION_NUMBER } from '../constants/actionTypes';
import { PROPERTY_CHANGED, SIGNED_OUT } from '../constants/ownActionTypes';
import { type AppAction, createAppStore, type RootState } from './store';

const properties = [
  { siteCode: 'SVR', isSelected: true },
  { siteCode: 'MCR', isSelected: false },
];
const settings = { siteCode: 'SVR', endPoints: { azure: 'https://gateway.example' } };
const stays = { room_reservations: [] };

// Only `endPoints` depends on the flag: with true it becomes null while `siteCode` stays, so the
// property remains selected after the sign-out.
it.each([
  ['keeps the hosts of the settings', false, settings],
  ['drops the hosts of the settings', true, { siteCode: 'SVR', endPoints: null }],
])('sign-out lets go of the guest and %s', (_name, dropEndPoints, selectedSettingsAction) => {
  const store = createAppStore({
    auth: {
      login: { status: true, playerId: '7' },
      userProfile: { firstName: 'Ada' },
      encryptedCookie: { encryptedString: 'cookie' },
      isPropertySelected: true,
    },
    common: {
      selectedSettingsAction: settings,
      isRoomNumberShow: true,
      modalSlideUpData: { isShow: true, roomNumber: '4711' },
      floatingMenu: { isShowMasking: true, isShow: true, isFloatingInded: true, dataInded: { room: '4711' } },
    },
    home: { homeReservations: stays, currentTab: 'Offers' },
    digitalKey: { digitalKeyToken: { accessToken: 'key' }, digitalKeyValidation: { isAllowed: true } },
    wallet: { isNonLoggedTier: false, compDollarExpirationList: [] },
    offers: { offersList: [{}], promotionsList: {}, lastActiveOffersTab: 2 },
  });
  store.dispatch({ type: SIGNED_OUT, payload: { dropEndPoints } });
  const state = store.getState();
  // What belongs to the guest goes, while `isPropertySelected` and `currentTab` must survive.
  // `toMatchObject` ignores fields that are not listed, so the stricter checks follow separately.
  expect(state).toMatchObject({
    auth: { userProfile: null, encryptedCookie: null, isPropertySelected: true },
    common: { selectedSettingsAction },
    home: { homeReservations: null, currentTab: 'Offers' },
    itinerary: { content_waitList: null },
    digitalKey: { listDigitalKey: null, digitalKeyValidation: null, digitalKeyToken: null },
    wallet: { isNonLoggedTier: true, compDollarExpirationList: null },
  });
  // Needs `toEqual`: a `playerId` left over from the preloaded login would slip through
  // `toMatchObject`.
  expect(state.auth.login).toEqual({ userName: '', status: false });
  expect(state.common).toMatchObject({
    isRoomNumberShow: false,
    modalSlideUpData: { isShow: false },
    floatingMenu: { isShow: false, dataInded: {} },
  });
  // The room number was preloaded in two places, `modalSlideUpData` and `floatingMenu.dataInded`.
  // Searching the whole serialized state also finds a copy in a field that no other check names.
  expect(JSON.stringify(state)).not.toContain('4711');
  // The exact comparison also proves that the preloaded `lastActiveOffersTab` of 2 is gone.
  expect(state.offers).toEqual({
    offersList: [],
    offerDataError: false,
    promoDataError: false,
    promotionsList: null,
    leaderboardData: null,
  });
});

// Each row gives the origin of the change, then the expected reservations, promotions and
// `isChangeLocation`. A link clears both kinds of data, the drawer only the reservations, and a
// search neither; a search does not set the flag either.
it.each([
  ['link', null, null, true],
  ['drawer', null, 'shows', true],
  ['search', stays, 'shows', undefined],
] as const)('a change of property by %s clears what hangs on it', (by, homeReservations, shown, changed) => {
  const store = createAppStore({
    common: { appSettingsAction: properties },
    home: { homeReservations: stays },
    casino: { featuredPromotionsData: 'shows' },
  });
  store.dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'MCR', by } });
  const { common, home, casino } = store.getState();
  expect(common.appSettingsAction?.map((entry) => entry.isSelected)).toEqual([false, true]);
  expect(common.isChangeLocation).toBe(changed);
  expect(home.homeReservations).toEqual(homeReservations);
  expect(casino.featuredPromotionsData).toBe(shown);
  // The preloaded array is in the state by reference, so a reducer that moved the selection in
  // place, instead of copying the entries, would fail here.
  expect(properties[0].isSelected).toBe(true);
});

it.each([
  ['1.2', 1],
  ['1.2.3', '3'],
  ['2.5.0.118', '118'],
  [null, 1],
])('the version %p has the build number %p', (payload, buildNumber) => {
  const store = createAppStore();
  store.dispatch({ type: VERSION_NUMBER, payload });
  expect(store.getState().common).toMatchObject({ versionNumber: payload, buildNumber });
});

it('counts the loading overlay never below none', () => {
  const store = createAppStore({ common: { error: 'offline' } });
  const before = store.getState();
  store.dispatch({ type: ACTION.LOADING_OVERLAY_STATUS, payload: false });
  // `toBe` asks for the same object: a lowering at zero must change nothing at all, so the error
  // stays too and subscribers comparing by reference see no update.
  expect(store.getState()).toBe(before);
  store.dispatch({ type: ACTION.LOADING_OVERLAY_STATUS, payload: true });
  store.dispatch({ type: ACTION.LOADING_OVERLAY_STATUS, payload: true });
  store.dispatch({ type: ACTION.LOADING_OVERLAY_STATUS, payload: false });
  // Two raises and one lowering leave 1. The error from the start is gone, since a change of the
  // count clears it.
  expect(store.getState().common).toMatchObject({ overlayCount: 1, error: null });
});

const sections = [{ enable: true, label: '', navigation: '', title: 'Pool', faq: [] }];
// Each row holds the slice, its preloaded fields, the action and the fields expected afterwards.
// The FAQ rows show that a null list and a bare array as payload both end in an empty list,
// replacing the sections held before.
it.each<[keyof RootState, object, AppAction, object]>([
  [
    'common',
    { error: 'offline' },
    { type: ACTION.SELECTED_SETTINGS_STATUS, payload: settings },
    { selectedSettingsAction: settings, error: null },
  ],
  [
    'common',
    { navigationTabs: { 'SVR-HOME': [] } },
    { type: ACTION.NAVIGATION_TABS, section: 'SVR-BOOK', payload: [] },
    { navigationTabs: { 'SVR-HOME': [], 'SVR-BOOK': [] } },
  ],
  [
    'common',
    {},
    { type: ACTION.FAVORITE_DATA_ACTION, payload: [], favoriteListId: ['a'] },
    { favoriteData: [], favoriteListId: ['a'] },
  ],
  [
    'book',
    { bookDeepLinkError: true },
    { type: ACTION.BOOK_DETAILS_RESPONSE_STATUS, payload: null },
    { bookDetailsAction: null, bookDeepLinkError: false },
  ],
  [
    'casino',
    {},
    { type: ACTION.TIDE_WELL_SERVICE_COUNTER, value: null, isTidewellCounterError: true },
    { tidewellServiceCounter: null, isTidewellCounterError: true },
  ],
  [
    'casino',
    {},
    { type: ACTION.LAST_OPENED_CASINO_TAB, payload: 0 },
    { lastOpenedCasinoTab: 0, firstTabLoading: false },
  ],
  ['faq', {}, { type: ACTION.LIST_FAQ, payload: { faq: sections } }, { faq: sections }],
  ['faq', { faq: sections }, { type: ACTION.LIST_FAQ, payload: { faq: null } }, { faq: [] }],
  ['faq', { faq: sections }, { type: ACTION.LIST_FAQ, payload: [] }, { faq: [] }],
])('%s from %j by %j', (slice, held, action, expected) => {
  const store = createAppStore({ [slice]: held });
  store.dispatch(action);
  expect(store.getState()[slice]).toMatchObject(expected);
});

it('holds the same in both check-in slices', () => {
  const store = createAppStore();
  store.dispatch({ type: ACTION.FEATURE_ROOM_RESPONSE_STATUS, payload: null });
  const { checkin, checkinCheckout } = store.getState();
  expect(checkin.featureRoom).toEqual({ value: null });
  // Both slices run the same reducer, so an action for one reaches the other as well.
  expect(checkinCheckout).toEqual(checkin);
});
