/*
 * Decides what a tap on a reservation card does: it stores the stay, picks a branch by the
 * button's label, then by the kind of record, then by status, and ends in a page, a slide-up or
 * nothing. Requests for check-in and checkout go through `whileOnline`, which runs them in the
 * card's task. Both follow one pattern: send the request, read its answer from the store rather
 * than from the call, clear that answer, and navigate only if the card is still shown.
 */
import { checkinValidation, hasNoVerdict, resetValidateCheckin } from '../../actions/checkin';
import { updateCheckoutValidation, validateCheckoutRequest } from '../../actions/checkout';
import { checkConnection } from '../../actions/common';
import { getReservation } from '../../actions/reservations';
import { ANALYTICS_EVENT_NAME as EVENT } from '../../app/analytics/names';
import { AppConstants } from '../../app/constants/AppConstants';
import type { AdmittedStay, CheckinStay, ReservationRecord } from '../../app/records/reservation';
import type { CardOrigin, CheckoutRefusal } from '../../app/routes/stay';
import { setSlideUpState } from '../../app/store/commonActions';
import { setReservationData } from '../../app/store/featureActions';
import { getStore } from '../../app/store/StoreHolder';
import { images } from '../../assets/images';
import { admitToCheckin } from '../../utils/admitToCheckin';
import { setAnalyticsAction, triggerAnalytics } from '../../utils/analytics';
import { onGeneralError } from '../../utils/dialogs';
import { fullNameOf } from '../../utils/format';
import { type NavigationHandle, navigateToPage } from '../../utils/navigation';
import { type ReservationStatus, readStayDate } from '../../utils/reservationStatus';
import { confirmationNumberOf, isSharedStay } from '../../utils/reservations';
import { getCurrentTime } from '../../utils/site';
import { openTicketOrder } from '../../utils/ticketOrder';
import type { useTask } from '../../utils/useTask';
import { getPropertyAnalytics } from './cardAnalytics';
import type { ReservationCardContent } from './cardContent';

const { CHECKIN, RESERVATION } = AppConstants;
const { BUTTON_TEXT } = RESERVATION;

/** The card that was tapped. */
export type Card = {
  record: ReservationRecord;
  /**
   * May be absent; check-in for a ready room then counts as coming from 'home', and the checkout
   * action as 'mobile_itinerary_card'.
   */
  origin?: CardOrigin;
  navigation: Pick<NavigationHandle, 'dispatch'>;
  /** Tied to the card: responses are ignored after it unmounts, and taps while a request is pending. */
  task: ReturnType<typeof useTask>;
};

/**
 * Builds a new object on each call, so the card's own record is left without `fromRoute`.
 */
const stayOf = ({ record, origin }: Card): CheckinStay => ({ ...record, fromRoute: origin });

const report = (event: string, { record, origin }: Card) =>
  triggerAnalytics(event, getPropertyAnalytics(record, origin));

export function onClickCardButton(
  card: Card,
  status: ReservationStatus | null,
  { textButton, buttonRight }: Pick<ReservationCardContent, 'textButton' | 'buttonRight'>,
) {
  const { record, origin, navigation } = card;
  // With paid parking, a stay due for checkout has CHECK OUT in `buttonRight` while `textButton`
  // still says ROOM DETAILS, so the right button must be asked first.
  const button = buttonRight ?? textButton;
  // Stored before any branch, so that whichever page opens next finds the tapped stay in the
  // store.
  getStore().dispatch(setReservationData(stayOf(card)));

  // The label goes before the status: a stay in CHECKIN status whose card offers only ROOM DETAILS
  // must open its details, not start a check-in.
  if (button === BUTTON_TEXT.ROOM_DETAILS) goToDigitalScreen(card, EVENT.VIEW_DETAILS_CLICKED);
  else if (button === BUTTON_TEXT.CHECK_OUT) {
    report(EVENT.CHECK_OUT_CLICKED, card);
    // A shared stay is turned down at once, without a connection check or a request.
    if (isSharedStay(record)) refuseCheckout(card, 'shareWith');
    else whileOnline(card, validateCheckout);
  } else if (record.restaurant_name || record.show_name) detailsReservation(card);
  else if (status === RESERVATION.CHECKIN_ROOM_NOT_READY) {
    report(EVENT.CHECK_IN_CLICKED, card);
    // Here `admitToCheckin` only decides whether the question is shown. Its result is not kept,
    // because confirming leads to `checkinValidationButton`, which asks for it again.
    if (admitToCheckin(navigation, stayOf(card))) showModalPopUpRoomAssignmentNotReady(card);
  } else if (status === RESERVATION.CHECKIN || status === RESERVATION.PRECHECKEDIN) {
    report(EVENT.CHECK_IN_CLICKED, card);
    whileOnline(card, checkinValidationButton);
  } else if (status === RESERVATION.ROOM_READY) {
    report(EVENT.YOUR_ROOM_IS_READY_CLICKED, card);
    // A ready room skips the validation request and goes straight to the check-in page, provided
    // the stay is admitted.
    const stay = admitToCheckin(navigation, stayOf(card));
    if (stay)
      navigateToPage(navigation, 'profile_check_in', { data: stay, origin: origin ?? 'home' }, false, 3);
  } else goToDigitalScreen(card, `${button.replace(' ', '_')}_Clicked`, true);
}

export function showMoreOptions(card: Card, { titleCard, RoomNumber }: ReservationCardContent) {
  const roomDetails = {
    image: images.room_details_logo,
    text: BUTTON_TEXT.MEATBALL_ROOM_DETAILS,
    // Passes true, unlike the ROOM DETAILS button, which reports the same event but leaves the
    // detail-only flag false.
    onClick: () => goToDigitalScreen(card, EVENT.VIEW_DETAILS_CLICKED, true),
  };
  getStore().dispatch(
    setSlideUpState({
      isShow: true,
      textHeader: titleCard,
      roomNumber: RoomNumber,
      listOption: [roomDetails],
    }),
  );
}

function goToDigitalScreen(
  { record, origin, navigation }: Card,
  event: string,
  isShowReservationDetailOnly = false,
) {
  // Sends the page alone, not the reservation parameters that `report` adds.
  triggerAnalytics(event, { page: origin });
  const params = { data: record, origin, roomDetails: true, result: { isShowReservationDetailOnly } };
  navigateToPage(navigation, 'digital_key_landing_screen', params, false, 1);
}

/** Only a show has a page of its own. */
function detailsReservation({ record, navigation }: Card) {
  // A record with a room code or a waitlist id ends here, even if it is also marked as a show.
  if (record.room_code || record.waitlist_dine_id) return;
  if (record.is_shows || record.product_type === 'Show')
    openTicketOrder(navigation, record.confirmation_id ?? '');
}

function whileOnline(card: Card, ask: (card: Card, isShown: () => boolean) => Promise<void>) {
  // The connection check is part of the task too, so a second tap is already ignored while it
  // runs.
  card.task.run(async (isShown) => {
    // `isShown` is asked after the check because the card may unmount during it. `ask` gets the
    // same function, to repeat the question after its own request.
    if ((await getStore().dispatch(checkConnection())) && isShown()) await ask(card, isShown);
  });
}

function showModalPopUpRoomAssignmentNotReady(card: Card) {
  const { dispatch, getState } = getStore();
  // The property's texts are optional at every level. Below, `||` rather than `??` makes an empty
  // text fall back to the built-in one as well.
  const texts =
    getState().common.selectedSettingsAction?.checkIn?.checkinConfirmationScreen?.roomAssignmentNotReady;
  const builtIn = CHECKIN.ROOM_ASSIGNMENT_NOT_READY;
  // Proceeding runs the same validation as an ordinary check-in; the slide-up itself sends no
  // request.
  const onConfirm = () => {
    whileOnline(card, checkinValidationButton);
    report(EVENT.ROOM_ASSIGNMENT_NOT_READY_PROCEED_ANYWAY, card);
  };
  const onDecline = () => report(EVENT.ROOM_ASSIGNMENT_NOT_READY_CANCELED, card);
  // Drops an answer left from an earlier attempt before the guest is asked.
  dispatch(resetValidateCheckin());
  dispatch(
    setSlideUpState({
      isShow: true,
      key: 'IS_PRIOR',
      textHeader: texts?.title || builtIn.TITLE,
      textBody: texts?.content || builtIn.DESCRIPTION,
      buttonDone: texts?.continueButton || builtIn.CONFIRM_BUTTON,
      buttonCancel: texts?.buttonCancel || builtIn.DENY_BUTTON,
      buttonDoneAction: onConfirm,
      buttonCancelAction: onDecline,
      analyticTracking: {
        isTracked: true,
        when: 'onShow',
        event: EVENT.ROOM_ASSIGNMENT_NOT_READY_PROCEED_SHOWED,
        payload: getPropertyAnalytics(card.record, card.origin),
      },
    }),
  );
}

/**
 * Asks the server whether this stay can check in and turns the answer into one of four outcomes:
 * an error dialog, ID verification, the room-not-ready page or the not-available page.
 */
async function checkinValidationButton(card: Card, isShown: () => boolean) {
  const { record, origin, navigation } = card;
  // Both the plain check-in button and the slide-up's confirmation arrive here, so admission is
  // checked before the request; without a stay nothing is sent.
  const stay = admitToCheckin(navigation, stayOf(card));
  if (!stay) return;

  const { dispatch, getState } = getStore();
  const { playerId = '', access_token = '' } = getState().auth.login;
  const logSuccess = getState().common.featureFlags.NewRelicSDK;
  await dispatch(
    checkinValidation({ playerId, reservationId: record.reservation_id }, access_token, true, logSuccess),
  );
  // The state must be read afresh: the request has put its answer there during the await.
  const answer = getState().checkin.validateCheckin;
  // Cleared before the early return below, so the answer does not linger when the card has
  // unmounted.
  dispatch(resetValidateCheckin());
  if (!answer || !isShown()) return;
  if (hasNoVerdict(answer)) return onGeneralError();

  // Set it again: returning to Home during the request clears it, and the key onboarding reads it.
  dispatch(setReservationData(stay));
  if (answer.isCheckinAble)
    navigateToPage(navigation, 'id_verification_screen', { item: stay, origin }, false, 1);
  else if (String(answer.status).toLowerCase() === 'roomisnotready') doNavigateRoomNotReady(navigation, stay);
  else {
    // The desk may have checked her in: the card must not offer it again.
    dispatch(getReservation(playerId, access_token, { isAfresh: true }));
    // Tells the page whether the stay had finished its pre-check-in or was in an ordinary one.
    const status = record.preCheckinComplete ? 'IS_PRE_CHECKIN' : 'IS_ENDING_CHECKIN';
    navigateToPage(navigation, 'room_not_available', { status, stay }, false, 1);
  }
}

function doNavigateRoomNotReady(navigation: Card['navigation'], stay: AdmittedStay) {
  triggerAnalytics(EVENT.CHECKIN_CHECK_ROOM_AVAILABILITY);
  const [, , now] = getCurrentTime();
  // Compared to the second, with equality counting as ready: for a 15:00:00 check-in, 14:59:59
  // gives 'not_ready' and 15:00:00 gives 'ready'.
  const data = now.isSameOrAfter(readStayDate(stay.check_in_date, now), 'second') ? 'ready' : 'not_ready';
  navigateToPage(navigation, 'checkin_room_not_ready', { data, stay, isWithSpinner: true }, true);
}

/**
 * Serves both refusals: 'shareWith' before any request is made, and 'error' once the server has
 * answered that checkout is not possible.
 */
function refuseCheckout(
  { navigation, record }: Card,
  checkoutValidationStatus: CheckoutRefusal['checkoutValidationStatus'],
) {
  const data = { isCheckout: false, checkoutValidationStatus, reservationId: record.reservation_id } as const;
  navigateToPage(navigation, 'checkout_confirmation', { data }, false, 1);
}

async function validateCheckout(card: Card, isShown: () => boolean) {
  const { record, origin, navigation } = card;
  const { dispatch, getState } = getStore();
  const { playerId = '', access_token = '' } = getState().auth.login;
  // Without an access token the player id is withheld: the request receives an empty string, the
  // summary page null.
  const PlayerId = access_token ? playerId : null;
  const confirmationId = confirmationNumberOf(record);
  setAnalyticsAction(
    {
      name: 'checkout',
      type: 'itinerary card',
      linkName: 'Checkout',
      page: origin ?? 'mobile_itinerary_card',
    },
    EVENT.MOBILE_ITINERARY_CARD_ACTION,
  );
  // Emptied first, so that a request which stores nothing leaves null below instead of the
  // previous stay's answer.
  dispatch(updateCheckoutValidation(null));
  await dispatch(
    validateCheckoutRequest(confirmationId, PlayerId ?? '', access_token, record.reservation_id),
  );
  // Taken after the await, since the state read before it lacks the answer.
  const { auth, checkout } = getState();
  const answer = checkout.checkoutValidation;
  dispatch(updateCheckoutValidation(null));
  if (!answer || !isShown()) return;

  if (answer.isCheckoutAble) {
    const userName = fullNameOf(auth.userProfile);
    // The record is spread first, so the fields named after it win over any of the same name.
    const data = { ...record, userName, isFromItinerary: true, isHome: true, PlayerId };
    navigateToPage(navigation, 'checkout_summary_screen', { data, origin }, false, 1);
  } else if (answer.status === 'error request') {
    onGeneralError();
  } else refuseCheckout(card, 'error');
}
