/** Path of the app's own scheme to which the identity provider sends the guest back. */
export const SIGN_IN_RETURN = 'signed-in';

/** Some phones also deliver this redirect to the app as a deep link; only the sign-in should handle it. */
export const isSignInReturn = (url: string) => url.includes(`://${SIGN_IN_RETURN}`);
