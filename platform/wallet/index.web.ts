/*
 * Plays the wallet in a browser: an alert shows the amounts, and its buttons settle the promise
 * that the caller awaits. Declining resolves like paying, with a different card, so the refusal is
 * left to whoever receives the payment data.
 */
import { showAlert } from '../alert';
import { localOrigin } from '../localOrigin';
import { isIOS } from '../system';
import type { Wallet } from './types';

/** The cards of this wallet are good in the sandbox alone. */
export const hasWallet: Wallet['hasWallet'] = (service) => isIOS() && service.startsWith(`${localOrigin()}/`);

export const showWalletSheet: Wallet['showWalletSheet'] = ({ currencyCode }, details) =>
  new Promise((resolve) => {
    // An amount of 12.5 in USD reads "12.50 USD".
    const money = (amount: number) => `${amount.toFixed(2)} ${currencyCode}`;
    const lines = [
      `${details.label}: ${money(details.amount)}`,
      `${details.deferredPaymentDescription} ${money(details.deferredAmount)}`,
    ];
    showAlert('Wallet', lines.join('\n'), [
      { text: 'Pay', onPress: () => resolve({ card: 'good' }) },
      { text: 'Decline', onPress: () => resolve({ card: 'declined' }) },
      { text: 'Cancel', onPress: () => resolve('PAYMENT_CANCELLED') },
    ]);
  });
