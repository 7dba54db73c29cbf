import { REDUX_ACTION_TYPES as ACTION } from '../constants/actionTypes';
import { SIGNED_OUT } from '../constants/ownActionTypes';
import type { AttachReservationAnswer, FindReservationAnswer } from '../records/itinerary';
import type { SiteCode } from '../records/settings';
import { fieldReducer } from './fieldReducer';
import type { SignedOutAction } from './sharedActions';

type ItineraryState = {
  mobile_itinerary: unknown;
  content_itinerary: AttachReservationAnswer | null;
  find_reservation_content: FindReservationAnswer | null;
  /** While `isChange` is true, this site code is the current one. */
  change_location: { siteCode: SiteCode; isChange: boolean };
  /** `status` is "success", with the ticket's number as `data`, or "error". */
  scan_barcode_data: { status: string; data: string | object | null } | null;
  content_waitList?: unknown;
};

const initialState = (): ItineraryState => ({
  mobile_itinerary: null,
  content_itinerary: null,
  find_reservation_content: null,
  change_location: { siteCode: 'SVR', isChange: false },
  scan_barcode_data: { status: '', data: {} },
});

const replaceField = fieldReducer(initialState, {
  [ACTION.CONTENT_ITINERARY]: 'content_itinerary',
  [ACTION.FIND_RESERVATION_CONTENT]: 'find_reservation_content',
  [ACTION.CHANGE_LOCATION]: 'change_location',
  [ACTION.SCAN_BARCODE]: 'scan_barcode_data',
});

type ItineraryAction = Parameters<typeof replaceField>[1] | SignedOutAction;

export function itineraryReducer(state = initialState(), action: ItineraryAction): ItineraryState {
  if (action.type === SIGNED_OUT) {
    return { ...initialState(), change_location: state.change_location, content_waitList: null };
  }
  return replaceField(state, action);
}
