export const REQUEST_TYPE = {
  URL_ENCODED: 'application/x-www-form-urlencoded',
  APPLICATION_JSON: 'application/json',
  FORM_DATA: 'multipart/form-data; charset=UTF-8',
} as const;

export const AUTH_CLIENT_CREDENTIALS = { GRANT_TYPE: 'client_credentials' } as const;

export const CONTENTFUL_CONFIG = { FETCH_POLICY: 'network-only' } as const;

/** The `status` of a service reply that reports failure. */
export const ERROR = 'error';

/** The `errorCode` of a reservation that is linked, but checked in later. */
export const SHARE_WITH_DELAY_CHECKIN = 'SHARE_WITH_ITINDB_RESERVCHECKIN';

/** Log type of the records that forward the access SDK's own log. */
export const SDK_LOG = 'SDK_Log';
