export const ALERT_LOCATION_SETTINGS_TITLE =
  'Allow "Solmere Velmora" to access your location while you are using the app?';
export const ALERT_LOCATION_SETTINGS_DESC =
  'Please go to Settings > Solmere Resort and turn on Location in order to allow access your location.';
export const ALERT_GLOBAL_LOCATION_SETTINGS_TITLE =
  'Turn On Location Services to Allow "Solmere Resorts" to Determine Your Location';
export const LOCATION_PERMISSION_MESSAGE =
  'Your location is used to determine the nearest property, locator feature, and location specific Push Notifications.';

export const SOLMERE_DISCOVER = {
  GO_TO_SETTINGS_CAMERA_ALERT_TITLE: 'Please allow camera access in Settings',
  GO_TO_SETTINGS_CAMERA_ALERT_DESCRIPTION:
    'Please go to Settings > Solmere Resort and turn on Camera in order to take your photo.',
  GO_TO_SETTINGS_GALLERY_ALERT_TITLE: 'Please allow photos access in Settings',
  GO_TO_SETTINGS_GALLERY_ALERT_DESCRIPTION:
    'Please go to Settings > Solmere Resort and turn on Photos in order to select your photo.',
} as const;
