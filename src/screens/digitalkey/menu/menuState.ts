import type { DigitalKeyListEntry } from '../../../app/records/digitalKey';
import type { HomeReservations, ReservationRecord } from '../../../app/records/reservation';
import { isIssued } from '../../../utils/digitalKey';
import { createReservationData } from '../../../utils/reservations';
import { getCurrentTime } from '../../../utils/site';

export type MenuState = {
  isShowCard: boolean;
  dataCarousel: DigitalKeyListEntry[];
  /** The stack has no end: beyond the last card comes the first one again. */
  indexCarousel: number;
  /** The position that the guest has moved a card's switch to, while that attempt runs. */
  switchChange: { reservationId: string; isOn: boolean } | null;
  isShowLoadingSwitch: boolean;
};

export type MenuEvent =
  | { type: 'overlay'; isOpen: boolean }
  | { type: 'swiped'; by: 1 | -1 }
  | { type: 'listChanged'; list: DigitalKeyListEntry[] }
  | { type: 'switchMoved'; reservationId: string; isOn: boolean }
  | { type: 'waiting' }
  | { type: 'attemptEnded' };

export const firstMenuState = (list: DigitalKeyListEntry[] | null): MenuState => ({
  isShowCard: false,
  dataCarousel: list ?? [],
  indexCarousel: 0,
  switchChange: null,
  isShowLoadingSwitch: false,
});

export function menuReducer(state: MenuState, event: MenuEvent): MenuState {
  switch (event.type) {
    case 'overlay':
      return { ...state, isShowCard: event.isOpen };
    case 'swiped':
      if (state.dataCarousel.length < 2) return state;
      return { ...state, indexCarousel: Math.max(0, state.indexCarousel + event.by) };
    case 'listChanged':
      return followList(state, event.list);
    case 'switchMoved':
      return { ...state, switchChange: { reservationId: event.reservationId, isOn: event.isOn } };
    case 'waiting':
      return { ...state, isShowLoadingSwitch: true };
    case 'attemptEnded':
      return { ...state, switchChange: null, isShowLoadingSwitch: false };
  }
}

/** The list sorts issued keys first, but the card whose switch the guest has moved stays in front. */
function followList(state: MenuState, list: DigitalKeyListEntry[]): MenuState {
  const renewed = state.dataCarousel.flatMap(
    (card) => list.find(({ reservationId }) => reservationId === card.reservationId) ?? [],
  );
  const hasSameRooms = renewed.length === state.dataCarousel.length && renewed.length === list.length;
  if (state.switchChange && hasSameRooms) return { ...state, dataCarousel: renewed };
  return { ...state, dataCarousel: list, indexCarousel: 0, isShowCard: state.isShowCard && list.length > 0 };
}

export const cardAt = (cards: DigitalKeyListEntry[], position: number) => cards[position % cards.length];

/** Outside an attempt a switch has no position of its own: it shows what the key is. */
export function isSwitchOn({ switchChange }: MenuState, card: DigitalKeyListEntry) {
  const isMoved = switchChange && switchChange.reservationId === card.reservationId;
  return isMoved ? switchChange.isOn : isIssued(card);
}

/** The stay that a card stands for. */
export function getReservationData(
  reservations: HomeReservations | null,
  card: DigitalKeyListEntry,
): ReservationRecord {
  const [, , now] = getCurrentTime();
  const isOfCard = (record: ReservationRecord) => record.reservation_id === card.reservationId;
  return createReservationData(reservations, now).find(isOfCard) ?? { reservation_id: card.reservationId };
}
