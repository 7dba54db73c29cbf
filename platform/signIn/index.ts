import type { AuthRequest } from 'expo-auth-session';
import { credentials as store } from '../credentials';
import { type HttpRequest, parseAnswer, readHttp, sendHttp } from '../http';
import { openSignInPage, returnAddress } from '../signInPage';

/** What the identity provider grants to a guest who signed in. */
export type IdentityCredentials = {
  accessToken: string;
  /** The moment of expiry in whole seconds since the epoch. */
  expiresAt: number;
  tokenType: string;
  /** Absent when the scope did not ask for offline access. */
  refreshToken?: string;
  scope: string;
  idToken: string;
};

type Endpoints = { authorization_endpoint: string; token_endpoint: string; userinfo_endpoint: string };

type Tokens = {
  access_token?: string;
  expires_in?: number;
  token_type?: string;
  refresh_token?: string;
  scope?: string;
  id_token?: string;
};

const STORED = 'identity';
const now = () => Math.floor(Date.now() / 1000);

/** The guest closed the page, or declined on it. */
export class SignInCancelled extends Error {
  constructor() {
    super('The user cancelled the Web Auth operation.');
  }
}

/** The session has ended for good. Any other renewal failure may be temporary and leaves the refresh token valid. */
export class RenewalRefused extends Error {}

const REFUSALS = [400, 401, 403];

async function ask<Answer>(
  request: HttpRequest,
  Refusal: new (message: string) => Error = Error,
): Promise<Answer> {
  const { status, body } = await (request.method === 'GET' ? readHttp(request) : sendHttp(request));
  if (status >= 200 && status < 300) return parseAnswer(body);
  const message = `The identity provider answered ${status}: ${reasonIn(body)}`;
  throw REFUSALS.includes(status) ? new Refusal(message) : new Error(message);
}

function reasonIn(body: string): string {
  try {
    const { error, error_description } = JSON.parse(body);
    return error_description ?? error;
  } catch {
    return 'no reason given';
  }
}

/** Speaks OpenID Connect with any provider that publishes its endpoints, and keeps the guest's credentials. */
export function createIdentityClient(providerUrl: string, clientId: string) {
  let endpoints: Promise<Endpoints> | null = null;
  /** A refresh token may be single-use, so all callers share one renewal. */
  let renewal: Promise<IdentityCredentials> | null = null;
  /**
   * The request of a page that the guest has left without a result. On Android that page stays open behind the app, and
   * comes back in place of a new one when she tries again, whichever button she presses. So the next try for the same
   * kind of credentials goes on with its request, but with the parameters of its own page.
   */
  let left: { request: AuthRequest; purpose: string } | null = null;

  function discover(): Promise<Endpoints> {
    endpoints ??= ask<Endpoints>({
      method: 'GET',
      url: `${providerUrl}/.well-known/openid-configuration`,
    }).catch((failure) => {
      endpoints = null;
      throw failure;
    });
    return endpoints;
  }

  async function requestTokens(grant: Record<string, string>): Promise<IdentityCredentials> {
    const tokens = await ask<Tokens>(
      {
        method: 'POST',
        url: (await discover()).token_endpoint,
        headers: { 'content-type': 'application/x-www-form-urlencoded' },
        body: new URLSearchParams({ client_id: clientId, ...grant }).toString(),
      },
      grant.grant_type === 'refresh_token' ? RenewalRefused : Error,
    );
    if (!tokens.access_token) throw new Error('The identity provider gave no access token');
    return {
      accessToken: tokens.access_token,
      expiresAt: now() + (tokens.expires_in ?? 0),
      tokenType: tokens.token_type ?? 'Bearer',
      refreshToken: tokens.refresh_token,
      scope: tokens.scope ?? '',
      idToken: tokens.id_token ?? '',
    };
  }

  const write = (credentials: IdentityCredentials) => store.set(STORED, JSON.stringify(credentials));

  async function read(): Promise<IdentityCredentials | null> {
    const stored = await store.get(STORED);
    return stored ? JSON.parse(stored) : null;
  }

  return {
    /** Lets the guest sign in on the provider's page. The credentials are not kept yet. */
    async authorize(parameters: Record<string, string>): Promise<IdentityCredentials> {
      const purpose = JSON.stringify([parameters.audience, parameters.scope]);
      const former = left?.purpose === purpose ? left.request : null;
      // Only this step needs the library. The page opens at once, while library and endpoints are on their way.
      const prepared = import('expo-auth-session').then(({ AuthRequest }) =>
        Object.assign(former ?? new AuthRequest({ clientId, redirectUri: returnAddress() }), {
          extraParams: parameters,
        }),
      );
      const address = Promise.all([prepared, discover()]).then(([request, { authorization_endpoint }]) =>
        request.makeAuthUrlAsync({ authorizationEndpoint: authorization_endpoint }),
      );
      const returned = await openSignInPage(address);
      const request = await prepared;
      left = returned ? null : { request, purpose };
      if (!returned) throw new SignInCancelled();
      const result = request.parseReturnUrl(returned);
      if ('params' in result && result.params.error === 'access_denied') throw new SignInCancelled();
      if (result.type !== 'success') throw new Error('error' in result ? result.error?.message : result.type);
      return requestTokens({
        grant_type: 'authorization_code',
        code: result.params.code,
        redirect_uri: request.redirectUri,
        code_verifier: request.codeVerifier as string,
      });
    },

    /** What the provider tells of the guest. */
    async userInfo(accessToken: string): Promise<Record<string, unknown>> {
      const { userinfo_endpoint: url } = await discover();
      return ask({ method: 'GET', url, headers: { authorization: `Bearer ${accessToken}` } });
    },

    save(credentials: IdentityCredentials): Promise<void> {
      renewal = null;
      return write(credentials);
    },

    clear(): Promise<void> {
      renewal = null;
      return store.remove(STORED);
    },

    read,

    /** Whether the stored access token is still valid. */
    async hasValid(): Promise<boolean> {
      const stored = await read();
      return stored !== null && stored.expiresAt > now();
    },

    /** Trades the stored refresh token for new credentials and keeps them. */
    renew(): Promise<IdentityCredentials> {
      async function trade() {
        const stored = await read();
        if (!stored?.refreshToken) throw new RenewalRefused('No valid refresh token found');
        const renewed = await requestTokens({
          grant_type: 'refresh_token',
          refresh_token: stored.refreshToken,
        });
        if (renewal !== mine) throw new Error('The sign-in ended before it was renewed');
        // A provider that does not change the refresh token need not repeat it.
        const credentials = { ...renewed, refreshToken: renewed.refreshToken ?? stored.refreshToken };
        await write(credentials);
        return credentials;
      }
      if (renewal) return renewal;
      const mine = trade().finally(() => {
        if (renewal === mine) renewal = null;
      });
      renewal = mine;
      return mine;
    },
  };
}
