import { NativeModules } from 'react-native';
import type { DeviceInfo } from './types';

// Only native callbacks (applicationWillTerminate, onDestroy) see a termination, so recording it needs a native module
// of this name in the native projects. Without one, no termination is reported.
export const DeviceInfoModule: DeviceInfo = NativeModules.DeviceInfoModule ?? {
  getAppTerminatedStatus: (answer) => queueMicrotask(() => answer(false)),
  setAppTerminatedStatus: (answer) => queueMicrotask(answer),
};
