import { resort } from './resort.ts';

export type Received = {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: string;
};

export type SandboxRequest = Received & {
  /** The values of the `{names}` in the route's path. */
  params: Record<string, string>;
  /** Scheme and host under which the caller reached the sandbox. */
  origin: string;
  json: <T = Record<string, unknown>>() => T;
  form: () => URLSearchParams;
};

export type Answer = {
  status: number;
  type: string;
  body: string | Uint8Array;
  headers?: Record<string, string | string[]>;
};
/** Null leaves the request to the server of the app's own files. */
export type Handler = (request: SandboxRequest) => Answer | null | Promise<Answer | null>;
/** "GET /gateway/users/{playerId}" to its handler. */
export type Routes = Record<string, Handler>;

export const json = (value: unknown, status = 200): Answer => ({
  status,
  type: 'application/json',
  body: JSON.stringify(value),
});
export const page = (html: string, status = 200): Answer => ({
  status,
  type: 'text/html; charset=utf-8',
  body: html,
});
export const redirect = (address: string): Answer => ({
  status: 302,
  type: 'text/plain',
  body: '',
  headers: { location: address },
});

/** What a route does instead of answering as usual. */
export type Switch = {
  /** The beginning of "METHOD /path", or of "/path" for every method. */
  route: string;
  /** Answer with this status and, when given, this body. */
  status?: number;
  body?: unknown;
  /** Answer this many milliseconds later. */
  delay?: number;
  /** Close the connection: before the request is handled, or mid-response, after it has taken effect. */
  drop?: 'request' | 'answer';
  /** Answer with a body that is not JSON. */
  garbage?: boolean;
  /** How many requests it applies to; all of them when absent. */
  times?: number;
};

/** Thrown in place of an answer when the connection is to be closed. */
export class ConnectionDropped extends Error {}
/** The connection drops after the request has taken effect. */
export class AnswerCutOff extends ConnectionDropped {}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

function matcher(route: string) {
  const [method, path] = route.split(' ');
  const names: string[] = [];
  const pattern = path
    .split(/(\{\w+\}|\*)/)
    .map((part) => {
      if (part === '*') return '.*';
      if (!part.startsWith('{')) return part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
      names.push(part.slice(1, -1));
      return '([^/]+)';
    })
    .join('');
  const form = new RegExp(`^${pattern}$`);
  return (request: Received) => {
    const found = request.method === method && form.exec(request.path);
    if (!found) return null;
    return Object.fromEntries(names.map((name, i) => [name, decodeURIComponent(found[i + 1])]));
  };
}

/** Answers for every outside service. It knows nothing of sockets, so tests can also ask it directly. */
export function createSandbox(table: Routes, moreControls: Routes = {}) {
  const matchers = Object.entries(table).map(([route, handler]) => ({ match: matcher(route), handler }));
  let received: Received[] = [];
  let switches: Switch[] = [];

  function takeSwitch({ method, path }: Received): Switch | undefined {
    const found = switches.find(
      ({ route }) => path.startsWith(route) || `${method} ${path}`.startsWith(route),
    );
    if (found?.times !== undefined && --found.times <= 0) switches = switches.filter((one) => one !== found);
    return found;
  }

  const control: Routes = {
    ...moreControls,
    'POST /sandbox/reset': () => {
      received = [];
      switches = [];
      resort.reset();
      return json({ ok: true });
    },
    'GET /sandbox/received': ({ query }) =>
      json(received.filter(({ path }) => path.startsWith(query.path ?? '/'))),
    'GET /sandbox/switches': () => json(switches),
    'POST /sandbox/switches': (request) => {
      switches.push(request.json<Switch>());
      return json(switches);
    },
    'DELETE /sandbox/switches': () => {
      switches = [];
      return json(switches);
    },
  };
  const controls = Object.entries(control).map(([route, handler]) => ({ match: matcher(route), handler }));

  function find(list: typeof matchers, request: Received) {
    for (const { match, handler } of list) {
      const params = match(request);
      if (params) return { params, handler };
    }
    return null;
  }

  /** The answer, or null when no route serves the request. */
  async function answer(request: Received, origin: string): Promise<Answer | null> {
    const steering = request.path.startsWith('/sandbox/');
    const route = find(steering ? controls : matchers, request);
    if (!route) return null;
    const full: SandboxRequest = {
      ...request,
      origin,
      params: route.params,
      json: () => JSON.parse(request.body || '{}'),
      form: () => new URLSearchParams(request.body),
    };
    if (steering) return route.handler(full);

    received.push(request);
    const turned = takeSwitch(request);
    if (turned?.delay) await pause(turned.delay);
    if (turned?.drop === 'request') throw new ConnectionDropped();
    if (turned?.status) return json(turned.body ?? { message: 'Switched to fail' }, turned.status);
    const result = await route.handler(full);
    if (turned?.drop === 'answer') throw new AnswerCutOff();
    return result && turned?.garbage ? { ...result, body: '<html>Not what was asked for' } : result;
  }

  return { answer };
}
