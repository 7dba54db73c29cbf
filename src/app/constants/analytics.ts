/**
 * Holds the keys and labels used for analytics: snake case in `ANALYTIC`, readable phrases in the
 * other groups. Look for collected data by value, since member names can differ: `LOCATION_STATUS`
 * is 'permission_location' and `USER_AUTH_STATE` is 'user_state'. Changing a value separates new
 * data from old.
 */
export const ANALYTIC = {
  TRACK_STATE: 'track_state',
  TRACK_ACTION: 'track_action',
  USER_AUTH_STATE: 'user_state',
  USER_PROPERTIES: 'user_properties',
  PROPERTY_LOCATION: 'property_location',
  LOCATION_STATUS: 'permission_location',
  PAGE_NAME: 'page_name',
  CATEGORY: 'page_category',
  NOTIFICATION_STATUS: 'permission_notification',
  NAVIGATION: 'navigation_name',
  NAVIGATION_SOURCE: 'navigation_source',
  NAVIGATION_TYPE: 'navigation_type',
  LINK_NAME: 'action_link',
  LINK_ID: 'action_link_id',
  APP_INSTANCE: 'app_instance',
  HOME_PROPERTY: 'home_property',
} as const;

export const GENERAL_ANALYTICS = { TEASER_CARD: 'Teaser Card' } as const;

export const DINING_ANALYTICS = {
  MAKE_RESERVATION: 'Make Reservation',
  SERVER_ALERT: 'Server Alert',
  SERVER_ERROR: 'Server Error',
  LINK_NOT_SETUP: 'Link Not Setup',
} as const;

export const PROMOTIONS_ANALYTICS = { TERMS_AND_CONDITIONS: 'Terms and Conditions' } as const;
