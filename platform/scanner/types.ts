export type ScannerProps = {
  isTorchOn: boolean;
  /** The text of a code-128, again and again while it is in view. */
  onRead: (value: string) => void;
  onUnavailable: () => void;
};

export type Scanner = {
  /** What reads codes here. Only a browser without a camera has the guest type them. */
  prepareScanner: () => Promise<'camera' | 'typing'>;
};
