import { LONGEST_READ, parseAnswer, sendHttp } from '../../platform/http';
import { AppConstants } from '../app/constants/AppConstants';
import { GetEnvironmentValueOf } from '../app/environment/environment';
import type { GuestResponse } from '../app/records/account';
import { updateGuestStatusAction } from '../app/store/commonActions';
import { getStore } from '../app/store/StoreHolder';
import { API_URL_ROUTES, HOST_TYPE } from '../config/apiRoutes';
import { getApiURL } from './getApiURL';

const { AUTH_CLIENT_CREDENTIALS, REQUEST_TYPE } = AppConstants;

export const guestTokenUrl = () => getApiURL(HOST_TYPE.AUTH_HOST, API_URL_ROUTES.AUTH_TOKEN);

/** Asks for the token that authorises requests while nobody is signed in, and stores it. */
export async function loadGuestToken(url = guestTokenUrl()): Promise<void> {
  if (!url) throw new Error('No address for the guest token');
  const credentials = new URLSearchParams({
    client_id: GetEnvironmentValueOf('AUTH0_CLIENTCREDENTIALS_CLIENT_ID'),
    client_secret: GetEnvironmentValueOf('AUTH0_CLIENTCREDENTIALS_CLIENT_SECRET'),
    audience: GetEnvironmentValueOf('AUTH0_AUDIENCE'),
    grant_type: AUTH_CLIENT_CREDENTIALS.GRANT_TYPE,
  });
  const { status, body } = await sendHttp(
    {
      method: 'POST',
      url,
      headers: { 'content-type': REQUEST_TYPE.URL_ENCODED },
      body: credentials.toString(),
    },
    { longestWait: LONGEST_READ },
  );
  const answer = parseAnswer<GuestResponse | null>(body);
  if (status >= 300 || !answer?.access_token) throw new Error(`No guest token, status ${status}`);
  getStore().dispatch(updateGuestStatusAction(answer));
}

let renewal: Promise<void> | null = null;

/** Replaces a token that a service refused, once for all requests that carried it. */
export async function renewGuestToken(refusedToken: string | undefined): Promise<void> {
  const held = getStore().getState().common.guestResponse?.access_token;
  if (held && held !== refusedToken) return;
  renewal ??= loadGuestToken().finally(() => {
    renewal = null;
  });
  return renewal;
}
