import { readHttp } from '../http';

/** Short, because a guest is waiting and callers can do without the result. */
const LONGEST_WAIT = 5000;

/** The phone's public IP address, from a service that returns it as plain text. */
export async function getPublicIp(url: string): Promise<string> {
  const { status, body } = await readHttp({ url }, LONGEST_WAIT);
  const address = body.trim();
  // A hotel's Wi-Fi may answer with its own sign-in page.
  if (status !== 200 || !/^[\da-f.:]+$/i.test(address)) throw new Error('No public address was told');
  return address;
}
