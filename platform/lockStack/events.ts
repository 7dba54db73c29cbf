import { DeviceEventEmitter, NativeEventEmitter, NativeModules } from 'react-native';
import type { LockStackEvents } from './types';

type Name = keyof LockStackEvents;
export type LockStackHandlers = { [Event in Name]?: (value: LockStackEvents[Event]) => void };

type Emitter = {
  addListener: (name: string, handler: (value: unknown) => void) => { remove: () => void };
};

// On iOS a native module sends nothing until it is told of a listener.
const emitter: Emitter = NativeModules.SeosAPI
  ? new NativeEventEmitter(NativeModules.SeosAPI)
  : DeviceEventEmitter;

// The native module counts its listeners and stops emitting at zero, so no listener may be removed twice.
const listeners = new Set<{ name: Name; remove: () => void }>();

export function onStackEvent<Event extends Name>(
  name: Event,
  handler: (value: LockStackEvents[Event]) => void,
) {
  const subscription = emitter.addListener(name, handler as (value: unknown) => void);
  const listener = {
    name,
    remove() {
      if (listeners.delete(listener)) subscription.remove();
    },
  };
  listeners.add(listener);
  return listener;
}

/** Removes all listeners of these events, whoever added them. */
export function removeStackListeners(names: readonly Name[]) {
  for (const listener of listeners) if (names.includes(listener.name)) listener.remove();
}

/** Lets a stand-in for the native module emit its events. */
export const emitStackEvent = <Event extends Name>(name: Event, value?: LockStackEvents[Event]) =>
  DeviceEventEmitter.emit(name, value);
