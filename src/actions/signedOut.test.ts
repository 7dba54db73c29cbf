/*
 * Checks from two sides what a sign-out clears and what it keeps. The first test fills the store
 * with a guest's data by way of requests, then searches the whole state as text for traces of her
 * before and after the sign-out. The second test marks every field of a visitor's store and
 * expects each one to be either cleared or listed as staying. A new field that survives without
 * being listed makes it fail, as does a listed field that gets cleared.
 */
import { SIGNED_OUT } from '../app/constants/ownActionTypes';
import { setDynamicLink, setReservationData } from '../app/store/featureActions';
import { getStore } from '../app/store/StoreHolder';
import { type AppThunk, createAppStore } from '../app/store/store';
import { jane, startSignedIn } from '../testing/actions';
import { fetchUserProfile } from './account';
import { fetchAddressSuggestion, fetchEncryption } from './accountSettings';
import { checkIdOnFile, fetchIdVerification, temporaryDataProfileCheckin } from './checkin';
import { requestBillingDetails } from './checkout';
import { fetchBarcodeContent, fetchDigitalKeyToken } from './digitalKey';
import { findReservationAction } from './itinerary';
import { getOffersData } from './offers';
import { fetchPaymentSummary } from './payment';
import { fetchShareWithUserList, sendInvitation } from './shareWith';
import { fetchPointBalanceProgressBarData, fetchWalletCoralCardHost } from './wallet';

const { playerId } = jane;
const stay = { playerId, reservationId: '500002' };
const invitation = {
  primaryFirstName: 'Jane',
  primaryLastName: 'Doe',
  primaryConfirmationId: '5000011',
  secondaryFirstName: 'John',
  secondaryLastName: 'Smith',
  phoneNumber: '+17025550178',
  dynamicLink: 'https://links.example/sharewith?token=encrypted_data',
  bundleId: 'app',
  uriPrefix: 'https://links.example',
};
const address = { address1: '1 Main Street', address2: '', city: 'Springfield', postalCode: '89000' };

it('leaves nothing of a guest to the next one but the invitation that a link has brought', async () => {
  startSignedIn();
  const { dispatch, getState } = getStore();
  // The requests run one after another in this order. The invitation goes out before the guest
  // list is read, so that the list can contain John.
  const requests: AppThunk<Promise<unknown>>[] = [
    fetchUserProfile(playerId, ''),
    fetchAddressSuggestion('', { ...address, countryCode: 'US' }),
    fetchEncryption(`playerid=${playerId}`, '', true),
    checkIdOnFile('', playerId),
    fetchIdVerification('', 'code', playerId, encodeURIComponent('https://solmere.example/idme'), 'document'),
    fetchPaymentSummary(stay, ''),
    requestBillingDetails('', playerId, '500001', '5000012'),
    fetchDigitalKeyToken('jane.doe@example.com', '5000011', '', 'Jane', 'Doe'),
    fetchBarcodeContent('T1', '500001', ''),
    findReservationAction('', '5000011', 'Doe'),
    getOffersData(playerId, ''),
    sendInvitation(invitation, ''),
    fetchShareWithUserList('5000011', ''),
    fetchPointBalanceProgressBarData(playerId, ''),
    fetchWalletCoralCardHost(playerId, 'token', 'Bearer'),
  ];
  for (const request of requests) await dispatch(request);
  // Gives pending work time until no overlay is counted any more. Otherwise an answer still on its
  // way could reach the store after the search for traces.
  while (getState().common.overlayCount) await new Promise(setImmediate);
  const { checkin, home } = getState();
  // Puts a chosen reservation, a check-in profile and an invitation link into the store directly.
  // The link is the one of the three that must outlast the sign-out, and it contains none of the
  // text searched for below.
  dispatch(setReservationData(home.homeReservations?.room_reservations?.[0] ?? {}));
  dispatch(temporaryDataProfileCheckin({ ...checkin.profileCheckin, name: 'Jane Doe' }));
  dispatch(setDynamicLink('https://links.example/sharewith'));

  // Turns the current state into text on each call, so the same search serves before and after.
  // The boundary after `doe` keeps words like "does" from counting, and the quote before `50000`
  // limits the hits to strings that start with such a number. Without a hit, `match` returns null
  // and not an empty array.
  const traces = () => JSON.stringify(getState()).match(/jane|doe\b|john|main st|70000001|"50000\d|H100/gi);
  // Guards the check after the sign-out: had the requests stored nothing, finding no traces would
  // prove nothing.
  expect(traces()?.length).toBeGreaterThan(20);
  dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
  expect(traces()).toBeNull();
  expect(getState()).toMatchObject({
    checkin: { isValidIdOnfile: false, paymentSummary: null },
    shareWith: { dynamicLink: 'https://links.example/sharewith' },
  });
});

/** What belongs to the phone, the property or the screens, and so outlasts a sign-out. */
const NOT_THE_GUESTS: Record<string, string> = {
  auth: 'termsOfUseResponse termsOfUseSiteCode showSignInAction isTempAcceptTNC isPropertySelected',
  book: 'nightlifeAction bookDetailsAction bookDeepLinkError diningAction showsAction lastActiveBookTab tapFromBookTab',
  casino: `tidewellServiceCounter tidewellCounter slotsLandingData slotsLandingErrorFlag otherCasinoLandingData
    otherCasinoLandingErrorFlag lastOpenedCasinoTab firstTabLoading isTidewellCounterError`,
  common: `versionNumber buildNumber searchActionActive noConnectionAction appSettingsAction selectedSettingsAction
    permissionsDialog guestResponse imageCacheResetTime favoriteData favoriteListId isReloadBook isOpenWithLink
    shouldUpdateAppSettings stopVideoAction deviceModel deviceId navigationTabs overlayCount sizeReservation
    featureFlags isDeeplinkReloadPromo isToolTipEnabled isAppScreenTouched appUnderMaintenance otherMaintenance isAppMaintenanceAck
    appUpdateData appFooterData`,
  endpoints: 'urls',
  experiences: 'experienceListAction',
  faq: 'faq',
  rooms: 'roomsListActions roomDetails',
  shops: 'shopListAction',
  transportation: 'transportationAction',
  home: 'homeAction hasHomeFailed currentTab isHomeScreen statusScroll navigateFromDeeplink',
  itinerary: 'change_location',
  wallet: 'benefits benefitsDisclaimer learnMoreRewardsDetails tierDetails',
};

// An open invitation keeps five fields of `shareWith`, since the next guest may still follow the
// link. Once it is finished, that whole slice has to be cleared.
it.each([
  ['is finished', '', ''],
  [
    'is still open',
    'https://links.example/sharewith',
    'dynamicLink validationLink shareWithLinkingState shareWithErrorState isFromTNCError',
  ],
])(
  "leaves a visitor's store, whatever each field held, when the invitation %s",
  (_name, dynamicLink, kept) => {
    // A fresh store supplies the names of all slices and fields as well as the values expected
    // after clearing. The copy below holds the text 'used' in each field whatever its type, so a
    // field that the sign-out passes over is easy to spot.
    const visitor = createAppStore().getState();
    const used = Object.fromEntries(
      Object.entries(visitor).map(([slice, fields]) => [
        slice,
        Object.fromEntries(Object.keys(fields).map((name) => [name, 'used'])),
      ]),
    );
    // The link decides which case is tested, so it must not keep the marker, which would itself
    // look like an open link.
    used.shareWith.dynamicLink = dynamicLink;
    const store = createAppStore(used);
    store.dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });

    // These fields have a different empty value after a sign-out than in a fresh store.
    const expected: Record<string, Record<string, unknown>> = {
      ...structuredClone(visitor),
      auth: { ...visitor.auth, login: { userName: '', status: false } },
      digitalKey: { ...visitor.digitalKey, listDigitalKey: null },
      itinerary: { ...visitor.itinerary, content_waitList: null },
      offers: { ...visitor.offers, lastActiveOffersTab: undefined, leaderboardData: null },
    };
    // Starts from the cleared values and puts the used ones back for the listed names, so
    // `faq.faq` is expected to be 'used' again. Names are matched as words, which lets a list run
    // over several lines. An empty list matches nothing and gives null, hence the fallback to an
    // empty array.
    for (const [slice, names] of Object.entries({ ...NOT_THE_GUESTS, shareWith: kept }))
      for (const name of names.match(/\w+/g) ?? []) expected[slice][name] = used[slice][name];
    // Compares the whole state, not a part of it. `toEqual` treats an undefined field like a
    // missing one, so `lastActiveOffersTab` may be either.
    expect(store.getState()).toEqual(expected);
  },
);
