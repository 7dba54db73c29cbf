export type HttpRequest = {
  method: string;
  url: string;
  headers?: Record<string, string>;
  body?: string | FormData | null;
};

/** Any answer counts, whatever its status; its body is given as text. */
export type HttpAnswer = { status: number; body: string };

/** Parses an answer that may hold secrets: engines quote the text that they cannot read, and failures get logged. */
export function parseAnswer<Answer>(body: string): Answer {
  try {
    return JSON.parse(body);
  } catch {
    throw new Error('Failed on parsing initialResponse to JSON format.');
  }
}

const LONGEST_WAIT = 60_000;

/** Rejects only when no complete answer came: no connection, an impossible address, or silence for too long. */
export async function sendHttp(
  { url, ...request }: HttpRequest,
  longestWait = LONGEST_WAIT,
): Promise<HttpAnswer> {
  const limit = new AbortController();
  const timer = setTimeout(() => limit.abort(), longestWait);
  try {
    const answer = await fetch(url, { ...request, signal: limit.signal });
    return { status: answer.status, body: await answer.text() };
  } finally {
    clearTimeout(timer);
  }
}
