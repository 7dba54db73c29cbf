/*
 * Starts real sandboxes on free ports, mostly with a small HTTP server in the role of the bundler,
 * and checks that they survive failing, early and broken-off requests and answer only the callers
 * they should. Each test closes its sandbox and its bundler, dropping open connections too,
 * because answers are often left unread.
 */
import { createServer, get, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as pause } from 'node:timers/promises';
import { startSandbox } from './server.ts';

/**
 * Resolves as soon as the headers are in, without reading the body.
 */
const statusOf = (url: string, path: string) =>
  new Promise((resolve, reject) => {
    get(url, { path }, ({ statusCode }) => resolve(statusCode)).on('error', reject);
  });

it('goes on after requests that it cannot serve', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // Nothing listens on this port, like a bundler that has not started yet.
  const { origin, close } = await startSandbox({ bundler: 1 });
  expect(await statusOf(origin, '/index.bundle')).toBe(500);
  // As a URL this path has an empty host and cannot be parsed, so `serve` throws before it reaches
  // any route.
  expect(await statusOf(origin, '//')).toBe(500);
  // Announces nine bytes but sends four, so the sandbox is still reading the body when the
  // connection goes.
  const aborted = request(origin, { method: 'POST', path: '/log/v1', headers: { 'content-length': 9 } });
  await new Promise<void>((resolve) => {
    aborted.on('error', () => resolve());
    // Destroying in the callback of the write makes sure that the first half has been handed over.
    aborted.write('half', () => aborted.destroy(new Error('Closed half-way')));
  });
  expect(await statusOf(origin, '/sandbox/received')).toBe(200);
  await close();
});

it('lets a page wait until the bundler is up', async () => {
  const bundler = createServer((_request, response) => response.end());
  await new Promise<void>((resolve) => bundler.listen(0, 'localhost', resolve));
  // Listening and closing again yields a port number that is free, and refuses connections until
  // the bundler returns to it after 100 ms.
  const { port } = bundler.address() as AddressInfo;
  await new Promise((resolve) => bundler.close(resolve));
  const bundlerIsUp = pause(100).then(
    () => new Promise<void>((resolve) => bundler.listen(port, 'localhost', resolve)),
  );
  const { origin, close } = await startSandbox({ bundler: port, bundlerIsUp });
  // Without waiting for `bundlerIsUp`, this request would meet a refused connection and end in a
  // 500.
  expect(await statusOf(origin, '/')).toBe(200);
  await close();
  bundler.close().closeAllConnections();
});

it.each([
  ['a script', '/index.bundle', '*/*', undefined],
  ['a page on the shared clock', '/', 'text/html', undefined],
  ['the socket for changed files', '/hot', '*/*', 'websocket'],
])('goes on when %s is closed at any moment', async (_what, path, accept, upgrade) => {
  const failures = jest.spyOn(console, 'error').mockImplementation();
  const chunk = 'x'.repeat(100_000);
  // The answer starts after 20 ms and sends its four chunks 10 ms apart, so it is done after about
  // 60 ms. The `accept` value doubles as the content type, which sends the page through the branch
  // that rewrites HTML.
  const bundler = createServer(async (_request, response) => {
    await pause(20);
    response.writeHead(200, { 'content-type': accept });
    for (let sent = 0; sent < 4; sent++) {
      response.write(chunk);
      await pause(10);
    }
    response.end();
  });
  bundler.on('upgrade', async (_request, socket) => {
    // Writing to a socket that the sandbox has closed raises an error, which would end the test
    // run if nobody listened.
    socket.on('error', () => {});
    for (let sent = 0; sent < 4; sent++) {
      await pause(10);
      socket.write(chunk);
    }
  });
  await new Promise<void>((resolve) => bundler.listen(0, 'localhost', resolve));
  const { port } = bundler.address() as AddressInfo;
  const { origin, close } = await startSandbox({ bundler: port, sharesClock: true });
  const headers = { accept, ...(upgrade && { connection: 'upgrade', upgrade }) };
  // Forty requests are closed 0, 2, 4 and up to 78 ms after they were sent: before the headers,
  // between chunks and after the end. Each has a connection of its own, so closing one leaves the
  // others alone.
  await Promise.all(
    Array.from({ length: 40 }, async (_, moment) => {
      const asked = request(origin, { path, headers, agent: false }, (answer) =>
        answer.on('error', () => {}),
      );
      asked.on('error', () => {}).end();
      await pause(moment * 2);
      asked.destroy();
    }),
  );
  // Gives failures that come late the time to reach `console.error` before it is checked.
  await pause(100);
  expect(await statusOf(origin, '/sandbox/received')).toBe(200);
  expect(failures).not.toHaveBeenCalled();
  await close();
  bundler.close().closeAllConnections();
});

describe('who is answered', () => {
  const bundler = createServer((_request, response) => response.end());
  // Answers an upgrade with a plain 200, so that `ask` gets a status code when the socket has
  // reached the bundler and "closed" when the sandbox has cut it off.
  bundler.on('upgrade', (_request, socket) => socket.end('HTTP/1.1 200 OK\r\n\r\n'));
  let sandbox: Awaited<ReturnType<typeof startSandbox>>;
  beforeAll(async () => {
    await new Promise<void>((resolve) => bundler.listen(0, 'localhost', resolve));
    sandbox = await startSandbox({ bundler: (bundler.address() as AddressInfo).port });
  });
  afterAll(async () => {
    await sandbox.close();
    bundler.close().closeAllConnections();
  });

  const ask = (route: string, headers: Record<string, string>) =>
    new Promise((resolve) => {
      // The path goes out as written. "/site/../sandbox/received" is therefore resolved only by
      // the sandbox, which must still see it as one of its own routes.
      const [method, path] = route.split(' ');
      request(sandbox.origin, { method, path, headers, agent: false }, (answer) =>
        resolve(answer.resume().statusCode),
      )
        .on('error', () => resolve('closed'))
        .end();
    });

  const script = { 'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'no-cors' };
  const link = { 'sec-fetch-site': 'cross-site', 'sec-fetch-mode': 'navigate' };
  const foreign = { origin: 'https://other.test' };
  // Claims to be same-origin, so only the check of the host name can refuse it.
  const rebound = { host: 'other.test:8100', 'sec-fetch-site': 'same-origin' };
  const onLan = { host: '192.168.1.5:8100', origin: 'http://192.168.1.5:8100' };
  const socket = { connection: 'upgrade', upgrade: 'websocket' };

  it.each([
    ['GET /index.bundle', script, 403],
    ['GET /index.bundle', { 'sec-fetch-site': 'same-site' }, 403],
    ['GET /index.bundle', rebound, 403],
    ['GET /hot', { ...socket, ...foreign }, 'closed'],
    ['GET /hot', { ...socket, ...rebound }, 'closed'],
    ['GET /sandbox/received', foreign, 403],
    ['GET /site/../sandbox/received', foreign, 403],
    ['POST /sandbox/reset', link, 403],
    ['PUT /remote-config/name', foreign, 403],
    ['GET /cookie-store', foreign, 403],
    ['GET /invitations', foreign, 403],
    ['GET /locks', foreign, 403],
    ['GET /public-address', rebound, 403],
    ['GET /public-address', foreign, 200],
    ['GET /signed-in.html', link, 200],
    ['GET /index.bundle', { 'sec-fetch-site': 'same-origin' }, 200],
    ['POST /symbolicate', onLan, 200],
    ['GET /hot', { ...socket, ...onLan }, 200],
    ['GET /remote-config', { host: '10.0.2.2:8100' }, 200],
  ])('%s with %j: %s', async (route, headers, outcome) => {
    expect(await ask(route, headers)).toBe(outcome);
  });
});
