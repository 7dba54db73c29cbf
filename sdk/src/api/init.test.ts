/*
 * Runs `init` against a simulated phone and checks what it stores, what it sends and how it fails.
 * `startPhone` gives each test a new phone, whose `secrets` and `sent` show the effects and whose
 * `replies` can be replaced per operation. The last test covers the token storage functions that
 * `init` relies on.
 */
import { keyValueStore } from '../../../platform/keyValueStore';
import { keyToken, type Phone, startPhone } from '../testing/phone';
import { currentPortavoEnv } from './environments';
import { init } from './init';
import {
  ClearApiTokens,
  ClearPrimaryAuthTokens,
  HasApiToken,
  HasPrimaryAuthToken,
  SetApiKeyAndTokens,
} from './TokenStorage';

let phone: Phone;
beforeEach(() => {
  phone = startPhone();
});

// In the second row both the refresh token and the grant id are empty; the token message wins
// because `init` checks the tokens first.
it.each([
  [{ accessToken: undefined }, 'Token is invalid'],
  [{ refreshToken: '', accessGrantId: '' }, 'Token is invalid'],
  [{ accessGrantId: 42 as never }, 'Access grant id is invalid'],
])('refuses %j before it stores or sends anything', async (change, message) => {
  // The change is spread last, so it overrides the valid default from `keyToken`.
  await expect(init({ ...keyToken(), ...change })).rejects.toThrow(message);
  expect([phone.secrets.size, phone.sent.length]).toEqual([0, 0]);
});

// 'DEV' in capitals is not a known name and ends up as prod, just like a missing one.
it.each([
  ['dev', 'dev', '/access/graphql'],
  ['staging', 'staging', '/access/graphql'],
  ['DEV', 'prod', '/access/mobile/v3'],
  [undefined, 'prod', '/access/mobile/v3'],
])('takes the environment %s for %s', async (env, chosen, path) => {
  const { accessGrant } = await init({ ...keyToken(), env });
  expect(accessGrant).toMatchObject({ id: 'grant-500001', resources: [{ name: '1204' }] });
  // The choice must be both in memory and in the store.
  expect([currentPortavoEnv(), await keyValueStore.get('PORTAVO_ENVIRONMENT')]).toEqual([chosen, chosen]);
  // Two paths are expected because `init` sends two queries, one for the user and one for the
  // grant.
  expect(phone.sent.map(({ url }) => new URL(url).pathname)).toEqual([path, path]);
});

it.each([3600, '3600'])(
  'keeps the tokens in the secure store for nine tenths of %j seconds',
  async (expiresIn) => {
    // A fixed clock makes the expiry exact: nine tenths of 3600 seconds is 3240 seconds, or 54
    // minutes, so 10:00 becomes 10:54.
    jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2030-01-01T10:00:00Z'));
    const token = keyToken();
    await init({ ...token, expiresIn });
    // The inner quotes belong to the stored value: the expiry is kept as a JSON string.
    expect(Object.fromEntries(phone.secrets)).toEqual({
      USER_TOKEN: token.accessToken,
      REFRESH_TOKEN: token.refreshToken,
      USER_TOKEN_EXPIRATION: '"2030-01-01T10:54:00.000Z"',
    });
  },
);

it.each<[string, object, Phone['replies']]>([
  ['another guest’s grant', { accessGrantId: 'grant-500004' }, {}],
  ['a grant without fields', {}, { findAccessGrantById: () => ({ data: { accessGrant: {} } }) }],
  ['an unknown token', { accessToken: 'unknown' }, {}],
  ['no network', {}, { GET_USER: () => Promise.reject(new TypeError('Network request failed')) }],
])('fails for %s, and keeps the tokens', async (_name, change, replies) => {
  // Must follow `startPhone` and precede `init`; an empty object leaves the default replies in
  // place.
  Object.assign(phone.replies, replies);
  await expect(init({ ...keyToken(), ...change })).rejects.toThrow('Token is invalid');
  // The tokens are stored before they are verified, and a failed check does not remove them.
  expect(await HasPrimaryAuthToken()).toBe(true);
});

it('needs no user', async () => {
  phone.replies.GET_USER = () => ({ data: { me: null } });
  expect((await init(keyToken())).user).toBeNull();
});

it('proves each of two calls with its own tokens', async () => {
  // Both calls start without waiting for each other, so a mix-up of tokens would show as a wrong
  // name.
  const results = await Promise.all([init(keyToken('500001')), init(keyToken('500004'))]);
  expect(results.map(({ user }) => user?.name)).toEqual(['Jane Doe', 'John Smith']);
});

it('clears each set of tokens and leaves the API key', async () => {
  await init(keyToken());
  await SetApiKeyAndTokens('key', '');
  await ClearPrimaryAuthTokens();
  // Clearing the guest's tokens must not touch the API token, which is still there until the next
  // step.
  expect([await HasPrimaryAuthToken(), await HasApiToken()]).toEqual([false, true]);
  await ClearApiTokens();
  expect(await HasApiToken()).toBe(false);
  expect([...phone.secrets.keys()]).toEqual(['API_KEY']);
});
