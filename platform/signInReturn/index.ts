/** Path of the app's own scheme to which the identity provider sends the guest back. */
export const SIGN_IN_RETURN = 'signed-in';

export const isSignInReturn = (url: string) => url.includes(`://${SIGN_IN_RETURN}`);

let isAwaited = false;

/** To be called with the provider's page, which settles with the redirect or when the guest is back without it. */
export async function awaitSignInReturn<Result>(page: Promise<Result>): Promise<Result> {
  isAwaited = true;
  try {
    return await page;
  } finally {
    isAwaited = false;
  }
}

/** Some phones also deliver the redirect to the app as a deep link; only the sign-in that awaits it should handle it. */
export const isAwaitedReturn = (url: string) => isAwaited && isSignInReturn(url);
