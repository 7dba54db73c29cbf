import type { ContentProduct } from '../app/records/content';
import type { NavigationHandle } from '../utils/navigation';

export type CardProduct = ContentProduct & {
  /** The title of the list, for the events of its cards. */
  type?: string;
  mobile_page_title?: string;
  slug?: string;
};

/** `isBooking` is set by the buttons alone: true by BOOK, false by VIEW DETAILS. */
export type CardPress = (product: CardProduct, navigation: NavigationHandle, isBooking?: boolean) => void;
