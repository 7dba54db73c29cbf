import type { Undeclared } from './undeclared';

export type PaymentRoutes = {
  payment_summary_screen: Undeclared;
  freedompay_credit_card_screen: Undeclared;
  shift4_credit_card_screen: Undeclared;
  payment_confirmation_screen: Undeclared;
  room_not_available: Undeclared;
  checkin_room_not_ready: Undeclared;
  physical_key: Undeclared;
};
