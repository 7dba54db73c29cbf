import { setDKToggleEnable } from '../../../actions/digitalKey';
import type { ReservationRecord } from '../../../app/records/reservation';
import { getStore } from '../../../app/store/StoreHolder';
import { isRouteOpen, navigateToPage, navigationRef } from '../../../utils/navigation';
import { getReservationId } from '../../../utils/reservations';

const ROUTE = 'id_verification_screen';

/** Takes an invited guest through the identity check. Also false when its screen closes without a result. */
export function verifyIdentity(record: ReservationRecord, isWanted: () => boolean) {
  const store = getStore();
  store.dispatch(setDKToggleEnable(null));
  const data = {
    confirmationCode: getReservationId(record),
    reservationData: record,
    isFromDKButton: true,
    roomDetails: false,
    isShowReservationDetailOnly: false,
  };
  navigateToPage(
    navigationRef,
    ROUTE,
    { item: record, data, origin: 'digital_key_button', isFromToggle: true },
    true,
  );

  return new Promise<boolean>((resolve) => {
    const look = () => {
      const verdict = store.getState().digitalKey.digitalKeyToggleEnabled;
      if (verdict === null && isRouteOpen(ROUTE) && isWanted()) return;
      for (const stop of stops) stop();
      resolve(verdict === true);
    };
    const stops = [store.subscribe(look), navigationRef.addListener('state', look)];
  });
}
