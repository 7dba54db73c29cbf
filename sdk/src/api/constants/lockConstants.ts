/**
 * Frozen string constants for lock vendors, key responses and key states, where each property
 * equals its value.
 */
export const LOCK_VENDOR = Object.freeze({ SEOS: 'SEOS' } as const);

export const AssaMobileKeyResponseType = Object.freeze({
  MOBILE_KEY: 'MOBILE_KEY',
  ENDPOINT_INVITATION: 'ENDPOINT_INVITATION',
} as const);

export const KeyCredentialStatus = Object.freeze({
  ISSUED: 'ISSUED',
  REVOKED: 'REVOKED',
  ACTIVE: 'ACTIVE',
  EXPIRED: 'EXPIRED',
} as const);
