import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { KitSide } from './types';

// The service's SDK is licensed to its customers only. The native projects add it as a native module of this name, with
// the operations of `EngagementKit` and the event "pushEvent"; it emits "inboxBadgeCount" when messages arrive or are
// read. This is the only file to change for an SDK with a different interface.
export const kit: KitSide['kit'] = NativeModules.EngagementModule ?? {};

export const onPushEvent: KitSide['onPushEvent'] = (handler) => {
  const subscription = DeviceEventEmitter.addListener('pushEvent', handler);
  return () => subscription.remove();
};
