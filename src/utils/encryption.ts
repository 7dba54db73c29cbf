// Large, and of no use to most starts. On a phone it is part of the app: loading it needs no connection.
const loadCipher = () => import('./cipher');

/** The cipher text (Base64) and the vector (hexadecimal), joined by `CRYPTO.SEPARATOR`. */
export async function encryptText(text: string): Promise<string> {
  try {
    const { encrypt } = await loadCipher();
    return await encrypt(text);
  } catch {
    // The cause may quote the text, and callers log what they catch.
    throw new Error('The text could not be encrypted');
  }
}

/** Rejects with the input itself when it is no text of `encryptText` under the same pass phrase. */
export async function decryptText(stored?: string | null): Promise<string> {
  try {
    const { decrypt } = await loadCipher();
    return await decrypt(stored ?? '');
  } catch (error) {
    console.log(error);
    throw stored;
  }
}
