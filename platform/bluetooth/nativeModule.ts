import { requireNativeModule } from 'expo';
import type { BluetoothState } from './types';

/** The app's own, in `modules/bluetooth-state`. */
export const BluetoothStateModule = requireNativeModule<{
  /** On iOS, changes are reported from the first question on. */
  getState: () => BluetoothState;
  addListener: (event: 'onChange', handler: () => void) => { remove: () => void };
  /** Only on Android. */
  requestToEnable?: () => Promise<boolean>;
}>('BluetoothState');
