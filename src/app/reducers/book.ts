import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import type { BookDetails } from '../records/book';
import type { DiningListContent, ExperiencesContent, ShowsContent } from '../records/content';
import { fieldReducer } from './fieldReducer';

/** The chosen dates; an empty label means none. */
export type BookDates = {
  label: string;
  /** "YYYYMMDD", of a dining date only. */
  date?: string;
  startDate?: Date;
  endDate?: Date;
  originalStartDate?: string;
  originalEndDate?: string;
};

type BookState = {
  nightlifeAction: unknown;
  bookDetailsAction: BookDetails | null;
  bookDeepLinkError: boolean;
  diningAction: DiningListContent[] | null;
  diningAvails: unknown;
  /** The shows at the first property, the experiences at the second. */
  showsAction: ShowsContent | ExperiencesContent | null;
  bookDateValues: BookDates;
  bookDateDiningValues: BookDates;
  lastActiveBookTab: number;
  tapFromBookTab: boolean;
  bookDiningBooking: unknown;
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
});

type BookAction =
  | Parameters<typeof replaceField>[1]
  | { type: typeof ACTION.BOOK_DETAILS_RESPONSE_STATUS; payload: BookState['bookDetailsAction'] };

export function bookReducer(state = initialState(), action: BookAction): BookState {
  if (action.type === ACTION.BOOK_DETAILS_RESPONSE_STATUS) {
    return { ...state, bookDetailsAction: action.payload, bookDeepLinkError: false };
  }
  return replaceField(state, action);
}
