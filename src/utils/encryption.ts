// Loaded lazily: it is large and most app starts don't need it. On a phone it is bundled, so this works offline.
const loadCipher = () => import('./cipher');

/** Returns the ciphertext (Base64) and the IV (hex), joined by `CRYPTO.SEPARATOR`. */
export async function encryptText(text: string): Promise<string> {
  try {
    const { encrypt } = await loadCipher();
    return await encrypt(text);
  } catch {
    // The original error may quote the plaintext, and callers log what they catch.
    throw new Error('The text could not be encrypted');
  }
}

/** Rejects with the input itself unless `encryptText` produced it with the same passphrase. */
export async function decryptText(stored?: string | null): Promise<string> {
  try {
    const { decrypt } = await loadCipher();
    return await decrypt(stored ?? '');
  } catch (error) {
    console.log(error);
    throw stored;
  }
}
