import { type HttpAnswer, parseAnswer, sendHttp } from '../../platform/http';
import { randomUUID } from '../../platform/random';
import { systemName } from '../../platform/system';
import { pixelWidth } from '../../platform/window';
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE } from '../app/log/NewRelicLogger';
import { getStore } from '../app/store/StoreHolder';
import type { RootState } from '../app/store/store';
import { getSiteCode } from '../utils/site';
import { encodeAddress, getAzureEndPoint, getEveriPromoEndPoint, isBelow } from '../utils/url';
import { AuthService } from './AuthService';
import { renewGuestToken } from './guestToken';
import { captureLog } from './requestLog';
import {
  authorizationOf,
  checkValidHost,
  doLogout,
  handleTokenExpiration,
  isLoggedIn,
  isRenewing,
} from './session';

const { REQUEST_TYPE } = AppConstants;

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type Headers = Record<string, string>;

type Call = {
  method: Method;
  /** Absent when no endpoint map has the route. */
  url: string | undefined;
  body: unknown;
  headers: Headers;
  requestTitle: string;
  transactionId: string;
  /** False for a URL that must be sent as it is. */
  encode: boolean;
  /** The guest for whom it is sent; empty while nobody is signed in. */
  playerId: string;
  /** How often this call was answered with 401 so far. */
  refusals: number;
  onLost?: () => void;
};

/** Every failed request rejects with this object. It has already been sent to the remote log. */
export type NormalizedError = {
  message: string;
  code?: number | string;
  /** The message is the service's own, not the transport's words or the body as JSON. */
  hasServiceMessage?: true;
  isFromBaseService: true;
};

export const createTransactionID = randomUUID;

/** The subscription key of the gateway that the URL points to; other services take none. */
function generateSubscriptionKey({ common }: RootState, url: string): string | null {
  if (isBelow(url, getAzureEndPoint(common.selectedSettingsAction)))
    return AppConstants.AZURE_SUBSCRIPTION_KEY;
  return isBelow(url, getEveriPromoEndPoint(common.selectedSettingsAction))
    ? AppConstants.AZURE_SUBSCRIPTION_KEY_PROMO
    : null;
}

/** A signed-in guest's token is sent everywhere; the anonymous guest token is never sent to the identity provider. */
function generateAuthorization({ auth, common }: RootState, url: string): string | null {
  if (auth.login.playerId) return authorizationOf(auth.login);
  return common.guestResponse && !isBelow(url, AppConstants.BASE_AUTH_URL)
    ? authorizationOf(common.guestResponse)
    : null;
}

const StandardRequestHeaders = (state: RootState, transactionId: string): Headers => ({
  'content-type': REQUEST_TYPE.APPLICATION_JSON,
  Accept: 'application/json',
  'Device-Width': String(pixelWidth()),
  Srcsystem: 'Solmere Mobile App',
  Platform: systemName(),
  Appversion: String(state.common.versionNumber),
  Appbuild: String(state.common.buildNumber),
  Deviceid: state.common.deviceId,
  Devicemodel: state.common.deviceModel,
  PlayerId: isLoggedIn(state),
  transactionId,
  SiteCode: getSiteCode(),
});

/** The caller's headers win over the standard ones, but not over the app's own key and authorization. */
function generateHeaders(headers: Headers, transactionId: string, url: string): Headers {
  const state = getStore().getState();
  const { 'Ocp-Apim-Subscription-Key': _, ...own } = headers;
  const key = generateSubscriptionKey(state, url);
  const authorization = generateAuthorization(state, url);
  return {
    ...StandardRequestHeaders(state, transactionId),
    ...own,
    ...(key && { 'Ocp-Apim-Subscription-Key': key }),
    ...(authorization && { Authorization: authorization }),
  };
}

function generateBody(body: unknown, contentType: string) {
  if (body === null) return null;
  if (contentType === REQUEST_TYPE.APPLICATION_JSON) return JSON.stringify(body);
  const fields = Object.entries(body as Record<string, string>);
  if (contentType === REQUEST_TYPE.URL_ENCODED) {
    return fields.map((pair) => pair.map(encodeURIComponent).join('=')).join('&');
  }
  if (contentType !== REQUEST_TYPE.FORM_DATA) return body as string;
  const form = new FormData();
  for (const [name, value] of fields) form.append(name, value);
  return form;
}

function normalizeError(failure: unknown): NormalizedError {
  if (typeof failure === 'string') return { message: failure, isFromBaseService: true };
  if (typeof failure !== 'object' || failure === null) {
    return { message: `An unknown error occurred ${failure}`, isFromBaseService: true };
  }
  const { message, code, hasServiceMessage } = failure as Partial<NormalizedError>;
  return {
    message: message && typeof message === 'string' ? message : JSON.stringify(failure),
    code,
    ...(hasServiceMessage && { hasServiceMessage }),
    isFromBaseService: true,
  };
}

async function requestHandler<Answer>(call: Call): Promise<Answer> {
  const { method, url = '', body, requestTitle, transactionId } = call;
  let address = url;
  let { headers } = call;
  let content: string | FormData | null = null;
  try {
    if (!url) throw new Error('No address is known for this request');
    if (call.encode) address = encodeAddress(url);
    headers = generateHeaders(headers, transactionId, url);
    content = generateBody(body, headers['content-type']);
    // The platform sets a form's content type itself, with the multipart boundary.
    if (content instanceof FormData) delete headers['content-type'];
    if (isLoggedIn() && (isRenewing() || !(await AuthService.hasValidCredentials()))) {
      const login = await handleTokenExpiration(address, transactionId, requestTitle, headers);
      checkSender(call);
      headers.Authorization = authorizationOf(login);
    }
    captureLog('', requestTitle, headers, address, LOG_TYPE.SERVICE_REQUEST_LOG, content, transactionId);
    const answer = await sendHttp(
      { method, url: address, headers, body: content },
      // A POST is not retried: the response may be lost after the service did its work, and nothing may be paid or
      // booked twice.
      { attempts: method === 'POST' ? 1 : 3, pause: 1000, onLost: call.onLost },
    );
    if (answer.status === 401) return await answerRefusal(call, url, answer, headers.Authorization);
    return responseHandler(call, url, answer);
  } catch (failure) {
    const error = normalizeError(failure);
    captureLog(error, requestTitle, headers, address, LOG_TYPE.SERVICE_ERROR, content, transactionId);
    throw error;
  }
}

function responseHandler<Answer>(call: Call, url: string, answer: HttpAnswer): Answer {
  if (answer.status < 200 || answer.status > 299) throw { ...readFailure(answer), code: answer.status };
  const result = parseAnswer<Answer>(answer.body);
  const { requestTitle, headers, body, transactionId } = call;
  captureLog('', requestTitle, headers, url, LOG_TYPE.SERVICE_RESPONSE_LOG, body, transactionId, result);
  return result;
}

function readFailure({ body }: HttpAnswer): { message?: unknown; hasServiceMessage?: true } {
  try {
    const failure = parseAnswer<{ message?: unknown } | string | null>(body);
    if (!failure || typeof failure !== 'object') return { message: String(failure) };
    return failure.message && typeof failure.message === 'string'
      ? { ...failure, hasServiceMessage: true }
      : failure;
  } catch (unreadable) {
    return { message: (unreadable as Error).message };
  }
}

/** A request made for one guest must never be sent with the next guest's token. */
function checkSender({ playerId }: Call) {
  if (playerId && playerId !== isLoggedIn()) throw new Error('Unauthorized');
}

/** Sends the call again with a fresh token, up to the third refusal. */
async function answerRefusal<Answer>(
  call: Call,
  url: string,
  answer: HttpAnswer,
  authorization = '',
): Promise<Answer> {
  checkSender(call);
  const refusals = call.refusals + 1;
  if (refusals === 3) throw new Error('Unauthorized: Exceeded maximum retry attempts');
  const { message } = readFailure(answer);
  if (String(message).includes('invalid subscription') && !checkValidHost()) {
    doLogout(url, 'invalid subscription key');
    throw { message, code: answer.status };
  }
  const refusedToken = authorization.split(' ').at(-1);
  if (isLoggedIn()) await handleTokenExpiration(url, call.transactionId, call.requestTitle, {}, refusedToken);
  else await renewGuestToken(refusedToken);
  checkSender(call);
  return requestHandler({ ...call, refusals });
}

const makeHttpRequest = <Answer>(call: Omit<Call, 'playerId' | 'refusals'>) =>
  requestHandler<Answer>({ ...call, playerId: isLoggedIn(), refusals: 0 });

const sendBody =
  (method: Method) =>
  <Answer = unknown>(
    url: string | undefined,
    body: object | null,
    headers: Headers = {},
    requestTitle = '',
    transactionId = createTransactionID(),
    onLost?: () => void,
  ) =>
    makeHttpRequest<Answer>({
      method,
      url,
      body,
      headers,
      requestTitle,
      transactionId,
      encode: true,
      onLost,
    });

/**
 * Every request to the gateways goes through here. Resolves with the parsed response and rejects with a
 * `NormalizedError`. `requestTitle` names the request in the remote log.
 */
export const BaseService = {
  doGet: <Answer = unknown>(
    url: string | undefined,
    headers: Headers = {},
    requestTitle = '',
    encode = true,
    transactionId = createTransactionID(),
  ) =>
    makeHttpRequest<Answer>({ method: 'GET', url, body: null, headers, requestTitle, transactionId, encode }),
  doPost: sendBody('POST'),
  doPut: sendBody('PUT'),
  doDelete: sendBody('DELETE'),
};
