import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';
import { getDevice } from '../../../../../platform/device';
import type { GetTokens } from '../../../api/client/primaryClient';

export type ReservationData = {
  accessGrantId?: string | null;
  userId?: string | null;
  /** Defaults to the phone's own id, and is absent until that has been read. */
  deviceId?: string | null;
  /** The door, as the modal names it. */
  resource?: { name?: string | null } | null;
  /** Tries the key that is on the phone first, and starts opening as soon as it is ready. */
  skipMobileKeyCreation?: boolean;
  /** Never has a key issued: where the phone holds no active one, the modal shows its error. */
  existingKeyOnly?: boolean;
  /** Asked each time before a key is issued: false when the guest may have none. */
  mayIssueKey?: () => Promise<boolean>;
  /** Asked when the SDK cannot renew the guest's tokens by itself. Without it, the SDK alerts the guest. */
  getTokens?: GetTokens;
  /** Called before each attempt to open the door. The host asks for what the phone lacks; false ends the attempt. */
  preparePhone?: () => Promise<boolean>;
};

const ReservationDataContext = createContext<ReservationData>({});

export const useReservationData = () => useContext(ReservationDataContext);

export function ReservationDataProvider({ children, ...data }: PropsWithChildren<ReservationData>) {
  const [ownDeviceId, setOwnDeviceId] = useState<string>();

  useEffect(() => {
    getDevice().then(
      ({ uniqueId }) => setOwnDeviceId(uniqueId),
      // Doors do not need the id, so the key still works when it cannot be read.
      () => setOwnDeviceId('unknown'),
    );
  }, []);

  const value = { ...data, deviceId: data.deviceId ?? ownDeviceId };
  return <ReservationDataContext value={value}>{children}</ReservationDataContext>;
}
