/*
 * Describes the phone and the installed app from Expo's constants and React Native's window size.
 * What the system leaves null becomes "unknown" for device fields and an empty string for app
 * fields, so callers get strings.
 */
import * as Application from 'expo-application';
import * as DeviceKit from 'expo-device';
import { Dimensions } from 'react-native';
import { isAndroid } from '../system';
import type { DeviceModule } from './types';

/**
 * Only iOS needs the await: the Android id is returned directly.
 */
const uniqueId = async () =>
  (isAndroid() ? Application.getAndroidId() : await Application.getIosIdForVendorAsync()) ?? 'unknown';

export const isTablet: DeviceModule['isTablet'] = () => DeviceKit.deviceType === DeviceKit.DeviceType.TABLET;

export const getDevice: DeviceModule['getDevice'] = async () => ({
  brand: DeviceKit.brand ?? 'unknown',
  model: DeviceKit.modelName ?? 'unknown',
  type: isTablet() ? 'Tablet' : 'Handset',
  hardwareId: DeviceKit.modelId ?? DeviceKit.designName ?? 'unknown',
  uniqueId: await uniqueId(),
  isEmulator: !DeviceKit.isDevice,
});

/**
 * Measured at each call, so the answer follows a rotation; a square window counts as portrait.
 */
export const isLandscape: DeviceModule['isLandscape'] = () => {
  const { width, height } = Dimensions.get('window');
  return width > height;
};

export const appVersion: DeviceModule['appVersion'] = Application.nativeApplicationVersion ?? '';
export const buildNumber: DeviceModule['buildNumber'] = Application.nativeBuildVersion ?? '';
export const bundleId: DeviceModule['bundleId'] = Application.applicationId ?? '';
