/*
 * Works out what a reservation card shows, as plain data without rendering anything.
 * `setDataCardType` lays down defaults that suit a stay or a booking, and `contentByStatus`
 * returns only the fields that a status changes, which are spread over them. Feature flags, the
 * property's texts and the site code come in as arguments, so the same input gives the same card.
 * The button labels chosen here also steer what a tap does, since the click handler compares them.
 */
import type { ImageSourcePropType } from 'react-native';
import { AppConstants } from '../../app/constants/AppConstants';
import type { ReservationRecord } from '../../app/records/reservation';
import type { FeatureFlags, PropertySettings } from '../../app/records/settings';
import { images } from '../../assets/images';
import { formatRoomNumber } from '../../utils/format';
import type { ReservationStatus } from '../../utils/reservationStatus';
import {
  confirmationNumberOf,
  getFormattedItineraryDate,
  getFormattedItineraryTime,
} from '../../utils/reservations';

const { CHECKIN, PROPERTY, RESERVATION } = AppConstants;
const { BUTTON_TEXT } = RESERVATION;

export type ReservationCardContent = {
  titleHeaderCard?: string;
  titleCard?: string;
  RoomNumber?: string;
  imgLeft: ImageSourcePropType;
  titleImgLeft: string;
  dateLeft?: string;
  imgRight: ImageSourcePropType;
  titleImgRight: string;
  /** Shown in place of `timeRight`. */
  dateRight?: string;
  timeRight?: string;
  informationRoomStatus?: string;
  /**
   * Set from the flag and the status together, so paid parking alone does not bring up the button.
   */
  hasParking: boolean;
  /** Beside the parking button; it takes the place of `textButton`. */
  buttonRight?: string;
  /**
   * Empty for a checked-out stay, and for an ongoing one when paid parking is on.
   */
  textButton: string;
};

/** What a card depends on besides its reservation. */
export type CardSetting = { flags: FeatureFlags; texts: PropertySettings['checkIn']; siteCode: string };

/**
 * Null is in the element type only so that `includes` accepts a card without a status; no such
 * card gets parking.
 */
const WITH_PARKING: (ReservationStatus | null)[] = [
  RESERVATION.ONGOING,
  RESERVATION.CHECKOUT,
  RESERVATION.ROOM_READY,
  RESERVATION.ALREADY_CHECKOUT,
];

/**
 * A missing or empty value gives undefined, so the formatter is never handed one.
 */
const date = (value?: string) => (value ? getFormattedItineraryDate(value) : undefined);
const time = (value?: string) => (value ? getFormattedItineraryTime(value) : undefined);

/** While keys are off, there is none to manage here. */
const withoutKey = (text: string | undefined, { digitalKey }: FeatureFlags) =>
  digitalKey ? text : text?.replace(', then manage your Digital Key here', '');

/** The texts, pictures and buttons of a reservation's card. */
export function setDataCardType(
  record: ReservationRecord,
  status: ReservationStatus | null,
  setting: CardSetting,
): ReservationCardContent {
  // `||` skips empty strings, so a show with a blank room name is titled by its show name. With no
  // name at all the title is undefined, and the heading is then left out too.
  const titleCard = record.room_name || record.restaurant_name || record.show_name || undefined;
  const prefix =
    setting.siteCode === PROPERTY.MCR.SiteCode ? 'Confirmation Number' : 'ROOM RESERVATION - Conf. No.';
  // The status fields must be spread last: placed earlier, they would lose to defaults such as the
  // ROOM DETAILS button.
  return {
    titleCard,
    titleHeaderCard: titleCard && `${prefix} ${confirmationNumberOf(record)}`,
    imgLeft: images.card_calendar,
    titleImgLeft: record.room_name ? 'Check In Time' : 'Date',
    imgRight: images.card_clock,
    titleImgRight: record.room_name ? 'Check Out Date' : 'Time',
    hasParking: Boolean(setting.flags.paidParking) && WITH_PARKING.includes(status),
    textButton: BUTTON_TEXT.ROOM_DETAILS,
    ...contentByStatus(record, status, setting),
  };
}

function contentByStatus(
  record: ReservationRecord,
  status: ReservationStatus | null,
  { flags, texts, siteCode }: CardSetting,
): Partial<ReservationCardContent> {
  const { check_in_date: checkIn, check_out_date: checkOut } = record;
  // For example '0512' becomes 'Room 512'. Only the statuses that return it show a room.
  const RoomNumber = record.room_number ? `Room ${formatRoomNumber(record.room_number)}` : undefined;
  const arrivalDay = { titleImgLeft: 'Check In Date', dateLeft: date(checkIn) };
  // Swaps the clock for a calendar, since the right side now holds a date. Its caption comes from
  // the defaults.
  const wholeStay = { ...arrivalDay, imgRight: images.card_calendar, dateRight: date(checkOut) };
  const arrival = { ...arrivalDay, titleImgRight: 'Check In Time', timeRight: time(checkIn) };
  // Dining and shows differ only in the field that holds their start.
  const booking = (start?: string) => ({
    dateLeft: date(start),
    timeRight: time(start),
    textButton: AppConstants.VIEW_DETAILS_TXT,
  });

  switch (status) {
    case RESERVATION.UPCOMING:
      return wholeStay;
    case RESERVATION.ONGOING:
      // When parking is off, the `&&` yields a falsy value, which spreads to nothing and leaves
      // the default button.
      return { ...wholeStay, RoomNumber, ...(flags.paidParking && { textButton: '' }) };
    case RESERVATION.CHECKIN:
    case RESERVATION.CHECKIN_ROOM_NOT_READY:
      // Under adaptive check-in, permission must be exactly true; an undefined value counts as not
      // allowed. Such a card keeps the default ROOM DETAILS button, and so a tap on it cannot
      // start a check-in.
      return flags.adaptiveCheckin && record.mobileCheckinAllowed !== true
        ? { ...arrival, informationRoomStatus: withoutKey(texts?.checkinNotAllowedInfoCard, flags) }
        : { ...arrival, informationRoomStatus: texts?.checkinInfoCard, textButton: BUTTON_TEXT.CHECK_IN };
    case RESERVATION.PRECHECKEDIN: {
      // Without pre-registration the card shows just the arrival, whatever the room's state.
      if (!flags.preReg) return arrival;
      // The room being ready is not enough: check-in must be enabled as well, or the button stays
      // ROOM DETAILS.
      const isReady = flags.isCheckInEnabled && record.preCheckinRoomReady === true;
      return {
        ...arrival,
        informationRoomStatus:
          isReady && texts?.checkinInfoCard
            ? CHECKIN.PRE_REG_INFO_CARD
            : CHECKIN.PRE_REG_INFO_CARD_ROOM_NOT_READY,
        ...(isReady && { textButton: BUTTON_TEXT.COMPLETE_CHECK_IN }),
      };
    }
    case RESERVATION.WAITING_ROOM_READY:
      return {
        ...arrival,
        informationRoomStatus: texts?.roomNotReadyInfoCard ?? CHECKIN.ROOM_NOT_READY_BEFORE_TIME.title,
      };
    case RESERVATION.ROOM_READY:
      // The click handler has no branch for this label; it recognises the case by the ROOM_READY
      // status.
      return { ...arrival, textButton: 'YOUR ROOM IS READY' };
    case RESERVATION.CHECKOUT: {
      // The site decides whether the adults matter: '0' adults may check out at SVR but not
      // elsewhere. A missing count becomes NaN, which is not above zero either.
      const isAllowed =
        flags.checkOut && (siteCode === PROPERTY.SVR.SiteCode || Number(record.number_of_adults) > 0);
      // The computed key places CHECK OUT beside the parking button if there is one, and otherwise
      // replaces the default button. When checkout is not allowed, ROOM DETAILS remains.
      return {
        titleImgLeft: 'Check Out Date',
        dateLeft: date(checkOut),
        titleImgRight: 'Check Out Time',
        timeRight: time(checkOut),
        RoomNumber,
        ...(isAllowed && { [flags.paidParking ? 'buttonRight' : 'textButton']: BUTTON_TEXT.CHECK_OUT }),
      };
    }
    case RESERVATION.ALREADY_CHECKOUT:
      return {
        imgLeft: images.card_calendar_check,
        titleImgLeft: AppConstants.CHECKED_OUT,
        dateLeft: date(checkOut),
        textButton: '',
      };
    case RESERVATION.OTHER:
      // The room number is held back while the record is still only RESERVED.
      return {
        dateLeft: date(checkIn),
        dateRight: date(checkOut),
        ...(record.status !== RESERVATION.RESERVED && { RoomNumber }),
      };
    case RESERVATION.SHOW:
      return booking(record.show_start_date_time);
    case RESERVATION.DINING:
      return booking(record.booked_date_time);
    case null:
      // No status, nothing to override: the defaults stand alone, without dates.
      return {};
  }
}
