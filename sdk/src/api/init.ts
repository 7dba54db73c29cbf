/*
 * Signs a guest in: checks the parameters, stores tokens and environment, then queries the user
 * and the grant. Bad parameters are refused before the call joins the queue, so they change
 * nothing. A failure after that leaves the new tokens and environment in place.
 */
import { accessStore } from '../../../platform/accessStore';
import { oneAtATime } from '../../../platform/oneAtATime';
import { primaryClient } from './client/primaryClient';
import { ASYNC_STORAGE_KEY } from './constants/SdkBackendConstants';
import { getPortavoEnv, setPortavoEnv } from './environments';
import GraphqlOperations from './GraphqlOperations';
import type { AccessGrant, User } from './records';
import { SetPrimaryAuthTokens } from './TokenStorage';

export type SdkInitParams = {
  accessToken?: string | null;
  refreshToken?: string | null;
  /** Lifetime of `accessToken` in seconds. */
  expiresIn?: number | string;
  accessGrantId?: string | null;
  env?: string;
};

const INVALID_TOKEN = 'Token is invalid';

/**
 * As a type guard it also narrows the parameters to `string` for the calls below.
 */
const isGiven = (value: unknown): value is string => typeof value === 'string' && value !== '';

// Calls are queued: run concurrently, one would verify its grant with the other's tokens.
const inTurn = oneAtATime();

/** Stores the guest's tokens for all later requests, and verifies them by reading the user and the grant. */
export async function init({ accessToken, refreshToken, expiresIn, accessGrantId, env }: SdkInitParams) {
  if (!isGiven(accessToken) || !isGiven(refreshToken)) throw new Error(INVALID_TOKEN);
  if (!isGiven(accessGrantId)) throw new Error('Access grant id is invalid');
  return inTurn(async () => {
    const environment = getPortavoEnv(env);
    // Has to come before the queries, which go to the address of the current environment.
    setPortavoEnv(environment);
    // Both writes must finish before the queries, which are to be made with the new tokens.
    await Promise.all([
      SetPrimaryAuthTokens(accessToken, refreshToken, expiresIn),
      accessStore.set({ [ASYNC_STORAGE_KEY.PORTAVO_ENVIRONMENT]: environment }),
    ]);
    const [{ me }, { accessGrant }] = await Promise.all([
      primaryClient.query<{ me: User }>(GraphqlOperations.GET_USER),
      primaryClient.query<{ accessGrant: AccessGrant }>(GraphqlOperations.FIND_ACCESS_GRANTS_BY_ID, {
        accessGrantId,
      }),
    ]).catch(() => {
      // Any failure of either query gets this message, a lost network included.
      throw new Error(INVALID_TOKEN);
    });
    // A reply can succeed without a grant; null and an object without fields both count as none.
    if (!accessGrant || Object.keys(accessGrant).length === 0) throw new Error(INVALID_TOKEN);
    // A missing user is no error and is returned as null.
    return { user: me ?? null, accessGrant };
  });
}
