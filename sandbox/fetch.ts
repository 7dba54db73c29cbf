/*
 * Translates a `fetch` call into the sandbox's request shape and its answer back into a standard
 * Response, with 404 when the sandbox has no answer.
 */
import type { createSandbox } from './frame.ts';

/** A `fetch` for tests that asks a sandbox without a socket. A dropped connection rejects. */
export const fetchFrom =
  (sandbox: ReturnType<typeof createSandbox>) =>
  async (input: unknown, { method = 'GET', headers, body }: RequestInit = {}) => {
    const { origin, pathname, searchParams } = new URL(String(input));
    const request = {
      method,
      path: pathname,
      query: Object.fromEntries(searchParams),
      headers: Object.fromEntries(new Headers(headers)),
      body: String(body ?? ''),
    };
    const answer = await sandbox.answer(request, origin);
    if (!answer) return new Response('', { status: 404 });
    // A Response with status 204 must have a null body: the constructor throws even for an empty
    // string.
    return new Response(answer.status === 204 ? null : (answer.body as string), {
      status: answer.status,
      headers: { ...answer.headers, 'content-type': answer.type },
    });
  };
