export type SignInPage = {
  /** The URL to which the identity provider redirects the guest back. */
  returnAddress: () => string;
  /**
   * Shows the provider's page. Resolves with the redirect URL, or with null when the guest closed the page. Call it
   * synchronously from the press handler: browsers block a window that is opened later.
   */
  openSignInPage: (address: Promise<string>) => Promise<string | null>;
};
