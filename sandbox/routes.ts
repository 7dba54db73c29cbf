import type { Routes } from './frame.ts';
import { accessRoutes } from './routes/access.ts';
import { accountRoutes } from './routes/accounts.ts';
import { bookingRoutes } from './routes/booking.ts';
import { cardEntryRoutes } from './routes/cardEntry.ts';
import { checkinRoutes } from './routes/checkin.ts';
import { checkoutRoutes } from './routes/checkout.ts';
import { contentRoutes } from './routes/content.ts';
import { cookieStoreRoutes } from './routes/cookieStore.ts';
import { documentRoutes } from './routes/documents.ts';
import { engagementRoutes } from './routes/engagement.ts';
import { identityRoutes } from './routes/identity.ts';
import { identityCheckRoutes } from './routes/identityCheck.ts';
import { invitationsPageRoutes } from './routes/invitationsPage.ts';
import { itineraryRoutes } from './routes/itinerary.ts';
import { keyRoutes } from './routes/keys.ts';
import { lockRoutes } from './routes/locks.ts';
import { logRoutes } from './routes/log.ts';
import { mapsRoutes } from './routes/maps.ts';
import { mediaRoutes } from './routes/media.ts';
import { offersRoutes } from './routes/offers.ts';
import { pageRoutes } from './routes/pages.ts';
import { paymentRoutes } from './routes/payments.ts';
import { remoteConfigRoutes } from './routes/remoteConfig.ts';
import { reservationRoutes } from './routes/reservations.ts';
import { rewardsRoutes } from './routes/rewards.ts';
import { sharingRoutes } from './routes/sharing.ts';

/** The routes of every service, each from a file of its own in `routes`. */
export const routes: Routes = {
  ...accessRoutes,
  ...accountRoutes,
  ...bookingRoutes,
  ...cardEntryRoutes,
  ...checkinRoutes,
  ...checkoutRoutes,
  ...contentRoutes,
  ...cookieStoreRoutes,
  ...documentRoutes,
  ...engagementRoutes,
  ...identityCheckRoutes,
  ...identityRoutes,
  ...invitationsPageRoutes,
  ...itineraryRoutes,
  ...keyRoutes,
  ...lockRoutes,
  ...logRoutes,
  ...mapsRoutes,
  ...offersRoutes,
  ...mediaRoutes,
  ...paymentRoutes,
  ...remoteConfigRoutes,
  ...reservationRoutes,
  ...rewardsRoutes,
  ...sharingRoutes,
  // A catch-all: it has a page for every URL of the site that no other file serves.
  ...pageRoutes,
};
