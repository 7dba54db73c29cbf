export type HttpRequest = {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body?: string | FormData | null;
};

/** A response of any status, with its body as a string. `url` is the final URL after redirects. */
export type HttpAnswer = { status: number; body: string; url?: string };

const withoutNullItems = (_name: string, value: unknown) =>
  Array.isArray(value) ? value.filter((item) => item !== null) : value;

/**
 * Parses a response. Its lists lose their null items, so that readers need no checks. It may hold secrets: `JSON.parse`
 * errors quote their input, and errors get logged.
 */
export function parseAnswer<Answer>(body: string): Answer {
  try {
    return JSON.parse(body, withoutNullItems);
  } catch {
    throw new Error('Failed on parsing initialResponse to JSON format.');
  }
}

/** A read can simply be repeated, and a guest may be waiting for it. */
export const LONGEST_READ = 20_000;
/** Anything else may take effect although its response is slow. */
const LONGEST_CHANGE = 60_000;

/** No complete response arrived in time. */
export class TimedOut extends Error {
  constructor() {
    super('The answer took too long');
  }
}

/**
 * For a read of several steps. After a timeout the work itself goes on, unheeded. Its time counts from `countsFrom()`,
 * if that is later than the call. Both are moments of `performance.now()`.
 */
export async function readInTime<Result>(
  work: Promise<Result>,
  longestWait = LONGEST_READ,
  countsFrom = () => 0,
): Promise<Result> {
  const start = performance.now();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    const check = () => {
      const left = Math.max(start, countsFrom()) + longestWait - performance.now();
      // `countsFrom()` may have gone back by then.
      if (left > 0) timer = setTimeout(check, Math.min(left, longestWait));
      else reject(new TimedOut());
    };
    check();
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}

type Patience = {
  /** In milliseconds, for all attempts together. */
  longestWait?: number;
  /** How often the request may be sent. Only a failed connection leads to another attempt, never a timeout. */
  attempts?: number;
  /** The milliseconds between two attempts. */
  pause?: number;
  /** Called for each attempt that gets no complete response. It may have taken effect all the same. */
  onLost?: () => void;
};

async function attempt(request: HttpRequest, signal: AbortSignal, patience: Patience): Promise<HttpAnswer> {
  const { url, ...init } = request;
  const { attempts = 1, pause = 0, onLost } = patience;
  try {
    const answer = await fetch(url, { ...init, signal });
    return { status: answer.status, body: await answer.text(), url: answer.url };
  } catch (failure) {
    onLost?.();
    if (attempts <= 1 || signal.aborted) throw failure;
  }
  await new Promise((resolve) => setTimeout(resolve, pause));
  return attempt(request, signal, { ...patience, attempts: attempts - 1 });
}

/** Rejects only when no complete response arrived: no connection, an invalid URL or a timeout. */
export async function sendHttp(request: HttpRequest, patience: Patience = {}): Promise<HttpAnswer> {
  const limit = new AbortController();
  const standard = request.method === 'GET' ? LONGEST_READ : LONGEST_CHANGE;
  const timer = setTimeout(() => limit.abort(), patience.longestWait ?? standard);
  try {
    return await attempt(request, limit.signal, patience);
  } catch (failure) {
    throw limit.signal.aborted ? new TimedOut() : failure;
  } finally {
    clearTimeout(timer);
  }
}

/**
 * A GET that is sent once more when its connection fails. A kept connection may have died unnoticed, and Android's
 * client is set up to repeat nothing by itself.
 */
export const readHttp = (request: Pick<HttpRequest, 'url' | 'headers'>, longestWait?: number) =>
  sendHttp({ ...request, method: 'GET' }, { longestWait, attempts: 2 });
