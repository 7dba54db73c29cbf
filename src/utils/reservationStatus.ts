import type { Moment } from 'moment-timezone';
import { AppConstants } from '../app/constants/AppConstants';
import type { ReservationRecord } from '../app/records/reservation';
import type { FeatureFlags, PropertySettings } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import { moment } from './moment';
import { getCurrentTime } from './site';

const { RESERVATION } = AppConstants;

type ServerStatus = 'RESERVED' | 'INHOUSE' | 'CHECKED_OUT' | 'ROOM_IS_READY';
export type ReservationStatus = (typeof RESERVATION)[Exclude<
  keyof typeof RESERVATION,
  ServerStatus | 'BUTTON_TEXT'
>];

/** Where a reservation stands at this moment; null for a stay without both dates. */
export function getRoomReservationStatus(
  reservation: ReservationRecord | null | undefined,
  featureFlags: FeatureFlags | null | undefined,
): ReservationStatus | null {
  const [, , now] = getCurrentTime();
  const settings = getStore().getState().common.selectedSettingsAction;
  return getStatusAt(now, reservation, settings, featureFlags?.isCheckInEnabled === true);
}

/** `now` carries the property's time zone. */
function getStatusAt(
  now: Moment,
  reservation: ReservationRecord | null | undefined,
  settings: PropertySettings | null,
  isCheckInEnabled: boolean,
): ReservationStatus | null {
  if (!reservation) return null;
  const { status } = reservation;
  if (reservation.show_start_date_time) return RESERVATION.SHOW;
  if (reservation.booked_date_time) return RESERVATION.DINING;
  if (status === RESERVATION.ROOM_IS_READY) return RESERVATION.ROOM_READY;

  const arrival = readStayDate(reservation.check_in_date, now);
  const departure = readStayDate(reservation.check_out_date, now);
  if (!arrival.isValid() || !departure.isValid()) return null;

  const checkInAt = atTimeOfDay(arrival, settings?.checkIn?.checkinCTAtime, '08:00');
  const roomReadyAt = atTimeOfDay(arrival, settings?.checkIn?.roomNotReadyModal, '11:00');
  const checkOutAt = atTimeOfDay(departure, settings?.checkOut?.checkoutCTAtime, '05:00');
  const secondsSince = (instant: Moment) => now.diff(instant, 'seconds');

  // Whole wall-clock days, truncated toward zero: 0 from a day before the arrival to a day after.
  const days = now.diff(arrival, 'days');
  const isUpcoming = days < 0 || (days === 0 && secondsSince(checkInAt) < 0);
  const isOpen = days === 0 && secondsSince(moment.max(checkInAt, roomReadyAt)) >= 0;
  const isRoomPending = secondsSince(checkInAt) >= 0 && secondsSince(roomReadyAt) <= 0;
  const isWaiting = (isOpen || isRoomPending) && reservation.checkin_queued === true;
  const isCheckOutDue = secondsSince(checkOutAt) >= 0;

  if (reservation.preCheckinComplete && status === RESERVATION.RESERVED) {
    if (isUpcoming) return RESERVATION.UPCOMING;
    return isWaiting ? RESERVATION.WAITING_ROOM_READY : RESERVATION.PRECHECKEDIN;
  }
  if (status === RESERVATION.CHECKED_OUT) return RESERVATION.ALREADY_CHECKOUT;
  if (status === RESERVATION.INHOUSE) return isCheckOutDue ? RESERVATION.CHECKOUT : RESERVATION.ONGOING;
  if (isWaiting) return RESERVATION.WAITING_ROOM_READY;
  if (isOpen && !isCheckOutDue) return isCheckInEnabled ? RESERVATION.CHECKIN : RESERVATION.UPCOMING;
  if (isUpcoming) return RESERVATION.UPCOMING;
  if (isRoomPending) return isCheckInEnabled ? RESERVATION.CHECKIN_ROOM_NOT_READY : RESERVATION.UPCOMING;
  return RESERVATION.OTHER;
}

/** Parses a stay's date in the zone of `now`; a string without an offset is local time there. */
export function readStayDate(text: string | undefined, now: Moment): Moment {
  return moment.tz(text ?? '', moment.ISO_8601, now.tz() as string);
}

/** The date with its hour and minute replaced. Uses the fallback if the setting is not in "H:mm" format. */
export function atTimeOfDay(date: Moment, setting: string | undefined, fallback: string): Moment {
  const isReadable = setting && /^([01]?\d|2[0-3]):[0-5]\d$/.test(setting);
  const { h, m } = getFormatTimeObject(isReadable ? setting : fallback);
  return date.clone().hour(h).minute(m);
}

export function getFormatTimeObject(text: string): { h: number; m: number } {
  const [h, m] = text.split(':').map(Number);
  return { h, m };
}
