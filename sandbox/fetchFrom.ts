/*
 * Adapts a sandbox to the signature of `fetch`, including abort signals and the way network
 * failures are reported.
 */
import { ConnectionDropped, type createSandbox } from './frame.ts';

/** A `fetch` that calls a sandbox directly, without a socket. */
export const fetchFrom =
  (sandbox: ReturnType<typeof createSandbox>) =>
  async (address: unknown, { method = 'GET', headers, body, signal }: RequestInit = {}) => {
    const { origin, pathname, searchParams } = new URL(String(address));
    const request = {
      method,
      path: pathname,
      query: Object.fromEntries(searchParams),
      headers: Object.fromEntries(new Headers(headers)),
      body: String(body ?? ''),
    };
    // This promise never resolves, so it can only end the race below with an error. The sandbox's
    // own work is not stopped by that.
    const aborted = new Promise<never>((_, reject) => {
      signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
    // A dropped connection becomes a TypeError, as callers of a real `fetch` expect. Other errors,
    // the abort among them, pass through unchanged.
    const answer = await Promise.race([sandbox.answer(request, origin), aborted]).catch((error) => {
      throw error instanceof ConnectionDropped ? new TypeError('Network request failed') : error;
    });
    if (!answer) return new Response('', { status: 404 });
    // The constructor rejects a body for status 204, hence the null.
    return new Response(answer.status === 204 ? null : (answer.body as string), {
      status: answer.status,
      headers: { ...(answer.headers as Record<string, string>), 'content-type': answer.type },
    });
  };
