import { AppConstants } from '../../../app/constants/AppConstants';
import { getStore } from '../../../app/store/StoreHolder';
import type { NavigationHandle } from '../../../utils/navigation';
import type { CardPress } from '../../../widgets/cardProduct';
import { openBooking } from '../../../widgets/openBooking';
import { openCard } from '../../../widgets/openCard';

/** Opens a room's page at the booking engine, for the current property. */
export function bookRoom(
  navigation: NavigationHandle,
  link: string,
  options: { ignoresCase?: boolean; isEscaped?: boolean },
) {
  const property = getStore().getState().common.selectedSettingsAction ?? {};
  openBooking(navigation, AppConstants.HEADER_TITLE.BOOK_A_ROOM, link, { ...options, property });
}

/** Where a card of the rooms list leads: a room without a page of its own is booked at once. */
export const openRoomCard: CardPress = (product, navigation, isLink) => {
  const ctaOf = (type: string) =>
    product.mobile_ctas?.findLast(({ target, target_type }) => target && target_type.toLowerCase() === type);

  if (isLink || !ctaOf('content')) {
    const link = ctaOf('link')?.target;
    if (link) bookRoom(navigation, link, { ignoresCase: true });
  } else {
    const isOffer = product.product_type?.toLowerCase() === 'rooms-offers';
    // Whatever else stands on this list is a room.
    const card = isOffer ? product : { ...product, product_type: 'Room' };
    openCard(card, navigation, { showType: AppConstants.SHOW_TYPE.ROOM_EXPERIENCES });
  }
};
