import { useRef, useState } from 'react';
import { MobileKeyServiceFactory } from '../../../services/mobileKey/MobileKeyServiceFactory';
import { useAccessModuleCopies } from '../providers/copies';
import { useReservationData } from '../providers/reservationData';

/** Its operations never fail: failures go to `onError`. */
export function useMobileKey({ onError, vendor }: { onError?: (failure: unknown) => void; vendor: string }) {
  const { accessGrantId, userId } = useReservationData();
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
    setLoading(false);
  }

  const createMobileKey = () =>
    whileLoading(async () => {
      const service = MobileKeyServiceFactory({
        accessGrantId,
        userId,
        vendor,
        copies: copy,
      });
      lastService.current = service;
      await service.init();
      setMobileKey((await service.getMobileKeyOffline()).mobileKey ?? null);
    });

  const terminateMobileKey = () =>
    whileLoading(async () => {
      const service = lastService.current;
      await service?.init();
      await service?.terminateMobileKey();
    });

  return { createMobileKey, terminateMobileKey, setMobileKey, mobileKey, loading };
}
