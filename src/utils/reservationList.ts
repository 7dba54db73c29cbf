import { useEffect, useRef } from 'react';
import { ANALYTICS_PAGE_NAME } from '../app/analytics/names';
import type { HomeReservations, ReservationRecord } from '../app/records/reservation';
import { getStore } from '../app/store/StoreHolder';
import { countReservationForAnalytics, triggerAnalytics } from './analytics';
import { createReservationData } from './reservations';
import { atResortTime, getCurrentTime, getSiteId } from './site';

const startOf = (record: ReservationRecord) => record.booked_date_time || record.show_start_date_time;

/** Sorts by starting hour; stays with the same check-in date by confirmation number. */
function getSortingContent(a: ReservationRecord, b: ReservationRecord) {
  if (!startOf(a) && !startOf(b) && a.check_in_date === b.check_in_date)
    return String(a.confirmation_id) > String(b.confirmation_id) ? 1 : -1;
  const hourOf = (record: ReservationRecord) =>
    atResortTime(startOf(record) || record.check_in_date).startOf('hour');
  return hourOf(a).diff(hourOf(b)) || 0;
}

/** The guest's current reservations as the lists show them: the stays, then tables and shows. */
export function listReservations(reservations: HomeReservations | null): ReservationRecord[] {
  const [, , now] = getCurrentTime();
  const { room, entertaiment } = createReservationData(reservations, now, true);
  return [...room.sort(getSortingContent), ...entertaiment.sort(getSortingContent)];
}

/** Sends the list's analytics event once, as soon as it has entries. `entries` includes the "View All" tile. */
export function useReservationsPageEvent(shown: ReservationRecord[], entries = shown.length) {
  const isSent = useRef(false);
  useEffect(() => {
    if (isSent.current || entries === 0) return;
    isSent.current = true;
    const counts = countReservationForAnalytics(
      getSiteId(),
      getStore().getState().common.featureFlags,
      shown,
    );
    triggerAnalytics(ANALYTICS_PAGE_NAME.HOME_SCREEN, { ...counts, totalReservation: entries });
  }, [shown, entries]);
}
