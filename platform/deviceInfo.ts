import { NativeModules } from 'react-native';
import { getDevice } from './device';
import type { DeviceInfo } from './deviceInfo.types';

type TerminationRecord = Pick<DeviceInfo, 'getAppTerminatedStatus' | 'setAppTerminatedStatus'>;

// That a run was terminated is known to the system's own callbacks alone (applicationWillTerminate, onDestroy):
// recording it takes a native module of this name in the phone project. Without one nothing was recorded.
const native: TerminationRecord | undefined = NativeModules.DeviceInfoModule;

export const DeviceInfoModule: DeviceInfo = {
  getAppTerminatedStatus: (answer) =>
    native ? native.getAppTerminatedStatus(answer) : queueMicrotask(() => answer(false)),
  setAppTerminatedStatus: (answer) =>
    native ? native.setAppTerminatedStatus(answer) : queueMicrotask(answer),
  getDeviceModel: (answer) => void getDevice().then(({ model }) => answer(model)),
  getDeviceId: (answer) => void getDevice().then(({ uniqueId }) => answer(uniqueId)),
};
