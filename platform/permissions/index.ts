import {
  checkMultiple,
  checkNotifications,
  type Permission as NativePermission,
  PERMISSIONS,
  requestMultiple,
  requestNotifications,
} from 'react-native-permissions';
import { systemName } from '../system';
import type { Permission, PermissionStatus, Permissions } from './types';

const { ANDROID, IOS } = PERMISSIONS;
const native: Record<Exclude<Permission, 'notifications'>, Record<'ios' | 'android', NativePermission[]>> = {
  camera: { ios: [IOS.CAMERA], android: [ANDROID.CAMERA] },
  // Android 12 ignores a request for fine location that does not include coarse location.
  location: {
    ios: [IOS.LOCATION_WHEN_IN_USE],
    android: [ANDROID.ACCESS_FINE_LOCATION, ANDROID.ACCESS_COARSE_LOCATION],
  },
  bluetooth: {
    ios: [IOS.BLUETOOTH],
    android: [ANDROID.BLUETOOTH_ADVERTISE, ANDROID.BLUETOOTH_SCAN, ANDROID.BLUETOOTH_CONNECT],
  },
};

/** Of several permissions that belong together the least favourable answer counts. */
const order: PermissionStatus[] = ['unavailable', 'blocked', 'denied', 'limited', 'granted'];
const least = (answers: Partial<Record<string, PermissionStatus>>) =>
  order.find((status) => Object.values(answers).includes(status)) ?? 'unavailable';

export const checkPermission: Permissions['checkPermission'] = async (permission) =>
  permission === 'notifications'
    ? (await checkNotifications()).status
    : least(await checkMultiple(native[permission][systemName()]));

export const requestPermission: Permissions['requestPermission'] = async (permission) =>
  permission === 'notifications'
    ? (await requestNotifications(['alert', 'badge', 'sound'])).status
    : least(await requestMultiple(native[permission][systemName()]));
