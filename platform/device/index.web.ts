/*
 * Gives the browser's version of the device facts: fixed values, except for the stored id and the
 * window's shape. The app's version comes from `app.json` and its bundle id from the deployment.
 */
import deployment from '#deployment';
import { expo } from '../../app.json';
import type { DeviceModule } from './types';

/** A browser has no id of its own: a random one is made once and kept. */
function uniqueId() {
  const place = 'platform.deviceId';
  const known = localStorage.getItem(place);
  if (known) return known;
  // Four random 32-bit numbers, joined like "12-7-90-3". Clearing localStorage makes the next call
  // create a new id.
  const made = crypto.getRandomValues(new Uint32Array(4)).join('-');
  localStorage.setItem(place, made);
  return made;
}

export const getDevice: DeviceModule['getDevice'] = async () => ({
  brand: 'Browser',
  model: 'Browser',
  type: 'Desktop',
  hardwareId: 'browser',
  uniqueId: uniqueId(),
  isEmulator: false,
});

export const isTablet: DeviceModule['isTablet'] = () => false;

export const isLandscape: DeviceModule['isLandscape'] = () => innerWidth > innerHeight;

export const appVersion: DeviceModule['appVersion'] = expo.version;
export const buildNumber: DeviceModule['buildNumber'] = '1';
export const bundleId: DeviceModule['bundleId'] = deployment.BUNDLE_IDENTIFIER;
