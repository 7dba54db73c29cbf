/*
 * Opens pages of the phone's settings. Both functions resolve with true once the call has
 * succeeded, and reject if it fails.
 */
import { Linking } from 'react-native';
import { isAndroid } from '../system';
import type { Settings } from './types';

export const openAppSettings: Settings['openAppSettings'] = async () => {
  await Linking.openSettings();
  return true;
};

export const openNetworkSettings: Settings['openNetworkSettings'] = async () => {
  if (!isAndroid()) return openAppSettings();
  await Linking.sendIntent('android.settings.WIRELESS_SETTINGS');
  return true;
};
