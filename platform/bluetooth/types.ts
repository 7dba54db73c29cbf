export type BluetoothState =
  'PoweredOn' | 'PoweredOff' | 'Unauthorized' | 'Unsupported' | 'Resetting' | 'Unknown';

export type Bluetooth = {
  /** iOS says "Unknown" for a moment after the first question. */
  currentBluetoothState: () => BluetoothState;
  /** Gives back the end of the subscription. */
  onBluetoothChange: (handler: () => void) => () => void;
  /** Android asks the guest first from version 12 on. False when the guest declines, and always on iOS. */
  requestToEnableBluetooth: () => Promise<boolean>;
};
