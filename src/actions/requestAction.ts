import { AppConstants } from '../app/constants/AppConstants';
import { LOG_TYPE, sendNewRelicLog } from '../app/log/NewRelicLogger';
import { fetchRequestFailure, holdOverlay } from '../app/store/commonActions';
import type { AppAction, AppThunk } from '../app/store/store';
import { type ApiRouteEntry, HOST_TYPE, type HostType } from '../config/apiRoutes';
import { BaseService } from '../services/BaseService';
import { getApiURL } from '../services/getApiURL';
import { isUserLoggedIn } from '../utils/site';
import type { UrlParams } from '../utils/url';
import { type GuardedRead, type Owner, rememberOwner } from './guardedRead';

type Dispatchable = AppAction | AppThunk<unknown>;

/** Why no answer could be used: the request layer's record, or the error of a later step. */
export type Failure = {
  message: string;
  code?: number | string;
  hasServiceMessage?: true;
  isFromBaseService?: true;
};

type Routine<Answer> = {
  /** Names the action in the remote log. */
  service: string;
  /** Whether the loading overlay is up until the outcome has been handled. */
  overlay?: boolean;
  /** Dispatched before anything is sent, so that no screen takes an old result for the new one. */
  clear?: Dispatchable | Dispatchable[];
  /** What a good answer changes. When it throws, the failure steps follow. */
  onAnswer: (answer: Answer) => Dispatchable | Dispatchable[];
  onFailure?: (failure: Failure) => Dispatchable | Dispatchable[];
  /** Dispatched last, whatever came and also when nobody needs the answer any more. */
  onEnd?: Dispatchable | Dispatchable[];
  /** The steps after an answer, in their order; one that is not named is left out. */
  answerSteps?: ('store' | 'log' | 'lower')[];
  /**
   * The steps after a failure; "report" makes it the common error, "logOwn" leaves to the request layer what
   * that has logged already.
   */
  failureSteps?: ('log' | 'logOwn' | 'store' | 'report' | 'lower')[];
  /** Ask once more at once when the request fails, or the steps after its answer. */
  secondTry?: boolean;
  logSuccess?: boolean;
  /** Tells the answers that go to the log as errors: those with `status` "error". */
  isRefusal?: (answer: Answer) => boolean;
  /** Such an answer is a failure: its screens could not tell it from an empty one. */
  refusalFails?: boolean;
  /** The part of an answer that may stand in the log. Secrets in it are masked by their names. */
  logged?: (answer: Answer) => unknown;
  errorLogType?: string;
  /** An outcome is stored only while what it belongs to is still the current one. */
  owner?: Owner;
};

type Sending<Answer> = Routine<Answer> & {
  send: () => Promise<Answer | null | undefined>;
  headers: Record<string, string>;
  endpoint: string | undefined;
};

export const isErrorAnswer = (answer: unknown) =>
  (answer as { status?: unknown } | null)?.status === AppConstants.ERROR;

function createAction<Answer>(sending: Sending<Answer>): AppThunk<Promise<void>> {
  const { service, headers, endpoint, overlay = true, owner = 'both', send } = sending;
  const { onAnswer, onFailure = () => [], isRefusal = isErrorAnswer, logged = (answer) => answer } = sending;
  const { answerSteps = ['store', 'log', 'lower'], errorLogType = LOG_TYPE.SERVICE_ERROR } = sending;
  const { failureSteps = ['log', 'store', 'report', 'lower'] } = sending;
  const logError = (error: unknown) => sendNewRelicLog(error, service, headers, endpoint, errorLogType);

  function logAnswer(answer: Answer) {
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
      const answer = await send();
      if (answer === null || answer === undefined) throw new Error('The answer is empty');
      if (sending.refusalFails && isRefusal(answer)) throw answer;
      const steps = {
        store: () => isCurrent() && dispatchAll(onAnswer(answer)),
        log: () => logAnswer(answer),
        lower,
      };
      for (const step of answerSteps) steps[step]();
    };
    try {
      await (sending.secondTry ? attempt().catch(attempt) : attempt());
    } catch (error) {
      const failure = error as Failure;
      const steps = {
        log: () => logError(failure),
        logOwn: () => !failure.isFromBaseService && logError(failure),
        store: () => isCurrent() && dispatchAll(onFailure(failure)),
        report: () => isCurrent() && dispatch(fetchRequestFailure(failure)),
        lower,
      };
      for (const step of failureSteps) steps[step]();
    } finally {
      lower();
      dispatchAll(sending.onEnd);
    }
  };
}

type Request<Answer> = Omit<Routine<Answer>, 'service'> & {
  service?: string;
  method?: 'GET' | 'POST' | 'PUT';
  host?: HostType;
  route: ApiRouteEntry;
  params?: UrlParams;
  body?: object;
  authorization?: string;
  headers?: Record<string, string>;
  /** Names the request in the remote log, and the action too when `service` is absent. */
  title: string;
  /** Only for signed-in guests, and one at a time. */
  guard?: GuardedRead;
  /** With `guard`: what is read may have changed since the read under way began. */
  isNewer?: boolean;
};

/**
 * The action that sends one request and stores its outcome. The address is that of the moment in which the
 * action is created. It never rejects.
 */
export function requestAction<Answer>(request: Request<Answer>): AppThunk<Promise<void>> {
  const { method = 'GET', host = HOST_TYPE.AZURE_HOST, title, service = title, guard } = request;
  const { authorization, body = null } = request;
  const url = getApiURL(host, request.route, request.params);
  const headers = { ...(authorization && { Authorization: authorization }), ...request.headers };
  const sendRequest = () => {
    if (method === 'GET') return BaseService.doGet<Answer>(url, headers, title);
    const send = method === 'POST' ? BaseService.doPost : BaseService.doPut;
    return send<Answer>(url, body, headers, title);
  };
  const action = createAction<Answer>({ ...request, service, headers, endpoint: url, send: sendRequest });
  if (!guard) return action;

  return async (dispatch) => {
    if (isUserLoggedIn()) return guard(() => dispatch(action), request.isNewer);
    sendNewRelicLog('Non-Logged in user', service, headers, url, LOG_TYPE.SERVICE_LOG);
  };
}

type ContentRead<Answer> = Routine<Answer> & {
  read: () => Promise<Answer | null | undefined>;
  /** What the log names in place of an address. */
  endpoint?: string;
};

/** The same routine for what is read from the content system. */
export const contentAction = <Answer>({ read, ...routine }: ContentRead<Answer>) =>
  createAction<Answer>({
    errorLogType: LOG_TYPE.GENERAL_ERROR,
    owner: 'property',
    endpoint: 'GraphQL Query',
    ...routine,
    send: read,
    headers: {},
  });
