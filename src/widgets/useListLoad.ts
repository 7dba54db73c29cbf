import { useCallback, useEffect, useState } from 'react';
import { checkConnection } from '../actions/common';
import { useAppDispatch } from '../app/store/hooks';
import type { AppThunk } from '../app/store/store';
import { useOnReconnect } from '../utils/useOnReconnect';
import type { ListStatus } from './ListNotice';

/** Loads a screen's content on mount and on reconnect. `status` is the state to show while there is no content. */
export function useListLoad(read: () => AppThunk<Promise<void>>, hasContent: boolean) {
  const dispatch = useAppDispatch();
  const [running, setRunning] = useState<number | null>(null);

  const load = useCallback(async () => {
    setRunning((count) => (count ?? 0) + 1);
    if (await dispatch(checkConnection())) await dispatch(read());
    setRunning((count) => (count ?? 1) - 1);
  }, [dispatch, read]);

  useEffect(() => void load(), [load]);
  useOnReconnect(load);

  const status: ListStatus = running !== 0 ? 'waiting' : hasContent ? 'empty' : 'failed';
  return { status, load };
}
