import type { Undeclared } from './undeclared';

export type CheckinRoutes = {
  id_verification_screen: Undeclared;
  general_webview: Undeclared;
  profile_check_in: Undeclared;
  registration_card: Undeclared;
};
