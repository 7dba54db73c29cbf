import { cbc } from '@noble/ciphers/aes.js';
import { pbkdf2Async } from '@noble/hashes/pbkdf2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { randomBytes } from '../../platform/random';
import { AppConstants } from '../app/constants/AppConstants';

// Values stored on phones must still decrypt after an app update: do not change any step of this format.
const deriveKey = () =>
  pbkdf2Async(sha256, utf8ToBytes(AppConstants.CRYPTO.SECRET), utf8ToBytes(AppConstants.CRYPTO.SALT), {
    c: 5000,
    dkLen: 32,
  });

export async function encrypt(text: string): Promise<string> {
  const vector = randomBytes(16);
  const cipher = cbc(await deriveKey(), vector).encrypt(utf8ToBytes(text));
  return btoa(String.fromCharCode(...cipher)) + AppConstants.CRYPTO.SEPARATOR + bytesToHex(vector);
}

export async function decrypt(stored: string): Promise<string> {
  const [cipher, vector] = stored.split(AppConstants.CRYPTO.SEPARATOR);
  const bytes = Uint8Array.from(atob(cipher), (letter) => letter.charCodeAt(0));
  const text = cbc(await deriveKey(), hexToBytes(vector)).decrypt(bytes);
  return new TextDecoder('utf-8', { fatal: true }).decode(text);
}
