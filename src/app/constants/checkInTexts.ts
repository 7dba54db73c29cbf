/*
 * Holds the wording of digital check-in, from finding the reservation through identity, profile
 * and payment to room directions and keys. `CHECKIN` groups the dialogs and notices, and the
 * profile groups hold field labels and instructions. The four notices with directions are built
 * from one base object, to which each adds its own lines. The texts are fixed, but the address of
 * the directions picture is read from the environment when the module loads.
 */
import { GetEnvironmentValueOf } from '../environment/environment';

const roomDirection = {
  title: 'How do I get to my room?\u200B\u200B',
  gotItButton: 'GOT IT\u200B',
  descLine2:
    '* For security purposes, you will be required to scan your room key or Digital Key before entering the elevators.',
  imageDirection: { Url: GetEnvironmentValueOf('TOWER_DIRECTION_IMAGE_URL') },
} as const;

/**
 * Member names differ in case between dialogs (`title` or `TITLE`, `content` or `DESCRIPTION`), so
 * a component written for one shape cannot take every other. `SECONDARY_CHECKIN` and
 * `UNABLE_CHECKIN` have the same title and are told apart only by their description: the first is
 * for someone who is not the room's primary guest. Both `ROOM_NOT_READY_` notices promise a text
 * message, but only the later one apologizes for a delay. In `END_CHECKIN_PROCESS`,
 * `continueButton` stays in check-in and `endButton` leaves it. `ROOM_NOT_AVAILABLE_SCREEN` is an
 * identifier, not wording.
 */
export const CHECKIN = {
  ROOM_NOT_AVAILABLE_SCREEN: 'room_not_available',
  FINDING_RESERVATION: { DESCRIPTION: 'We are processing your request' },
  VERIFY_IDENTITY: { DESCRIPTION: 'We are verifying your identity' },
  END_CHECKIN_PROCESS: {
    title: 'End Check In?',
    description:
      'Are you sure you want to close this screen? You will be required to restart the check in process from the beginning.',
    continueButton: 'CONTINUE CHECK IN\u200B',
    endButton: 'END MY CHECK IN PROCESS',
  },
  SECONDARY_CHECKIN: {
    TITLE: 'We are unable to complete your check in.',
    DESCRIPTION:
      "Only a room's primary guest may process a digital check in. For further assistance, please visit the front desk. We apologize for any inconvenience.",
    BUTTON: 'Done',
  },
  UNABLE_CHECKIN: {
    TITLE: 'We are unable to complete your check in.',
    DESCRIPTION: 'Please contact the Front Desk so we may process your check in request.',
    BUTTON: 'Done',
  },
  NOT_AVAILABLE_CHECKIN: {
    TITLE: 'Your room is not available for Digital Check In',
    DESCRIPTION:
      'This particular type of booking is not yet available for mobile check in; we are actively working on accommodating these bookings in the future.  Please proceed to the Front Desk or Express Kiosk to complete your check in.',
    BUTTON: 'Done',
  },
  UNAVAILABLE_PRE_CHECKIN: {
    TITLE: 'Digital Check In Unavailable',
    DESCRIPTION:
      'Digital Check In is currently unavailable for pre-registered guests. You will be notified when your room is ready. For further assistance, please visit the Front Desk. We apologize for any inconvenience.',
    BUTTON: 'Done',
  },
  ROOM_ASSIGNMENT_NOT_READY: {
    TITLE: 'Room Assignment Not Ready',
    DESCRIPTION:
      'Your room is currently being cleaned and prepared for your stay, however, you may continue to expedite your check in process.',
    CONFIRM_BUTTON: 'Check In Anyway',
    DENY_BUTTON: 'Check in Later',
  },
  UNCONFIRMED_CHECKIN: {
    TITLE: 'We could not confirm your check in.',
    DESCRIPTION: 'Please check your connection and try again, or visit the Front Desk for assistance.',
    BUTTON: 'TRY AGAIN',
    LEAVE_BUTTON: 'CLOSE',
  },
  ROOM_NOT_READY_BEFORE_TIME: {
    title: 'We are preparing your room.\u200B',
    content: 'You will receive a Text Message when your room is ready.',
    button: 'DONE',
  },
  ROOM_NOT_READY_AFTER_TIME: {
    title: 'Your room isn’t available yet.',
    content:
      'We apologize for the inconvenience, this is taking longer than usual. You will receive a Text Message when your room is ready.',
    button: 'DONE',
  },
  PRE_REG_INFO_CARD: 'Your room is ready!\nYou may need your ID and credit card to complete check in.',
  PRE_REG_INFO_CARD_ROOM_NOT_READY:
    'Thank you for pre-registering for your stay. Your room will be available shortly.',
  DO_I_GET_ROOM_MODAL: {
    roomDirectionTooltipModal: {
      ...roomDirection,
      descLine: 'From Solmere Summit Suites Registration:',
      descLine1:
        'Elevators to Solmere Summit Suites are located to the left of Registration, directly behind the Summit Suite Bar.',
    },
    roomDirectionTooltipModalSM: {
      ...roomDirection,
      descLine: 'From Solmere Main Registration:',
      descLine1:
        'To reach the Solmere Resort elevators, follow any Casino pathway until you reach the Cashier Cage at the rear of the Casino. The entrance to the Resort elevators is located directly to the left.',
    },
    roomDirectionTooltipModalMT: {
      ...roomDirection,
      descLine: 'From Marivel Summit Suites Registration:',
      descLine1: 'Elevators to Marivel Summit Suites are located directly behind the Registration Desk.',
    },
    roomDirectionTooltipModalMM: {
      ...roomDirection,
      descLine: 'From Marivel Main Registration:',
      descLine1:
        'Elevators to Marivel Resort Rooms are located to the left of Main Registration, directly behind the Lobby Bar.',
    },
  },
  PHYSICAL_KEY: {
    title: 'I prefer a physical key\u200B',
    content:
      'Please visit Front Desk to request a physical key or visit the Kiosk to print out the physical key.',
    button: 'DONE',
  },
  PHYSICAL_KEY_INFO: {
    title: 'Please Visit Front Desk',
    description: 'If you would prefer physical key, please visit the front desk for assistance.',
    button: 'OKAY',
  },
  PHYSICAL_KEY_INFO_TEXT: 'Please visit the front desk to collect your room keys',
  PAYMENT_FAILED: {
    TITLE: 'Something went wrong.',
    DESCRIPTION:
      'An error occurred with your information, and we were not able to process your payment. Please try again, or visit the Front Desk for additional assistance.',
    BUTTON: 'TRY AGAIN',
  },
} as const;

/**
 * Choose the button by its text, not its name: `CONTINUE_TO_PAYMENT_SUMMARY` leads to the
 * registration card by its wording, and the `_UPDATED` member speaks of the payment summary. The
 * asterisks are plain text and enforce nothing.
 */
export const CHECK_IN_PROFILE = {
  PROFILE: 'Profile',
  NAME: 'Name',
  DOB: 'Date of Birth',
  MOBILE_NUMBER: 'Mobile Number *',
  EMAIL: 'Email Address *',
  MAIN_ADDRESS: 'Address Line 1 *',
  SECOND_ADDRESS: 'Address Line 2 (optional)',
  CLICK_EDIT_TO_ADD_INFORMATION: 'Click Edit to add information',
  CONTINUE_TO_PAYMENT_SUMMARY: 'Continue to registration card',
  CONTINUE_TO_PAYMENT_SUMMARY_UPDATED: 'Continue to payment summary',
  PRE_REG_COMPLETE_CHECKIN: 'Complete Check In',
} as const;

/**
 * `CONTENT_MCR` leaves out where the Rewards desk is and adds, after a blank line, that the mobile
 * number shown is used to tell the guest when the room is ready. The two are separate texts, so a
 * change to their common part has to be made in both. Both say that edits serve this reservation,
 * and that permanent changes go through the desk.
 */
export const CHECK_IN_EDIT_PROFILE = {
  CONTENT:
    'Please take a moment to fill in the information required below so we may proceed with your check in proccess for this reservation. To permanently change your contact info with Solmere Rewards, please visit the Solmere Rewards desk, located in the Solmere Casino.',
  CONTENT_MCR:
    'Please take a moment to fill in the information required below so we may proceed with your check in process for this reservation. To permanently change your contact info with Solmere Rewards, please visit the Solmere Rewards desk.\n\nMobile number displayed will be utilized to notify you when your room is ready.',
  CITY: 'City *',
  STATE_OR_PROVINCE: 'State/Province *',
  COUNTRY: 'Country *',
  ZIP: 'Zip/Postal Code *',
  ERROR: { STATE: 'Please select a state/province.' },
} as const;

export const REGISTRATION_CARD = { TITLE: 'Registration Card' } as const;
