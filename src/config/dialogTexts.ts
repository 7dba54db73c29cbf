/*
 * Works out the four texts of a dialog from the property's settings and the built-in constants.
 * getDialogTexts looks up the dialog's entry in DIALOGS, which picks one group of the settings and
 * its built-in counterpart. Both groups use many field names for the same thing, so textsOf first
 * brings them to the fields of DialogTexts. The entry then joins them in one of two ways: byField
 * fills single gaps, while whole takes one group or the other and never mixes them.
 */
import { AppConstants } from '../app/constants/AppConstants';
import type { PropertySettings } from '../app/records/settings';

/**
 * All four fields are present in a result; an empty string means that neither source gave that
 * text.
 */
export type DialogTexts = { title: string; body: string; button: string; secondButton: string };

/** Maps the many field names of the settings and the built-in texts (lower case, without "_") to dialog fields. */
const PLACES: Record<string, keyof DialogTexts | undefined> = {
  title: 'title',
  body: 'body',
  content: 'body',
  desc: 'body',
  description: 'body',
  message: 'body',
  button: 'button',
  buttondone: 'button',
  confirmbutton: 'button',
  continuebutton: 'button',
  donebutton: 'button',
  donetext: 'button',
  okay: 'button',
  verifyid: 'button',
  buttoncancel: 'secondButton',
  callbutton: 'secondButton',
  canceltext: 'secondButton',
  denybutton: 'secondButton',
  endbutton: 'secondButton',
  rescanbutton: 'secondButton',
};

/**
 * Kept this loose because groups differ in their field names; textsOf goes through whatever fields
 * it finds.
 */
type Group = object | null | undefined;

/**
 * Turns a group into the dialog fields it fills: { title: 'Wait', content: '' } becomes { title:
 * 'Wait' }. A null or undefined group gives an empty object. Where two names lead to the same
 * place, the later one wins.
 */
function textsOf(group: Group) {
  const texts: Partial<DialogTexts> = {};
  for (const [field, text] of Object.entries(group ?? {})) {
    // BUTTON_DONE becomes "buttondone" and lands in button. The string pattern removes just the
    // first underscore, so keys of PLACES match names with at most one.
    const place = PLACES[field.toLowerCase().replace('_', '')];
    // Empty texts are skipped, not copied, because a copied one would hide the built-in text when
    // byField spreads the settings last. Names without a place are dropped.
    if (place && text) texts[place] = text;
  }
  return texts;
}

/**
 * Spread first in both ways of joining, so a field that nobody fills is an empty string and not
 * undefined.
 */
const none: DialogTexts = { title: '', body: '', button: '', secondButton: '' };

/** Each text that the settings lack is the built-in one. */
const byField = (group: Group, builtIn: Group): DialogTexts => ({
  ...none,
  ...textsOf(builtIn),
  ...textsOf(group),
});

/** The built-in texts are only used when the settings lack the whole group. */
const whole = (group: Group, builtIn: Group): DialogTexts => ({ ...none, ...textsOf(group ?? builtIn) });

const { CHECKIN, DIGITAL_KEY_CONTENT, FIND_RESERVATION, FREEDOMPAY, PAID_PARKING, SHAREWITH } = AppConstants;

/**
 * Gives undefined when the settings lack either level, which leads both ways of joining to the
 * built-in texts.
 */
const screen = (settings: PropertySettings) => settings.checkIn?.checkinConfirmationScreen;
const modal = (settings: PropertySettings) => settings.checkIn?.checkinModal;

/**
 * The choice between byField and whole is part of a dialog's behaviour: changing it alters what a
 * half-filled group shows. The satisfies clause checks the entries yet keeps their exact names,
 * from which getDialogTexts takes the names it accepts.
 */
const DIALOGS = {
  paymentFailed: (s) => byField(screen(s)?.paymentFailed, CHECKIN.PAYMENT_FAILED),
  paymentSuccessful: (s) => whole(screen(s)?.paymentSuccessful, AppConstants.PAYMENT_CONFIRMATION.SUCCESSFUL),
  paymentCardName: (s) => byField(modal(s)?.paymentCardName, FREEDOMPAY.PAYMENT_CARD_MODAL),
  paymentExpired: (s) => byField(modal(s)?.paymentExpired, FREEDOMPAY.PAYMENT_ERROR_MODAL),

  endCheckinProcess: (s) => whole(modal(s)?.endCheckinProcessModal, CHECKIN.END_CHECKIN_PROCESS),
  // With { title: 'Wait', content: '' } in the settings, the title is "Wait" and the body stays
  // the built-in one.
  roomAssignmentNotReady: (s) =>
    byField(screen(s)?.roomAssignmentNotReady, CHECKIN.ROOM_ASSIGNMENT_NOT_READY),
  roomNotAvailableCheckin: (s) => byField(screen(s)?.roomNotAvailableCheckin, CHECKIN.NOT_AVAILABLE_CHECKIN),
  unableToCheckin: (s) => byField(screen(s)?.unableToCheckin, CHECKIN.UNABLE_CHECKIN),
  secondaryToCheckin: (s) => byField(screen(s)?.secondaryToCheckin, CHECKIN.SECONDARY_CHECKIN),
  roomNotReadyAfterTime: (s) => whole(screen(s)?.roomNotReadyAfterTime, CHECKIN.ROOM_NOT_READY_AFTER_TIME),
  roomNotReadyBeforeTime: (s) => whole(screen(s)?.roomNotReadyBeforeTime, CHECKIN.ROOM_NOT_READY_BEFORE_TIME),
  // With { title: 'Key' } in the settings, body and button come out empty, since the group is
  // there and counts as a whole.
  physicalKeyScreen: (s) => whole(screen(s)?.physicalKeyScreen, CHECKIN.PHYSICAL_KEY),
  physicalKeyInfo: (s) => whole(modal(s)?.physicalKeyInfoModal, CHECKIN.PHYSICAL_KEY_INFO),

  disableDigitalKey: (s) => byField(s.digitalKey?.disableDigitalKey, DIGITAL_KEY_CONTENT.MODAL_DISABLE_DK),
  restrictDigitalKey: (s) =>
    byField(s.digitalKey?.restrictDigitalKey, DIGITAL_KEY_CONTENT.MODAL_RESTRICTED_DK),

  urlNotValid: (s) => whole(s.shareWith?.urlNotValid, SHAREWITH.urlNotValid),
  digitalKeyUnavailable: (s) => whole(s.shareWith?.digitalKeyUnavailable, SHAREWITH.digitalKeyUnavailable),
  shareWithRestricted: (s) => whole(s.shareWith?.restrictDigitalKey, SHAREWITH.restrictDigitalKey),
  verifyIdFailSharewith: (s) => whole(s.shareWith?.verifyIdFailSharewith, SHAREWITH.verifyIdFailSharewith),
  shareWithFeatureDisabled: (s) =>
    whole(s.shareWith?.shareWithFeatureDisabled, SHAREWITH.shareWithFeatureDisabled),
  reservationNotEligibleForShareWith: (s) =>
    whole(s.shareWith?.reservationNotEligibleForShareWith, SHAREWITH.reservationNotEligibleForShareWith),
  unableCancelDigitalKey: (s) => whole(s.shareWith?.unableCancelDigitalKey, SHAREWITH.unableCancelDigitalKey),
  shareWithPastCheckIn: (s) => whole(s.shareWith?.shareWithPastCheckIn, SHAREWITH.shareWithPastCheckIn),

  // The built-in group is FIND_RESERVATION itself, which also holds the groups of the dialogs
  // below. Their names have no entry in PLACES, so textsOf passes over them.
  reservationFound: (s) => byField(s.findReservation?.reservationFound, FIND_RESERVATION),
  endFindReservation: (s) =>
    byField(s.findReservation?.endFindReservation, FIND_RESERVATION.END_FIND_RESERVATION),
  endGetDigitalKey: (s) => byField(s.findReservation?.endGetDigitalKey, FIND_RESERVATION.END_GET_DIGITAL_KEY),
  reservationNotFound: (s) =>
    byField(s.findReservation?.reservationNotFound, FIND_RESERVATION.RESERVATION_NOT_FOUND),
  verifyIDtransition: (s) =>
    byField(s.findReservation?.verifyIDtransition, FIND_RESERVATION.VERIFY_IDENTITY_TRANSITION),
  // The built-in side is itself layered: VERIFY_ID_FAIL replaces generic fields of the same name,
  // and the generic ones fill the rest.
  verifyIDfail: (s) =>
    byField(s.findReservation?.verifyIDfail, {
      ...FIND_RESERVATION.VERIFY_ID_FAIL_GENERIC,
      ...FIND_RESERVATION.VERIFY_ID_FAIL,
    }),
  // Reads the same settings group as verifyIdFailSharewith, but fills its gaps field by field from
  // other built-in texts. A change to that group shows in both dialogs.
  verifyIDfailForKey: (s) =>
    byField(s.shareWith?.verifyIdFailSharewith, {
      ...FIND_RESERVATION.VERIFY_ID_FAIL_GENERIC,
      ...FIND_RESERVATION.VERIFY_ID_FAIL,
    }),
  verifyIDfailCheckedIn: (s) =>
    byField(s.findReservation?.verifyIDfailCheckedIn, FIND_RESERVATION.VERIFY_ID_FAIL_GENERIC),

  confirmTicket: (s) => whole(s.paidParking?.confirmTicket, PAID_PARKING.CONFIRM_TICKET),
  endTicketScanning: (s) => whole(s.paidParking?.endTicketScanning, PAID_PARKING.END_PARKING_PROCESS),
  unableScanTicket: (s) => whole(s.paidParking?.unableScanTicket, PAID_PARKING.FAILED_PARKING_PROCESS),

  changeLocation: (s) => whole(s.changeLocationModals, AppConstants.CHANGE_LOCATION_MODAL),
} satisfies Record<string, (settings: PropertySettings) => DialogTexts>;

/** The texts of a dialog: those of the property's settings, and the built-in ones where these are missing. */
export const getDialogTexts = (name: keyof typeof DIALOGS, settings: PropertySettings | null) =>
  DIALOGS[name](settings ?? {});
