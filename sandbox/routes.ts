import type { Routes } from './frame.ts';
import { reservationRoutes } from './routes/reservations.ts';

/** The routes of every service, each from a file of its own in `routes`. */
export const routes: Routes = { ...reservationRoutes };
