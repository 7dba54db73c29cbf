import { showAlert } from '../../../platform/alert';
import { requestCheckout, updateCheckoutData } from '../../actions/checkout';
import { updateDigitalKeyToken } from '../../actions/digitalKey';
import { getReservation } from '../../actions/reservations';
import { ANALYTICS_EVENT_NAME as EVENT, ANALYTICS_PAGE_NAME as PAGE } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { CheckoutAnswer, CheckoutRequestBody } from '../../app/records/checkout';
import type { PropertySettings, SettingsGroup } from '../../app/records/settings';
import type { CheckoutRefusal } from '../../app/routes/stay';
import type { AppThunk, RootState } from '../../app/store/store';
import { authorizationOf, isLoggedIn } from '../../services/session';
import { triggerAnalytics } from '../../utils/analytics';
import { fullNameOf } from '../../utils/format';
import { isRecord } from '../../utils/isRecord';
import { forgetLiveActivityData } from '../../utils/liveActivity';
import { forgetOpenRoom } from '../../utils/openRoom';
import { getSiteCode } from '../../utils/site';
import { rereadStays } from './rereadStays';

const UNABLE = 'We are unable to complete your check out.';

const BUILT_IN: SettingsGroup<'checkOut'>['confirmationScreen'] = {
  success: 'success',
  alreadyCheckout: 'alreadyCheckout',
  error: 'error',
  shareWith: 'shareWith',
  confirmationSuccess: {
    title: 'Thank you, your check out has been processed',
    description:
      'Your room keys have been deactivated. A receipt of your final charges will be emailed to you shortly. We look forward to welcoming you back to Solmere and Marivel Velmora soon.',
  },
  confirmationUnavailable: {
    title: 'The reservation has already been checked out.',
    description:
      'Your reservation has already been checked out. If you require a receipt of your charges, please contact the Front Desk.',
  },
  confirmationError: {
    title: UNABLE,
    description:
      'Please contact the Front Desk to process your room check out. We apologize for any inconvenience and look forward to assisting you.',
  },
  confirmationShareWith: {
    title: UNABLE,
    description:
      'Only a room’s primary guest may process a digital check out. For further assistance, please visit the Front Desk. We apologize for any inconvenience.',
  },
};

const CONTENTS = {
  success: 'confirmationSuccess',
  alreadyCheckout: 'confirmationUnavailable',
  error: 'confirmationError',
  shareWith: 'confirmationShareWith',
  unknown: 'confirmationError',
} as const;

export type CheckoutResult = keyof typeof CONTENTS;

export const isCheckedOut = (result: CheckoutResult) => result === 'success' || result === 'alreadyCheckout';

export const textsOf = (result: CheckoutResult, settings: PropertySettings | null) =>
  settings?.checkOut?.confirmationScreen?.[CONTENTS[result]] ?? BUILT_IN[CONTENTS[result]];

/** Maps a status to a result. The property's settings define the status string of each result. */
function resultOf(
  status: string | null | undefined,
  possible: Exclude<CheckoutResult, 'unknown'>[],
  { common }: RootState,
) {
  const words = common.selectedSettingsAction?.checkOut?.confirmationScreen;
  return possible.find((result) => status === (words?.[result] ?? BUILT_IN[result])) ?? 'unknown';
}

function eventOf(result: CheckoutResult, answer?: CheckoutAnswer) {
  const failed = { event: EVENT.CHECKOUT_NOT_SUCCESSFUL, page: PAGE.CHECKOUT_CONFIRMATION_UNSUCCESS };
  if (result === 'success')
    return { event: EVENT.CHECKOUT_SUCCESSFUL, page: PAGE.CHECKOUT_CONFIRMATION_SUCCESS };
  if (result === 'error') return { ...failed, reason: answer?.message };
  if (result === 'shareWith')
    return { ...failed, page: PAGE.CHECKOUT_CONFIRMATION_UNSUCCESS_SHAREWITH, reason: 'Share With' };
  if (result === 'alreadyCheckout' && getSiteCode() !== AppConstants.PROPERTY.SVR.SiteCode)
    return {
      event: EVENT.CHECKOUT_CONFIRMATION_ALREADY_CHECKOUT,
      page: PAGE.CHECKOUT_CONFIRMATION_ALREADY_CHECKOUT,
      reason: 'reservation already checkout',
    };
  return { ...failed, reason: 'reservation already checkout / not eligible to checkout' };
}

function report({ auth, checkinCheckout }: RootState, result: CheckoutResult, answer?: CheckoutAnswer) {
  const { reservation_id, room_number, room_code, number_of_adults } = checkinCheckout.reservationData;
  const fields = eventOf(result, answer);
  triggerAnalytics(fields.event, {
    reservation_details: {
      Name: fullNameOf(auth.userProfile),
      reservation_id,
      'Room number': room_number,
      'Room Type': room_code,
      'Number of Guest': number_of_adults,
    },
    ...fields,
  });
}

/** Whether the stay was over when the stays were last read. */
export const isOver = ({ home }: RootState, reservationId: string) =>
  home.homeReservations?.room_reservations?.some(
    (stay) => stay.reservation_id === reservationId && stay.status === AppConstants.RESERVATION.CHECKED_OUT,
  ) ?? false;

/** Whether the stay is over all the same: a check-out can take effect although its response is lost. */
const hasEnded =
  ({ playerId, reservationId }: CheckoutRequestBody): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const authorization = authorizationOf(getState().auth.login);
    await dispatch(getReservation(playerId, authorization, { showLoader: true, isAfresh: true }));
    return isOver(getState(), reservationId);
  };

/** Sends the check-out, unless `data` is already a refusal, and resolves with the result. */
export const finishCheckout =
  (data: CheckoutRequestBody | CheckoutRefusal): AppThunk<Promise<CheckoutResult>> =>
  async (dispatch, getState) => {
    const before = getState();
    if ('isCheckout' in data) {
      const result = resultOf(data.checkoutValidationStatus, ['shareWith', 'error'], before);
      report(before, result);
      dispatch(rereadStays({ isAfresh: true, showLoader: false }));
      return result;
    }
    if (!data.playerId) return 'error';

    dispatch(updateCheckoutData(null));
    await dispatch(requestCheckout(data, authorizationOf(before.auth.login)));
    const answer = getState().checkout.checkoutConfirmationData;
    dispatch(updateCheckoutData(null));
    // The guest has signed out meanwhile.
    if (!answer) return 'error';

    const result =
      isRecord(answer.message) && (await dispatch(hasEnded(data)))
        ? 'success'
        : resultOf(answer.status, ['error', 'success', 'alreadyCheckout'], before);
    report(before, result, answer);
    if (result === 'success' || result === 'alreadyCheckout') {
      forgetLiveActivityData(data.reservationId);
      forgetOpenRoom(data.reservationId);
      dispatch(updateDigitalKeyToken(null));
    }
    // Also after a failure: the stay may have changed without the app being told.
    dispatch(rereadStays({ isAfresh: true }));
    return result;
  };

/** For a check-out whose screen has closed meanwhile. The next guest on this phone is told nothing. */
export const tellFailure =
  (result: CheckoutResult, playerId: string): AppThunk =>
  (_dispatch, getState) => {
    if (isCheckedOut(result) || ![playerId, ''].includes(isLoggedIn())) return;
    const { title, description } = textsOf(result, getState().common.selectedSettingsAction);
    showAlert(title ?? '', description);
  };
