/*
 * Runs the Book request from a focus effect that reads the store to decide between a full request
 * and a mere connection check. The same guarded request is handed out as `onReload`, so automatic
 * and manual loads share one reader.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { fetchBook } from '../../../actions/book';
import { checkConnection } from '../../../actions/common';
import { createGuardedRead } from '../../../actions/guardedRead';
import { useAppDispatch, useAppSelector } from '../../../app/store/hooks';
import { getStore } from '../../../app/store/StoreHolder';

/** Loads the Book tab's lists when it is first shown. While one is missing, retries on every focus and reconnect. */
export function useBookContent(siteId: string | undefined) {
  const dispatch = useAppDispatch();
  const isConnected = useAppSelector((state) => state.common.noConnectionAction.isConnected);
  const [isWaiting, setIsWaiting] = useState(true);
  // Made once and changed in place, so noting `askedFor` causes no render. Its null differs even
  // from an undefined `siteId`, so the first focus makes a request in either case.
  const [requests] = useState(() => ({
    read: createGuardedRead('property'),
    askedFor: null as typeof siteId | null,
  }));

  const doRequestBook = useCallback(
    () =>
      requests.read(async () => {
        setIsWaiting(true);
        if (await dispatch(checkConnection()))
          await dispatch(fetchBook(getStore().getState().common.appSettingsAction ?? []));
        setIsWaiting(false);
      }),
    [dispatch, requests],
  );

  useFocusEffect(
    useCallback(() => {
      // Read at focus time, without a subscription, so arriving lists don't run this effect again.
      // A dining list of length 0 counts as missing.
      const { diningAction, showsAction } = getStore().getState().book;
      const isMissing = !diningAction?.length || !showsAction;
      if (requests.askedFor !== siteId || (isMissing && isConnected)) doRequestBook();
      else dispatch(checkConnection());
      requests.askedFor = siteId;
    }, [dispatch, doRequestBook, requests, siteId, isConnected]),
  );

  return { isWaiting, onReload: doRequestBook };
}

export type BookContent = ReturnType<typeof useBookContent>;
