import {
  createContext,
  type PropsWithChildren,
  useContext,
  useEffect,
  useEffectEvent,
  useMemo,
  useState,
} from 'react';
import { LOCK_VENDOR } from '../../../api/constants/lockConstants';
import { LOG } from '../../../api/logger';
import { useLock } from '../hooks/useLock';
import { useMobileKey } from '../hooks/useMobileKey';
import { useReservationData } from './reservationData';

/** Marks that the phone's own key is ready. No lock is opened with this text. */
const PREPARED_KEY = 'mock_mobile_key';

type LockData = { mobileKey: string | null; loading: boolean; error: unknown; hasMobileKey: boolean };

const LockDataContext = createContext<LockData>({
  mobileKey: null,
  loading: false,
  error: null,
  hasMobileKey: false,
});

export const useAccessModuleLockData = () => useContext(LockDataContext);

/** Gets the phone a usable key, once for each opening of the modal. */
export function UseAccessModuleLockDataProvider({ children }: PropsWithChildren) {
  const { skipMobileKeyCreation } = useReservationData();
  const [error, setError] = useState<unknown>(null);
  const key = useMobileKey({ onError: setError, vendor: LOCK_VENDOR.SEOS });
  const { prepareLock, loadingPrepareLock } = useLock();

  const getKey = useEffectEvent(async (closing: AbortSignal) => {
    if (!skipMobileKeyCreation) {
      console.log('creating mobile key');
      return key.createMobileKey();
    }
    try {
      await prepareLock();
      key.setMobileKey(PREPARED_KEY);
    } catch {
      if (closing.aborted) return;
      LOG.error('Error getting cached key, creating mobile key instead');
      key.createMobileKey();
    }
  });

  useEffect(() => {
    const closing = new AbortController();
    getKey(closing.signal);
    return () => closing.abort();
  }, []);

  const { mobileKey } = key;
  const loading = key.loading || loadingPrepareLock;
  const value = useMemo(
    () => ({ mobileKey, loading, error: loading ? null : error, hasMobileKey: Boolean(mobileKey) }),
    [mobileKey, loading, error],
  );
  return <LockDataContext value={value}>{children}</LockDataContext>;
}
