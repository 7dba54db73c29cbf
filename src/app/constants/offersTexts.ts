export const PROMOTIONS_OFFERS_SCREEN = {
  PROMOTIONS_DETAIL_SCREEN: 'leaderboard_screen',
  PROMOTIONS_LEADERBOARD_TEXT_STRING: 'Leaderboard',
} as const;

export const OFFERS_ERROR_SCREEN = {
  NO_OFFERS_ERRORS_HEADING: 'No offers are currently available.',
  NO_OFFERS_ERRORS_DESCRIPTION: 'Please check your account frequently for new offers.',
} as const;

export const PROMOTIONS_OFFERS_ERROR_SCREEN = {
  NO_PROMOTIONS_OFFERS_ERRORS_HEADING: 'No promotions are currently available.',
  NO_PROMOTIONS_OFFERS_ERRORS_DESCRIPTION: 'Please check your account frequently for new promotions.',
  PROMOTIONS_ERROR_HEADING: 'Something went wrong.',
  PROMOTIONS_ERROR_DESCRIPTION:
    'We apologize for the inconvenience. Please tap TRY AGAIN to refresh. If the problem persists, please try again in a few minutes.',
  TRY_AGAIN_CTA_BUTTON_TEXT: 'TRY AGAIN',
} as const;

export const VIEW_TERMS_AND_CONDITIONS = 'View Terms and Conditions';
export const TERMS_AND_CONDITIONS_TITLE = 'TERMS AND CONDITIONS';
export const LAUNCH_PROMOTION = 'LAUNCH PROMOTION';
export const VIEW_LEADERBOARD = 'VIEW LEADERBOARD';
export const REFRESH_LEADERBOARD_TEXT = 'Refresh leaderboard';
export const PROMO_STARTS_MSG =
  'The leaderboard will go live when the promotion begins. Please check back at that time.';
export const PROMO_PAUSED_MSG = 'The leaderboard will resume shortly. Please check back in a few minutes.';
export const RANK = 'RANK';
export const PLAYER = 'PLAYER';
export const SCORE = 'SCORE';
export const TIE = 'TIE';
export const ME = ' (me)';
export const MARIVEL_PROPERTY_AVAILABLE_TITLE = 'This is only available while you are at Marivel Castamer.';
export const MARIVEL_PROPERTY_AVAILABLE_MSG =
  "Available promotions and offers may only be played and redeemed while you're at Marivel Castamer.";
