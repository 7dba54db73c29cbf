import type { Undeclared } from './undeclared';

export type DigitalKeyRoutes = {
  room_assignment: Undeclared;
  digital_key_screen: Undeclared;
  digital_key_boarding_screen: Undeclared;
  digital_key_landing_screen: Undeclared;
  error_share_with: Undeclared;
};
