export type BiometryKind = 'FaceID' | 'Fingerprint';

export type Biometrics = {
  /** Rejects where the phone has no biometry, or the guest has set up none. */
  getBiometryKind: () => Promise<BiometryKind>;
  /** Rejects when the guest is not recognised or cancels. The passcode does not serve instead. */
  authenticate: (prompt: { title: string; reason: string; cancelLabel: string }) => Promise<void>;
};
