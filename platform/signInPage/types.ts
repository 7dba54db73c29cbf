export type SignInPage = {
  /** The address to which the identity provider sends the guest back. */
  returnAddress: () => string;
  /**
   * Shows the provider's page. Resolves with the address to which the guest was sent back, or with null when
   * the guest closed the page. Call it straight from the touch: browsers open no window later.
   */
  openSignInPage: (address: Promise<string>) => Promise<string | null>;
};
