import { get, request } from 'node:http';
import { startSandbox } from './server.ts';

const statusOf = (url: string, path: string) =>
  new Promise((resolve, reject) => {
    get(url, { path }, ({ statusCode }) => resolve(statusCode)).on('error', reject);
  });

it('goes on after requests that it cannot serve', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Nothing listens on this port, like a bundler that has not started yet.
  const { origin, close } = await startSandbox({ bundler: 1 });
  expect(await statusOf(origin, '/index.bundle')).toBe(500);
  expect(await statusOf(origin, '//')).toBe(500);
  const aborted = request(origin, { method: 'POST', path: '/log/v1', headers: { 'content-length': 9 } });
  await new Promise<void>((resolve) => {
    aborted.on('error', () => resolve());
    aborted.write('half', () => aborted.destroy(new Error('Closed half-way')));
  });
  expect(await statusOf(origin, '/sandbox/received')).toBe(200);
  await close();
});
