import { requireNativeModule } from 'expo';
import type { BluetoothState } from './types';

/** The app's own native module, in `modules/bluetooth-state`. */
export const BluetoothStateModule = requireNativeModule<{
  /** On iOS, change events start after the first call. */
  getState: () => BluetoothState;
  addListener: (event: 'onChange', handler: () => void) => { remove: () => void };
  /** Only on Android. */
  requestToEnable?: () => Promise<boolean>;
}>('BluetoothState');
