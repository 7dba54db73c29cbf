/*
 * Gets the phone's key while the modal is open and shares the key, its loading state and its last
 * failure. An effect starts the work on opening and on each retry, and aborts it on closing.
 * Depending on the reservation data, the key is only looked up, newly created, or prepared from
 * the phone with creation as the fallback.
 */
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
import { PREPARED_KEY, useMobileKey } from '../hooks/useMobileKey';
import { useReservationData } from './reservationData';

type LockData = {
  mobileKey: string | null;
  loading: boolean;
  error: unknown;
  hasMobileKey: boolean;
  /** After an error: gets the key anew, by the same rules. */
  tryAgain: () => void;
};

const LockDataContext = createContext<LockData>({
  mobileKey: null,
  loading: false,
  error: null,
  hasMobileKey: false,
  tryAgain: () => {},
});

export const useAccessModuleLockData = () => useContext(LockDataContext);

/** Gets the phone a usable key when the modal opens, and again when the guest asks for it after a failure. */
export function UseAccessModuleLockDataProvider({
  isClosed,
  children,
}: PropsWithChildren<{ isClosed: boolean }>) {
  const { existingKeyOnly, skipMobileKeyCreation } = useReservationData();
  const [error, setError] = useState<unknown>(null);
  // Its value is not shown; a change only makes the effect below run again.
  const [tries, setTries] = useState(0);
  const key = useMobileKey({ onError: setError, vendor: LOCK_VENDOR.SEOS });
  const { prepareLock, loadingPrepareLock } = useLock();

  // An effect event sees the latest props and functions without being a dependency, so new
  // function identities do not restart the work.
  const getKey = useEffectEvent(async (closing: AbortSignal) => {
    // Checked first, so this flag wins over `skipMobileKeyCreation` and the creating branches are
    // never reached.
    if (existingKeyOnly) return key.findMobileKey(closing);
    if (!skipMobileKeyCreation) {
      console.log('creating mobile key');
      return key.createMobileKey(closing);
    }
    try {
      await prepareLock();
      key.setMobileKey(PREPARED_KEY);
    } catch {
      // Once the modal has closed, a failed preparation must not lead to a new key.
      if (closing.aborted) return;
      LOG.error('Error getting cached key, creating mobile key instead');
      key.createMobileKey(closing);
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each try gets the key anew
  useEffect(() => {
    if (isClosed) return;
    setError(null);
    const closing = new AbortController();
    getKey(closing.signal);
    // Also runs before a retry, so the previous service is closed before the next one starts.
    return () => closing.abort();
  }, [isClosed, tries]);

  const { mobileKey } = key;
  const loading = key.loading || loadingPrepareLock;
  // The old failure stays hidden while a new try is loading.
  const value = useMemo(
    () => ({
      mobileKey,
      loading,
      error: loading ? null : error,
      hasMobileKey: Boolean(mobileKey),
      tryAgain: () => setTries((count) => count + 1),
    }),
    [mobileKey, loading, error],
  );
  return <LockDataContext value={value}>{children}</LockDataContext>;
}
