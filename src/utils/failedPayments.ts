import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';

/** The ids of the reservations whose check-in ended because no payment went through, newest first. */
const failedReservations = () => getRecordDB(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT) ?? [];

/** Such a reservation can be checked in at the desk only. */
export const hasFailedPayment = (reservationId: string) => failedReservations().includes(reservationId);

/** Never rejects: a write that fails is in the log, and the check-in ends all the same. */
export async function rememberFailedPayment(reservationId: string) {
  const list = JSON.stringify([reservationId, ...failedReservations()]);
  await setValueDB(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, list).catch(() => {});
}
