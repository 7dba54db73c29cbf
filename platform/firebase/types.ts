/** The parts of Firebase that the app uses, each loaded when it is first asked for. */
export type Firebase = {
  analytics: () => typeof import('@react-native-firebase/analytics');
  crashlytics: () => typeof import('@react-native-firebase/crashlytics');
  remoteConfig: () => typeof import('@react-native-firebase/remote-config');
};
