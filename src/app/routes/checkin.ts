import type { FoundReservationSummary } from '../records/itinerary';
import type { CheckinStay } from '../records/reservation';
import type { InvitationLinkAnswer } from '../records/shareWith';
import type { WebViewExtra } from './frame';
import type { CheckinParams } from './payment';

export type IdVerificationParams = {
  /**
   * What the proof is for: "reservation_found_screen", "interstitial_screen", "digital_key_button" or
   * "share_with_validators". Any other origin, such as "home" and "itinerary", is a check-in.
   */
  origin?: string;
  isFromToggle?: boolean;
  item?: Partial<CheckinStay & FoundReservationSummary>;
  data?: object;
  /** The confirmation number that the guest typed. */
  confItem?: string;
  validationLink?: InvitationLinkAnswer | null;
  firstName?: string;
  lastName?: string;
  checkinDate?: string;
  checkoutDate?: string;
};

export type GeneralWebViewParams = {
  url: string;
  title?: string | null;
  dataModal: WebViewExtra;
  isFromIDme: true;
};

export type CheckinRoutes = {
  /** The key menu passes its params without `extra`; of those only `origin` and `isFromToggle` are read. */
  id_verification_screen: (IdVerificationParams & { extra?: IdVerificationParams }) | undefined;
  general_webview: { extra: GeneralWebViewParams };
  profile_check_in: { extra: CheckinParams };
  registration_card: { extra?: unknown } | undefined;
};
