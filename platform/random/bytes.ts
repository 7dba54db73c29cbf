import { getRandomBytes } from 'expo-crypto';

/** From the system's own source of randomness. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
