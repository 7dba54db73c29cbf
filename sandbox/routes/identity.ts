/*
 * Plays an OAuth and OpenID Connect provider whose accounts are the guests of resort. authorize
 * takes the submitted sign-in page, finds or adds the guest and stores a grant under a one-time
 * code; the token endpoint exchanges that code, or a refresh token, through grantTokens. Access
 * tokens hold their claims in readable form, so guestOf finds the guest again from the token and
 * the guest list. Codes live in this module's map, refresh tokens in resort.
 */
import { createHash, randomInt, randomUUID } from 'node:crypto';
import deployment from '../../deployment.example.json' with { type: 'json' };
import { now } from '../clock.ts';
import { type Answer, json, page, type Routes, redirect, type SandboxRequest } from '../frame.ts';
import { type Guest, noBalance, resort } from '../resort.ts';
import { signInPage } from './identityPages.ts';

/**
 * In seconds, like exp and iat.
 */
const LIFETIME = 3600;

/** What a code or a refresh token was given for. */
type Grant = { playerId: string; scope: string };

/**
 * Holds what the token request has to repeat or prove: client, return address and code challenge.
 */
const codes = new Map<string, Grant & { clientId: string; challenge: string; returnAddress: string }>();

const seconds = () => Math.floor(now() / 1000);
const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
/** Nobody signs these tokens: the sandbox trusts what it reads in them. */
const token = (claims: object) => `${encode({ alg: 'none' })}.${encode({ ...claims, jti: randomUUID() })}.`;

/** The guest to whom an "Authorization" header belongs; undefined for an expired or anonymous token. */
export function guestOf(authorization = ''): Guest | undefined {
  // The claims are the second part between the dots; the word Bearer stays in the first part.
  const claims = authorization.split('.')[1];
  if (!claims) return undefined;
  const { sub, exp } = JSON.parse(Buffer.from(claims, 'base64url').toString());
  // A token without exp, such as the id_token, fails this comparison and belongs to nobody. A
  // client token has an exp but no sub, so no guest matches.
  return exp > seconds() ? resort.guests.find(({ playerId }) => playerId === sub) : undefined;
}

function grantTokens({ playerId, scope }: Grant): Answer {
  const scopes = scope.split(' ');
  const refreshToken = scopes.includes('offline_access') ? randomUUID() : undefined;
  // The scope is kept with the token, so a refresh grants the same scope and again a new refresh
  // token.
  if (refreshToken) resort.refreshTokens.set(refreshToken, { playerId, scope });
  return json({
    access_token: token({ sub: playerId, exp: seconds() + LIFETIME }),
    token_type: 'Bearer',
    expires_in: LIFETIME,
    scope,
    refresh_token: refreshToken,
    id_token: scopes.includes('openid') ? token({ sub: playerId, iat: seconds() }) : undefined,
  });
}

const refuse = (error: string, error_description: string, status = 400) =>
  json({ error, error_description }, status);

const grants: Record<string, (form: URLSearchParams) => Answer> = {
  authorization_code: (form) => {
    const code = form.get('code') ?? '';
    const given = codes.get(code);
    // Removed before the checks, so a code works once and a failed attempt uses it up too.
    codes.delete(code);
    // This is PKCE with S256: the SHA-256 of the verifier, in base64url, must equal the challenge
    // that came with the authorization request. An unknown code has no challenge and fails the
    // comparison.
    const challenge = createHash('sha256')
      .update(form.get('code_verifier') ?? '')
      .digest('base64url');
    return given?.challenge === challenge &&
      given.clientId === form.get('client_id') &&
      given.returnAddress === form.get('redirect_uri')
      ? grantTokens(given)
      : refuse('invalid_grant', 'The code is unknown, used or not for you');
  },
  refresh_token: (form) => {
    const given = resort.refreshTokens.get(form.get('refresh_token') ?? '');
    // Each refresh token works once; grantTokens gives out its successor.
    resort.refreshTokens.delete(form.get('refresh_token') ?? '');
    return given ? grantTokens(given) : refuse('invalid_grant', 'The refresh token is unknown or used');
  },
  client_credentials: (form) =>
    form.get('client_id') === deployment.AUTH0_CLIENTCREDENTIALS_CLIENT_ID &&
    form.get('client_secret') === deployment.AUTH0_CLIENTCREDENTIALS_CLIENT_SECRET
      ? json({
          access_token: token({ exp: seconds() + LIFETIME }),
          token_type: 'Bearer',
          expires_in: LIFETIME,
        })
      : refuse('access_denied', 'Unauthorized', 401),
};

/** Two ways to write one e-mail address mean the same guest. */
const emailIn = (form: URLSearchParams, field = 'email') => form.get(field)?.trim().toLowerCase() ?? '';

function addGuest(form: URLSearchParams): Guest {
  const text = (name: string) => form.get(name)?.trim() ?? '';
  // The third guest serves as the template: what is not set below, such as the address, is that
  // guest's, in a deep copy so that later changes do not reach the original. The id lies from
  // 71000000 to 79999999, as randomInt excludes the upper bound.
  const guest = {
    ...structuredClone(resort.guests[2]),
    // Not the next number: it may be that of another guest once an account was deleted.
    playerId: String(randomInt(71_000_000, 80_000_000)),
    email: emailIn(form),
    firstName: text('firstName'),
    lastName: text('lastName'),
    tier: 'Coral' as const,
    tierPoints: 0,
    balance: { ...noBalance },
  };
  resort.guests.push(guest);
  return guest;
}

/** A provider only redirects to the URLs of apps that it knows. */
const isKnownAddress = (address = '') =>
  /^https?:/.test(address) || address.startsWith(`${deployment.BUNDLE_IDENTIFIER}://`);

/** Handles the submitted form: redirects to the app with a code, or shows the page again with the error. */
function authorize({ query, form }: SandboxRequest): Answer {
  const fields = form();
  // Stored addresses are compared as they are, so they must be trimmed and in lower case already,
  // as emailIn leaves them.
  const known = resort.guests.find(({ email }) => email === emailIn(fields));
  const isSignUp = query.screen_hint === 'signup';
  if (isSignUp && known) return signInPage(query, 'There is an account with this e-mail address already.');
  if (!isSignUp && !known) return signInPage(query, 'We know no account with this e-mail address.');
  const guest = known ?? addGuest(fields);
  // newEmail is a field of the page for changing the address; elsewhere it is missing, and the old
  // address stays.
  guest.email = emailIn(fields, 'newEmail') || guest.email;

  const code = randomUUID();
  codes.set(code, {
    playerId: guest.playerId,
    scope: query.scope ?? '',
    clientId: query.client_id,
    challenge: query.code_challenge,
    returnAddress: query.redirect_uri,
  });
  return redirect(`${query.redirect_uri}?${new URLSearchParams({ code, state: query.state })}`);
}

/** An identity provider that speaks OpenID Connect. Every password is right. */
export const identityRoutes: Routes = {
  'GET /identity/.well-known/openid-configuration': ({ origin }) =>
    json({
      issuer: `${origin}/identity`,
      authorization_endpoint: `${origin}/identity/authorize`,
      token_endpoint: `${origin}/identity/oauth/token`,
      userinfo_endpoint: `${origin}/identity/userinfo`,
      response_types_supported: ['code'],
      code_challenge_methods_supported: ['S256'],
    }),
  'GET /identity/authorize': ({ query }) =>
    isKnownAddress(query.redirect_uri) && query.code_challenge_method === 'S256'
      ? signInPage(query)
      : page('This address is for apps that bring a return address and a code challenge.', 400),
  'POST /identity/authorize': authorize,
  'POST /identity/oauth/token': ({ form }) => {
    const fields = form();
    const grant = grants[fields.get('grant_type') ?? ''];
    return grant ? grant(fields) : refuse('unsupported_grant_type', 'Unknown grant type');
  },
  'GET /identity/userinfo': ({ headers }) => {
    const guest = guestOf(headers.authorization);
    if (!guest) return refuse('invalid_token', 'The access token is unknown or expired', 401);
    const { playerId, firstName, lastName, email } = guest;
    return json({ sub: playerId, playerId, firstName, lastName, email });
  },
};
