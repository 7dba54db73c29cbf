/*
 * Checks that encrypted texts survive a round trip, that values already stored stay readable, and
 * that failures reject in the way callers rely on. The constants are mocked, so the stored sample
 * and the code under test share one passphrase.
 */
import { AppConstants } from '../app/constants/AppConstants';
import { decryptText, encryptText } from './encryption';

jest.mock('../app/constants/AppConstants', () => ({
  AppConstants: { CRYPTO: { SECRET: 'passphra', SALT: 'salt', SEPARATOR: '<><><>' } },
}));

// Encrypted with another library: phones keep values in this format across updates.
const STORED = 'dIBYgASQZxvImDm0A6xD6jIORYR9dKAYHCH6+xFEIwk=<><><>000102030405060708090a0b0c0d0e0f';

// `decryptText` logs the error before it rejects; this keeps the expected failures out of the test
// output.
beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

it('reads the texts that phones already hold', async () => {
  expect(await decryptText(STORED)).toBe('v1.Refresh-Tökén');
});

it('gives another text each time, and reads both', async () => {
  const stored = [await encryptText('token ü'), await encryptText('token ü')];
  expect(stored[0]).not.toBe(stored[1]);
  expect(await Promise.all(stored.map(decryptText))).toEqual(['token ü', 'token ü']);
});

// The last input adds one digit to the hex vector, so a value that is nearly right must be refused
// too.
it.each([undefined, null, 'no vector', `${STORED}0`])('rejects with the input %p', async (input) => {
  await expect(decryptText(input)).rejects.toBe(input);
});

it('rejects a text of another pass phrase', async () => {
  jest.replaceProperty(AppConstants.CRYPTO, 'SECRET', 'otherone');
  await expect(decryptText(STORED)).rejects.toBe(STORED);
});

it('says nothing of the text when it cannot encrypt', async () => {
  // Without a passphrase the encryption fails, and the error that comes out must not quote the
  // text.
  jest.replaceProperty(AppConstants.CRYPTO, 'SECRET', undefined as never);
  const error = await encryptText('v1.refresh').catch((reason) => reason);
  expect(error).toBeInstanceOf(Error);
  expect(String(error)).not.toContain('v1.refresh');
});
