import { TurboModuleRegistry } from 'react-native';
import type { Firebase } from './types';

/** Null unless the deployment names Firebase's service files: only then is it linked into the native projects. */
export const firebase: Firebase | null = TurboModuleRegistry.get('NativeRNFBTurboApp')
  ? {
      analytics: () => require('@react-native-firebase/analytics'),
      crashlytics: () => require('@react-native-firebase/crashlytics'),
      remoteConfig: () => require('@react-native-firebase/remote-config'),
    }
  : null;
