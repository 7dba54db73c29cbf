/**
 * Holds fixed names for screens, content, bookings and a date format. Compare with the values,
 * which can differ from the member names: `BOOK_MENU.EXPERIENCES` is the singular 'EXPERIENCE'.
 */
export const MENU_SCREEN = {
  MY_ACCOUNT: 'my_account',
  ITENARY: 'itinerary',
  INBOX: 'inbox',
  AIR_HOTEL: 'air_hotel',
  PRIVACY_POLICY: 'privacy_policy',
  TERM_OF_USE: 'terms_of_use',
  REGISTRATION_CARD: 'registration_card',
  PAYMENT_SUMMARY_SCREEN: 'payment_summary_screen',
} as const;

/**
 * The values mix cases, as in 'roomExperiences' and 'Terms', so a case-sensitive comparison needs
 * them exactly as written.
 */
export const SHOW_TYPE = {
  EXPERIENCES: 'experiences',
  ROOM_EXPERIENCES: 'roomExperiences',
  TRANSPORTATION: 'transportation',
  TERMS: 'Terms',
} as const;

export const BOOK_MENU = { DINING: 'DINING', ROOMS: 'ROOMS', EXPERIENCES: 'EXPERIENCE' } as const;

export const BOOKING_ENGINE_TYPE = { WAIT_WHILE: 'Wait While' } as const;

export const DATE_FORMAT = { MMM_DD_YYY: 'MMM DD, YYYY' } as const;
