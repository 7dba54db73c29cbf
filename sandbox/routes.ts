import type { Routes } from './frame.ts';
import { accountRoutes } from './routes/accounts.ts';
import { contentRoutes } from './routes/content.ts';
import { documentRoutes } from './routes/documents.ts';
import { engagementRoutes } from './routes/engagement.ts';
import { identityRoutes } from './routes/identity.ts';
import { itineraryRoutes } from './routes/itinerary.ts';
import { logRoutes } from './routes/log.ts';
import { mapsRoutes } from './routes/maps.ts';
import { mediaRoutes } from './routes/media.ts';
import { offersRoutes } from './routes/offers.ts';
import { remoteConfigRoutes } from './routes/remoteConfig.ts';
import { reservationRoutes } from './routes/reservations.ts';
import { rewardsRoutes } from './routes/rewards.ts';

/** The routes of every service, each from a file of its own in `routes`. */
export const routes: Routes = {
  ...accountRoutes,
  ...contentRoutes,
  ...documentRoutes,
  ...engagementRoutes,
  ...identityRoutes,
  ...itineraryRoutes,
  ...logRoutes,
  ...mapsRoutes,
  ...offersRoutes,
  ...mediaRoutes,
  ...remoteConfigRoutes,
  ...reservationRoutes,
  ...rewardsRoutes,
};
