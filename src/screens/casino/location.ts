import { switchOnLocationServices } from '../../../platform/locationServices';
import { requestPermission } from '../../../platform/permissions';
import type { PermissionStatus } from '../../../platform/permissions/types';
import { getCurrentPosition } from '../../../platform/position';
import { isAndroid } from '../../../platform/system';
import { sendNewRelicLog } from '../../app/log/NewRelicLogger';
import type { Region } from '../../app/records/offers';

export const NO_REGION: Region = { latitude: 0, longitude: 0 };

const POSITION_TIMEOUT = 15_000;

type Request = {
  /** Names the screen in the log. */
  source: 'PromoList' | 'PromoDetails';
  /** Checked after each `await`: once it returns false, no further prompt or alert is shown. */
  isWanted: () => boolean;
  onDenied: (status: PermissionStatus) => void;
};

/** Gets the guest's location for a promotion that is restricted to the property. Null means the caller must stop. */
export async function locateGuest({ source, isWanted, onDenied }: Request): Promise<Region | null> {
  const status = await requestPermission('location').catch(() => 'unavailable' as const);
  if (!isWanted() || status === 'limited') return null;
  if (status !== 'granted') {
    onDenied(status);
    return null;
  }

  let step = 'promptForEnableLocationIfNeeded';
  try {
    if (isAndroid()) await switchOnLocationServices();
    step = 'getCurrentPosition';
    const region = await getCurrentPosition(POSITION_TIMEOUT);
    return isWanted() ? region : null;
  } catch (error) {
    sendNewRelicLog(error, `${step}-${source}`);
    return null;
  }
}
