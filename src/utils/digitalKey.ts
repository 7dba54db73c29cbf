import { AppConstants } from '../app/constants/AppConstants';
import type { DigitalKeyListEntry } from '../app/records/digitalKey';
import type { ReservationRecord } from '../app/records/reservation';
import type { PropertySettings } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import type { RootState } from '../app/store/store';
import { images } from '../assets/images';
import { getRoomReservationStatus } from './reservationStatus';

const { ONGOING, CHECKOUT } = AppConstants.RESERVATION;

export const isIssued = (card: DigitalKeyListEntry) => card.digitalKeyStatus === 'ISSUED';

/** The key cards of the rooms that the guest stays in; issued keys first, the last issued one on top. */
export function parseDigitalKeyList(roomReservations?: ReservationRecord[] | null): DigitalKeyListEntry[] {
  const { featureFlags } = getStore().getState().common;
  const cards = (roomReservations ?? [])
    .filter((reservation) => {
      const status = getRoomReservationStatus(reservation, featureFlags);
      return status === ONGOING || status === CHECKOUT;
    })
    .map(toKeyCard);
  return [...cards.filter(isIssued).reverse(), ...cards.filter((card) => !isIssued(card))];
}

const toKeyCard = (reservation: ReservationRecord): DigitalKeyListEntry => ({
  title: reservation.class,
  roomName: reservation.room_name,
  roomNumber: reservation.room_number?.toString(),
  type: reservation.digital_key_type,
  category: reservation.category,
  isDigitalKeyEnabled: Boolean(reservation.is_digital_key_enabled),
  digitalKeyStatus: reservation.digital_key_status,
  reservationId: reservation.reservation_id,
  roomCode: reservation.room_code,
});

const CARDS = {
  svrResorts: { card: images.dk_svr_res_digital_key, activate: images.dk_svr_res_activate_v1 },
  svrSummitSuites: { card: images.dk_svr_ss_digital_key, activate: images.dk_svr_ss_activate_v1 },
  mvrResorts: { card: images.dk_mvr_res_digital_key, activate: images.dk_mvr_res_activate_v1 },
  mvrSummitSuites: { card: images.dk_mvr_ss_digital_key, activate: images.dk_mvr_ss_activate_v1 },
};

export const isMarivelRoom = (category?: string) => /marivel/i.test(category ?? '');

function cardOf(category: string | undefined): keyof typeof CARDS {
  const isTower = /tower/i.test(category ?? '');
  if (isMarivelRoom(category)) return isTower ? 'mvrSummitSuites' : 'mvrResorts';
  return isTower ? 'svrSummitSuites' : 'svrResorts';
}

export const getDkCardImage = (category?: string) => CARDS[cardOf(category)].card;
export const getDkCardImageActivate = (category?: string) => CARDS[cardOf(category)].activate;

type Cards = NonNullable<PropertySettings['digitalKey']>['cards'];
export const getDkCardImageActivateUrl = (category: string | undefined, cards: Cards) =>
  cards?.[cardOf(category)]?.Url;

/** False for a room whose lock takes no printed key. */
export const validateRoomCode = (roomCode: string, settings: PropertySettings | null) =>
  !settings?.physicalKeyRoomRestriction?.includes(roomCode);

/** Whether the key menu and its button belong on Home. */
export const offersKeyMenu = ({ common, digitalKey }: RootState) =>
  Boolean(common.featureFlags.digitalKey && digitalKey.listDigitalKey?.length) &&
  common.selectedSettingsAction?.siteCode === AppConstants.PROPERTY.SVR.SiteCode;

/** Marks the line that the access SDK logs for each request it sends. */
const SDK_FETCH_MESSAGE = 'Apollo Fetch';

/** False for the access SDK's log lines that must not be sent to the remote log. */
export const filterPortavoData = (text: string) => !text.includes(SDK_FETCH_MESSAGE);

/** The message of a log entry with all but the end of each access-grant id hidden. */
export function doCensoredAccessGrantId(entry: { message?: string | null }) {
  const message = entry.message ?? '';
  const found = message.matchAll(/accessGrantId\\?"\s*:\s*\\?"([^"\\]+)/g);
  const ids = new Set(Array.from(found, ([, id]) => id));
  return [...ids].reduce((text, id) => text.replaceAll(id, hideStart), message);
}

function hideStart(id: string) {
  const end = id.includes('-') ? id.lastIndexOf('-') : Math.max(id.length - 4, 0);
  return id.slice(0, end).replace(/[^-]/g, '*') + id.slice(end);
}
