/*
 * Runs the account settings actions against a test server and checks what they leave in the store.
 * The table given to testActions covers the plain requests by route, stored field and failure
 * value. The tests after it cover what such a row cannot express: content pages, refusals sent as
 * successes, the failure dialog and a round trip of the preferences. They sign in first, and some
 * then use turn to change what a route answers before they dispatch.
 */
import { showAlert } from '../../platform/alert';
import { entry } from '../../sandbox/content/entries.ts';
import { AppConstants } from '../app/constants/AppConstants';
import { updateSelectedSettings } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { selectTermsOfUse } from '../config/selectors';
import { startSignedIn, testActions, turn } from '../testing/actions';
import { contentPages } from '../testing/contentPages';
import {
  fetchAddressSuggestion,
  fetchEncryption,
  fetchMarketingPreferences,
  fetchTermsOfUse,
  requestDeleteAccount,
  updateMarketingPreferences,
  updatePasswordAction,
} from './accountSettings';

// Jest hoists this call above the imports, so the actions get the mock as well. The encryption
// test reads the title and the buttons from its last call.
jest.mock('../../platform/alert', () => ({ showAlert: jest.fn() }));

const address = {
  address1: '1 Main Street',
  address2: '',
  city: 'Springfield',
  postalCode: '89000',
  countryCode: 'US',
};
const message = AppConstants.ERROR_REQUEST_MESSAGE;

testActions([
  {
    name: 'fetchAddressSuggestion',
    action: () => fetchAddressSuggestion('', address),
    route: 'POST /gateway/accounts/v3.1/address',
    answered: ['auth.addressSuggestions'],
    stored: { auth: { addressSuggestions: { address: { addrLine1: '1 Main St' } } } },
    failed: ['auth.addressSuggestions'],
    storedOnFailure: { auth: { addressSuggestions: { error: { message } } } },
  },
  {
    name: 'updatePasswordAction',
    // The failure object itself is stored, so its own text is expected here and not the general
    // message.
    action: () => updatePasswordAction('', 'long enough'),
    route: 'POST /gateway/accounts/v2.1/users/update',
    answered: ['auth.updatePasswordStatus'],
    failed: ['auth.updatePasswordStatus'],
    storedOnFailure: { auth: { updatePasswordStatus: { message: 'Out of order' } } },
  },
  {
    name: 'requestDeleteAccount',
    // This failure is not a refusal, so null is stored: the account may or may not be deleted.
    action: () => requestDeleteAccount('70000001', ''),
    route: 'PUT /gateway/accounts/v2.1/users/70000001/delete',
    answered: ['auth.deleteAccountData'],
    failed: ['auth.deleteAccountData'],
    storedOnFailure: { auth: { deleteAccountData: null } },
  },
  {
    name: 'fetchEncryption',
    overlay: false,
    // With isPromoCode false the answer goes to encryptedCookie, the promo code field stays null
    // and no overlay is shown. A failure only opens a dialog, hence the empty `failed` list.
    action: () => fetchEncryption('a=1&b=2', '', false),
    route: 'POST /gateway/encryption',
    answered: ['auth.encryptedCookie'],
    stored: { auth: { encryptedCookie: { encryptedString: '613d3126623d32' }, encryptionsPromoCode: null } },
    failed: [],
  },
]);

describe('the terms of use', () => {
  const read = () => getStore().dispatch(fetchTermsOfUse());
  const shown = () => selectTermsOfUse(getStore().getState());

  it('are a page of their own', async () => {
    startSignedIn();
    // The text arrives with its tags escaped, and the guest must get real markup back.
    const data = { response: { value: '&lt;b&gt;Be kind&lt;/b&gt;' } };
    contentPages([], [entry('SmJsonType', 'Terms and Conditions', { data })]);
    await read();
    expect(shown()).toContain('<b>Be kind</b>');
  });

  it('are those of the property where the guest is', async () => {
    startSignedIn();
    await read();
    expect(shown()).toContain('between you and Solmere Velmora');
    // Terms belong to the property they were read for. After the switch the selector has to give
    // null until the next read, or the guest would see the other property's text.
    getStore().dispatch(updateSelectedSettings({ siteCode: 'MCR' }));
    expect(shown()).toBeNull();
    await read();
    expect(shown()).toContain('between you and Marivel Castamer');
  });

  it('are not known when they cannot be read', async () => {
    startSignedIn();
    await turn('POST /content-system', { status: 500 });
    await read();
    expect(shown()).toBeNull();
  });
});

it('never takes a refused password for a new one', async () => {
  startSignedIn();
  // All three refusals come with HTTP 200, so only the body gives them away, in either letter
  // case. The first two have no message and get the general one, while "Too short" is kept.
  for (const body of [{ status: 'error' }, { status: 'ERROR' }, { status: 'error', message: 'Too short' }]) {
    await turn('POST /gateway/accounts/v2.1/users/update', { status: 200, body, times: 1 });
    await getStore().dispatch(updatePasswordAction('', 'x'));
    const { updatePasswordStatus } = getStore().getState().auth;
    expect(updatePasswordStatus?.message).toBe(body.message ?? message);
  }
});

it('tells the web page that waits for an encrypted text when there is none', async () => {
  startSignedIn();
  // Without an encryptedString the action's onAnswer throws, which leads to the failure dialog
  // although the request itself succeeded.
  await turn('POST /gateway/encryption', { status: 200, body: { status: 'error' } });
  const onDismiss = jest.fn();
  await getStore().dispatch(fetchEncryption('a=1', '', true, onDismiss));
  const [title, , buttons] = jest.mocked(showAlert).mock.lastCall ?? [];
  buttons?.[0].onPress?.();
  expect(title).toBe(message);
  expect(onDismiss).toHaveBeenCalled();
  expect(getStore().getState().auth.encryptionsPromoCode).toBeNull();
});

it('keeps what the guest wants to hear about', async () => {
  startSignedIn();
  const held = await fetchMarketingPreferences('70000001', '');
  // Flipping each value makes the written list differ from the one held, so the second read proves
  // that the change arrived.
  const chosen = held.Preferences.map((one) => ({ ...one, PrefValue: !one.PrefValue }));
  await updateMarketingPreferences('70000001', '', held, chosen);
  expect(await fetchMarketingPreferences('70000001', '')).toEqual({ ...held, Preferences: chosen });
});
