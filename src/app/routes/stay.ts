import type { CheckoutRequestBody } from '../records/checkout';
import type { ReservationRecord } from '../records/reservation';
import type { MenuExtra } from './frame';

/** The screen that shows a reservation card. Flows that start at the card return there. */
export type CardOrigin = 'home' | 'itinerary';

export type CheckoutSummaryParams = {
  data: ReservationRecord & {
    userName?: string;
    isFromItinerary?: boolean;
    isHome?: boolean;
    PlayerId: string | null;
  };
  origin?: string;
};

/** The card has found out already that the guest cannot check out in the app. */
export type CheckoutRefusal = {
  isCheckout: false;
  checkoutValidationStatus: 'shareWith' | 'error';
  reservationId: string;
};

export type BarcodeScannerParams = { item: ReservationRecord };
export type SuccessBarcodeScannerParams = BarcodeScannerParams & { barcodeValue: string };

type ListParams = { extra?: MenuExtra | string } | undefined;

export type StayRoutes = {
  itinerary: ListParams;
  itinerary_screen: ListParams;
  checkout_summary_screen: { extra: CheckoutSummaryParams };
  checkout_confirmation: { extra: { data: CheckoutRequestBody | CheckoutRefusal } };
  billing_detail: { extra: { data: Omit<CheckoutRequestBody, 'email'> } };
  barcode_scanner_screen: BarcodeScannerParams;
  success_barcode_scanner_screen: SuccessBarcodeScannerParams;
};
