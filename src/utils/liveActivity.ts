import { DigitalKeyModule } from '../../platform/liveActivity';
import { isIOS } from '../../platform/system';
import { AppConstants } from '../app/constants/AppConstants';
import { sendNewRelicLog } from '../app/log/NewRelicLogger';
import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { LiveActivityData, StoredReservation } from '../app/records/digitalKey';
import type { ReservationRecord } from '../app/records/reservation';
import { getStore } from '../app/store/StoreHolder';

const { LIVE_ACTIVITY } = AppConstants;

/** Stores what the key screen needs when a link opens it. `tokenExpiry` is in milliseconds. */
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
  reservationData: getRecordDB(PREF_KEYS.RESERVATION_DATA) ?? {},
  liveActivityData: getRecordDB(PREF_KEYS.LIVE_ACTIVITY_DATA) ?? {},
});

/** Like `getLiveActivityData`, but empty if the stored key belongs to another guest who used this phone. */
export function getOwnLiveActivityData(): Partial<ReturnType<typeof getLiveActivityData>> {
  const stored = getLiveActivityData();
  return stored.liveActivityData.playerId === getStore().getState().auth.login.playerId ? stored : {};
}

/** If the stored key is this stay's, ends its Live Activity and clears it, so that the key link cannot open it. */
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

/** Ends the Live Activity. The stored data is kept, because the activity still opens the key for some minutes. */
export function endLiveActivity() {
  if (!isIOS()) return;
  const { seconds, message } = getLiveActivityCountdown();
  const confirmationId = getLiveActivityData().reservationData.reservation?.confirmation_id;
  DigitalKeyModule.endNotificationActivity(message, seconds, confirmationId, (error) => {
    if (error) sendNewRelicLog(error, 'endNotificationActivity');
  });
}
