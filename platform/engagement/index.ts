import { DeviceEventEmitter, NativeModules } from 'react-native';
import type { Engagement } from './types';

// Push messages come through the engagement service's closed kit, which a phone project adds as a native module: it
// emits the event "pushEvent" and has the operation asked for here. Without it no message arrives.
const native: Pick<Engagement, 'getInitialPushURL'> | undefined = NativeModules.EngagementModule;

export const onPushEvent: Engagement['onPushEvent'] = (handler) => {
  const subscription = DeviceEventEmitter.addListener('pushEvent', handler);
  return () => subscription.remove();
};

export const getInitialPushURL: Engagement['getInitialPushURL'] = async () =>
  native ? native.getInitialPushURL() : null;
