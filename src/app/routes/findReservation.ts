import type { Undeclared } from './undeclared';

export type FindReservationRoutes = {
  find_reservation: Undeclared;
  reservation_found_screen: Undeclared;
  reservation_not_found_screen: Undeclared;
  interstitial_screen: Undeclared;
  verification_success_screen: Undeclared;
  found_reservation_validation_screen: Undeclared;
};
