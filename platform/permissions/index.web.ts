import { currentBluetoothState } from '../bluetooth';
import type { Permission, PermissionStatus, Permissions } from './types';

const known: Record<PermissionState | NotificationPermission, PermissionStatus> = {
  granted: 'granted',
  denied: 'blocked',
  default: 'denied',
  prompt: 'denied',
};
const names: Partial<Record<Permission, string>> = {
  camera: 'camera',
  location: 'geolocation',
};

export const checkPermission: Permissions['checkPermission'] = async (permission) => {
  if (permission === 'notifications')
    return 'Notification' in window ? known[Notification.permission] : 'unavailable';
  if (permission === 'bluetooth' && currentBluetoothState() === 'Unauthorized') return 'blocked';
  const name = names[permission];
  if (!name) return 'unavailable';
  const { state } = await navigator.permissions.query({ name: name as PermissionName });
  return known[state];
};

const locate = () => new Promise((resolve) => navigator.geolocation.getCurrentPosition(resolve, resolve));

/** A browser prompts when a feature is first used, so using it once is how to request the permission. */
const uses: Partial<Record<Permission, () => Promise<unknown>>> = {
  notifications: () => Notification.requestPermission(),
  location: locate,
  camera: async () => {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
  },
};

export const requestPermission: Permissions['requestPermission'] = async (permission) => {
  const before = await checkPermission(permission);
  // A refusal rejects. That is ignored here, because the check below reports it.
  if (before === 'denied') await uses[permission]?.().catch(() => {});
  return before === 'denied' ? checkPermission(permission) : before;
};
