import { useSyncExternalStore } from 'react';
import { currentBluetoothState, onBluetoothChange } from '../bluetooth';
import type { BluetoothState } from './types';

const FIRST_REPORT_LIMIT = 2000;

/** Waits for the system to report a state, so that Bluetooth is not taken for off while it is still "Unknown". */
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
