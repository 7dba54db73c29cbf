import type { ReservationRecord } from './reservation';

/** One key card: a room that the guest stays in now. */
export type DigitalKeyListEntry = {
  title?: string;
  roomName?: string;
  roomNumber?: string;
  type?: string;
  category?: string;
  isDigitalKeyEnabled: boolean;
  /** "ISSUED" once the phone holds the key. */
  digitalKeyStatus?: string;
  reservationId: string;
  roomCode?: string;
};

/** What the key screen needs when the live activity opens it. */
export type LiveActivityData = {
  /** The guest whose key it is. */
  playerId?: string;
  accessGrantId?: string;
  userId?: string;
  resource?: { name?: string | number };
};

export type StoredReservation = { reservation?: ReservationRecord };

export type KeyIds = Pick<DigitalKeyToken, 'accessGrantId' | 'userId'>;

/** The stays whose room-ready screen the guest still needs, by reservation id, with the key that was made there. */
export type OpenRooms = Record<string, KeyIds | null>;

/** No answer came, or none that could be used. */
export type KeyFailure = { status?: string; message?: unknown };

/** `errorCode` is one of `SHARE_WITH_ERROR_STATE`, or another. */
export type DigitalKeyValidation = KeyFailure & { isAllowed?: boolean; errorCode?: string };

/** What the access SDK needs to make the key. Without `accessToken` it is a failure. */
export type DigitalKeyToken = KeyFailure & {
  accessToken?: string;
  refreshToken?: string;
  /** Seconds. */
  expiresIn?: number;
  accessGrantId?: string;
  userId?: string;
};
