/*
 * Creates, finds and terminates a mobile key through a key service, and keeps the key and a
 * loading flag as state. Creating and finding each start a new service, tied to the caller's abort
 * signal and remembered in a ref; terminating works on the one started last.
 */
import { useRef, useState } from 'react';
import { MobileKeyServiceFactory } from '../../../services/mobileKey/MobileKeyServiceFactory';
import { useAccessModuleCopies } from '../providers/copies';
import { useReservationData } from '../providers/reservationData';

/** Marks that the phone's own key is ready. No lock is opened with this text. */
export const PREPARED_KEY = 'mock_mobile_key';

/** Its operations never fail: failures go to `onError`. */
export function useMobileKey({ onError, vendor }: { onError?: (failure: unknown) => void; vendor: string }) {
  const { accessGrantId, userId, mayIssueKey } = useReservationData();
  const { copy } = useAccessModuleCopies();
  const [mobileKey, setMobileKey] = useState<string | null>(null);
  const [loading, setLoading] = useState(false);
  const lastService = useRef<ReturnType<typeof MobileKeyServiceFactory>>(null);

  async function whileLoading(work: () => Promise<void>) {
    setLoading(true);
    try {
      await work();
    } catch (failure) {
      onError?.(failure);
    }
    // Reached after a failure too, because the catch does not rethrow.
    setLoading(false);
  }

  async function startService(closing: AbortSignal) {
    const service = MobileKeyServiceFactory({ accessGrantId, userId, vendor, copies: copy });
    lastService.current = service;
    // Registered before `init`, so closing during the start also closes the service.
    closing.addEventListener('abort', () => service.close());
    await service.init();
    return service;
  }

  const createMobileKey = (closing: AbortSignal) =>
    whileLoading(async () => {
      if (mayIssueKey && !(await mayIssueKey())) throw new Error('The guest may have no key.');
      // The abort event fires once, so a listener added after it would never run. An abort during
      // the wait for `mayIssueKey` must therefore be caught here.
      if (closing.aborted) return;
      const service = await startService(closing);
      setMobileKey((await service.getMobileKeyOffline()).mobileKey ?? null);
    });

  const findMobileKey = (closing: AbortSignal) =>
    whileLoading(async () => {
      const service = await startService(closing);
      await service.findMobileKey();
      setMobileKey(PREPARED_KEY);
    });

  const terminateMobileKey = () =>
    whileLoading(async () => {
      // Where no service was started, both calls are skipped and nothing fails. The stored
      // `mobileKey` stays as it is.
      const service = lastService.current;
      await service?.init();
      await service?.terminateMobileKey();
    });

  return { createMobileKey, findMobileKey, terminateMobileKey, setMobileKey, mobileKey, loading };
}
