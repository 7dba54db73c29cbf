import { DigitalKeyModule } from '../../platform/liveActivity';
import { isIOS } from '../../platform/system';
import { AppConstants } from '../app/constants/AppConstants';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { LiveActivityData, StoredReservation } from '../app/records/digitalKey';
import type { ReservationRecord } from '../app/records/reservation';
import { getStore } from '../app/store/StoreHolder';

const { LIVE_ACTIVITY } = AppConstants;

/** Keeps what the key screen needs when it is opened from outside. `tokenExpiry` is in milliseconds. */
export async function setLiveActivityData(
  accessGrantId: string | undefined,
  userId: string | undefined,
  reservation: Pick<ReservationRecord, 'room_number'>,
  reservationData: StoredReservation,
  tokenExpiry: number,
) {
  const { playerId } = getStore().getState().auth.login;
  const resource = { name: reservation.room_number };
  const data: LiveActivityData = { accessGrantId, userId, resource, playerId };
  await setValueDB(PREF_KEYS.RESERVATION_DATA, JSON.stringify(reservationData));
  await setValueDB(PREF_KEYS.LIVE_ACTIVITY_DATA, JSON.stringify(data));
  await setValueDB(PREF_KEYS.FETCH_TOKEN_TIMER, String(tokenExpiry));
  await setValueDB(PREF_KEYS.IS_LIVE_ACTIVITY, true);
}

export const getLiveActivityData = () => ({
  reservationData: getRecordDB<StoredReservation>(PREF_KEYS.RESERVATION_DATA) ?? {},
  liveActivityData: getRecordDB<LiveActivityData>(PREF_KEYS.LIVE_ACTIVITY_DATA) ?? {},
});

/** The same, unless the last key was that of another guest who used this phone. */
export function getOwnLiveActivityData(): Partial<ReturnType<typeof getLiveActivityData>> {
  const stored = getLiveActivityData();
  return stored.liveActivityData.playerId === getStore().getState().auth.login.playerId ? stored : {};
}

/** Takes a stay's key out of the key link's reach, and its notice off the lock screen. */
export async function forgetLiveActivityData(reservationId: string) {
  if (getLiveActivityData().reservationData.reservation?.reservation_id !== reservationId) return;
  endLiveActivity();
  await Promise.allSettled([
    setValueDB(PREF_KEYS.LIVE_ACTIVITY_DATA, '{}'),
    setValueDB(PREF_KEYS.RESERVATION_DATA, '{}'),
  ]);
}

/** How long the ended activity still opens the key, and the text that says so. */
export function getLiveActivityCountdown() {
  const { selectedSettingsAction } = getStore().getState().common;
  const set = Number.parseInt(selectedSettingsAction?.liveActivitiesCountdown ?? '', 10);
  const seconds = Number.isNaN(set) ? 900 : set;
  return { seconds, message: `${LIVE_ACTIVITY.MESSAGE1}${seconds / 60}${LIVE_ACTIVITY.MESSAGE2}` };
}

/** Ends the activity on the lock screen. The stored data stay: for some minutes it still opens the key. */
export function endLiveActivity() {
  if (!isIOS()) return;
  const { seconds, message } = getLiveActivityCountdown();
  const confirmationId = getLiveActivityData().reservationData.reservation?.confirmation_id;
  DigitalKeyModule.endNotificationActivity(message, seconds, confirmationId, (error) => {
    if (error) sendNewRelicLog(error, 'endNotificationActivity');
  });
}
