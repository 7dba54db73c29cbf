import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { KitSide } from './types';

// The service's own kit is licensed to its customers. A phone project adds it as a native module of this name, with
// the operations of `EngagementKit` and the event "pushEvent"; it emits "inboxBadgeCount" when messages arrive or are
// read. This is the one file to change for a kit of another form.
export const kit: KitSide['kit'] = NativeModules.EngagementModule ?? {};

export const onPushEvent: KitSide['onPushEvent'] = (handler) => {
  const subscription = DeviceEventEmitter.addListener('pushEvent', handler);
  return () => subscription.remove();
};
