/** An amount of money as a string: "-12.50". */
type Amount = string;

/** One night, or one thing that was booked with the room. */
export type PaymentLine = {
  date?: string;
  description?: string;
  /** An amount, or a word such as "COMPLIMENTARY". */
  charge?: string;
  title?: string;
  key?: string;
  isTooltip?: boolean;
};

export type PaymentSummary = {
  /** The sign before every amount. */
  currency?: string;
  balanceDueNow?: Amount;
  incidentalDeposit?: Amount;
  totalAmount?: Amount;
  totalReservation?: Amount;
  roomTaxes?: Amount;
  resortFees?: Amount;
  resortFeeTax?: Amount;
  addOnTaxes?: Amount;
  fixedCharges?: Amount;
  advancedPayment?: Amount;
  totalStayDays?: number | string;
  room?: PaymentLine[];
  addOns?: PaymentLine[];
  roomBill?: unknown[];
  /** "failure" when no answer came, "error" for a refusal. */
  status?: string;
};

/** The hosted card form as markup, and the key under which the card is charged. */
export type CardFormSetUp = { iframe?: string; sessionKey?: string; status?: string };
export type WalletSetUp = { accessToken?: string; status?: string };
export type WalletPaymentKey = { paymentKeys?: string[]; status?: string };
export type CardVaultAccess = {
  accessToken?: string;
  accessBlock: string;
  status?: string;
  server?: string;
  url?: string;
  iframeUrl?: string;
};

/** `status` is "success", "sessionKeyExpired" or "error"; anything else is a failure, too. */
export type PaymentResult = { status?: string; error?: string };
/** No answer came. Whether the card was charged is then unknown. */
export type PaymentFailure = { status: 'failure' };

export type CardPaymentBody = {
  sessionKey: string | undefined;
  paymentKey: string | undefined;
  amount: Amount | number;
  cardName: string;
  playerId: string;
  confirmationId: string;
  reservationId: string;
  roomTaxes: Amount | number;
  nightRate: Amount;
  numberOfDays: number | string | undefined;
  totalAmount: Amount | number;
  taxAmount: Amount;
  invoiceNumber?: string;
  expDate?: string;
};
