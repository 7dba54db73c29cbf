import { useEffect, useReducer, useRef } from 'react';
import { rememberOwner } from '../../../actions/guardedRead';
import { ANALYTICS_PAGE_NAME } from '../../../app/analytics/names';
import type { DigitalKeyListEntry } from '../../../app/records/digitalKey';
import { getStore } from '../../../app/store/StoreHolder';
import { triggerAnalytics } from '../../../utils/analytics';
import { type Attempt, openKey, switchKey } from './keyAttempts';
import { firstMenuState, getReservationData, menuReducer } from './menuState';

const keyList = () => getStore().getState().digitalKey.listDigitalKey;

/** What the key menu of one guest shows, and what its controls do. */
export function useKeyMenu() {
  const [state, send] = useReducer(menuReducer, keyList(), firstMenuState);
  const followedList = useRef(state.dataCarousel);
  const isBusy = useRef(false);
  const isMounted = useRef(true);

  useEffect(() => {
    // Subscribes to the store directly: by the next render, the attempt that changed the list has already ended.
    const follow = () => {
      const list = keyList();
      const before = followedList.current;
      if (!list || list === before) return;
      followedList.current = list;
      if (JSON.stringify(list) !== JSON.stringify(before)) send({ type: 'listChanged', list });
    };
    follow();
    isMounted.current = true;
    const stop = getStore().subscribe(follow);
    return () => {
      isMounted.current = false;
      stop();
    };
  }, []);

  const { isShowCard } = state;
  useEffect(() => {
    if (isShowCard) triggerAnalytics(ANALYTICS_PAGE_NAME.DIGITAL_KEY_MULTIPLE_CARD);
  }, [isShowCard]);

  const closeOverlay = () => send({ type: 'overlay', isOpen: false });

  async function run(
    card: DigitalKeyListEntry,
    walk: (attempt: Omit<Attempt, 'onRequests'>) => Promise<void>,
  ) {
    if (isBusy.current) return;
    isBusy.current = true;
    const isSameOwner = rememberOwner('both');
    const record = getReservationData(getStore().getState().home.homeReservations, card);
    try {
      await walk({ card, record, isWanted: () => isMounted.current && isSameOwner() });
    } finally {
      isBusy.current = false;
      send({ type: 'attemptEnded' });
    }
  }

  return {
    state,
    openOverlay: () => send({ type: 'overlay', isOpen: true }),
    closeOverlay,
    swipe: (by: 1 | -1) => send({ type: 'swiped', by }),
    openKey: (card: DigitalKeyListEntry) =>
      run(card, (attempt) =>
        openKey({ ...attempt, onRequests: () => state.dataCarousel.length > 1 && closeOverlay() }),
      ),
    handleValueChange: (card: DigitalKeyListEntry, isOn: boolean) =>
      run(card, (attempt) => {
        send({ type: 'switchMoved', reservationId: card.reservationId, isOn });
        return switchKey({ ...attempt, onRequests: () => send({ type: 'waiting' }) }, isOn);
      }),
  };
}

export type KeyMenu = ReturnType<typeof useKeyMenu>;
