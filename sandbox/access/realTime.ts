type Listener = (channel: string, event: string, data: object) => void;

const listeners = new Set<Listener>();

/** Returns an unsubscribe function. */
export function listen(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Events are not buffered: a later subscriber misses them. */
export const publish: Listener = (channel, event, data) => {
  for (const listener of listeners) listener(channel, event, data);
};
