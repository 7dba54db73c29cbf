import type { KeyIds, LiveActivityData, StoredReservation } from '../records/digitalKey';
import type { ReservationRecord } from '../records/reservation';

type Confirmed = { confirmationCode?: string; confirmation_id?: string };

export type RoomReadyParams = {
  /** The stay that is in house now; without it, the one that is being checked in. */
  data?: ReservationRecord & Confirmed;
  /** Names the stay to the key service in place of `data`. */
  result?: Confirmed;
  /** Set when the screen comes back: the guest has been welcomed, and may have made the key. */
  reopened?: { key: KeyIds | null };
};

/** An id that is absent is taken from the key token or the last key used; null stays null. */
export type DigitalKeyParams = {
  accessGrantId?: string | null;
  userId?: string | null;
  resource?: LiveActivityData['resource'] | null;
  /** The key link gives the record as it is stored. */
  reservation?: ReservationRecord | StoredReservation;
  isFromRoomReady?: boolean;
  /** The gateway has just allowed this key. Only then may the screen have one issued. */
  isValidated?: boolean;
};

export type DigitalKeyLandingParams = {
  data: ReservationRecord;
  roomDetails?: boolean;
  result?: { isShowReservationDetailOnly?: boolean };
  /** Decides where going back leads; takes precedence over `origin`. */
  originScreen?: string;
  origin?: string;
  onGoBack?: (param?: unknown) => void;
  goBackParam?: unknown;
};

export type ShareWithErrorParams = {
  /** One of `SHARE_WITH_ERROR_STATE`, or any code of the service. */
  content?: string | null;
  /** The button leads one screen back, not to the top of the stack. */
  isGoBack?: boolean;
};

export type DigitalKeyRoutes = {
  room_assignment: { extra?: RoomReadyParams } | undefined;
  digital_key_screen: DigitalKeyParams | undefined;
  digital_key_boarding_screen: { isLoadingReservationCard?: boolean } | undefined;
  digital_key_landing_screen: { extra: DigitalKeyLandingParams };
  error_share_with: { extra: ShareWithErrorParams };
};
