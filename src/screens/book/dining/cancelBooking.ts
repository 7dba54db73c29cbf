/*
 * Gathers the token, venue, location and reservation ID for a cancellation from the store and the
 * record, then passes them to the function it was given. It does not wait for an outcome.
 */
import { showAlert } from '../../../../platform/alert';
import type { DiningConfirmationParams } from '../../../app/records/book';
import type { AppThunk } from '../../../app/store/store';
import { getGeneralErrorMessage } from '../../../utils/dialogs';

/** Sets `book.cancelBooking` once the booking is cancelled, and tells the guest if that fails. */
export type FetchCancelBooking = (
  errorMessage: string,
  venue: { venuesId?: string; accessToken: string; tokenType?: string },
  body: object,
  reservationId: string | undefined,
) => void;

/** Shows the general error if there is no `fetchCancelBooking` or no token. */
export const cancelBooking =
  (record: DiningConfirmationParams, fetchCancelBooking?: FetchCancelBooking): AppThunk =>
  (_dispatch, getState) => {
    const { auth, common } = getState();
    const settings = common.selectedSettingsAction;
    const { message } = getGeneralErrorMessage(settings);
    // The login's token comes first and the guest's is the fallback. The type is read from the
    // same source as the token, so the two match.
    const { access_token, token_type } = (auth.login.access_token ? auth.login : common.guestResponse) ?? {};
    if (!fetchCancelBooking || !access_token) return showAlert('', message);

    // A record with nested data or a booking engine takes the selected property's site code;
    // another brings its own in hotel_id.
    const siteCode = record.data || record.booking_engine ? (settings?.siteCode ?? '') : record.hotel_id;
    fetchCancelBooking(
      message,
      { venuesId: (record.data ?? record).account_id, accessToken: access_token, tokenType: token_type },
      {
        location: { siteCode },
        guestInfo: { playerId: auth.login.playerId ?? '' },
        cancelInfo: { sendCancelEmail: true },
      },
      record.reservId || record.reservation_id,
    );
  };
