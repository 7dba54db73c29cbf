import * as alerts from '../../platform/alert';
import { credentials } from '../../platform/credentials';
import { openSignInPage } from '../../platform/signInPage';
import { fetchFrom } from '../../sandbox/fetchFrom.ts';
import { createSandbox } from '../../sandbox/frame';
import { resort } from '../../sandbox/resort';
import { routes } from '../../sandbox/routes';
import { AppConstants } from '../app/constants/AppConstants';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { received, turn } from '../testing/actions';
import { AuthService } from './AuthService';
import { renewCredentials } from './session';

jest.mock('expo-crypto', () => {
  const { createHash, webcrypto } = require('node:crypto');
  return {
    ...jest.requireActual('expo-crypto'),
    getRandomValues: (bytes: Uint8Array) => webcrypto.getRandomValues(bytes),
    digestStringAsync: async (_algorithm: string, text: string) =>
      createHash('sha256').update(text).digest('base64'),
  };
});
jest.mock('../../platform/signInPage', () => ({
  returnAddress: () => 'com.solmere.mobileapp://signed-in',
  openSignInPage: jest.fn(),
}));
jest.mock('../../platform/credentials');

const sandbox = createSandbox(routes);
const fetch = fetchFrom(sandbox);

/** The guest fills in the provider's page and is sent back to the app. */
const signInAs = (email: string) =>
  jest.mocked(openSignInPage).mockImplementation(async (address) => {
    const body = new URLSearchParams({ email, password: 'x' });
    const answer = await fetch(await address, { method: 'POST', body: body.toString() });
    return answer.headers.get('location');
  });

const settings = {
  siteCode: 'MCR',
  locationName: 'Marivel',
  auth0Scope: {
    authenticationScope: 'openid profile offline_access',
    changeEmailScope: 'openid change:email',
  },
};

beforeEach(async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetch);
  jest.spyOn(console, 'log').mockImplementation();
  await fetch('http://localhost/sandbox/reset', { method: 'POST' });
  await credentials.remove('identity');
  signInAs('jane.doe@example.com');
  init(() =>
    createAppStore({
      common: { selectedSettingsAction: settings },
      auth: { login: { status: true, playerId: '70000001' } },
    }),
  );
});
afterEach(() => jest.useRealTimers());

const signIn = async () => {
  const signedIn = await AuthService.login();
  await AuthService.storeCredentials(signedIn);
  return signedIn;
};

it('signs a guest in on the provider’s page, and tells who it is', async () => {
  const signedIn = await AuthService.login({ screenName: 'HOME_SCREEN' });
  expect(signedIn).toMatchObject({ tokenType: 'Bearer', scope: settings.auth0Scope.authenticationScope });
  expect(signedIn.expiresAt).toBeGreaterThan(Date.now() / 1000);
  expect(await AuthService.getUserInfo(signedIn.accessToken)).toMatchObject({
    firstName: 'Jane',
    playerId: '70000001',
  });
  expect(await AuthService.hasValidCredentials()).toBe(false);
  await AuthService.storeCredentials(signedIn);
  expect(await AuthService.hasValidCredentials()).toBe(true);
  const [{ query }] = await received('/identity/authorize');
  expect(query).toMatchObject({ prompt: 'login', 'ext-sitecode': 'mcr', code_challenge_method: 'S256' });
});

it.each<[string, () => Promise<string | null>]>([
  ['closes the page', async () => null],
  [
    'presses Cancel',
    async () => {
      const [address] = jest.mocked(openSignInPage).mock.lastCall as [Promise<string>];
      const page = await (await fetch(await address)).text();
      return /class="cancel" href="([^"]+)"/.exec(page)?.[1].replaceAll('&#38;', '&') ?? null;
    },
  ],
])('reports nothing when the guest %s', async (_case, leave) => {
  const alert = jest.spyOn(alerts, 'showAlert').mockClear().mockImplementation();
  jest.mocked(openSignInPage).mockImplementation(leave);
  await expect(AuthService.login()).rejects.toThrow('The user cancelled the Web Auth operation.');
  expect(await AuthService.signup()).toBeNull();
  await AuthService.changeEmail();
  expect(await received('/log')).toEqual([]);
  expect(alert).not.toHaveBeenCalled();
});

it.each([
  ['a new account', AuthService.signup],
  ['a new e-mail address', () => AuthService.changeEmail()],
])("tells of a page for %s that does not open, as behind a hotel's Wi-Fi login", async (_name, open) => {
  const alert = jest.spyOn(alerts, 'showAlert').mockClear().mockImplementation();
  jest.mocked(openSignInPage).mockRejectedValue(new Error('Failed on parsing'));
  await open();
  expect(alert).toHaveBeenCalledTimes(1);
});

it('knows a new guest again, however the e-mail address is written', async () => {
  signInAs('Alex@Example.com');
  const first = await AuthService.signup();
  const again = await AuthService.login();
  const [one, other] = [first, again].map((credentials) => credentials?.accessToken ?? '');
  expect(await AuthService.getUserInfo(one)).toEqual(await AuthService.getUserInfo(other));
  expect(resort.guests.at(-1)).toMatchObject({ email: 'alex@example.com', tier: 'Coral', tierPoints: 0 });
});

it.each<[string, string, () => Promise<unknown>, string]>([
  ['to sign in', 'jane.doe@example.com', () => AuthService.login(), 'Bearer'],
  ['to sign up', 'alex@example.com', () => AuthService.signup(), 'Bearer'],
  ['but not to change an address', 'jane.doe@example.com', () => AuthService.changeEmail(), 'failed'],
])('signs in on a page that the guest has left, which Android shows again: %s', async (...one) => {
  const [_name, email, open, result] = one;
  signInAs(email);
  const complete = jest.mocked(openSignInPage).getMockImplementation();
  let left = Promise.resolve('');
  jest.mocked(openSignInPage).mockImplementationOnce(async (address) => {
    left = address;
    return null;
  });
  await open().catch(() => {});
  jest.mocked(openSignInPage).mockImplementationOnce(async (address) => {
    expect(await address).not.toContain('screen_hint');
    return complete?.(left) ?? null;
  });
  expect(await AuthService.login().then(({ tokenType }) => tokenType, String)).toContain(result);
});

it('takes no code that belongs to another sign-in', async () => {
  jest.mocked(openSignInPage).mockResolvedValue('com.solmere.mobileapp://signed-in?code=1&state=foreign');
  await expect(AuthService.login()).rejects.toThrow('request verification failed');
  expect(await AuthService.hasValidCredentials()).toBe(false);
});

it('changes the e-mail address without a trace in the stored credentials', async () => {
  const onSuccess = jest.fn();
  await AuthService.changeEmail(onSuccess);
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect(await AuthService.hasValidCredentials()).toBe(false);
  const [{ query }] = await received('/identity/authorize');
  expect(query).not.toHaveProperty('audience');
  expect(query).not.toHaveProperty('prompt');
});

const refreshes = async () =>
  (await received('/identity/oauth/token')).filter(({ body }) => body.includes('grant_type=refresh_token'));

it('spends a refresh token once, however many ask for new credentials', async () => {
  const first = await signIn();
  jest.useFakeTimers({ now: Date.now() + 2 * 3600_000, doNotFake: ['setImmediate', 'nextTick'] });
  expect(await AuthService.hasValidCredentials()).toBe(false);
  const answers = await Promise.all([
    renewCredentials(),
    AuthService.getValidCredentials(),
    renewCredentials(),
  ]);
  jest.useRealTimers();
  expect(new Set(answers.map((one) => one?.refreshToken)).size).toBe(1);
  expect(answers[0]?.refreshToken).not.toBe(first.refreshToken);
  expect(await refreshes()).toHaveLength(1);
  expect(await AuthService.getValidCredentials()).toEqual(answers[0]);
});

it('keeps nothing of a renewal that ends after the sign-out', async () => {
  await signIn();
  turn('POST /identity/oauth/token', { delay: 20 });
  const renewal = renewCredentials();
  await new Promise((resolve) => setTimeout(resolve, 5));
  await AuthService.logout();
  expect(await renewal).toBeNull();
  expect(await credentials.get('identity')).toBeNull();
});

it('signs the guest out when the provider refuses the renewal, but not for want of a refresh token', async () => {
  expect(await renewCredentials()).toBeNull();
  expect(getStore().getState().auth.login.playerId).toBe('70000001');
  await signIn();
  await turn('POST /identity/oauth/token', { status: 403 });
  expect(await renewCredentials()).toBeNull();
  expect(getStore().getState().auth.login.playerId).toBeUndefined();
});

it('does not sign out the next guest when the renewal for the one before is refused', async () => {
  await signIn();
  await turn('POST /identity/oauth/token', { status: 403, delay: 20 });
  const renewal = renewCredentials();
  getStore().dispatch({
    type: AppConstants.REDUX_ACTION_TYPES.UPDATE_LOGIN_STATUS,
    payload: { status: true, playerId: '70000002' },
  });
  expect(await renewal).toBeNull();
  expect(getStore().getState().auth.login.playerId).toBe('70000002');
});
