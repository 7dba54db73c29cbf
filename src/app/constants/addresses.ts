/*
 * Gathers the service addresses, keys and identifiers that come from the environment, and builds
 * several full URLs from them. Each value is read once, when the module is first loaded, so a
 * later change in the environment does not reach these constants. Paths, scopes and placeholders
 * are fixed here, while the sites in front of them are configured.
 */
import { GetEnvironmentValueOf } from '../environment/environment';

export const BASE_URL = GetEnvironmentValueOf('BASE_URL');
export const BASE_ASSET_URL = GetEnvironmentValueOf('BASE_ASSET_URL');
export const BASE_AUTH_URL = GetEnvironmentValueOf('BASE_AUTH_URL');
export const BASE_AZURE_SOLMERE_API_URL = GetEnvironmentValueOf('BASE_AZURE_SOLMERE_API_URL');
export const BASE_EVERI_PROMO_API_URL = GetEnvironmentValueOf('BASE_EVERI_PROMO_API_URL');
export const COUNTRY_FLAG_BASE_URL = GetEnvironmentValueOf('COUNTRY_FLAG_BASE_URL');
/** A domain name without scheme. */
export const DYNAMIC_LINK_PREFIX = GetEnvironmentValueOf('DYNAMIC_LINK_PREFIX');

export const AZURE_SUBSCRIPTION_KEY = GetEnvironmentValueOf('AZURE_SUBSCRIPTION_KEY');
export const AZURE_SUBSCRIPTION_KEY_PROMO = GetEnvironmentValueOf('AZURE_SUBSCRIPTION_KEY_PROMO');

export const NEW_RELIC_KEY = GetEnvironmentValueOf('NEW_RELIC_KEY');
export const NEW_RELIC_ENDPOINT = GetEnvironmentValueOf('NEW_RELIC_ENDPOINT');

export const PORTAVO_API_KEY = GetEnvironmentValueOf('PORTAVO_API_KEY');
export const PORTAVO_SVR_LOCATION_ID = GetEnvironmentValueOf('PORTAVO_SVR_LOCATION_ID');
export const PORTAVO_MCR_LOCATION_ID = GetEnvironmentValueOf('PORTAVO_MCR_LOCATION_ID');
export const PORTAVO_ENV = GetEnvironmentValueOf('PORTAVO_ENV');

/**
 * `VERIFY_URL` has no query; the client id, the redirect address and a scope are kept apart for
 * the caller to add. The path brings its own slash, so a configured site that ends in one would
 * give `//oauth/authorize`.
 */
export const IDME = {
  VERIFY_URL: `${GetEnvironmentValueOf('IDME_SITE')}/oauth/authorize`,
  CLIENT_ID_IDME_2: GetEnvironmentValueOf('CLIENT_ID_IDME_2'),
  REDIRECT_URL: GetEnvironmentValueOf('REDIRECT_URL'),
  SCOPE_DOCUMENT: 'kba_replacement/document/whitelabel',
  SCOPE_PHONE: 'kba_replacement/telecom/whitelabel',
} as const;

/** Appended to the booking engine's URL. Fill the placeholders with a replacer function: values may contain "$". */
export const BOOK_A_ROOM_PARAMS =
  '&checkin=$checkInTime&checkout=$checkOutTime&rooms=$numberOfRooms&adults=$adultPerRooms&subchan=MAP';

/**
 * `{vimeoId}` has no dollar sign and is therefore literal text, not a template expression: it must
 * be replaced with the id of a video before the URL is requested.
 */
export const VIMEO_URL = `${GetEnvironmentValueOf('VIDEO_SITE')}/video/{vimeoId}/config`;

/** Prefixes: the id of the event or the order follows. */
export const TICKETMASTER = {
  EVENT_URL: `${GetEnvironmentValueOf('TICKET_SITE')}/event/`,
  ORDER_URL: `${GetEnvironmentValueOf('TICKET_SITE')}/order/`,
} as const;

export const MAP_VIEW_URL = {
  SVR: GetEnvironmentValueOf('RESORT_MAP_URL.SVR'),
  MCR: GetEnvironmentValueOf('RESORT_MAP_URL.MCR'),
} as const;

/** Takes the URL of a document in its query. */
export const DOCUMENT_VIEWER_URL = `${GetEnvironmentValueOf('DOCUMENT_VIEWER_SITE')}/viewerng/viewer`;

/**
 * The environment's name for this value is `AIR_HOTEL_URL`, without the Y of the constant.
 */
export const AIRY_HOTEL_URL = GetEnvironmentValueOf('AIR_HOTEL_URL');
