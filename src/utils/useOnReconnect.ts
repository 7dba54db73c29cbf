import { useEffect, useRef } from 'react';
import { useAppSelector } from '../app/store/hooks';

/** Calls back each time that the notice of a lost connection has gone. */
export function useOnReconnect(reload: () => void) {
  const isConnected = useAppSelector((state) => state.common.noConnectionAction.isConnected);
  const wasConnected = useRef(true);
  useEffect(() => {
    if (isConnected && !wasConnected.current) reload();
    wasConnected.current = isConnected;
  }, [isConnected, reload]);
}
