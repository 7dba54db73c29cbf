import type { BluetoothState } from '../platform/bluetooth/types.ts';
import type { Phone } from '../sandbox/access/state.ts';
import { resort } from '../sandbox/resort.ts';
import type { Road } from './road.ts';

/** Holds the phone at a door or away from all, or lets its key stack fall silent. It starts at its own door. */
export async function holdPhone({ origin }: Pick<Road, 'origin'>, change: Partial<Phone>) {
  await fetch(`${origin}/locks/phone`, { method: 'PUT', body: JSON.stringify(change) });
}

/** The keys that the backend holds active, oldest first: of one stay, or of all. */
export const activeKeys = (stayId?: string) =>
  resort.access.credentials
    .filter(({ isActive, reservationId }) => isActive && reservationId === (stayId ?? reservationId))
    .map(({ keyId }) => keyId);

/** The keys that the phone showed at each tap. A real lock may not know yet that one of them was revoked. */
export const taps = () => resort.access.taps;

export const setBluetooth = ({ page }: Pick<Road, 'page'>, state: BluetoothState) =>
  page.evaluate((value) => {
    const key = 'platform.bluetooth';
    localStorage.setItem(key, value);
    window.dispatchEvent(new StorageEvent('storage', { key }));
  }, state);
