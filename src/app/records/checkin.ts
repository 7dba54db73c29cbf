import type { ReservationRecord } from './reservation';

/** Whether a stay may be checked in now; after a failure only `message` and its like. */
export type CheckinValidation = {
  isCheckinAble?: boolean;
  /** "roomIsNotReady" (case-insensitive) or "error". */
  status?: string;
  /** The room that the stay has already. */
  roomNumber?: string;
  roomStatus?: string;
  message?: string;
};

export type CheckinAnswer = {
  success?: boolean;
  checkinResponse?: { status?: string };
  message?: string;
};

export type RoomUpdateAnswer = { status?: string; message?: string };

/**
 * What became of a check-in. "accepted": the hotel has it, but the stay could not be read afterwards. "unknown": a
 * request got no answer.
 */
export type CheckinEnding =
  | { status: 'inHouse'; stay: ReservationRecord }
  | { status: 'roomNotReady' | 'notAvailable' | 'refused' | 'accepted' | 'unknown' };

/** Who the guest is by the identity check. Verified means both: the person and the age. */
export type IdentityProfile = {
  headers?: { isVerified?: boolean; isAgeVerified?: boolean };
  body?: {
    first_name?: string;
    last_name?: string;
    email?: string;
    phone?: string;
    birth_date?: string;
    address?: string;
    city?: string;
    state?: string;
    zip?: string;
    country?: string;
    /** "telecom" when the phone number served as proof. */
    option?: string;
  };
  status?: string;
};

export type RegistrationCard = { description?: string };
