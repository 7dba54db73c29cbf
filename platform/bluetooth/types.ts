export type BluetoothState =
  'PoweredOn' | 'PoweredOff' | 'Unauthorized' | 'Unsupported' | 'Resetting' | 'Unknown';

export type Bluetooth = {
  /** iOS says "Unknown" for a moment after the first question. */
  currentBluetoothState: () => BluetoothState;
  /** Gives back the end of the subscription. */
  onBluetoothChange: (handler: () => void) => () => void;
  /** Shows Android's own prompt. False when the guest declines, and on iOS, which has none. */
  requestToEnableBluetooth: () => Promise<boolean>;
};
