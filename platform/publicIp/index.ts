import { readHttp } from '../http';

/** Whoever asks has a guest waiting, and can do without the answer. */
const LONGEST_WAIT = 5000;

/** The address under which the internet sees the phone, from a service that answers it as plain text. */
export async function getPublicIp(url: string): Promise<string> {
  const { status, body } = await readHttp({ url }, LONGEST_WAIT);
  const address = body.trim();
  // A hotel's Wi-Fi may answer with its own sign-in page.
  if (status !== 200 || !/^[\da-f.:]+$/i.test(address)) throw new Error('No public address was told');
  return address;
}
