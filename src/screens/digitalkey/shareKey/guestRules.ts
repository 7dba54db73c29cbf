import type { ReservationRecord } from '../../../app/records/reservation';
import type { SharedGuest } from '../../../app/records/shareWith';
import { readStayDate } from '../../../utils/reservationStatus';
import { getCurrentTime } from '../../../utils/site';

export const MOST_GUESTS = 3;

export const hasStatus = (guest: SharedGuest, ...statuses: string[]) =>
  statuses.includes(guest.keyStatus?.toLowerCase() ?? '');

/** Guests can be invited on the day of the arrival only, by the property's clock. */
export function isPastCheckInDay({ check_in_date }: ReservationRecord) {
  const [, , now] = getCurrentTime();
  return now.isAfter(readStayDate(check_in_date, now), 'day');
}

/** One key at a time is shared: room for another guest comes only when the front desk has revoked it. */
export const canAddGuest = (guests: SharedGuest[]) =>
  guests.length < MOST_GUESTS &&
  guests.every((guest) =>
    hasStatus(guest, 'revoked')
      ? guest.isFrontDeskRevoked === true
      : !guest.link && !hasStatus(guest, 'active', 'issued', 'pending'),
  );

/** The text of a guest's badge; empty for none. A key that its holder has switched off is still theirs. */
export function getReplaceStatusSharewith(guest: SharedGuest) {
  const { keyStatus, isFrontDeskRevoked, isUIDisabled } = guest;
  if (hasStatus(guest, 'issued')) return 'Active';
  const isExplained = typeof isFrontDeskRevoked === 'boolean' && typeof isUIDisabled === 'boolean';
  if (hasStatus(guest, 'revoked') && isExplained) return isFrontDeskRevoked ? '' : 'Active';
  return keyStatus ?? '';
}

export function isRowDisabled(guest: SharedGuest, guests: SharedGuest[], isPast: boolean) {
  const badge = getReplaceStatusSharewith(guest).toLowerCase();
  if (!badge) return guests.some((one) => hasStatus(one, 'pending', 'active', 'issued', 'revoked'));
  return badge === 'active' || (badge === 'pending' && isPast);
}

/** The verb that the header puts before "one guest"; null while a guest holds a key. */
export function getTextHeaderSharewith(guests: SharedGuest[], isCheckout: boolean) {
  const holdsKey = (guest: SharedGuest) =>
    hasStatus(guest, 'issued', 'active') ||
    (hasStatus(guest, 'revoked') && guest.isFrontDeskRevoked === false);
  if (isCheckout) return 'add or select';
  if (guests.some(holdsKey)) return null;
  if (guests.length >= MOST_GUESTS || guests.some((guest) => hasStatus(guest, 'pending'))) return 'select';
  return guests.length === 0 ? 'add' : 'add or select';
}
