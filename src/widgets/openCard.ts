import type { BookDetailsParams } from '../app/routes/book';
import { isWebAddress } from '../utils/bookingHost';
import { type NavigationHandle, navigateToPage } from '../utils/navigation';
import { leadsOutside, openLink } from '../utils/openLink';
import type { CardProduct } from './cardProduct';

type Options = {
  /** Web pages open in the app's own browser. */
  isInApp?: boolean;
  /** The key of the details page, see `navigateToPage`. */
  key?: number;
};

/** A card without a page of its own leads to where it is booked. Its secondary links are a menu and terms. */
function pageOrBookingOf({ onClickImageUrl, slug, mobile_ctas }: CardProduct) {
  const booking = mobile_ctas?.find(
    ({ cta_type, target }) => cta_type !== 'Secondary' && leadsOutside(target),
  );
  return (onClickImageUrl || slug || booking?.target || '').trim();
}

/**
 * Opens what a card leads to, on whatever list it stands: an address outside of the app, a room, or else the details
 * page, with what the list tells it. A card that names nothing leads nowhere.
 */
export function openCard(
  card: CardProduct,
  navigation: NavigationHandle,
  params: Omit<BookDetailsParams, 'data'>,
  { isInApp = false, key }: Options = {},
) {
  const target = pageOrBookingOf(card);
  if (!target) return;
  if (isInApp && isWebAddress(target)) {
    navigateToPage(navigation, 'web_view', { headerTitle: card.title, targetUrl: target });
  } else if (leadsOutside(target)) {
    openLink(target);
  } else if (card.product_type?.toLowerCase() === 'room') {
    const { eventName } = params;
    navigateToPage(navigation, 'room_details', { detailsId: target, eventName, title: card.title }, true);
  } else {
    navigateToPage(navigation, 'book_details', { data: card, ...params }, true, key);
  }
}
