/*
 * Opens the provider's page in an auth session and reduces the outcome to the redirect URL, or to
 * null for every result but a success.
 */
import { makeRedirectUri } from 'expo-auth-session';
import { openAuthSessionAsync } from 'expo-web-browser';
import type { SignInPage } from './signInPage.types';
import { SIGN_IN_RETURN } from './signInReturn';

export const returnAddress: SignInPage['returnAddress'] = () => makeRedirectUri({ path: SIGN_IN_RETURN });

export const openSignInPage: SignInPage['openSignInPage'] = async (address) => {
  const result = await openAuthSessionAsync(await address, returnAddress());
  return result.type === 'success' ? result.url : null;
};
