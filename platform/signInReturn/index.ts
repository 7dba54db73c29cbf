/** Path of the app's own scheme to which the identity provider sends the guest back. */
export const SIGN_IN_RETURN = 'signed-in';

/** Some phones hand this address to the app as a link too; it is for the sign-in alone. */
export const isSignInReturn = (url: string) => url.includes(`://${SIGN_IN_RETURN}`);
