import { Text, TouchableOpacity, View } from 'react-native';
import { AppConstants } from '../app/constants/AppConstants';
import { SharedStyles } from '../styles/SharedStyles';
import type { NavigationHandle } from '../utils/navigation';
import type { CardPress, CardProduct } from './cardProduct';
import { openBooking } from './openBooking';

type Props = {
  data: CardProduct;
  navigation: NavigationHandle;
  onPressAction?: CardPress;
  /** A room offer is booked on its own web page; for anything else the list's `onPressAction` decides. */
  isRoomOffer: boolean;
};

/** BOOK and VIEW DETAILS, as far as the product has somewhere to go. */
export function ContentCardButtons({ data: product, navigation, onPressAction, isRoomOffer }: Props) {
  const ctasOf = (type: string) =>
    product.mobile_ctas?.filter(({ target, target_type }) => target && target_type.toLowerCase() === type) ??
    [];
  // A favourite carries the links of its details page; skip the secondary ones, which are its menu and terms.
  const link = ctasOf('link').find(({ cta_type }) => cta_type !== 'Secondary');

  return (
    <View style={SharedStyles.roomsButtonContainer}>
      {link && (
        <TouchableOpacity
          accessibilityRole="button"
          style={SharedStyles.bookButtonContainer}
          onPress={() =>
            isRoomOffer
              ? openBooking(navigation, product.title, link.target)
              : onPressAction?.(product, navigation, true)
          }
        >
          <Text style={SharedStyles.bookText}>{AppConstants.BOOK_TXT}</Text>
        </TouchableOpacity>
      )}
      {ctasOf('content').length > 0 && (
        <TouchableOpacity
          accessibilityRole="button"
          style={SharedStyles.viewDetailsButton}
          onPress={() => onPressAction?.(product, navigation, false)}
        >
          <Text style={SharedStyles.viewDetailsText}>{AppConstants.VIEW_DETAILS_TXT}</Text>
        </TouchableOpacity>
      )}
    </View>
  );
}
