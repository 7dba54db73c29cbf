export type HttpRequest = {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body?: string | FormData | null;
};

/** A response of any status, with its body as a string. `url` is the final URL after redirects. */
export type HttpAnswer = { status: number; body: string; url?: string };

/** Parses a response that may hold secrets. `JSON.parse` errors quote their input, and errors get logged. */
export function parseAnswer<Answer>(body: string): Answer {
  try {
    return JSON.parse(body);
  } catch {
    throw new Error('Failed on parsing initialResponse to JSON format.');
  }
}

const LONGEST_WAIT = 60_000;

async function send({ url, ...request }: HttpRequest, signal: AbortSignal): Promise<HttpAnswer> {
  const answer = await fetch(url, { ...request, signal });
  return { status: answer.status, body: await answer.text(), url: answer.url };
}

async function within(longestWait: number, run: (signal: AbortSignal) => Promise<HttpAnswer>) {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), longestWait);
  try {
    return await run(limit.signal);
  } finally {
    clearTimeout(timer);
  }
}

/** Rejects only when no complete response arrived: no connection, an invalid URL or a timeout. */
export const sendHttp = (request: HttpRequest, longestWait = LONGEST_WAIT) =>
  within(longestWait, (signal) => send(request, signal));

/**
 * A GET that is sent once more when its connection fails. A kept connection may have died unnoticed, and Android's
 * client is set up to repeat nothing by itself. Both tries together take no longer than `longestWait`.
 */
export function readHttp(
  request: Pick<HttpRequest, 'url' | 'headers'>,
  longestWait = LONGEST_WAIT,
): Promise<HttpAnswer> {
  const get = { ...request, method: 'GET' };
  return within(longestWait, (signal) =>
    send(get, signal).catch((failure) => {
      if (signal.aborted) throw failure;
      return send(get, signal);
    }),
  );
}
