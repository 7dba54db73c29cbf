export type ScannerProps = {
  isTorchOn: boolean;
  /** Called with the value of a Code 128 barcode, repeatedly while it is in view. */
  onRead: (value: string) => void;
  onUnavailable: () => void;
};

export type Scanner = {
  /** How codes are entered on this device. Only a browser without a camera has the guest type them. */
  prepareScanner: () => Promise<'camera' | 'typing'>;
};
