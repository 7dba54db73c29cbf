// Plain actions of features that Home, the tabs or a sign-out dispatch too. Next to their features' thunks they would
// pull those into the first load.
import { AppConstants } from '../constants/AppConstants';
import { creatorOf } from './commonActions';

const types = AppConstants.REDUX_ACTION_TYPES;

export const updateAddressSuggestionAction = creatorOf(types.UPDATE_ADDRES_SUGGESTION);
export const setBookDateValue = creatorOf(types.BOOK_DATE_STATUS);
export const updateTapFromBookTab = creatorOf(types.TAP_FROM_BOOK_TAB);
export const dataCheckinReservation = creatorOf(types.CHECKIN_RESERVATION);
export const dataCheckinReservationMakeNull = () => dataCheckinReservation(null);
export const setReservationData = creatorOf(types.RESERVATION_DATA);
export const setChangeLocation = creatorOf(types.CHANGE_LOCATION);
export const updateLastActiveOffersTab = creatorOf(types.LAST_ACTIVE_OFFERS_TAB);
export const paymentErrorCount = creatorOf(types.PAYMENT_ERROR_COUNT);
export const applePayErrorCount = creatorOf(types.APPLE_PAY_ERROR_COUNT);

export const setDynamicLink = creatorOf(types.DYNAMIC_LINK);
/** The current step of the invitation flow; empty while the flow waits for a token. */
export const setShareWithLinkingState = (
  payload: keyof typeof AppConstants.SHARE_WITH_LINKING_STATE | '' | null,
) => ({
  type: types.SHAREWITH_LINKING_STATE,
  payload,
});
export const setShareWithErrorState = creatorOf(types.SHAREWITH_ERROR_STATE);
export const setRetryStatusPatchReservation = creatorOf(types.RETRY_STATUS_PATCH_RESERVATION);
