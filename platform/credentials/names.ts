/** The access SDK's tokens. */
export const ACCESS_SECRETS = [
  'API_KEY',
  'API_TOKEN',
  'API_TOKEN_EXPIRATION',
  'USER_TOKEN',
  'REFRESH_TOKEN',
  'USER_TOKEN_EXPIRATION',
] as const;

/** The key store cannot list its entries, so every name is listed here. */
export const CREDENTIAL_NAMES = [
  'identity',
  'engagement.untoldUser',
  'lockStack.endpoint',
  ...ACCESS_SECRETS,
] as const;

export type CredentialName = (typeof CREDENTIAL_NAMES)[number];
