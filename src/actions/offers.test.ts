/*
 * Runs the offers and promotions actions against a test server and checks what reaches the store
 * or the caller. The table goes through the shared `testActions`, while the tests below it set up
 * their own cases. Those sign in first, let `turn` change how a route answers, and only then
 * dispatch the action concerned.
 */
import { PROPERTY_CHANGED } from '../app/constants/ownActionTypes';
import { getStore } from '../app/store/StoreHolder';
import { jane, received, startSignedIn, testActions, turn } from '../testing/actions';
import {
  fetchEveriAccessToken,
  fetchLeaderboardData,
  getCombinedPromotionsList,
  getOffersData,
} from './offers';

const held = [{ offerCode: 'OLD' }];

testActions([
  {
    name: 'getOffersData',
    owner: 'both',
    overlay: false,
    action: () => getOffersData(jane.playerId, ''),
    route: 'GET /integration/api/PlayerOffers',
    state: { offers: { offersList: held } },
    answered: ['offers.offersList'],
    failed: ['offers.offerDataError'],
    storedOnFailure: { offers: { offersList: held } },
  },
  {
    name: 'getCombinedPromotionsList without the other games',
    owner: 'both',
    overlay: false,
    // With `false` the action reads no cards of the other games and stores null for them.
    action: () => getCombinedPromotionsList('', false, 'phone'),
    route: 'GET /promotions/p-promo',
    state: { offers: { promoDataError: true }, casino: { otherCasinoLandingErrorFlag: true } },
    meanwhile: { offers: { promoDataError: false } },
    answered: ['casino.otherCasinoLandingErrorFlag', 'offers.promoDataError', 'offers.promotionsList'],
    failed: ['casino.otherCasinoLandingErrorFlag'],
    storedOnFailure: { offers: { promoDataError: true } },
  },
]);

// Both outcomes leave something to clear: 200 a list of promotions, 500 the error flag.
it.each([200, 500])("keeps nothing of one property's promotions for the other (%i)", async (status) => {
  startSignedIn({}, 'MCR');
  const { dispatch, getState } = getStore();
  const nothing = { promotionsList: null, promoDataError: false };
  await turn('GET /promotions', { status, body: { promotions: [{ name: 'Daily Spin' }] } });
  await dispatch(getCombinedPromotionsList('', false, 'phone'));
  // Without this check the test would also pass if the read had stored nothing at all.
  expect(getState().offers).not.toMatchObject(nothing);
  dispatch({ type: PROPERTY_CHANGED, payload: { siteCode: 'SVR', by: 'drawer' } });
  expect(getState().offers).toMatchObject(nothing);
});

it('gives the leaderboard to its screen, told where the guest is', async () => {
  startSignedIn({}, 'MCR');
  const request = { promotionId: 9002, hasGeofence: true, deviceLatitude: 41.5, authToken: '' };
  const board = await getStore().dispatch(fetchLeaderboardData(request));
  expect(board).toMatchObject({ status: 3, onProperty: true });
  const [{ path, query, headers }] = await received('/promotions');
  expect(path).toBe('/promotions/pv/p-p/v2.1/m/leaderboards');
  // Query values arrive as text: the number 9002 as '9002', the flag as 'true'.
  expect(query).toEqual({ promotionId: '9002', geofencing: 'true' });
  // The action sends 'X-Version'; header names ignore case, and here they are compared in lower
  // case.
  expect(headers).toMatchObject({
    'x-geo-latitude': '41.5',
    'x-geo-longitude': 'undefined',
    'x-version': '1.0',
  });
});

it('tells the caller only that there is no way into the promotions', async () => {
  startSignedIn();
  const ask = () => getStore().dispatch(fetchEveriAccessToken({ authToken: '', deviceId: 'phone' }));
  expect(await ask()).toEqual({ baseUrl: expect.any(String), token: expect.any(String) });
  await turn('GET /promotions', { status: 500 });
  // `toEqual` compares the messages of errors, so one that carried the server's reason would fail
  // here.
  await expect(ask()).rejects.toEqual(new Error());
  // One success and one failure lie behind this, so both paths must have lowered the overlay.
  expect(getStore().getState().common.overlayCount).toBe(0);
});

// Each row breaks one of the two parallel reads and expects the other to store its result all the
// same.
it.each([
  [
    'new',
    'the promotions fail',
    'GET /promotions',
    { casino_list: expect.arrayContaining([expect.anything()]) },
  ],
  ['no', 'they cannot be read', 'POST /content-system', null],
])('shows %s cards of the other games when %s', async (_which, _when, broken, otherCasinoLandingData) => {
  // Neither row may keep this: its empty `casino_list` matches neither the filled list nor null.
  const held = { carousel_content: [], description: '', title: '', casino_list: [] };
  startSignedIn({ casino: { otherCasinoLandingData: held } }, 'MCR');
  await turn(broken, { status: 500 });
  await getStore().dispatch(getCombinedPromotionsList('', true, 'phone'));
  const isRefused = broken === 'GET /promotions';
  expect(getStore().getState()).toMatchObject({
    casino: { otherCasinoLandingData },
    offers: {
      promoDataError: isRefused,
      promotionsList: isRefused ? null : { promotions: expect.any(Array) },
    },
    common: { overlayCount: 0 },
  });
});
