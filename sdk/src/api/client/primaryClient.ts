import { accessStore } from '../../../../platform/accessStore';
import { randomUUID } from '../../../../platform/random';
import { ASYNC_STORAGE_KEY, BACKEND_URLS, HEADER_NAME } from '../constants/SdkBackendConstants';
import { getPortavoEnv } from '../environments';
import GraphqlOperations from '../GraphqlOperations';
import { LOG } from '../logger';
import { expiryIn, getField, hasPassed } from '../TokenStorage';
import { createClient, type Operation, type RequestContext } from './createClient';
import { handleExchangeRefreshTokenError } from './exchangeFailures';

const { PORTAVO_ENVIRONMENT, USER_TOKEN, REFRESH_TOKEN, USER_TOKEN_EXPIRATION } = ASYNC_STORAGE_KEY;

export const createPrimaryApolloClient = () => createClient(primaryClientRequest);

export const primaryClient = createPrimaryApolloClient();

export async function primaryClientRequest({ operationName }: Operation): Promise<RequestContext> {
  const uri = await getPrimaryUrl();
  const token = operationName === 'exchangeRefreshToken' ? '' : await getUserToken();
  LOG.debug({ uri, operationName }, 'Apollo Fetch');
  return { uri, headers: headersFor(token) };
}

export const getPrimaryUrl = async () =>
  BACKEND_URLS[getPortavoEnv(await getField(PORTAVO_ENVIRONMENT))].BACKEND_PRIMARY_URL;

export const getPortavoHeaders = async () => headersFor(await getUserToken());

const headersFor = (token: string) => ({
  [HEADER_NAME.REQUEST_ID]: randomUUID(),
  authorization: token && `Bearer ${token}`,
});

export const isPrimaryTokenExpired = () => hasPassed(USER_TOKEN_EXPIRATION);

/** A refresh token is good for one exchange, so all who hold the same user token wait for the same renewal. */
const renewals = new Map<string, Promise<void>>();

/** Renews the token first if it has expired. Returns an empty string when none is stored and no host can get one. */
export async function getUserToken(): Promise<string> {
  const token = (await getField(USER_TOKEN)) ?? '';
  if (!token && !getHostTokens) return '';
  if (!renewals.has(token))
    renewals.set(
      token,
      renewIfExpired(token).finally(() => renewals.delete(token)),
    );
  await renewals.get(token);
  return (await getField(USER_TOKEN)) ?? '';
}

async function renewIfExpired(token: string) {
  if (!token || (await isPrimaryTokenExpired())) await refreshUserToken();
}

/** `expiresIn` is in seconds. */
type Tokens = {
  accessToken?: string | null;
  refreshToken?: string | null;
  expiresIn?: number | string | null;
};

/** Gets the guest new tokens, or null. */
export type GetTokens = () => Promise<Tokens | null>;

let getHostTokens: GetTokens | undefined;

/** Until the returned function is called, the host replaces tokens that cannot be renewed, and tells of a failure. */
export function takeTokensFrom(host: GetTokens) {
  getHostTokens = host;
  return () => {
    if (getHostTokens === host) getHostTokens = undefined;
    // The next host has a try of its own, instead of waiting for what this one could not get.
    renewals.clear();
  };
}

async function exchangeToken(refreshToken: string | null, host?: GetTokens) {
  type Data = { exchangeRefreshToken: Tokens };
  try {
    const data = await primaryClient.mutate<Data>(GraphqlOperations.REFRESH_USER_TOKEN, { refreshToken });
    return data.exchangeRefreshToken;
  } catch (failure) {
    // The answer to the exchange before may have been lost, and a refresh token is good for one only.
    const tokens = await host?.();
    if (!tokens?.accessToken) throw failure;
    return tokens;
  }
}

export async function refreshUserToken() {
  // It may be gone before the answers arrive.
  const host = getHostTokens;
  const refreshToken = await getField(REFRESH_TOKEN);
  try {
    const fresh = await exchangeToken(refreshToken, host);
    // A sign-out or another `init` may have happened meanwhile; the response is then discarded.
    await accessStore.setWhile(REFRESH_TOKEN, refreshToken, {
      [USER_TOKEN]: fresh?.accessToken ?? '',
      [REFRESH_TOKEN]: fresh?.refreshToken ?? '',
      [USER_TOKEN_EXPIRATION]: expiryIn(Number(fresh?.expiresIn ?? 0) * 1000),
    });
  } catch (failure) {
    // Likewise skip the alert for a session that has ended: it would clear the next session's tokens.
    const isCurrent = (await getField(REFRESH_TOKEN)) === refreshToken;
    if (isCurrent && !host) handleExchangeRefreshTokenError(failure);
    throw failure;
  }
}
