import { json, type Routes } from '../frame.ts';

/** Analytics events and the guest's inbox. The events are listed at /sandbox/received?path=/engagement. */
export const engagementRoutes: Routes = {
  'POST /engagement/events': () => json({ message: 'success' }, 201),
  'POST /engagement/users': () => json({ message: 'success' }, 201),
  'GET /engagement/content-cards': () => json([]),
};
