export type BluetoothState =
  'PoweredOn' | 'PoweredOff' | 'Unauthorized' | 'Unsupported' | 'Resetting' | 'Unknown';

export type Bluetooth = {
  /** iOS returns "Unknown" for a moment after the first call. */
  currentBluetoothState: () => BluetoothState;
  /** Returns an unsubscribe function. */
  onBluetoothChange: (handler: () => void) => () => void;
  /** Android asks the guest first from version 12 on. False when the guest declines, and always on iOS. */
  requestToEnableBluetooth: () => Promise<boolean>;
};
