import { json, type Routes, type SandboxRequest } from '../frame.ts';

const cookiesOf = ({ headers }: SandboxRequest) => headers.cookie?.split('; ') ?? [];

/** What a phone's web view offers its app and a browser does not: to read and replace HttpOnly cookies. */
export const cookieStoreRoutes: Routes = {
  'GET /cookie-store': (request) => json(cookiesOf(request)),
  'PUT /cookie-store': (request) => {
    const dropped = cookiesOf(request).map((cookie) => `${cookie.split('=')[0]}=; Max-Age=0`);
    const changes = [...dropped, ...request.json<string[]>()].map((cookie) => `${cookie}; Path=/; HttpOnly`);
    return { ...json({}), headers: { 'set-cookie': changes } };
  },
};
