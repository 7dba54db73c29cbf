import type { BluetoothState } from '../platform/bluetooth/types.ts';
import type { Phone } from '../sandbox/access/state.ts';
import type { Road } from './road.ts';

/** Holds the phone at a door or away from all, or lets its key stack fall silent. It starts at its own door. */
export async function holdPhone({ origin }: Pick<Road, 'origin'>, change: Partial<Phone>) {
  await fetch(`${origin}/locks/phone`, { method: 'PUT', body: JSON.stringify(change) });
}

export const setBluetooth = ({ page }: Pick<Road, 'page'>, state: BluetoothState) =>
  page.evaluate((value) => {
    const key = 'platform.bluetooth';
    localStorage.setItem(key, value);
    window.dispatchEvent(new StorageEvent('storage', { key }));
  }, state);
