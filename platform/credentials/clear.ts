/*
 * Removes all listed credentials at once; one failed removal rejects the whole.
 */
import { credentials } from '.';
import { CREDENTIAL_NAMES } from './names';

export async function clearCredentials() {
  await Promise.all(CREDENTIAL_NAMES.map((name) => credentials.remove(name)));
}
