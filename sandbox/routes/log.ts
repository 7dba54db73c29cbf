import { randomUUID } from 'node:crypto';
import { json, type Routes } from '../frame.ts';

/** The remote log's endpoint. What it received is listed at /sandbox/received?path=/log. */
export const logRoutes: Routes = {
  'POST /log/v1': (request) =>
    Array.isArray(request.json()) && request.headers['api-key']
      ? json({ requestId: randomUUID() }, 202)
      : json({ error: 'Invalid record or missing key' }, 403),
};
