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

// The native module counts its listeners and falls silent at none, so no listener may be taken off twice.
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

/** Whoever added them. */
export function removeStackListeners(names: readonly Name[]) {
  for (const listener of listeners) if (names.includes(listener.name)) listener.remove();
}

/** For what stands in for the native module. */
export const emitStackEvent = <Event extends Name>(name: Event, value?: LockStackEvents[Event]) =>
  DeviceEventEmitter.emit(name, value);
