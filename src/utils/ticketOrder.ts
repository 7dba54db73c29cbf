import { useEffect } from 'react';
import { onNativeEvent } from '../../platform/nativeEvents';
import { AppConstants } from '../app/constants/AppConstants';
import { type NavigationHandle, navigateToPage, navigationRef } from './navigation';

/** Shows an order on the ticket seller's own page. */
export function openTicketOrder(navigation: Pick<NavigationHandle, 'dispatch'>, order: string) {
  const targetUrl = AppConstants.TICKETMASTER.ORDER_URL + encodeURIComponent(order);
  navigateToPage(navigation, 'web_view', { headerTitle: '', targetUrl });
}

let listeners = 0;
let unsubscribe = () => {};

/** Opens the order named by the native `reopenMyTicket` event: once, however many screens use this hook. */
export function useReopenMyTicket() {
  useEffect(() => {
    if (listeners++ === 0)
      unsubscribe = onNativeEvent('reopenMyTicket', (order) => openTicketOrder(navigationRef, order));
    return () => {
      if (--listeners === 0) unsubscribe();
    };
  }, []);
}
