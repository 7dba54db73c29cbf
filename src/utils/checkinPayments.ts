import { getRecordDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';

type Key = typeof PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT | typeof PREF_KEYS.CHECKIN_PAYMENTS;

const idsIn = (key: Key) => getRecordDB(key) ?? [];

/** Never rejects: a write that fails is in the log, and the check-in goes its way all the same. */
const store = (key: Key, ids: unknown[]) => setValueDB(key, JSON.stringify(ids)).catch(() => {});

/** The check-in ended because no payment went through. Such a reservation can be checked in at the desk only. */
export const hasFailedPayment = (reservationId: string) =>
  idsIn(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT).includes(reservationId);

export const rememberFailedPayment = (reservationId: string) =>
  store(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, [reservationId, ...idsIn(PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT)]);

/**
 * A card was sent for this reservation and not refused. If nothing is due any more, it has been accepted, for the
 * incidentals too.
 */
export const hasSentPayment = (reservationId: string) =>
  idsIn(PREF_KEYS.CHECKIN_PAYMENTS).includes(reservationId);

export function rememberSentPayment(reservationId: string, isSent: boolean) {
  const others = idsIn(PREF_KEYS.CHECKIN_PAYMENTS).filter((id) => id !== reservationId);
  return store(PREF_KEYS.CHECKIN_PAYMENTS, isSent ? [reservationId, ...others] : others);
}
