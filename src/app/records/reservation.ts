/** One entry of the guest's reservations, as the reservation service names its fields. */
export type ReservationRecord = {
  reservation_id: string;
  confirmation_id?: string;
  /** The second confirmation number; it takes precedence when it is not empty. */
  external_reservation_id?: string;
  /** `RESERVATION.RESERVED`, `INHOUSE`, `CHECKED_OUT` or `ROOM_IS_READY` for a room stay. */
  status?: string;

  check_in_date?: string;
  check_out_date?: string;
  room_name?: string;
  room_number?: string | number;
  room_code?: string;
  class?: string;
  category?: string;
  /** "0" marks the secondary guest of a shared reservation. */
  number_of_adults?: string;
  number_of_children?: string | number;
  preCheckinComplete?: boolean;
  preCheckinRoomReady?: boolean;
  /** The check-in was accepted and waits for a room. */
  checkin_queued?: boolean;
  mobileCheckinAllowed?: boolean;
  digital_key_type?: string;
  digital_key_status?: string;
  is_digital_key_enabled?: boolean;
  digital_key_card?: string;
  /** Ticket numbers, separated by commas. */
  parkingTicket?: string;
  header_carousel?: RoomPicture[];

  restaurant_name?: string;
  /** Its presence makes the record a restaurant booking. */
  booked_date_time?: string;
  booking_engine?: string;
  waitlist_dine_id?: string;

  show_name?: string;
  /** Its presence makes the record a show booking. */
  show_start_date_time?: string;
  is_shows?: boolean;
  product_type?: string;
};

export type RoomPicture = { mobile_image_source?: string; desktop_image_source?: string };

/** The whole answer of the reservation service. */
export type HomeReservations = {
  room_reservations?: ReservationRecord[];
  dining_reservations?: ReservationRecord[];
  entertainment_reservations?: ReservationRecord[];
  coralcard_summary_carousel?: { title?: string };
  status?: string;
};

/** How the wait for a stay to be in house has ended. */
export type CheckinOutcome =
  | { status: true; data: ReservationRecord }
  /** "unknown": the reservations could not be read. */
  | { status: false; data: 'not ready' | 'unknown' };

/** The stay that a check-in is about, with the screen on which the guest chose it. */
export type CheckinStay = ReservationRecord & { fromRoute?: string };

declare const admitted: unique symbol;
/** A stay that this guest may check in. Only `admitToCheckin` makes one; the mark exists for the compiler alone. */
export type AdmittedStay = CheckinStay & { [admitted]: true };
