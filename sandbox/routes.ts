import type { Routes } from './frame.ts';
import { documentRoutes } from './routes/documents.ts';
import { engagementRoutes } from './routes/engagement.ts';
import { identityRoutes } from './routes/identity.ts';
import { logRoutes } from './routes/log.ts';
import { mapsRoutes } from './routes/maps.ts';
import { remoteConfigRoutes } from './routes/remoteConfig.ts';
import { reservationRoutes } from './routes/reservations.ts';

/** The routes of every service, each from a file of its own in `routes`. */
export const routes: Routes = {
  ...documentRoutes,
  ...engagementRoutes,
  ...identityRoutes,
  ...logRoutes,
  ...mapsRoutes,
  ...remoteConfigRoutes,
  ...reservationRoutes,
};
