/*
 * Holds what the booking screens show and remember: loaded content, details of one item, chosen
 * dates, dining availability, booking answers and the last tab. Three actions change several
 * fields and are dealt with first; the others fall through to the table-driven reducer. A change
 * of property drops content, while signing out drops the guest's choices and bookings, so the two
 * resets touch different fields.
 */
import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { PROPERTY_CHANGED, SIGNED_OUT } from '../constants/ownActionTypes';
import type { BookDetails, DiningAvails, DiningBookingAnswer } from '../records/book';
import type {
  ContentCategory,
  DiningListContent,
  ExperiencesContent,
  ShowsContent,
} from '../records/content';
import { fieldReducer } from './fieldReducer';
import type { PropertyChangedAction, SignedOutAction } from './sharedActions';

/** The chosen dates; an empty label means none. */
export type BookDates = {
  label: string;
  /** "YYYYMMDD", of a dining date only. */
  date?: string;
  /** "YYYY-MM-DD": a day stays the same when the phone changes its time zone. */
  startDate?: string;
  endDate?: string;
};

type BookState = {
  nightlifeAction: { products_by_category: ContentCategory[] } | null;
  bookDetailsAction: BookDetails | null;
  /**
   * Goes back to false with the next details answer, even one whose payload is null.
   */
  bookDeepLinkError: boolean;
  diningAction: DiningListContent[] | null;
  diningAvails: DiningAvails | null;
  /** The shows at the first property, the experiences at the second. */
  showsAction: ShowsContent | ExperiencesContent | null;
  bookDateValues: BookDates;
  bookDateDiningValues: BookDates;
  lastActiveBookTab: number;
  tapFromBookTab: boolean;
  bookDiningBooking: DiningBookingAnswer | null;
  /** Set only once a table has been cancelled. */
  cancelBooking: unknown;
};

const initialState = (): BookState => ({
  nightlifeAction: null,
  bookDetailsAction: null,
  bookDeepLinkError: false,
  diningAction: [],
  diningAvails: null,
  showsAction: null,
  bookDateValues: { label: '' },
  bookDateDiningValues: { label: '' },
  lastActiveBookTab: 0,
  tapFromBookTab: false,
  bookDiningBooking: null,
  cancelBooking: null,
});

const replaceField = fieldReducer(initialState, {
  [ACTION.BOOK_DETAILS_DEEPLINK_ERROR]: 'bookDeepLinkError',
  [ACTION.DINING_RESPONSE_STATUS]: 'diningAction',
  [ACTION.SHOWS_RESPONSE_STATUS]: 'showsAction',
  [ACTION.BOOK_DATE_STATUS]: 'bookDateValues',
  [ACTION.BOOK_DATE_DINING_STATUS]: 'bookDateDiningValues',
  [ACTION.LAST_ACTIVE_BOOK_TAB]: 'lastActiveBookTab',
  [ACTION.TAP_FROM_BOOK_TAB]: 'tapFromBookTab',
  [ACTION.DINING_AVAILS_RESPONSE_STATUS]: 'diningAvails',
  [ACTION.BOOK_DINING_BOOKING]: 'bookDiningBooking',
  [ACTION.BOOK_DINING_CANCEL_BOOKING]: 'cancelBooking',
});

type BookAction =
  | Parameters<typeof replaceField>[1]
  | PropertyChangedAction
  | SignedOutAction
  | { type: typeof ACTION.BOOK_DETAILS_RESPONSE_STATUS; payload: BookState['bookDetailsAction'] };

export function bookReducer(state = initialState(), action: BookAction): BookState {
  if (action.type === ACTION.BOOK_DETAILS_RESPONSE_STATUS) {
    // Clearing the flag here keeps an earlier deep-link error from staying next to newly arrived
    // details.
    return { ...state, bookDetailsAction: action.payload, bookDeepLinkError: false };
  }
  if (action.type === PROPERTY_CHANGED) {
    // Dining and shows belong to the property just left, and the tab goes back to the first, index
    // 0. The chosen dates are kept.
    return { ...state, diningAction: [], showsAction: null, lastActiveBookTab: 0 };
  }
  if (action.type === SIGNED_OUT) {
    // Taking the values from a fresh initial state keeps this reset in step with the defaults.
    // Only these five fields are reset; the loaded dining and show lists and the last tab stay as
    // they are.
    const { bookDateValues, bookDateDiningValues, diningAvails, bookDiningBooking, cancelBooking } =
      initialState();
    return { ...state, bookDateValues, bookDateDiningValues, diningAvails, bookDiningBooking, cancelBooking };
  }
  return replaceField(state, action);
}
