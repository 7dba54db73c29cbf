import type { AdmittedStay, CheckinStay } from '../app/records/reservation';
import type { CheckinNotAvailableStatus } from '../app/routes/payment';
import { hasFailedPayment } from './checkinPayments';
import { type NavigationHandle, navigateToPage } from './navigation';
import { isSharedStay } from './reservations';

/** Why the guest cannot check this stay in with the app, whatever the gateway would say. */
function refusalOf(stay: CheckinStay): CheckinNotAvailableStatus | null {
  if (isSharedStay(stay)) return 'IS_SECONDARY_CHECKIN';
  return hasFailedPayment(stay.reservation_id) ? 'IS_UNABLE_CHECKIN' : null;
}

/** Every check-in begins here: its steps take no other stay. A guest who cannot check in is told why, and gets null. */
export function admitToCheckin(
  navigation: Pick<NavigationHandle, 'dispatch'>,
  stay: CheckinStay,
): AdmittedStay | null {
  const status = refusalOf(stay);
  if (!status) return stay as AdmittedStay;
  navigateToPage(navigation, 'room_not_available', { status, stay });
  return null;
}
