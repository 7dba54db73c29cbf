export type Permission = 'camera' | 'location' | 'notifications' | 'bluetooth';

/** "denied" can still be asked for, "blocked" only changes in the system's settings. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export type Permissions = {
  /** Reads the permission without asking the guest. */
  checkPermission: (permission: Permission) => Promise<PermissionStatus>;
  /** Asks the guest where the system still may. */
  requestPermission: (permission: Permission) => Promise<PermissionStatus>;
};
