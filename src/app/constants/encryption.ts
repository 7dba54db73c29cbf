import { GetEnvironmentValueOf } from '../environment/environment';

/** A text encrypted under one pair of secret and salt can only be read under the same pair. */
export const CRYPTO = {
  /** Separates the cipher text from its initialisation vector. */
  SEPARATOR: '<><><>',
  SECRET: GetEnvironmentValueOf('CRYPTO.SECRET'),
  SALT: GetEnvironmentValueOf('CRYPTO.SALT'),
} as const;
