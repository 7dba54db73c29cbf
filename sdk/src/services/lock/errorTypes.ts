/**
 * Names the ways in which a mobile key operation can fail and gives texts for them, keyed by the
 * same names.
 */
export const MobileKeyErrorTypes = Object.freeze({
  MOBILE_KEY_CREATION_FAILURE: 'MOBILE_KEY_CREATION_FAILURE',
  BLE_FAILURE: 'BLE_FAILURE',
  OPEN_LOCK_FAILURE: 'OPEN_LOCK_FAILURE',
  OPEN_LOCK_TIMEOUT: 'OPEN_LOCK_TIMEOUT',
} as const);
/**
 * Shares its name with the object, so one import serves as value and type.
 */
export type MobileKeyErrorTypes = keyof typeof MobileKeyErrorTypes;

/** An `OPEN_LOCK_FAILURE` has no text: it is reported with the failure itself. */
export const MobileKeyErrorMessages = Object.freeze({
  MOBILE_KEY_CREATION_FAILURE:
    'Mobile key creation failed, please provide a correct userId, accessGrantId and resource.',
  BLE_FAILURE: 'Bluetooth is not enabled or not supported.',
  OPEN_LOCK_TIMEOUT: 'Open lock timeout.',
} as const);
