import { fetchFrom } from '../../sandbox/fetchFrom.ts';
import { createSandbox, type Routes } from '../../sandbox/frame.ts';

/** Answers every request of a test from a sandbox of its own, until the test ends. */
export function sandboxFetch(routes?: Routes) {
  const sandbox = createSandbox(routes);
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetchFrom(sandbox));
  return sandbox;
}
