import { fetchFrom } from '../../sandbox/fetchFrom.ts';
import { createSandbox, type Routes } from '../../sandbox/frame.ts';
import { routes } from '../../sandbox/routes.ts';

/** Answers every request of a test from a sandbox of its own, until the test ends. */
export function sandboxFetch(table: Routes = routes) {
  const sandbox = createSandbox(table);
  jest.spyOn(globalThis, 'fetch').mockImplementation(fetchFrom(sandbox));
  return sandbox;
}
