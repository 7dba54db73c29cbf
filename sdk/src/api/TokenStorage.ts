import { accessStore } from '../../../platform/accessStore';
import { API_TOKEN_EXPIRES_IN, ASYNC_STORAGE_KEY } from './constants/SdkBackendConstants';

const { API_KEY, API_TOKEN, API_TOKEN_EXPIRATION, USER_TOKEN, REFRESH_TOKEN, USER_TOKEN_EXPIRATION } =
  ASYNC_STORAGE_KEY;

/** Null also when the store fails. */
export const getField = (key: string) => accessStore.get(key).catch(() => null);

/** The expiry time as JSON. A lifetime that is not a number gives "null", which reads as long expired. */
export const expiryIn = (milliseconds: number) => JSON.stringify(new Date(Date.now() + milliseconds));

/** An expiry that is missing or cannot be read has passed. */
export async function hasPassed(expiryKey: string): Promise<boolean> {
  const text = await getField(expiryKey);
  try {
    return !(Date.now() <= new Date(JSON.parse(text ?? 'null')).getTime());
  } catch {
    return true;
  }
}

export async function SetApiKeyAndTokens(apiKey: string, apiToken: string) {
  await accessStore.set({ [API_KEY]: apiKey });
  await SetApiTokens(apiToken);
}

export const SetApiTokens = (apiToken: string) =>
  accessStore.set({ [API_TOKEN]: apiToken, [API_TOKEN_EXPIRATION]: expiryIn(API_TOKEN_EXPIRES_IN) });

export const HasApiToken = async () => typeof (await getField(API_TOKEN)) === 'string';

export const ClearApiTokens = () => accessStore.remove(API_TOKEN, API_TOKEN_EXPIRATION);

/** The token counts as expired after nine tenths of its lifetime, which is given in seconds. */
export const SetPrimaryAuthTokens = (userToken: string, refreshToken: string, lifetime?: number | string) =>
  accessStore.set({
    [USER_TOKEN]: userToken,
    [REFRESH_TOKEN]: refreshToken,
    [USER_TOKEN_EXPIRATION]: expiryIn(Number(lifetime) * 900),
  });

export const ClearPrimaryAuthTokens = () =>
  accessStore.remove(USER_TOKEN, REFRESH_TOKEN, USER_TOKEN_EXPIRATION);

export const HasPrimaryAuthToken = async () =>
  (await Promise.all([USER_TOKEN, REFRESH_TOKEN, USER_TOKEN_EXPIRATION].map(getField))).every(Boolean);
