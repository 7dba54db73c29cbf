/*
 * Exercises the guest token, the remote configuration and the pending invitation against a spied
 * `fetch`. Each test builds its own store, dispatches one action and checks the resulting state.
 * The configuration tests also control the saved load time or the clock, since these decide
 * whether the service is asked.
 */
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { remoteConfig } from '../services/remoteConfig';
import { fetchGuestToken, fetchRemoteConfigData, fetchShareWithFlags } from './common';

let network: jest.SpyInstance;
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  network = jest.spyOn(globalThis, 'fetch');
});

/**
 * Counts by the end of the address, so requests to other paths through the same spy do not matter.
 */
const requestsTo = (path: string) => network.mock.calls.filter(([url]) => String(url).endsWith(path));
/**
 * Lets work that is already queued run before the test ends.
 */
const settle = () => new Promise(setImmediate);

describe('guest token', () => {
  it('asks for a token and lets a waiting invitation go on', async () => {
    // The empty linking state matters: `fetchGuestToken` moves an invitation on only from there,
    // and only if it has a link.
    init(() => createAppStore({ shareWith: { dynamicLink: 'link', shareWithLinkingState: '' } }));
    network.mockResolvedValue(new Response('{"access_token":"abc","token_type":"Bearer"}'));
    await getStore().dispatch(fetchGuestToken(true));
    const [[, request]] = requestsTo('/identity/oauth/token');
    expect(request.body).toMatch(
      /^client_id=[^&]+&client_secret=[^&]+&audience=http%3A%2F%2F[^&]+&grant_type=client_credentials$/,
    );
    const { common, shareWith } = getStore().getState();
    expect(common).toMatchObject({ guestResponse: { access_token: 'abc' }, overlayCount: 0 });
    expect(shareWith.shareWithLinkingState).toBe('CHECK_FEATURE_ENABLED');
  });

  // Three ways to get no token: an error status, valid JSON without `access_token`, and a body
  // that is not JSON.
  it.each([
    ['a refusal', () => new Response('{"error":"access_denied"}', { status: 401 })],
    ['an answer without a token', () => new Response('{}')],
    ['a page', () => new Response('<html>')],
  ])('keeps the old token and the waiting invitation after %s', async (_name, answer) => {
    const guestResponse = { access_token: 'old' };
    const shareWith = { dynamicLink: 'link', shareWithLinkingState: '' };
    init(() => createAppStore({ common: { guestResponse }, shareWith }));
    // Makes a new `Response` for each call, because a body can be read only once.
    network.mockImplementation(async () => answer());
    await getStore().dispatch(fetchGuestToken(false));
    const state = getStore().getState();
    expect(state.common).toMatchObject({ guestResponse, error: expect.any(Error) });
    expect(state.shareWith).toMatchObject(shareWith);
  });
});

describe('remote configuration', () => {
  beforeEach(() => init(createAppStore));
  const flags = () => getStore().getState().common.featureFlags;

  // The limit of 300,000 ms is exclusive: an age of 300,000 asks again, 290,000 does not. A
  // negative age means a saved time one hour ahead and also asks. The last row has age 0, so only
  // `force` can cause its request.
  it.each([
    ['asks the service when the last load is five minutes old', 300_000, false, 1],
    ['uses the saved copy before that', 290_000, false, 0],
    ['asks when the clock has been set back since', -3_600_000, false, 1],
    ['asks at any time when forced', 0, true, 1],
  ])('%s', async (_name, age, force, requests) => {
    await setValueDB(PREF_KEYS.REMOTE_CONFIG_TIMESTAMP, Date.now() - age);
    // The flags are JSON text inside JSON, under a key that ends in the site code.
    network.mockImplementation(async () => new Response('{"app_feature_flags_SVR":"{\\"VYO\\":true}"}'));
    const done = getStore().dispatch(fetchRemoteConfigData(force));
    // Checked before `done` is awaited: the saved settings must be in place as soon as the
    // dispatch returns.
    expect(getStore().getState().common.selectedSettingsAction?.siteCode).toBe('SVR');
    await done;
    expect(requestsTo('/remote-config')).toHaveLength(requests);
    if (requests) expect(flags()).toEqual({ VYO: true });
    await settle();
  });

  it('goes on with the saved copy, and asks again next time, when the service fails', async () => {
    // A load time of 0 is far older than five minutes, so the service is asked without `force`.
    await setValueDB(PREF_KEYS.REMOTE_CONFIG_TIMESTAMP, 0);
    network.mockImplementation(async () => new Response('', { status: 500 }));
    await getStore().dispatch(fetchRemoteConfigData());
    expect(getStore().getState().common).toMatchObject({
      selectedSettingsAction: { siteCode: 'SVR' },
      overlayCount: 0,
    });
    // No load time has been recorded. `Number(false)` is 0, so the next call finds the settings
    // out of date and asks again.
    expect(getValueDB(PREF_KEYS.REMOTE_CONFIG_TIMESTAMP)).toBe(false);
  });

  it('takes what Firebase fetches after the guest has gone on', async () => {
    const values = { app_feature_flags_SVR: '{"faq":true}' };
    jest.spyOn(remoteConfig, 'getAll').mockReturnValue(values);
    // `setImmediate` stays real because `settle` waits on it.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
    // Firebase needs 30 seconds here, longer than the action waits.
    jest.spyOn(remoteConfig, 'fetch').mockReturnValue(new Promise((done) => setTimeout(done, 30_000)));
    const { dispatch, getState } = getStore();
    const gone = dispatch(fetchRemoteConfigData(true));
    // After 20 seconds the action has given up waiting and released the overlay, while the fetch
    // is still running.
    await jest.advanceTimersByTimeAsync(20_000);
    await gone;
    expect(getState().common.overlayCount).toBe(0);
    expect(flags()).not.toEqual({ faq: true });
    // Completes the 30 seconds. The load was not cancelled, so it still activates the values and
    // stores the flags.
    await jest.advanceTimersByTimeAsync(10_000);
    jest.useRealTimers();
    expect(flags()).toEqual({ faq: true });
    await settle();
  });
});

// A link leads to validation or to an error, depending on the flag. Without a link neither branch
// runs, so the linking state stays null even with sharing on.
it.each([
  ['link', true, { shareWithLinkingState: 'LINK_VALIDATION', shareWithErrorState: {} }],
  ['link', false, { shareWithLinkingState: 'ERROR', shareWithErrorState: 'FEATURE_NOT_ENABLED' }],
  [null, true, { shareWithLinkingState: null, shareWithErrorState: {} }],
])('with the invitation %p and sharing switched on: %p', (dynamicLink, isOn, expected) => {
  init(() => createAppStore({ common: { featureFlags: { shareWith: isOn } }, shareWith: { dynamicLink } }));
  getStore().dispatch(fetchShareWithFlags(true));
  expect(getStore().getState().shareWith).toMatchObject(expected);
});
