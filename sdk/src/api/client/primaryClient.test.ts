import { clearAccessTokens } from '../../../../platform/accessStore';
import { keyToken, type Phone, silence, startPhone } from '../../testing/phone';
import GraphqlOperations from '../GraphqlOperations';
import { init } from '../init';
import { expiryIn, HasPrimaryAuthToken, SetApiKeyAndTokens, SetPrimaryAuthTokens } from '../TokenStorage';
import { getApiToken, getPortavoPrimaryHeaders } from './apiToken';
import { getUserToken, primaryClient, takeTokensFrom } from './primaryClient';
import { createApolloUploadClient } from './uploadClient';

let phone: Phone;
beforeEach(() => {
  phone = startPhone();
});

const askUser = () => primaryClient.query(GraphqlOperations.GET_USER);
const logged = () => phone.log.mock.calls.join('\n');

async function storeExpired(token = keyToken()) {
  await SetPrimaryAuthTokens(token.accessToken, token.refreshToken, -1);
  return token;
}

const storeSpent = () => storeExpired({ ...keyToken(), refreshToken: 'spent-refresh-token' });

it('asks the production backend without a token while none is stored, and logs the refusal', async () => {
  await expect(askUser()).rejects.toThrow('Not Authorised!');
  expect(phone.sent[0].url).toMatch(/mobile\/v3$/);
  expect(phone.sent[0].headers.get('authorization')).toBe('');
  expect(logged()).toMatch(/"operationName":"GET_USER"} \[GraphQL error]/);
  expect(logged()).not.toContain('[Network error]');
});

it('shares one exchange among the requests that find the token expired', async () => {
  await init({ ...keyToken(), expiresIn: undefined });
  expect(phone.sentNames()).toEqual(['exchangeRefreshToken', 'GET_USER', 'findAccessGrantById']);
  const bearer = `Bearer ${phone.secrets.get('USER_TOKEN')}`;
  expect(phone.sent.map(({ headers }) => headers.get('authorization'))).toEqual(['', bearer, bearer]);
  expect(new Set(phone.sent.map(({ headers }) => headers.get('X-Request-Id'))).size).toBe(3);
});

it.each([
  ['"2030-01-01T10:00:00.000Z"', 0],
  ['"2030-01-01T09:59:59.999Z"', 1],
  ['"soon"', 1],
  ['no JSON', 1],
])('at ten, an expiry of %s takes %i exchanges', async (expiry, count) => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2030-01-01T10:00:00Z'));
  await storeExpired();
  phone.secrets.set('USER_TOKEN_EXPIRATION', expiry);
  await getUserToken();
  expect(phone.sent).toHaveLength(count);
  if (count) expect(phone.secrets.get('USER_TOKEN_EXPIRATION')).toBe('"2030-01-01T11:00:00.000Z"');
});

it('stores empty texts for an exchange without tokens', async () => {
  await storeExpired();
  phone.replies.exchangeRefreshToken = () => ({ data: {} });
  expect(await getUserToken()).toBe('');
  expect(await HasPrimaryAuthToken()).toBe(false);
});

it('says once that the session has expired, and forgets it on OK', async () => {
  await storeSpent();
  await Promise.all([expect(askUser()).rejects.toThrow(), expect(askUser()).rejects.toThrow()]);
  expect(phone.sentNames()).toEqual(['exchangeRefreshToken']);
  expect(phone.alert.mock.calls.map(([title]) => title)).toEqual(['Sorry']);
  expect(logged()).toContain('Refresh Token Error');
  expect(logged()).toContain('{"operationName":"GET_USER"} [Network error]: ');
  expect(logged()).not.toContain('spent-refresh-token');
  expect(await HasPrimaryAuthToken()).toBe(true);
  phone.alert.mock.calls[0][2]?.[0].onPress?.();
  expect(await HasPrimaryAuthToken()).toBe(false);
});

it('keeps the session through an outage', async () => {
  await storeExpired();
  phone.replies.exchangeRefreshToken = () => Promise.reject(new TypeError('Network request failed'));
  await expect(askUser()).rejects.toThrow('Network request failed');
  expect(phone.alert.mock.calls).toEqual([['Error', 'Something went wrong. Please try again later']]);
  phone.replies.exchangeRefreshToken = undefined;
  expect(await askUser()).toMatchObject({ me: { name: 'Jane Doe' } });
});

it.each([{}, { data: null }, { errors: [] }, { message: 'Forbidden' }])(
  'takes the answer %j for a failure, and keeps the session',
  async (answer) => {
    const { refreshToken } = await storeExpired();
    phone.replies.exchangeRefreshToken = () => answer;
    await expect(askUser()).rejects.toThrow('The answer holds no data');
    expect(phone.secrets.get('REFRESH_TOKEN')).toBe(refreshToken);
  },
);

it('drops an exchange that is answered after a sign-out', async () => {
  await storeExpired();
  phone.replies.exchangeRefreshToken = clearAccessTokens;
  expect(await getUserToken()).toBe('');
  expect(phone.secrets.size).toBe(0);
});

it('does not tell a guest with new tokens that the session before has expired', async () => {
  await storeSpent();
  phone.replies.exchangeRefreshToken = async () => void (await init(keyToken()));
  await expect(askUser()).rejects.toThrow();
  expect(phone.alert).not.toHaveBeenCalled();
});

it.each([
  ['a query', () => askUser(), 20_000],
  ['a mutation', () => primaryClient.mutate(GraphqlOperations.CREATE_ASSA_MOBILE_KEY, {}), 60_000],
])('waits for the answer to %s as long as the app does', async (_what, ask, longestWait) => {
  const timer = jest.spyOn(globalThis, 'setTimeout');
  await ask().catch(() => {});
  expect(timer).toHaveBeenCalledWith(expect.anything(), longestWait);
});

it.each<[string, () => unknown]>([
  ['where none are left', clearAccessTokens],
  ['where only their expiry is left', () => phone.secrets.set('USER_TOKEN_EXPIRATION', expiryIn(60_000))],
  [
    'after a host that left and then had none',
    async () => {
      await storeSpent();
      const leave = takeTokensFrom(async () => {
        leave();
        return null;
      });
      await expect(askUser()).rejects.toThrow();
    },
  ],
  [
    'after a host that left and never answers',
    async () => {
      await storeSpent();
      await new Promise<void>((resolve) => {
        const leave = takeTokensFrom(() => {
          leave();
          resolve();
          return silence();
        });
        askUser();
      });
    },
  ],
])('takes tokens from the host %s, without an alert', async (_when, arrange) => {
  await arrange();
  const leave = takeTokensFrom(async () => keyToken());
  const answers = await Promise.all([askUser(), askUser()]);
  leave();
  expect(answers).toMatchObject([{ me: { name: 'Jane Doe' } }, { me: { name: 'Jane Doe' } }]);
  expect(phone.alert).not.toHaveBeenCalled();
});

describe('the API token', () => {
  async function storeExpiredApiToken(key: string) {
    await SetApiKeyAndTokens(key, 'old');
    phone.secrets.delete('API_TOKEN_EXPIRATION');
  }

  it('is renewed once with the API key', async () => {
    expect(await getApiToken()).toBe('');
    await storeExpiredApiToken('sandboxaccesskey');
    const token = await getApiToken();
    expect(token).toHaveLength(36);
    expect(await getPortavoPrimaryHeaders()).toMatchObject({ 'x-portavo-api-authorization': token });
    expect(phone.sent).toHaveLength(1);
  });

  it('stays removed when the key is refused', async () => {
    await storeExpiredApiToken('withdrawn-key');
    await expect(getApiToken()).rejects.toThrow();
    expect([...phone.secrets.keys()]).toEqual(['API_KEY']);
    expect(phone.alert.mock.calls[0][0]).toBe('Sorry');
    expect(logged()).not.toContain('withdrawn-key');
  });
});

it('sends files as a multipart form to the address of the upload client’s first environment', async () => {
  const client = await createApolloUploadClient();
  const token = keyToken();
  await init({ ...token, env: 'dev' });
  const send = jest.mocked(fetch).mockResolvedValue(new Response('{"data":{"uploadSignatureFile":true}}'));
  await client.mutate(GraphqlOperations.UPLOAD_SIGNATURE, { file: new Blob(['ink']), accessGrantId: 'g' });
  const [url, request] = send.mock.lastCall ?? [];
  expect(url).toMatch(/mobile\/v3$/);
  expect(request?.headers).toEqual({
    authorization: `Bearer ${token.accessToken}`,
    'X-Request-Id': expect.any(String),
  });
  const form = request?.body as unknown as Map<string, string>;
  expect(JSON.parse(String(form.get('operations'))).variables).toEqual({ file: null, accessGrantId: 'g' });
  expect(form.get('map')).toBe('{"0":["variables.file"]}');
  expect(form.has('0')).toBe(true);
});
