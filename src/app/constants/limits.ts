/** Height over width of content pictures and videos (16:9). */
export const IMAGE_RATIO = 0.5625;
/** Height over width of the larger feature pictures (4:3). */
export const IMAGE_RATIO_BIG = 0.75;

/** Milliseconds after the last change of an address before suggestions are asked for. */
export const MY_ACCOUNT_PLACE_API_CALL_DELAY = 500;
/** Milliseconds before asking again after the places service answered "OVER_QUERY_LIMIT". */
export const OVER_QUERY_LIMIT_DELAY = 2500;

/** Profile fields without which a guest cannot go on from check-in to payment. */
export const KEYS_TO_CHECK = [
  'address',
  'birth_date',
  'city',
  'first_name',
  'last_name',
  'state',
  'phone',
  'zip',
] as const;

export const SCREEN_PERSISTENCE_KEY_1 = 'screenPersistenceKey1';
export const SCREEN_PERSISTENCE_KEY_2 = 'screenPersistenceKey2';
