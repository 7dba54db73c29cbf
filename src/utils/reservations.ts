import type { Moment } from 'moment-timezone';
import { AppConstants } from '../app/constants/AppConstants';
import { getRecordDB, PREF_KEYS } from '../app/preferences/PrefManager';
import type { HomeReservations, ReservationRecord } from '../app/records/reservation';
import type { PropertySettings } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import { formatTime } from './format';
import { atTimeOfDay, readStayDate } from './reservationStatus';
import { atResortTime, getSiteCode } from './site';
import { getImage } from './url';

const { CHECKIN, PORTAVO_ENV, PROPERTY, RESERVATION, ROOM_CATEGORY } = AppConstants;

/** The one reservation that the access SDK's development environment knows. */
const DEVELOPMENT_CONFIRMATION_ID = '1000000001';

/** The guest holds this stay through another guest's invitation. */
export const isSharedStay = (stay: Partial<ReservationRecord>) => stay.number_of_adults === '0';

/** Drops the stays whose time has passed. `now` carries the property's time zone. */
export function onFilterRoomReservation(reservations: ReservationRecord[] | undefined, now: Moment) {
  const isSecondProperty = getSiteCode() === PROPERTY.MCR.SiteCode;
  const removalTime = getStore().getState().common.selectedSettingsAction?.checkOut?.checkOutCardRemove;
  return reservations?.filter(({ status, check_in_date, check_out_date }) => {
    // As long as its card may offer the check-in.
    if (status === RESERVATION.RESERVED)
      return !now.isSameOrAfter(readStayDate(check_in_date, now).add(1, 'day'));
    if (status === RESERVATION.INHOUSE && isSecondProperty)
      return !now.isAfter(atTimeOfDay(readStayDate(check_out_date, now), removalTime, '16:00'));
    return true;
  });
}

type SplitReservations = { room: ReservationRecord[]; entertaiment: ReservationRecord[] };

/** The guest's current reservations: stays, then restaurants, then shows; in one list or split in two. */
export function createReservationData(
  reservations: HomeReservations | null,
  now: Moment,
  split?: false,
): ReservationRecord[];
export function createReservationData(
  reservations: HomeReservations | null,
  now: Moment,
  split: true,
): SplitReservations;
export function createReservationData(reservations: HomeReservations | null, now: Moment, split = false) {
  const room = onFilterRoomReservation(reservations?.room_reservations, now) ?? [];
  const entertaiment = [
    ...(reservations?.dining_reservations ?? []),
    ...(reservations?.entertainment_reservations ?? []),
  ];
  return split ? { room, entertaiment } : [...room, ...entertaiment];
}

function getConfirmationId({ booking_engine, external_reservation_id, reservation_id }: ReservationRecord) {
  if (!booking_engine) return external_reservation_id;
  return booking_engine.replace(' ', '').toLowerCase() === 'opentable' ? reservation_id : undefined;
}

/** Fills in a missing `confirmation_id` from `getConfirmationId`. */
export function withConfirmationIds(reservations: HomeReservations): HomeReservations {
  const filled = { ...reservations };
  for (const list of ['room_reservations', 'dining_reservations', 'entertainment_reservations'] as const) {
    filled[list] &&= filled[list].map((record) => {
      const confirmation_id = record.confirmation_id || getConfirmationId(record);
      return confirmation_id ? { ...record, confirmation_id } : record;
    });
  }
  return filled;
}

/** The number that a stay is shown with, and by which the check-out services know it. */
export const confirmationNumberOf = (stay: Partial<ReservationRecord>) =>
  stay.external_reservation_id || stay.confirmation_id || '';

/** The stored pre-check-ins of a reservation. */
export function setSamePreCheckin(reservationId: string) {
  const stored = getRecordDB(PREF_KEYS.PRE_CHECKIN_SUCCESS) ?? [];
  return stored.filter(({ reservationID }) => reservationID === reservationId);
}

/** The confirmation number under which the access SDK knows the reservation. */
export function getReservationId(reservation: ReservationRecord) {
  return PORTAVO_ENV === 'dev' ? DEVELOPMENT_CONFIRMATION_ID : reservation.confirmation_id;
}

export function calculateTotalNight(checkIn: string, checkOut: string): number {
  return Math.round((Date.parse(checkOut) - Date.parse(checkIn)) / 86_400_000);
}

/** "Sat, Jun. 01", on the property's clock. */
export function getFormattedItineraryDate(value: string): string {
  const date = atResortTime(value);
  const isMay = date.month() === 4;
  return date.format(isMay ? 'ddd, MMM DD' : 'ddd, MMM. DD');
}

/** "Sat, Jun. 01, 2030", on the property's clock. */
export const getFormattedStayDate = (value: string) =>
  `${getFormattedItineraryDate(value)}, ${atResortTime(value).year()}`;

/** "3:05 p.m.", on the property's clock. */
export function getFormattedItineraryTime(value: string): string {
  return formatTime(atResortTime(value));
}

const directionsByCategory = new Map<string, keyof typeof CHECKIN.DO_I_GET_ROOM_MODAL>([
  [ROOM_CATEGORY.SOLMERE_TOWER, 'roomDirectionTooltipModal'],
  [ROOM_CATEGORY.SOLMERE_RESORT, 'roomDirectionTooltipModalSM'],
  [ROOM_CATEGORY.MARIVEL_TOWER, 'roomDirectionTooltipModalMT'],
  [ROOM_CATEGORY.MARIVEL_RESORT, 'roomDirectionTooltipModalMM'],
]);

/** Directions to a room of this category; empty strings for a category that has none. */
export function getDataReservationCategory(category: string | undefined, settings: PropertySettings | null) {
  const name = directionsByCategory.get((category ?? '').toLowerCase().trimStart());
  if (!name) return { imageContent: '', textHeader: '', textBody: '', buttonDone: '' };

  const builtIn = CHECKIN.DO_I_GET_ROOM_MODAL[name];
  const modals = settings?.checkIn?.checkinModal;
  const line = (field: 'descLine' | 'descLine1' | 'descLine2') => modals?.[name]?.[field] || builtIn[field];
  // The body lines fall back to the built-in text one by one; title, image and button do not. If the settings have
  // `checkinModal` without this entry, they stay empty, which hides the directions.
  const entry = modals ? modals[name] : builtIn;
  const image = entry?.imageDirection?.Url;
  return {
    imageContent: image ? getImage(image, settings) : '',
    textHeader: entry?.title ?? '',
    textBody: `${line('descLine')}\n${line('descLine1')}\n\n${line('descLine2')}`,
    buttonDone: entry?.gotItButton ?? '',
  };
}
