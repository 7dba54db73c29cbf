import type { Biometrics } from './types';

const unavailable = async () => {
  throw new Error('The browser has no biometry');
};

export const getBiometryKind: Biometrics['getBiometryKind'] = unavailable;
export const authenticate: Biometrics['authenticate'] = unavailable;
