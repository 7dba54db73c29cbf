/** `status` is "error request" when no answer came. */
export type CheckoutValidation = { isCheckoutAble?: boolean; status?: string; message?: string };

export type CheckoutRequestBody = {
  reservationId: string;
  playerId: string;
  email: string;
  confirmationId: string;
};

/** After a failure `message` is the error object. */
export type CheckoutAnswer = { status?: string; message?: string | { message: string } };

export type BillingDetailRow = { date?: string; description?: string; charge?: string | number };

/** A bill without lines says so in `message`. Some answers are the bare list of lines. */
export type BillingDetails =
  { billingDetails?: BillingDetailRow[]; balance?: string | number; message?: string } | BillingDetailRow[];
