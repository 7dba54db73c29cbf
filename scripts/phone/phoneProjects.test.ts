/*
 * Checks the native settings that the app's configuration yields, without generating the projects.
 * Expo's introspection runs once for all tests and returns the results as JSON, which they search
 * for permissions, schemes and attributes. The test of the Bluetooth module asks autolinking
 * instead, in a new process for each system.
 */
import { execFileSync } from 'node:child_process';

// The settings that the generated native projects get from the app's configuration and its plugins.
const config = execFileSync(
  process.execPath,
  [require.resolve('expo/bin/cli'), 'config', '--type', 'introspect', '--json'],
  { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] },
);
const { ios, android } = JSON.parse(config)._internal.modResults;

it.each(['Bluetooth', 'Camera', 'Location', 'Microphone', 'PhotoLibrary', 'UserTracking'])(
  'iOS has a reason to show before the app, or a library in it, may use: %s',
  (facility) => {
    const reasons = Object.keys(ios.infoPlist).filter((key) => key.endsWith('UsageDescription'));
    // A matcher within a list needs toContainEqual. Part of a key is enough: Camera is found in
    // NSCameraUsageDescription.
    expect(reasons).toContainEqual(expect.stringContaining(facility));
  },
);

it('Android may ask for what the app requests', () => {
  const { 'uses-permission': declared } = android.manifest.manifest;
  // Takes the first attribute of an entry, which therefore has to be its android:name. Permissions
  // beyond the expected ones do not fail the test.
  const names = declared.map((entry: { $: object }) => Object.values(entry.$)[0]);
  expect(names).toEqual(
    expect.arrayContaining(
      [
        'ACCESS_FINE_LOCATION',
        'BLUETOOTH',
        'BLUETOOTH_ADMIN',
        'BLUETOOTH_ADVERTISE',
        'BLUETOOTH_CONNECT',
        'BLUETOOTH_SCAN',
        'CAMERA',
        'POST_NOTIFICATIONS',
      ].map((name) => `android.permission.${name}`),
    ),
  );
});

it('Android does not mirror the English texts on a phone in Arabic or Hebrew', () => {
  expect(android.manifest.manifest.application[0].$).toMatchObject({ 'android:supportsRtl': 'false' });
});

it('both systems tell whether an address for another app can be opened', () => {
  // One scheme stands for the list that both systems get.
  expect(ios.infoPlist.LSApplicationQueriesSchemes).toContain('twitter');
  expect(JSON.stringify(android.manifest.manifest.queries)).toContain('"android:scheme":"twitter"');
});

it('Android lets a web page find the camera', () => {
  expect(JSON.stringify(android.manifest.manifest.queries)).toContain('media.action.IMAGE_CAPTURE');
});

it.each(['android', 'apple'])('the project for %s links the app’s own Bluetooth module', (system) => {
  const linked = execFileSync(
    process.execPath,
    [require.resolve('expo/bin/autolinking'), 'resolve', '--platform', system, '--json'],
    { encoding: 'utf8' },
  );
  expect(linked).toContain('BluetoothStateModule');
});
