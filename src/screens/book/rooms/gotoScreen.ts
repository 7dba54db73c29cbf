import { AppConstants } from '../../../app/constants/AppConstants';
import { getStore } from '../../../app/store/StoreHolder';
import { bookingAddress } from '../../../utils/bookingAddress';
import { type NavigationHandle, navigateToPage } from '../../../utils/navigation';
import type { CardPress } from '../../../widgets/cardProduct';

/** Opens a room's page at the booking engine, for the current property. */
export function bookRoom(
  navigation: NavigationHandle,
  link: string,
  options: Parameters<typeof bookingAddress>[1],
) {
  const property = getStore().getState().common.selectedSettingsAction ?? {};
  const targetUrl = bookingAddress(link, { ...options, property });
  const page = { headerTitle: AppConstants.HEADER_TITLE.BOOK_A_ROOM, targetUrl, isEncryptCookie: true };
  navigateToPage(navigation, 'web_view', page, false, 1);
}

/** Where a card of the rooms list leads: a room without a page of its own is booked at once. */
export const gotoScreen: CardPress = (product, navigation, isLink) => {
  const ctaOf = (type: string) =>
    product.mobile_ctas?.findLast((cta) => cta.target_type?.toLowerCase() === type);

  if (isLink || !ctaOf('content')) {
    const link = ctaOf('link')?.target;
    if (link) bookRoom(navigation, link, { ignoresCase: true });
  } else if (product.product_type?.toLowerCase() === 'rooms-offers') {
    const params = { data: product, showType: AppConstants.SHOW_TYPE.ROOM_EXPERIENCES };
    navigateToPage(navigation, 'book_details', params, true);
  } else {
    navigateToPage(navigation, 'room_details', { detailsId: product.onClickImageUrl }, true);
  }
};
