import { useCallback, useEffect, useRef, useState } from 'react';
import { useBleState } from '../../../../../platform/bluetooth/state';
import { LOCK_VENDOR } from '../../../api/constants/lockConstants';
import { MobileKeyErrorMessages, MobileKeyErrorTypes } from '../../../services/lock/errorTypes';
import { LockServiceFactory } from '../../../services/lock/LockServiceFactory';
import { ErrorService } from '../ErrorService';
import { useAccessModuleCopies } from '../providers/copies';
import { useMobileKeyEvents } from '../providers/events';
import { useReservationData } from '../providers/reservationData';

export const LockerSatus = Object.freeze({
  LOCKED: 'LOCKED',
  UNLOCKING: 'UNLOCKING',
  UNLOCKED: 'UNLOCKED',
  ERROR: 'ERROR',
} as const);
export type LockerSatus = keyof typeof LockerSatus;

type Options = { onError?: (failure: unknown) => void; onSuccess?: () => void; onStart?: () => void };

const { BLE_FAILURE, OPEN_LOCK_FAILURE } = MobileKeyErrorTypes;

/** Never settles. For a cancelled attempt, whose status was set by whoever cancelled it. */
const noOutcome = () => new Promise<never>(() => {});

/** Opens a door, and tells the host how it went. Each caller has a status and a count of failures of its own. */
export function useLock(options: Options = {}) {
  const [lockService] = useState(() => LockServiceFactory(LOCK_VENDOR.SEOS));
  const [status, setStatus] = useState<LockerSatus>(LockerSatus.LOCKED);
  const [errorCount, setErrorCount] = useState(0);
  const [loadingPrepareLock, setLoadingPrepareLock] = useState(false);
  const isBluetoothOff = useBleState().bleState !== 'PoweredOn';
  const { accessGrantId, userId, preparePhone, skipMobileKeyCreation } = useReservationData();
  const { copy } = useAccessModuleCopies();
  const host = useMobileKeyEvents();

  // An attempt outlives the render in which it began, for instance while a permission prompt is open.
  const latest = useRef({ options, host, copy, isBluetoothOff, preparePhone });
  useEffect(() => {
    latest.current = { options, host, copy, isBluetoothOff, preparePhone };
  });
  const attempt = useRef<symbol>(undefined);
  /** Only the attempt that begins by itself, as soon as the key is ready, needs no check of the key. */
  const isKeyFresh = useRef(skipMobileKeyCreation);

  const cancelOpenLocker = useCallback(
    (next: LockerSatus = LockerSatus.LOCKED) => {
      attempt.current = undefined;
      lockService.stopOpeningLock();
      setStatus(next);
    },
    [lockService],
  );

  const increaseErrorCount = useCallback(() => setErrorCount((count) => count + 1), []);

  const report = useCallback(
    (failure: unknown, type: MobileKeyErrorTypes) => {
      const error = typeof failure === 'string' ? new Error(failure) : failure;
      const stacktrace = error instanceof Error ? error.stack : undefined;
      cancelOpenLocker(LockerSatus.ERROR);
      latest.current.options.onError?.(failure);
      increaseErrorCount();
      ErrorService.onError({ type, error, stacktrace }, latest.current.host.onError);
    },
    [cancelOpenLocker, increaseErrorCount],
  );

  /** Rejects with the failure that it has reported; never settles once it is cancelled. */
  const openLocker = useCallback(async () => {
    const own = Symbol();
    attempt.current = own;
    const fail = (failure: unknown, type: MobileKeyErrorTypes = OPEN_LOCK_FAILURE) => {
      if (attempt.current !== own) return noOutcome();
      report(failure, type);
      return Promise.reject(failure);
    };

    const isFresh = isKeyFresh.current;
    isKeyFresh.current = false;
    const prepare = async () => {
      const isPrepared = await latest.current.preparePhone?.();
      if (isPrepared === false) throw new Error('The phone is not ready to open a door');
      await lockService.initialize({ accessGrantId, userId, copies: latest.current.copy });
      if (!isFresh) await lockService.checkKey();
    };
    await prepare().catch(fail);
    if (attempt.current !== own) return noOutcome();
    if (latest.current.isBluetoothOff) return fail(MobileKeyErrorMessages.BLE_FAILURE, BLE_FAILURE);
    setStatus(LockerSatus.UNLOCKING);
    latest.current.options.onStart?.();
    await lockService.openLock().catch(fail);
    if (attempt.current !== own) return noOutcome();
    cancelOpenLocker(LockerSatus.UNLOCKED);
    latest.current.options.onSuccess?.();
    latest.current.host.onSuccess?.();
    return 'unlocked!';
  }, [lockService, accessGrantId, userId, report, cancelOpenLocker]);

  /** Prepares the key that is on the phone. A failure only rejects: it is neither reported nor counted. */
  const prepareLock = useCallback(async () => {
    setLoadingPrepareLock(true);
    try {
      await lockService.initialize({ accessGrantId, userId });
      await lockService.prepareLock();
    } finally {
      setLoadingPrepareLock(false);
    }
  }, [lockService, accessGrantId, userId]);

  useEffect(() => {
    if (status === LockerSatus.UNLOCKING && isBluetoothOff && attempt.current)
      report(MobileKeyErrorMessages.BLE_FAILURE, BLE_FAILURE);
  }, [status, isBluetoothOff, report]);

  useEffect(
    () => () => {
      if (attempt.current) cancelOpenLocker();
      // A hanging `prepareLock` would otherwise block the next key operation until it times out.
      else lockService.mobileKeyService?.close();
    },
    [lockService, cancelOpenLocker],
  );

  return {
    openLocker,
    status,
    cancelOpenLocker,
    errorCount,
    increaseErrorCount,
    prepareLock,
    lockService,
    loadingPrepareLock,
  };
}
