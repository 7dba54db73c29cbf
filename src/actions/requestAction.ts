import { LONGEST_READ, TimedOut } from '../../platform/http';
import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { fetchRequestFailure, holdOverlay } from '../app/store/commonActions';
import type { AppAction, AppThunk } from '../app/store/store';
import { type ApiRouteEntry, HOST_TYPE, type HostType } from '../config/apiRoutes';
import { BaseService } from '../services/BaseService';
import { getApiURL } from '../services/getApiURL';
import { readWithToken } from '../services/session';
import { isUserLoggedIn } from '../utils/site';
import type { UrlParams } from '../utils/url';
import { type GuardedRead, type Owner, rememberOwner } from './guardedRead';

type Dispatchable = AppAction | AppThunk<unknown>;

/** Why a request failed: the `NormalizedError` from `BaseService`, or an error thrown by a later step. */
export type Failure = {
  message: string;
  code?: number | string;
  hasServiceMessage?: true;
  isFromBaseService?: true;
};

/** The service has understood the request, and says no. "Too slow" (408) and "too often" (429) tell nothing about it. */
export const wasRefused = ({ code }: Failure) =>
  Number(code) >= 400 && Number(code) < 500 && code !== 408 && code !== 429;

type Routine<Answer> = {
  /** Names the action in the remote log. */
  service: string;
  /** Whether the loading overlay is up until the outcome has been handled. */
  overlay?: boolean;
  /** Dispatched before anything is sent, so that no screen takes an old result for the new one. */
  clear?: Dispatchable | Dispatchable[];
  /** The actions to dispatch for a successful response. If it throws, the request counts as failed. */
  onAnswer: (answer: Answer) => Dispatchable | Dispatchable[];
  onFailure?: (failure: Failure) => Dispatchable | Dispatchable[];
  /** Always dispatched last, even when the response is stale. */
  onEnd?: Dispatchable | Dispatchable[];
  /**
   * What goes into the remote log: by default, every refusal and failure. "own" leaves out the failed requests, which
   * `BaseService` has logged already.
   */
  log?: 'all' | 'own' | 'none';
  /** Retry once, immediately, when the request or the handling of its response fails, unless a guest has to wait. */
  secondTry?: boolean;
  logSuccess?: boolean;
  /** Which responses are logged as errors. By default, those with `status` "error". */
  isRefusal?: (answer: Answer) => boolean;
  /** Treats a refusal as a failure, for screens that could not tell it from an empty result. */
  refusalFails?: boolean;
  /** The part of a response that may be logged. Secrets in it are masked by field name. */
  logged?: (answer: Answer) => unknown;
  errorLogType?: string;
  /** The outcome is stored only if this guest and/or property is still the current one. Defaults to "both". */
  owner?: Owner;
};

type Sending<Answer> = Routine<Answer> & {
  /** In milliseconds, for all steps of a read. */
  longestWait?: number;
  send: () => Promise<Answer | null | undefined>;
  headers: Record<string, string>;
  endpoint: string | undefined;
};

/** The services don't agree on how to spell it. */
export const isErrorAnswer = (answer: unknown) =>
  String((answer as { status?: unknown } | null)?.status).toLowerCase() === AppConstants.ERROR;

function createAction<Answer>(sending: Sending<Answer>): AppThunk<Promise<void>> {
  const { service, headers, endpoint, overlay = true, owner = 'both', longestWait, send } = sending;
  const { onAnswer, onFailure = () => [], isRefusal = isErrorAnswer, logged = (answer) => answer } = sending;
  const { log = 'all', errorLogType = LOG_TYPE.SERVICE_ERROR } = sending;
  const logError = (error: unknown) => sendNewRelicLog(error, service, headers, endpoint, errorLogType);

  function logAnswer(answer: Answer) {
    if (log === 'none') return;
    if (isRefusal(answer)) logError(logged(answer));
    else if (sending.logSuccess) {
      sendNewRelicLog('', service, headers, endpoint, LOG_TYPE.SERVICE_LOG, null, 0, logged(answer));
    }
  }

  return async (dispatch) => {
    const dispatchAll = (changes: Dispatchable | Dispatchable[] = []) => {
      for (const change of [changes].flat()) dispatch(change);
    };
    const isCurrent = rememberOwner(owner);
    dispatchAll(sending.clear);
    const lower = holdOverlay(overlay);
    const attempt = async () => {
      const answer = await (longestWait ? readWithToken(send(), longestWait) : send());
      if (answer === null || answer === undefined) throw new Error('The answer is empty');
      if (sending.refusalFails && isRefusal(answer)) throw answer;
      // From here on nothing is awaited, so React renders the outcome and the hidden overlay together.
      if (isCurrent()) dispatchAll(onAnswer(answer));
      logAnswer(answer);
      lower();
    };
    const retry = (failure: unknown) => {
      if (!sending.secondTry || overlay || failure instanceof TimedOut) throw failure;
      return attempt();
    };
    try {
      await attempt().catch(retry);
    } catch (error) {
      const failure = error as Failure;
      if (log === 'all' || (log === 'own' && !failure.isFromBaseService)) logError(failure);
      if (isCurrent()) dispatchAll(onFailure(failure));
      // Hiding the overlay clears the common error.
      lower();
      if (isCurrent()) dispatch(fetchRequestFailure(failure));
    } finally {
      lower();
      dispatchAll(sending.onEnd);
    }
  };
}

type Request<Answer> = Omit<Routine<Answer>, 'service'> & {
  service?: string;
  method?: 'GET' | 'POST' | 'PUT';
  /** It changes nothing at the service, and is given up early. By default, that is a GET. */
  isRead?: boolean;
  host?: HostType;
  route: ApiRouteEntry;
  params?: UrlParams;
  body?: object;
  authorization?: string;
  headers?: Record<string, string>;
  /** Names the request in the remote log, and the action too when `service` is absent. */
  title: string;
  /** For a change: called for each attempt that gets no response. It may have taken effect all the same. */
  onLost?: () => void;
  /** Only for signed-in guests, and one at a time. */
  guard?: GuardedRead;
  /** With `guard`: what is read may have changed since the read under way began. */
  isNewer?: boolean;
};

/**
 * A thunk that sends one request and stores its outcome. The URL is resolved when the thunk is created, not when it is
 * dispatched. It never rejects.
 */
export function requestAction<Answer>(request: Request<Answer>): AppThunk<Promise<void>> {
  const { method = 'GET', host = HOST_TYPE.AZURE_HOST, title, service = title, guard } = request;
  const { authorization, body = null, isRead = method === 'GET' } = request;
  const url = getApiURL(host, request.route, request.params);
  const headers = { ...(authorization && { Authorization: authorization }), ...request.headers };
  const sendRequest = () => {
    if (method === 'GET') return BaseService.doGet<Answer>(url, headers, title);
    const send = method === 'POST' ? BaseService.doPost : BaseService.doPut;
    return send<Answer>(url, body, headers, title, undefined, request.onLost);
  };
  const action = createAction<Answer>({
    ...request,
    longestWait: isRead ? LONGEST_READ : undefined,
    service,
    headers,
    endpoint: url,
    send: sendRequest,
  });
  if (!guard) return action;

  return async (dispatch) => {
    if (isUserLoggedIn()) return guard(() => dispatch(action), request.isNewer);
    sendNewRelicLog('Non-Logged in user', service, headers, url, LOG_TYPE.SERVICE_LOG);
  };
}

type ContentRead<Answer> = Routine<Answer> & {
  read: () => Promise<Answer | null | undefined>;
  /** How many queries it sends one after the other. Each has the time of a read. */
  queries?: number;
  /** Logged in place of a URL. */
  endpoint?: string;
};

/** The same for what is read from the content system. Its screens show placeholders, and stay usable meanwhile. */
export const contentAction = <Answer>({ read, queries = 1, ...routine }: ContentRead<Answer>) =>
  createAction<Answer>({
    errorLogType: LOG_TYPE.GENERAL_ERROR,
    overlay: false,
    owner: 'property',
    endpoint: 'GraphQL Query',
    ...routine,
    longestWait: queries * LONGEST_READ,
    send: read,
    headers: {},
  });
