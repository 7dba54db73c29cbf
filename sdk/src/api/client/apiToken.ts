import { randomUUID } from '../../../../platform/random';
import { ASYNC_STORAGE_KEY, HEADER_NAME } from '../constants/SdkBackendConstants';
import GraphqlOperations from '../GraphqlOperations';
import { ClearApiTokens, getField, hasPassed, SetApiTokens } from '../TokenStorage';
import { handleExchangeApiTokenError } from './exchangeFailures';
import { primaryClient } from './primaryClient';

const { API_KEY, API_TOKEN, API_TOKEN_EXPIRATION } = ASYNC_STORAGE_KEY;

/** The headers of a host that identifies itself by an API key rather than as a guest. */
export const getPortavoPrimaryHeaders = async () => ({
  [HEADER_NAME.REQUEST_ID]: randomUUID(),
  [HEADER_NAME.API_AUTHORIZATION]: await getApiToken(),
});

export const isTokenExpired = () => hasPassed(API_TOKEN_EXPIRATION);

/** Renews the token first if it has expired. Returns an empty string when none is stored. */
export async function getApiToken(): Promise<string> {
  if (!(await getField(API_TOKEN))) return '';
  if (await isTokenExpired()) {
    await ClearApiTokens();
    await refreshApiToken();
  }
  return (await getField(API_TOKEN)) ?? '';
}

type Exchanged = { exchangeInternalApiKeyForAccessToken: { accessToken: string | null } };

export async function refreshApiToken() {
  const key = await getField(API_KEY);
  try {
    const answer = await primaryClient.mutate<Exchanged>(GraphqlOperations.EXCHANGE_API_TOKEN, { key });
    await SetApiTokens(answer.exchangeInternalApiKeyForAccessToken?.accessToken ?? '');
  } catch (failure) {
    handleExchangeApiTokenError(failure);
    throw failure;
  }
}
