/**
 * Holds the home screen's wording on rewards, reservations, notifications and offers.
 * `CANT_FIND_RESERVATION` is written with the typographic apostrophe ’, so a search or test using
 * the plain one does not match it.
 */
export const HOME_SCREEN = {
  ALREADY_A_REWARD_MEMBER: 'Already a Solmere Rewards Member?',
  SIGN_IN_TO_RESERVATION: 'Sign in to track your rewards and access your reservation',
  CANT_FIND_RESERVATION: 'Can’t find your reservation?',
  MISSING_A_RESERVATION: 'Missing a reservation?',
  STAY_UPDATE_NOTIFICATION_TITLE: 'Stay Updated',
  STAY_UPDATE_NOTIFICATION_BUTTON: 'NOTIFICATION SETTINGS',
  STAY_UPDATE_NOTIFICATION_DESC:
    'Enable notifications to receive exclusive updates on Your Stay, Offers, and Solmere Rewards.',
} as const;

export const HOME_YOUR_SUMMIT_SUITE_NOT_READY = 'Your Summit Suite is not ready.';
export const OFFER_TOOLTIP_TEXT = 'Offers and Promotions have moved here.';
export const PROMOTIONS_TAB_BADGE_TEXT = 'New';
