export type WalletMethod = {
  countryCode: string;
  currencyCode: string;
  merchantIdentifier: string;
  supportedNetworks: string[];
};

/** What is paid now, and what may be charged `dayToBeAdded` days later. */
export type WalletDetails = {
  label: string;
  amount: number;
  dayToBeAdded: number;
  deferredPaymentDescription: string;
  deferredAmount: number;
  deferredManagementUrl: string;
};

export type Wallet = {
  /** `service`: the URL to which the payment data would be sent. */
  hasWallet: (service: string) => boolean;
  /** Resolves with the wallet's payment data, which only the processor can read, or "PAYMENT_CANCELLED". */
  showWalletSheet: (method: WalletMethod, details: WalletDetails) => Promise<unknown>;
};
