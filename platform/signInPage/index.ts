/*
 * Runs the provider's page as an auth session inside `awaitSignInReturn`, so that the redirect
 * counts as awaited until the session settles.
 */
import { makeRedirectUri } from 'expo-auth-session';
import { openAuthSessionAsync } from 'expo-web-browser';
import { awaitSignInReturn, SIGN_IN_RETURN } from '../signInReturn';
import type { SignInPage } from './types';

export const returnAddress: SignInPage['returnAddress'] = () => makeRedirectUri({ path: SIGN_IN_RETURN });

export const openSignInPage: SignInPage['openSignInPage'] = async (address) => {
  // If the address rejects, no page opens.
  const result = await awaitSignInReturn(openAuthSessionAsync(await address, returnAddress()));
  return result.type === 'success' ? result.url : null;
};
