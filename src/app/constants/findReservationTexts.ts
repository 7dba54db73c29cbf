/**
 * Holds the wording for finding a reservation and verifying the guest's identity. `ITINERARY` has
 * the form's labels and its errors, and `FIND_RESERVATION` the instructions and dialogs around the
 * search. This header is not exported; it reaches callers through two members of
 * `FIND_RESERVATION`, so an edit here changes both.
 */
const INFORMATION_HEADER =
  'Make sure the name shown below matches the name on the reservation. Please enter your Confirmation Number, as shown in your Confirmation Email.';

/**
 * `TEXT_ERROR_SUBMIT_SVR` and `TEXT_ERROR_SUBMIT` report the same outcome, the first with a likely
 * reason and advice. `RESERVATION_ALREADY_ASSOCIATED` is a different case: the reservation exists
 * but is already tied to an account.
 */
export const ITINERARY = {
  FULL_NAME: 'Full Name',
  CONFIRMATION_NUMBER: 'Confirmation Number',
  INLINE_ERROR_NUMBER_CONFIRMATION: 'Please enter your confirmation number.',
  SELECT_DATE: 'Select Check In & Check Out Date',
  TEXT_ERROR_SUBMIT_SVR:
    'Unfortunately we could not find your reservation. If your reservation was made through a third party, we may be unable to display it here. Please visit the Front Desk for further assistance.',
  TEXT_ERROR_SUBMIT: 'No reservations found',
  RESERVATION_ALREADY_ASSOCIATED: 'This reservation has already been associated to an account.',
  DEFAULT_TEXT_PRE_CHECKIN_SUCCESS: 'We are preparing your room.',
} as const;

/**
 * In both `END_` dialogs `BUTTON_DONE` carries on with the process and `BUTTON_CANCEL` ends it, so
 * connect the handlers by the button's text. `INFORMATION_SUBHEADER` stops at 'search by' and
 * needs the text that follows to complete it. The `_DOS` header does not ask for a confirmation
 * number, unlike the other two. The spaces after the line breaks in `RESERVATION_NOT_FOUND` indent
 * the bullets and the word carried over from the first.
 */
export const FIND_RESERVATION = {
  INFORMATION_HEADER,
  INFORMATION_HEADER_MCR: INFORMATION_HEADER,
  INFORMATION_HEADER_DOS:
    'Make sure the name shown below matches the name on the reservation. If you need to update your information, please visit the Front Desk.',
  INFORMATION_SUBHEADER: 'If you booked through a third party (e.g., Expedia) then please search by',
  TITLE: 'We found your reservation',
  CONTENT: 'To view your reservation, we need to verify your identity.',
  BUTTON_DONE: 'Verify my identity',
  BUTTON_CANCEL: 'End find my reservation',
  VERIFY_IDENTITY_TRANSITION: {
    TITLE: 'Let’s verify your identity first',
    BODY: 'We need to verify your ID in order to continue finding your reservation.',
  },
  END_FIND_RESERVATION: {
    TITLE: 'End Find My Reservation?',
    CONTENT:
      'Are you sure you want to close this screen? You will be required to restart the find a reservation process from the beginning.',
    BUTTON_DONE: 'CONTINUE FIND MY RESERVATION',
    BUTTON_CANCEL: 'END FIND MY RESERVATION',
  },
  END_GET_DIGITAL_KEY: {
    TITLE: 'End Get Digital Key?',
    CONTENT:
      'Are you sure you want to close this screen? You will be required to restart the Get Digital Key process from the beginning',
    BUTTON_DONE: 'CONTINUE GET DIGITAL KEY',
    BUTTON_CANCEL: 'END GET DIGITAL KEY',
  },
  RESERVATION_NOT_FOUND: {
    TITLE: 'We are unable to identify your reservation',
    MESSAGE:
      'Unfortunately we were unable to identify your specific reservation. This could be due to a number of factors, such as:\n  • Your reservation was made through a third\n     party\n  • We found multiple reservations\nPlease visit the Front Desk for further assistance.',
    DONE_BUTTON: 'DONE',
  },
  VERIFY_ID_FAIL_GENERIC: {
    TITLE: 'We are unable to verify your identity',
    MESSAGE:
      'Please contact the Front Desk so we may process your check in request. We apologize for any inconvenience.',
    DONE_BUTTON: 'DONE',
  },
  VERIFY_ID_FAIL: { CALL_BUTTON: 'CONTACT CALL CENTER' },
} as const;
