import { GetEnvironmentValueOf } from '../environment/environment';

/** Opens the page around the hosted card form; `HPC_HTML_END` closes it. */
const HPC_HTML_START =
  '<!DOCTYPE html><html lang="en"><head><meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1.0, user-scalable=0"><style>iframe { height: 800px; width: 380px; }</style></head><body><div>';

const PAYMENT_CARD_MODAL = {
  TITLE: 'Why can’t I edit my name?',
  DESC: 'For security reasons, the credit card provided must be in the name of the guest who made the reservation. If you wish to use a different card or require further assistance, please visit the Front Desk.',
  BUTTON: 'Close',
} as const;

const PAYMENT_ERROR_MODAL = {
  TITLE: 'Session Expired',
  DESC: 'Your session has expired. Please refresh to try again.',
  BUTTON_DONE: 'Refresh',
} as const;

export const FREEDOMPAY = {
  CC: 'cc',
  AP: 'ap',
  HPC_HTML_START,
  HPC_HTML_END: ' </div></body></html>',
  PAYMENT_CARD_MODAL,
  PAYMENT_ERROR_MODAL,
} as const;

export const SHIFT4 = {
  CC: 'cc',
  AP: 'ap',
  PAYMENT_CARD_MODAL,
  PAYMENT_ERROR_MODAL,
} as const;

export const APPLE_PAY = { MERCHANT_IDENTIFIER: GetEnvironmentValueOf('MERCHANT_IDENTIFIER') } as const;

export const PAYMENT_SUMMARY = {
  PAYMENT_CANCELLED: 'PAYMENT_CANCELLED',
  TITLE: 'Payment Summary',
  BODY_DETAIL:
    'Please confirm the details of your payment summary. If you have any add-ons, please check with the Front Desk to confirm the delivery dates.',
  BUTTON_ACCEPT: 'PAY WITH CREDIT CARD',
  CHOOSE_PAYMENT: 'CHOOSE PAYMENT METHOD',
  BALANCE_CHANGED: {
    TITLE: 'Your balance has changed',
    MESSAGE: 'This payment was not sent. Please review the new balance before you pay.',
  },
} as const;

export const PAYMENT_METHOD = {
  TITLE: 'Payment Method',
  INFORMATION:
    'Please input your credit-card information associated with your name to cover incidentals, charges made to your room, and outstanding balance. ',
} as const;

export const PAYMENT_CONFIRMATION = {
  SUCCESSFUL: {
    TITLE: 'Your payment was successful.',
    CONTENT:
      'Thank you for completing your payment of $xxx. Please tap Finalize Check In to proceed to your room assignment',
    BUTTON: 'FINALIZE CHECK IN',
  },
  FAILED: {
    TITLE: 'Something went wrong.',
    CONTENT:
      'An error occurred with your information, and we were not able to process your payment. Please try again, or visit the Front Desk for additional assistance.',
    BUTTON: 'TRY AGAIN',
  },
} as const;
