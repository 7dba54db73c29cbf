/*
 * Runs `BaseService` with `AuthService` and the session code behind it against a sandbox that
 * answers in place of the global `fetch`. Before a test, `beforeEach` builds a store with a
 * signed-in guest, lets the sandbox's identity provider issue credentials for the phone's secure
 * store, and then clears the sandbox. A test scripts unusual answers with `turn`, sends its
 * requests, and reads with `received` what arrived at a path. The script has to come before the
 * request, and a reset has to follow setup traffic that would spoil a count. The sign-in lives in
 * two places, the app's store and the secure store, and many tests depend on the two disagreeing.
 */
import { credentials } from '../../platform/credentials';
import { fetchFrom } from '../../sandbox/fetchFrom.ts';
import { createSandbox, json } from '../../sandbox/frame';
import { resort } from '../../sandbox/resort.ts';
import { identityRoutes } from '../../sandbox/routes/identity';
import { logRoutes } from '../../sandbox/routes/log';
import { AppConstants } from '../app/constants/AppConstants';
import { getValueDB, PREF_KEYS } from '../app/preferences/PrefManager';
import { featureFlags } from '../app/store/commonActions';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { received, turn } from '../testing/actions';
import { BaseService } from './BaseService';
import { doLogout, renewCredentials } from './session';

// Jest hoists this call above the imports, so the code under test and this file share the same
// replaced credential store.
jest.mock('../../platform/credentials');

const answer = () => json({ fine: true });
/**
 * The catch-all routes give a plain success for the four methods, so a test scripts an answer only
 * where it needs a different one.
 */
const sandbox = createSandbox({
  ...identityRoutes,
  ...logRoutes,
  ...Object.fromEntries(['GET', 'POST', 'PUT', 'DELETE'].map((method) => [`${method} /*`, answer])),
});
/**
 * Shadows the global `fetch` in this file, so the setup helpers reach the sandbox directly,
 * whatever a test has put in place of the global one.
 */
const fetch = fetchFrom(sandbox);

const gateway = AppConstants.BASE_AZURE_SOLMERE_API_URL;
const identity = AppConstants.BASE_AUTH_URL;
/**
 * The token differs from the one `holdCredentials` keeps. A request takes its header from the
 * app's store and asks the secure store just whether the sign-in is still valid, so a test can
 * tell which token was used.
 */
const jane = { status: true, playerId: '70000001', token_type: 'Bearer', access_token: 'janes-access-token' };
const guestResponse = { token_type: 'Bearer', access_token: 'everyones-token' };

/**
 * With `login: {}` nobody is signed in, because there is no `playerId`, and requests fall back on
 * `guestResponse`. A second call within a test replaces the store, which is how another guest
 * takes over while a request is under way.
 */
function start({ login = jane, endPoints = {} }: { login?: object; endPoints?: object } = {}) {
  init(() =>
    createAppStore({
      auth: { login: { status: false, ...login } },
      common: { guestResponse, selectedSettingsAction: { siteCode: 'SVR', endPoints } },
    }),
  );
}

/** What the phone's secure store holds of the sign-in; `life` in seconds. */
async function holdCredentials(life: number) {
  const body = new URLSearchParams({ email: 'jane.doe@example.com' }).toString();
  const query = 'redirect_uri=http://app&scope=openid+offline_access&client_id=app&code_challenge=';
  // PKCE ties the `code_verifier` of the token request below to this challenge, so the two values
  // have to be changed together.
  const challenge = 'ungWv48Bz-pBQUDeXa4iI7ADYaOWF3qctBD_YfIAFa0';
  const page = await fetch(`${identity}/authorize?${query}${challenge}`, { method: 'POST', body });
  const code = new URL(page.headers.get('location') ?? '').searchParams.get('code') ?? '';
  const form = { grant_type: 'authorization_code', code, client_id: 'app', redirect_uri: 'http://app' };
  const tokens = await fetch(`${identity}/oauth/token`, {
    method: 'POST',
    body: new URLSearchParams({ ...form, code_verifier: 'abc' }).toString(),
  });
  const { access_token, refresh_token } = await tokens.json();
  // Whole seconds since the epoch. A `life` of -1 gives a moment that has already passed, so the
  // next request has to renew first; 3600 leaves an hour.
  const expiresAt = Math.floor(Date.now() / 1000) + life;
  const kept = { accessToken: access_token, refreshToken: refresh_token, tokenType: 'Bearer', expiresAt };
  await credentials.set('identity', JSON.stringify(kept));
  return access_token as string;
}

/** The provider keeps the sign-in. */
async function resetSandbox() {
  // The refresh tokens are taken out before the reset and put back after it. Otherwise the
  // provider would not know the token the phone holds, and renewals would be refused.
  const { refreshTokens } = resort;
  await fetch('http://localhost/sandbox/reset', { method: 'POST' });
  Object.assign(resort, { refreshTokens });
}

let fresh: string;
beforeEach(async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  jest.spyOn(console, 'log').mockImplementation();
  start();
  fresh = await holdCredentials(3600);
  // Comes after `holdCredentials`, so that its own token request is not counted by tests that
  // expect exactly one renewal.
  await resetSandbox();
});
// Restores the clock even when a test fails before its own `useRealTimers`, so later tests do not
// wait on a stopped one.
afterEach(() => jest.useRealTimers());

const { AZURE_SUBSCRIPTION_KEY: KEY, AZURE_SUBSCRIPTION_KEY_PROMO: PROMOTIONS_KEY } = AppConstants;
const own = 'Bearer janes-access-token';
const everyones = 'Bearer everyones-token';
const callers = 'Bearer callers-token';
const moved = { login: jane, endPoints: { azure: 'http://other' } };

// Each row gives the address, the state, and the key and authorization that must arrive. `callers`
// is expected where the app has no token to offer: the caller's header is then left as it was. The
// foreign host and the `-test` neighbour show that containing the gateway's address, or merely
// beginning with the same letters, earns no key.
it.each([
  ['the gateway its key and the guest’s own token', gateway, { login: jane }, KEY, own],
  ['the gateway the token for everyone', gateway, { login: {} }, KEY, everyones],
  [
    'the promotions their own key',
    AppConstants.BASE_EVERI_PROMO_API_URL,
    { login: jane },
    PROMOTIONS_KEY,
    own,
  ],
  ['any other service no key', 'http://localhost:8100/integration', { login: jane }, undefined, own],
  ['the identity provider the guest’s own token', identity, { login: jane }, undefined, own],
  ['the identity provider no token for everyone', identity, { login: {} }, undefined, callers],
  [
    'a foreign host no key, whatever its path says',
    `http://other/${gateway}`,
    { login: jane },
    undefined,
    own,
  ],
  ['a neighbour of the gateway no key', `${gateway}-test`, { login: jane }, undefined, own],
  ['a gateway no key that the settings replace', gateway, moved, undefined, own],
])('gives %s', async (_case, base, state, key, authorization) => {
  start(state);
  const headers = { Authorization: callers, 'x-device-id': 'own' };
  // The query mixes raw characters with an escape that is already there. It must arrive as
  // `O'Neill &`, so encoding may not turn `%26` into `%2526`.
  await BaseService.doPut(`${base}/some?name=O'Neill %26`, { a: 1 }, headers, 'test', 'id-1');
  const [request] = await received(`${new URL(base).pathname}/some`);
  expect(request).toMatchObject({ method: 'PUT', query: { name: "O'Neill &" }, body: '{"a":1}' });
  expect(request.headers).toMatchObject({
    authorization,
    'content-type': 'application/json',
    accept: 'application/json',
    srcsystem: 'Solmere Mobile App',
    platform: 'ios',
    playerid: 'playerId' in state.login ? '70000001' : '',
    sitecode: 'SVR',
    transactionid: 'id-1',
    'x-device-id': 'own',
  });
  // Compared apart from the other headers because `toMatchObject` would fail on a missing header
  // that is expected to be undefined.
  expect(request.headers['ocp-apim-subscription-key']).toBe(key);
  // `requestHandler` changes headers while it works, but on an object of its own, so callers can
  // reuse theirs.
  expect(headers).toEqual({ Authorization: callers, 'x-device-id': 'own' });
});

// Without a message the whole failure becomes the text: `{ id: 7 }` is joined with the status and
// gives `{"id":7,"code":422}`. `hasServiceMessage` appears just for a message field in the
// service's body. The unreadable answer has an undefined `code`, which `toEqual` ignores.
it.each([
  [
    'its message',
    { status: 500, body: { message: 'Full', id: 7 } },
    { message: 'Full', code: 500, hasServiceMessage: true },
  ],
  ['its fields', { status: 422, body: { id: 7 } }, { message: '{"id":7,"code":422}', code: 422 }],
  ['a bare text', { status: 404, body: 'No stay' }, { message: 'No stay', code: 404 }],
  ['no JSON', { garbage: true }, { message: expect.stringContaining('JSON') }],
])('tells a failure by %s', async (_case, change, expected) => {
  await turn('GET /gateway', change);
  await expect(BaseService.doGet(`${gateway}/a`)).rejects.toEqual({ ...expected, isFromBaseService: true });
});

it('gives lists without their null items', async () => {
  // The null items of both lists go, also the nested one, but a null field such as `price` stays.
  const body = { offers: [null, { codes: ['a', null], price: null }] };
  await turn('GET /gateway', { status: 200, body });
  expect(await BaseService.doGet(`${gateway}/a`)).toEqual({ offers: [{ codes: ['a'], price: null }] });
});

it('fails when the route has no address', async () => {
  await expect(BaseService.doGet(undefined)).rejects.toMatchObject({ isFromBaseService: true });
  // Guards against the missing address being turned into the text "undefined" and sent.
  expect(await received('/undefined')).toEqual([]);
});

it.each([
  ['POST', 1, () => BaseService.doPost(`${gateway}/pay`, {})],
  ['PUT', 3, () => BaseService.doPut(`${gateway}/pay`, {})],
  ['GET', 3, () => BaseService.doGet(`${gateway}/pay`)],
])('sends a %s whose answer was lost %i time(s)', async (_method, times, send) => {
  // The request arrives and its answer is lost, so the sandbox's record counts the attempts. A
  // POST stops at one because the service may already have done the work.
  await turn('/gateway', { drop: 'answer' });
  // `nextTick` and `setImmediate` stay real so that pending I/O can proceed while the pauses
  // between attempts are skipped.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate'] });
  // The catch is attached before the clock moves; otherwise the rejection could count as
  // unhandled.
  const outcome = send().catch(() => 'failed');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await outcome).toBe('failed');
  jest.useRealTimers();
  expect(await received('/gateway')).toHaveLength(times);
});

describe('a token that serves no more', () => {
  const ask = () => Promise.all(['a', 'b', 'c'].map((name) => BaseService.doGet(`${gateway}/${name}`)));
  // Tokens in order of arrival. When three requests are refused first, `slice(3)` leaves the
  // repeats.
  const tokens = async () => (await received('/gateway')).map(({ headers }) => headers.authorization);

  it('is renewed once for all requests, before they are sent', async () => {
    await holdCredentials(-1);
    await resetSandbox();
    expect(await ask()).toHaveLength(3);
    expect(await received('/identity/oauth/token')).toHaveLength(1);
    const { access_token } = getStore().getState().auth.login;
    expect(await tokens()).toEqual(Array(3).fill(`Bearer ${access_token}`));
    const stored = JSON.parse(getValueDB(PREF_KEYS.LOGIN_INFO) || '{}');
    expect(stored).toMatchObject({ access_token, playerId: '70000001' });
    expect(stored.refresh_token).toContain(AppConstants.CRYPTO.SEPARATOR);
  });

  it('is sent no more once the phone holds the new one', async () => {
    await holdCredentials(-1);
    const expired = await credentials.get('identity');
    const first = BaseService.doGet(`${gateway}/a`);
    // Waits for the moment when the secure store has the new token but the first request may still
    // be finishing its renewal. The credentials already look valid then, so it is the `isRenewing`
    // check that keeps the second request from leaving with the old token.
    while ((await credentials.get('identity')) === expired) await new Promise(setImmediate);
    await Promise.all([first, BaseService.doGet(`${gateway}/b`)]);
    const { access_token } = getStore().getState().auth.login;
    expect(await tokens()).toEqual(Array(2).fill(`Bearer ${access_token}`));
  });

  it('is replaced when services refuse it, though the phone thinks it good', async () => {
    // Both stores must hold the same token here. `getValidCredentials` renews a token that is
    // still valid only if it equals the refused one; with a different token it would hand back
    // what it holds.
    start({ login: { ...jane, access_token: fresh } });
    await turn('GET /gateway', { status: 401, times: 3 });
    expect(await ask()).toHaveLength(3);
    const { access_token } = getStore().getState().auth.login;
    expect(access_token).not.toBe(fresh);
    expect((await tokens()).slice(3)).toEqual(Array(3).fill(`Bearer ${access_token}`));
    expect(await received('/identity/oauth/token')).toHaveLength(1);
  });

  it('sends nothing again in the name of the next guest', async () => {
    await turn('POST /gateway', { status: 401, delay: 30, times: 1 });
    const outcome = BaseService.doPost(`${gateway}/pay`, {}).catch(() => 'failed');
    await received();
    // The guest changes before the delayed 401 arrives. `checkSender` then finds 70000002 where
    // the call was made for 70000001 and rejects instead of repeating the payment.
    start({ login: { ...jane, playerId: '70000002' } });
    expect(await outcome).toBe('failed');
    expect(await tokens()).toHaveLength(1);
  });

  describe.each([
    ['before a request', () => BaseService.doGet(`${gateway}/a`).catch(() => null)],
    ['for a web page', renewCredentials],
  ])('renewed %s', (_road, renew) => {
    it.each([
      ['keeps the guest when the connection drops', { drop: 'request' }, true],
      ['keeps the guest when the provider is down', { status: 503 }, true],
      ['signs the guest out when the provider refuses', { status: 403 }, false],
    ])('%s', async (_case, change, isKept) => {
      await holdCredentials(-1);
      // The fault lasts for one request, so a guest who was kept can renew at the second try. A
      // lost connection or a 503 says nothing about the sign-in; a 403 ends it.
      await turn('POST /identity/oauth/token', { ...change, times: 1 });
      expect(await renew()).toBeNull();
      expect(getStore().getState().auth.login.playerId).toBe(isKept ? jane.playerId : undefined);
      if (isKept) expect(await renew()).not.toBeNull();
    });
  });

  it.each([
    ['renewed', { delay: 30 }],
    ['refused', { delay: 30, status: 403 }],
  ])('leaves no trace when it is %s after the guest has signed out', async (_outcome, change) => {
    await holdCredentials(-1);
    await turn('POST /identity/oauth/token', change);
    const outcome = ask().catch(({ message }) => message);
    // After 10 ms the renewal is under way but, delayed by 30 ms, not yet answered, so the
    // sign-out falls in between.
    await new Promise((resolve) => setTimeout(resolve, 10));
    await doLogout('', 'Logout');
    const john = { status: true, playerId: '70000002' };
    getStore().dispatch({ type: AppConstants.REDUX_ACTION_TYPES.UPDATE_LOGIN_STATUS, payload: john });
    expect(await outcome).toEqual(expect.any(String));
    // Whoever signs in next is not signed out by the old guest's failed renewal either.
    expect(getStore().getState().auth.login).toEqual(john);
    expect(getValueDB(PREF_KEYS.LOGIN_INFO)).toBe(false);
    expect(await credentials.get('identity')).toBeNull();
  });

  it('fails the request at the third refusal, and the next request starts anew', async () => {
    // The first call uses up three refusals and fails. The second meets the remaining two and
    // succeeds at its third attempt, which shows that refusals are counted per call.
    await turn('GET /gateway', { status: 401, times: 5 });
    await expect(BaseService.doGet(`${gateway}/a`)).rejects.toMatchObject({
      message: 'Unauthorized: Exceeded maximum retry attempts',
    });
    await expect(BaseService.doGet(`${gateway}/a`)).resolves.toEqual({ fine: true });
  });

  it('signs the guest out when it cannot be renewed', async () => {
    await credentials.remove('identity');
    await expect(BaseService.doGet(`${gateway}/a`)).rejects.toMatchObject({ isFromBaseService: true });
    expect(getStore().getState().auth.login.playerId).toBeUndefined();
  });

  it('is replaced once for a guest who is not signed in', async () => {
    start({ login: {} });
    await turn('GET /gateway', { status: 401, times: 3 });
    expect(await ask()).toHaveLength(3);
    expect((await tokens()).slice(3)).not.toContain(everyones);
    expect(await received('/identity/oauth/token')).toHaveLength(1);
    // The renewed token for everyone must not end up in the login, which belongs to a signed-in
    // guest.
    expect(getStore().getState().auth.login.access_token).toBeUndefined();
  });

  it('is not replaced again for a guest whose refusal comes late', async () => {
    start({ login: {} });
    await turn('GET /gateway/c', { status: 401, delay: 100, times: 1 });
    await turn('GET /gateway/a', { status: 401, times: 1 });
    expect(await ask()).toHaveLength(3);
    // Three requests plus the repeats of `a` and `c`. The refusal of `c` comes after `a` has had
    // the token replaced, so `c` is repeated with the new token and causes no second renewal.
    expect(await received('/gateway')).toHaveLength(5);
    expect(await received('/identity/oauth/token')).toHaveLength(1);
  });
});

it('signs out and fails when a foreign gateway knows no such subscription', async () => {
  start({ endPoints: { azure: 'http://localhost:8100/other' } });
  await turn('PUT /other', {
    status: 401,
    body: { message: 'Access denied due to invalid subscription key' },
  });
  // This 401 is about the key, not the token, so the call is not repeated and the service's own
  // message reaches the caller.
  await expect(BaseService.doPut('http://localhost:8100/other/a', {})).rejects.toMatchObject({
    message: 'Access denied due to invalid subscription key',
    code: 401,
  });
  expect(getStore().getState().auth.login.playerId).toBeUndefined();
  expect(getStore().getState().common.selectedSettingsAction?.endPoints).toBeNull();
});

it('tells nothing of an answer that it cannot read', async () => {
  // JSON parsers may quote the text they fail on, so their message must not be passed on as it is.
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async () => new Response('secret-cookie'));
  const message = expect.not.stringContaining('secret');
  await expect(BaseService.doGet(`${gateway}/a`)).rejects.toMatchObject({ message });
});

it.each([
  ['a success', {}],
  ['a failure', { status: 500, body: { message: 'No', sessionKey: 'secret-session' } }],
  ['an unreadable answer', { garbage: true }],
])('shows no secret in the log of %s', async (_case, change) => {
  getStore().dispatch(featureFlags({ debugMode: true }));
  await turn('POST /gateway', change);
  // Secrets sit at the top level, in a nested list and in the address; the failure case adds one
  // in the answer.
  const body = {
    sessionKey: 'secret-session',
    paymentKey: 'secret-payment',
    cardName: 'secret-name',
    rawString: 'secret-raw',
    guests: [{ refresh_token: 'secret-refresh' }],
  };
  await BaseService.doPost(`${gateway}/pay?email=secret-mail`, body, {}, 'pay').catch(() => {});
  const logged = await received('/log');
  // One record for the request and one for its outcome, be it a response or an error.
  expect(logged).toHaveLength(2);
  for (const record of logged) {
    expect(record.body).not.toMatch(/secret-|janes-access-token/);
    expect(record.body).not.toContain(KEY);
  }
});
