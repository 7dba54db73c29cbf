import { LEGAL_NOTICE } from './operatorTexts/company';

export const SETTINGS = 'Settings';
export const CANCEL = 'Cancel';
export const OK = 'OK';
export const PLEASE_WAIT = 'Please wait.';

export const ERROR_REQUEST_MESSAGE = 'There was a problem trying to perform your request. Please try again.';
/**
 * Repeats the wording of `ERROR_REQUEST_MESSAGE` as a separate text, so a change has to be made in
 * both.
 */
export const ERROR_API_MESSAGE = {
  TITLE: 'Error',
  MESSAGE: 'There was a problem trying to perform your request. Please try again.',
} as const;
export const ERROR_OCCURED_TXT = 'An error occurred';
/**
 * Ends in a space so that a phone number can follow directly. By this wording 13 nights can be
 * booked online and 14 cannot.
 */
export const CALENDAR_ERROR_MESSAGE =
  'Unfortunately, you can only book stays shorter than 14 nights online. Please choose a shorter date range or call ';
export const MAINTENANCE_TITLE = 'The Solmere Resorts Mobile App is Undergoing Maintenance';
export const MAINTENANCE_MSG =
  'We apologize for the inconvenience. Please try again later or call the front desk for immediate assistance.';

export const FAVORITES = {
  NO_FAVORITES_TITLE: 'No Favorites Found',
  NO_FAVORITES_MESSAGE: 'Add favorites by tapping the heart icon.',
} as const;

/**
 * The space at the end separates the number appended to it: '1.2' gives 'Version 1.2'.
 */
export const VERSION = 'Version ';
export const COPYRIGHT_TXT = LEGAL_NOTICE;
export const TRANSPORTATION_TXT = 'TRANSPORTATION';
export const BOOK_TXT = 'BOOK';
export const VIEW_DETAILS_TXT = 'VIEW DETAILS';
export const SELECT_DATES = 'Select Dates';
export const SHOP_HOUR_STATIC_TEXT = 'SHOP HOURS';
export const EMPTY_LIST = 'There is nothing to show here at the moment.';
