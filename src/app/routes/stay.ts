import type { Undeclared } from './undeclared';

export type StayRoutes = {
  itinerary: Undeclared;
  itinerary_screen: Undeclared;
  checkout_summary_screen: Undeclared;
  checkout_confirmation: Undeclared;
  billing_detail: Undeclared;
  barcode_scanner_screen: Undeclared;
  success_barcode_scanner_screen: Undeclared;
};
