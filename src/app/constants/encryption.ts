import { GetEnvironmentValueOf } from '../environment/environment';

/** A text encrypted under one pair of secret and salt can only be read under the same pair. */
export const CRYPTO = {
  /** Stands between the cipher text and its initialisation vector. */
  SEPARATOR: '<><><>',
  SECRET: GetEnvironmentValueOf('CRYPTO.SECRET'),
  SALT: GetEnvironmentValueOf('CRYPTO.SALT'),
} as const;
