import { NativeModules } from 'react-native';
import type { DeviceInfo } from './types';

// That a run was terminated is known to the system's own callbacks alone (applicationWillTerminate, onDestroy):
// recording it takes a native module of this name in the phone project. Without one nothing was recorded.
export const DeviceInfoModule: DeviceInfo = NativeModules.DeviceInfoModule ?? {
  getAppTerminatedStatus: (answer) => queueMicrotask(() => answer(false)),
  setAppTerminatedStatus: (answer) => queueMicrotask(answer),
};
