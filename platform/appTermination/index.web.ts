import type { DeviceInfo } from './types';

// Set this localStorage key to "true" to simulate a start after a termination.
const place = 'platform.terminated';

export const DeviceInfoModule: DeviceInfo = {
  getAppTerminatedStatus: (answer) => queueMicrotask(() => answer(localStorage.getItem(place) === 'true')),
  setAppTerminatedStatus: (answer) => {
    localStorage.removeItem(place);
    queueMicrotask(answer);
  },
};
