import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { getDevice } from '../../../../../platform/device';

export type ReservationData = {
  accessGrantId?: string | null;
  userId?: string | null;
  /** The phone's own where the host gives none; absent until the phone has named it. */
  deviceId?: string | null;
  /** The door, as the modal names it. */
  resource?: { name?: string | null } | null;
  /** Tries the key that is on the phone first, and starts opening as soon as it is ready. */
  skipMobileKeyCreation?: boolean;
  /** Never has a key issued: where the phone holds no active one, the modal shows its error. */
  existingKeyOnly?: boolean;
};

const ReservationDataContext = createContext<ReservationData>({});

export const useReservationData = () => useContext(ReservationDataContext);

export function ReservationDataProvider({ children, ...data }: PropsWithChildren<ReservationData>) {
  const [ownDeviceId, setOwnDeviceId] = useState<string>();

  useEffect(() => {
    getDevice().then(
      ({ uniqueId }) => setOwnDeviceId(uniqueId),
      // No door asks for the id: a phone that keeps it to itself still opens them.
      () => setOwnDeviceId('unknown'),
    );
  }, []);

  const value = { ...data, deviceId: data.deviceId ?? ownDeviceId };
  return <ReservationDataContext value={value}>{children}</ReservationDataContext>;
}
