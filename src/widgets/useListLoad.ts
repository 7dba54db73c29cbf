import { useCallback, useEffect, useState } from 'react';
import { checkConnection } from '../actions/common';
import { useAppDispatch } from '../app/store/hooks';
import type { AppThunk } from '../app/store/store';
import { useOnReconnect } from '../utils/useOnReconnect';
import type { ListStatus } from './ListNotice';

/**
 * Reads a screen's content at its opening and when the connection is back. `status` is what the screen says
 * when it has nothing to show.
 */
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
