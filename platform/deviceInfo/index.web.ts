import type { DeviceInfo } from './types';

// Set it to "true" to play a run that follows a termination.
const place = 'platform.terminated';

export const DeviceInfoModule: DeviceInfo = {
  getAppTerminatedStatus: (answer) => queueMicrotask(() => answer(localStorage.getItem(place) === 'true')),
  setAppTerminatedStatus: (answer) => {
    localStorage.removeItem(place);
    queueMicrotask(answer);
  },
};
