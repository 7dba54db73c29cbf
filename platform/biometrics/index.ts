import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication';
import { isIOS } from '../system';
import type { Biometrics } from './types';

export const getBiometryKind: Biometrics['getBiometryKind'] = async () => {
  if (!(await isEnrolledAsync())) throw new Error('No biometry is set up');
  const kinds = await supportedAuthenticationTypesAsync();
  return kinds.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'Fingerprint';
};

/** No screen asks yet. With Face ID this fails until app.json gives a reason in `faceIDPermission`. */
export const authenticate: Biometrics['authenticate'] = async ({ title, reason, cancelLabel }) => {
  const result = await authenticateAsync({
    // iOS shows one text, Android a title and a text.
    promptMessage: isIOS() ? reason : title,
    promptDescription: reason,
    cancelLabel,
    fallbackLabel: '',
    disableDeviceFallback: true,
  });
  if (!result.success) throw new Error(result.error);
};
