import { ConnectionDropped, createSandbox, type Routes } from '../../sandbox/frame.ts';

/** Answers every request of a test from a sandbox of its own, until the test ends. */
export function sandboxFetch(routes?: Routes) {
  const sandbox = createSandbox(routes);
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (address, { method = 'GET', headers, body } = {}) => {
      const { origin, pathname, searchParams } = new URL(String(address));
      const request = {
        method,
        path: pathname,
        query: Object.fromEntries(searchParams),
        headers: Object.fromEntries(new Headers(headers)),
        body: String(body ?? ''),
      };
      const answer = await sandbox.answer(request, origin).catch((error) => {
        throw error instanceof ConnectionDropped ? new TypeError('Network request failed') : error;
      });
      if (!answer) return new Response('', { status: 404 });
      const { status, type, headers: more } = answer;
      return new Response(answer.body as string, { status, headers: { ...more, 'content-type': type } });
    });
  return sandbox;
}
