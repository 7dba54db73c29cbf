import { DeviceEventEmitter } from 'react-native';

/** The events that native modules emit to the app, and their payloads. */
type NativeEvents = {
  inboxBadgeCount: number;
  /** A JSON string: {"welcomeMessage"}. */
  welcomeMessage: string;
  /** The guest's recommendations as a JSON string. */
  recommendation: string;
  /** Number of a ticket order. */
  reopenMyTicket: string;
};

/** Returns an unsubscribe function. */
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
