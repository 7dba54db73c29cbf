import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native';
import type { LockStackEvents } from './types';

type Name = keyof LockStackEvents;
export type LockStackHandlers = { [Event in Name]?: (value: LockStackEvents[Event]) => void };

type Emitter = {
  addListener: (name: string, handler: (value: unknown) => void) => { remove: () => void };
  removeAllListeners: (name: string) => void;
};

// On iOS a native module sends nothing until it is told of a listener.
const emitter: Emitter = NativeModules.SeosAPI
  ? new NativeEventEmitter(NativeModules.SeosAPI)
  : DeviceEventEmitter;

export const onStackEvent = <Event extends Name>(
  name: Event,
  handler: (value: LockStackEvents[Event]) => void,
) => emitter.addListener(name, handler as (value: unknown) => void);

/** Whoever added them. */
export function removeStackListeners(names: readonly Name[]) {
  for (const name of names) emitter.removeAllListeners(name);
}

/** For what stands in for the native module. */
export const emitStackEvent = <Event extends Name>(name: Event, value?: LockStackEvents[Event]) =>
  DeviceEventEmitter.emit(name, value);
