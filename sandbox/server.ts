import { readFile, stat } from 'node:fs/promises';
import { createServer, type IncomingMessage, type ServerResponse, request as send } from 'node:http';
import { connect } from 'node:net';
import { basename, extname, join, normalize } from 'node:path';
import { text } from 'node:stream/consumers';
import { pipeline } from 'node:stream/promises';
import { realTimeSockets } from './access/realTimeSockets.ts';
import { withBundlingNote } from './bundlingNote.ts';
import { isForeignHost, isForeignSite, refuseForeign } from './foreign.cjs';
import { type Answer, AnswerCutOff, ConnectionDropped, createSandbox, type Received } from './frame.ts';
import { clockRoutes, withSandboxClock } from './pageClock.ts';
import { resetPageRoutes } from './resetPage.ts';
import { routes } from './routes.ts';

const types: Record<string, string> = {
  '.wasm': 'application/wasm',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.css': 'text/css',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.svg': 'image/svg+xml',
  '.ico': 'image/x-icon',
};

const cors = {
  'access-control-allow-origin': '*',
  'access-control-allow-headers': '*',
  'access-control-allow-methods': '*',
  'access-control-max-age': '600',
};

/**
 * Routes that control or inspect the sandbox: same-origin only. Service routes allow any origin, like the real ones.
 */
const STEERING = /^\/(sandbox|remote-config|cookie-store|locks|invitations)(\/|$)/;

/** Sits between the caller and the service, which handles the request when `answer` is called. */
export type Interceptor = (request: Received, answer: () => Promise<Answer | null>) => Promise<Answer | null>;

type Options = {
  port?: number;
  /** Defaults to loopback, because anyone who can reach the sandbox can read every request that it received. */
  host?: string;
  /** The folder of the built browser app, which the sandbox serves too so that everything has one origin. */
  site?: string;
  /** Port of the bundler's development server, asked for everything that the sandbox does not answer itself. */
  bundler?: number;
  /** What is asked of the bundler waits for this. */
  bundlerIsUp?: Promise<void>;
  /** The bundler's pages run on the sandbox's clock instead of the machine's. */
  sharesClock?: boolean;
};

/** Starts the sandbox; port 0 takes a free one. */
export async function startSandbox({
  port = 0,
  host = '127.0.0.1',
  site,
  bundler,
  bundlerIsUp,
  sharesClock,
}: Options = {}) {
  const sandbox = createSandbox(routes, { ...clockRoutes, ...resetPageRoutes });
  let interceptor: Interceptor = (_request, answer) => answer();

  async function serve(request: IncomingMessage, response: ServerResponse) {
    const isOwn = STEERING.test(urlOf(request).pathname);
    if ((isOwn || isForeignHost(request)) && refuseForeign(request, response)) return;
    if (request.method === 'OPTIONS') {
      // The wildcard does not cover "authorization", so the requested headers are echoed.
      const asked = request.headers['access-control-request-headers'];
      response.writeHead(204, { ...cors, ...(asked && { 'access-control-allow-headers': asked }) }).end();
      return;
    }
    const parts: Buffer[] = [];
    for await (const part of request) parts.push(part);
    const body = Buffer.concat(parts);
    const received = read(request, body.toString());
    const answer = await interceptor(received, () =>
      sandbox.answer(received, `http://${request.headers.host}`),
    );
    if (answer) {
      response.writeHead(answer.status, { ...cors, ...answer.headers, 'content-type': answer.type });
      response.end(answer.body);
      return;
    }
    if (refuseForeign(request, response)) return;
    await bundlerIsUp;
    if (bundler) await forward(request, body, response, bundler, sharesClock);
    else if (site && request.method === 'GET') await serveFile(site, received.path, response);
    else response.writeHead(404, cors).end();
  }

  const server = createServer((request, response) => {
    serve(request, response).catch((error) => {
      if (error instanceof AnswerCutOff) cutOff(response);
      // Without a socket the caller has gone, and nobody waits for an answer.
      else if (error instanceof ConnectionDropped || request.socket.destroyed) request.socket.destroy();
      else {
        console.error(`${request.method} ${request.url}`, error);
        if (response.headersSent) response.destroy();
        else response.writeHead(500, { ...cors, 'content-type': 'text/plain' }).end(String(error));
      }
    });
  });

  const realTime = realTimeSockets();

  server.on('upgrade', (request, socket, head) => {
    if (isForeignHost(request)) return socket.destroy();
    if (request.url?.startsWith('/app/')) return realTime.accept(request, socket, head);
    // The bundler tells the page of changed files over a socket of its own.
    if (!bundler || isForeignSite(request)) return socket.destroy();
    const target = connect(bundler, 'localhost', () => {
      const headers = Object.entries(headersForBundler(request, bundler));
      target.write(
        `${request.method} ${request.url} HTTP/1.1\r\n${headers.map((pair) => pair.join(': ')).join('\r\n')}\r\n\r\n`,
      );
      target.write(head);
      target.pipe(socket).pipe(target);
    });
    target.on('error', () => socket.destroy());
    socket.on('error', () => target.destroy()).on('close', () => target.destroy());
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, host, resolve);
  });
  const address = server.address() as { port: number };
  return {
    origin: `http://localhost:${address.port}`,
    intercept: (next: Interceptor) => {
      interceptor = next;
    },
    close: () => {
      realTime.close();
      server.closeAllConnections();
      return new Promise((resolve) => server.close(resolve));
    },
  };
}

/** Sends one byte first: a browser retries even a POST when a kept-alive connection closes without any. */
function cutOff(response: ServerResponse) {
  response.writeHead(200, { ...cors, 'content-type': 'application/json' });
  response.write('{', () => response.destroy());
}

const urlOf = (request: IncomingMessage) => new URL(request.url ?? '/', 'http://localhost');

function read(request: IncomingMessage, body: string): Received {
  const url = urlOf(request);
  const headers = Object.fromEntries(
    Object.entries(request.headers).map(([name, value]) => [name, String(value)]),
  );
  return {
    method: request.method ?? 'GET',
    path: url.pathname,
    query: Object.fromEntries(url.searchParams),
    headers,
    body,
  };
}

/** Makes the request look same-origin to the bundler, so host and site must have been checked already. */
const headersForBundler = ({ headers }: IncomingMessage, port: number) => ({
  ...headers,
  host: `localhost:${port}`,
  ...(headers.origin && { origin: `http://localhost:${port}` }),
});

async function forward(
  request: IncomingMessage,
  body: Buffer,
  response: ServerResponse,
  port: number,
  sharesClock = false,
) {
  const { method, url: path } = request;
  const asksForPage = request.headers.accept?.includes('text/html');
  // A page that is to be changed must not come compressed.
  const headers = {
    ...headersForBundler(request, port),
    ...(asksForPage && { 'accept-encoding': 'identity' }),
  };
  const answer = await new Promise<IncomingMessage>((resolve, reject) => {
    const sent = send({ port, method, path, headers, agent: false }, resolve).on('error', reject);
    // A page that has gone waits for nothing: this also ends what would be written to it.
    response.once('close', () => sent.destroy());
    sent.end(body);
  });
  if (asksForPage && answer.headers['content-type']?.startsWith('text/html')) {
    const html = withBundlingNote(await text(answer));
    response.writeHead(answer.statusCode ?? 502, {
      'content-type': types['.html'],
      'cache-control': 'no-store',
    });
    response.end(sharesClock ? withSandboxClock(html) : html);
    return;
  }
  response.writeHead(answer.statusCode ?? 502, answer.headers);
  await pipeline(answer, response);
}

async function serveFile(site: string, path: string, response: ServerResponse) {
  // A path without a file is a route of the app and gets its index page.
  const wanted = join(site, normalize(decodeURIComponent(path)));
  const found = await stat(wanted).then(
    (entry) => entry.isFile(),
    () => false,
  );
  if (!found && extname(path)) {
    response.writeHead(404, cors).end();
    return;
  }
  const file = found ? wanted : join(site, 'index.html');
  response.writeHead(200, {
    'content-type': types[extname(file)] ?? 'application/octet-stream',
    // A file with a content hash in its name never changes.
    'cache-control': /[0-9a-f]{32}/.test(basename(file)) ? 'max-age=86400' : 'no-cache',
  });
  response.end(await readFile(file));
}
