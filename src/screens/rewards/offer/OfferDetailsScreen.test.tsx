/*
 * Tests the offer page together with the store, the navigation and the redeem request. Each test
 * opens the page with one offer, presses its buttons and then checks the routes, the requests sent
 * and the analytics events. Several tests hold the encryption answer back, to see what happens
 * while it is on its way.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { updateEncryptionPromoCode } from '../../../actions/accountSettings';
import { AppConstants } from '../../../app/constants/AppConstants';
import type { PlayerOffer } from '../../../app/records/offers';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { turn, turnBack } from '../../../testing/actions';
import {
  alerts,
  arrivedAt,
  events,
  holdBack,
  isCovered,
  press,
  pressBackKey,
  sent,
  startCheckin,
} from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { navigateToPage, navigationRef } from '../../../utils/navigation';
import { OfferDetailsScreen } from './OfferDetailsScreen';

const REDEEM = 'offer_detail_redeem_btn';
/**
 * The first of the two codes has 15 characters, so the page's cut to 13 shows in the expected text
 * as WINTERSTAY203, while the request carries the full code.
 */
const offer: PlayerOffer = {
  offerCode: 'WINTERSTAY2030X,OTHER',
  offerDisplayName: 'Two Nights',
  offerDescription: 'Stay two nights.',
  offerBusinessSegment: 'HOT',
  rateCode: 'R20',
};
/**
 * Has the segment that brings up the redeem button but no codes, name or description, so the
 * fallbacks for missing fields get used.
 */
const bare = { offerBusinessSegment: 'HOT' };

/**
 * The encryption answer in the store, which should be null again once a redemption has used it.
 */
const held = () => getStore().getState().auth.encryptionsPromoCode;
const open = (item: PlayerOffer) =>
  showScreens({ offer_details: OfferDetailsScreen }, ['offer_details', { extra: { item } }]);

beforeEach(() => startCheckin());

// The number is the index of the property in appSettingsDefaults. Only the first property shows
// the code and sends "offer="; a missing code or rate leaves its parameter empty but present.
it.each([
  [
    'the first property',
    0,
    offer,
    'Stay two nights. WINTERSTAY203',
    'solmereid=70000001&offer=WINTERSTAY2030X&promo=R20',
  ],
  ['the second property', 1, offer, 'Stay two nights.', 'solmereid=70000001&promo=R20'],
  ['an offer without codes', 0, bare, '', 'solmereid=70000001&offer=&promo='],
])('redeems once for two taps: %s', async (_name, position, item, description, rawString) => {
  const settings = appSettingsDefaults[position];
  await startCheckin({ common: { selectedSettingsAction: settings } });
  await open(item);
  expect(screen.getByTestId('offer_detail_promoinfo')).toHaveTextContent(description);
  // Keeps the first request open, so that the second press falls into the time when a double tap
  // could send another.
  const release = holdBack('/encrypt');
  await press(REDEEM);
  await press(REDEEM);
  release();

  const landingPage = settings.endPoints?.shr?.replace('/index.aspx?', '/landing.aspx?');
  // The expected key is the raw string in hexadecimal, so "so" at its start becomes 736f. The URL
  // therefore shows exactly which string was sent.
  const targetUrl = `${landingPage}&paramkey=${Buffer.from(rawString).toString('hex')}`;
  expect(await arrivedAt('web_view')).toMatchObject({
    extra: { headerTitle: 'REDEEM OFFER', targetUrl, isEncryptCookie: true },
  });
  // One entry means that the second tap sent nothing.
  expect(await sent('/encrypt')).toEqual([{ rawString }]);
  expect(held()).toBeNull();
  // The event must carry the landing page without the paramkey, since the full URL is enough to
  // redeem the offer.
  expect(events('sma_action_coralcard_promotions_redeem')).toMatchObject([{ action_link_id: landingPage }]);
});

it('tells a failure without taking an older answer for its own, and can try again', async () => {
  // Puts an earlier answer in the store. If the thunk did not clear it before asking, the failed
  // request would seem to have succeeded with "older".
  getStore().dispatch(updateEncryptionPromoCode({ encryptedString: 'older' }));
  await turn('POST /gateway/encryption', { status: 500 });
  await open(offer);
  await press(REDEEM);
  await waitFor(() => expect(alerts()).toEqual([[AppConstants.ERROR_REQUEST_MESSAGE, 'OK']]));
  await turnBack();
  expect(openRoutes()).toEqual(['drawerNav', 'offer_details']);
  // The same button has to work again, so a failure must not leave the task blocked.
  await press(REDEEM);
  await arrivedAt('web_view');
});

it('opens nothing with an answer that comes on the page of another offer', async () => {
  await open(offer);
  const release = holdBack('/encrypt');
  await press(REDEEM);
  await pressBackKey();
  // Opens the same route name with another offer, so comparing names alone could not tell this
  // page from the one that asked.
  await act(() => navigateToPage(navigationRef, 'offer_details', { item: bare }));
  release();
  // Waits until the cover is gone and the answer is cleared; only then does an unchanged list of
  // routes prove that nothing was opened.
  await waitFor(() => expect([isCovered(), held()]).toEqual([false, null]));
  expect(openRoutes()).toEqual(['drawerNav', 'offer_details']);
});

it('asks for nothing while nobody is signed in', async () => {
  getStore().dispatch({ type: 'UPDATE_LOGIN_STATUS', payload: { status: false } });
  await open(offer);
  await press(REDEEM);
  // The button is there even so; it is the thunk that returns null before any request.
  expect(await sent('/encrypt')).toEqual([]);
});

it('has no button for another kind of offer, and no link for terms that are no address', async () => {
  // The segment is compared with its case, so "hot" does not count as "HOT".
  await open({ ...offer, offerBusinessSegment: 'hot', promoTermsURL: 'none' });
  expect(screen.queryByTestId(REDEEM)).toBeNull();
  expect(screen.queryByTestId('offer_detail_openurl_btn')).toBeNull();
});

it('opens the terms', async () => {
  const targetUrl = 'https://example.com/terms';
  await open({ ...offer, promoTermsURL: targetUrl });
  await press('offer_detail_openurl_btn');
  expect(await arrivedAt('web_view')).toMatchObject({
    extra: { targetUrl, headerTitle: 'TERMS AND CONDITIONS' },
  });
  // The terms event carries the whole offerCode with both codes, not only the first one.
  expect(events('sma_action_coralcard_promotions_terms')).toMatchObject([
    { action_link_id: offer.offerCode },
  ]);
});

// Offers may have the picture under either spelling of the field, and both must lead to the same
// fallback when loading fails.
it.each(['promoPanelURL', 'PromoPanelURL'])(
  "shows the property's picture in place of a %s that fails",
  async (field) => {
    await open({ ...offer, [field]: 'https://example.com/offer.jpg' });
    await fireEvent(screen.getByLabelText('offerImage'), 'error', { nativeEvent: {} });
    expect(screen.queryByLabelText('offerImage')).toBeNull();
    expect(screen.getByLabelText('defaultImage')).toBeTruthy();
  },
);
