import { DeviceEventEmitter } from 'react-native';

/** What the phone's own side tells the app, and in which form. Its native modules emit these events by name. */
type NativeEvents = {
  inboxBadgeCount: number;
  /** JSON text {"welcomeMessage"}. */
  welcomeMessage: string;
  /** JSON text of the guest's recommendations. */
  recommendation: string;
  /** Number of a ticket order. */
  reopenMyTicket: string;
};

/** Gives back the end of the subscription. */
export function onNativeEvent<Name extends keyof NativeEvents>(
  name: Name,
  handler: (value: NativeEvents[Name]) => void,
) {
  const subscription = DeviceEventEmitter.addListener(name, handler);
  return () => subscription.remove();
}

/** For the simulations that stand in for a native module. */
export const emitNativeEvent = <Name extends keyof NativeEvents>(name: Name, value: NativeEvents[Name]) =>
  DeviceEventEmitter.emit(name, value);
