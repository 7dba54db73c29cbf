import { useSyncExternalStore } from 'react';
import { currentBluetoothState, onBluetoothChange } from '../bluetooth';
import type { BluetoothState } from './types';

const FIRST_REPORT_LIMIT = 2000;

/** The state once the system has named it, so that a phone with Bluetooth on is not taken for one without. */
export async function getBluetoothState(): Promise<BluetoothState> {
  let stopListening = () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  await new Promise<void>((reported) => {
    stopListening = onBluetoothChange(() => reported());
    if (currentBluetoothState() === 'Unknown') timer = setTimeout(reported, FIRST_REPORT_LIMIT);
    else reported();
  });
  clearTimeout(timer);
  stopListening();
  return currentBluetoothState();
}

export const useBleState = () => ({
  bleState: useSyncExternalStore(onBluetoothChange, currentBluetoothState),
});
