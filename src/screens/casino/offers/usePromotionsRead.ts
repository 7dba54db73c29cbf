/*
 * Reads the promotions into the store and reports whether a read is running. Regained focus, a tab
 * that becomes active and the parent's handle go through `onFocus`, which drops calls that follow
 * each other closely. A retry, a pull to refresh and a regained connection call
 * `getPromotionsData` directly and are not held back.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { checkConnection } from '../../../actions/common';
import { getCombinedPromotionsList } from '../../../actions/offers';
import type { ScreenNavigation } from '../../../app/routes/RouteParams';
import { useAppDispatch } from '../../../app/store/hooks';
import type { AppThunk } from '../../../app/store/store';
import { authorizationOf } from '../../../services/session';
import { useOnReconnect } from '../../../utils/useOnReconnect';
import { useOnRefocus } from '../useOnRefocus';

const FOCUS_DEBOUNCE = 500;

const readPromotions: AppThunk<Promise<void>> = async (dispatch, getState) => {
  if (!(await dispatch(checkConnection()))) return;
  // The state is taken after the connection check, so a login that changed during the wait is the
  // one used.
  const { auth, common } = getState();
  const withOtherCasino = Boolean(common.featureFlags.showCasinoPromotions);
  await dispatch(getCombinedPromotionsList(authorizationOf(auth.login), withOtherCasino, common.deviceId));
};

/**
 * Loads the promotions when the screen regains focus or their tab becomes active, but not for a tab mounted inactive.
 */
export function usePromotionsRead(navigation: ScreenNavigation, isActive: boolean) {
  const dispatch = useAppDispatch();
  // A count, not a flag, because reads can overlap: with two running, the first to end leaves 1
  // and `isWaiting` stays true.
  const [running, setRunning] = useState(0);
  const lastFocusRead = useRef(0);

  const getPromotionsData = useCallback(async () => {
    setRunning((count) => count + 1);
    await dispatch(readPromotions);
    setRunning((count) => count - 1);
  }, [dispatch]);

  // One focus can arrive both through `useOnRefocus` and through the effect below. A second call
  // 500 ms after the first is dropped, one after 501 ms reads again.
  const onFocus = useCallback(() => {
    if (Date.now() - lastFocusRead.current <= FOCUS_DEBOUNCE) return;
    lastFocusRead.current = Date.now();
    getPromotionsData();
  }, [getPromotionsData]);

  useOnRefocus(onFocus);
  useEffect(() => {
    if (isActive && navigation.isFocused()) onFocus();
  }, [isActive, navigation, onFocus]);
  useOnReconnect(() => isActive && getPromotionsData());

  return { isWaiting: running > 0, getPromotionsData, onFocus };
}
