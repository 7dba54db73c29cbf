type Listener = (channel: string, event: string, data: object) => void;

const listeners = new Set<Listener>();

/** Gives back the end of the listening. */
export function listen(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Nothing is kept: who subscribes afterwards has missed it. */
export const publish: Listener = (channel, event, data) => {
  for (const listener of listeners) listener(channel, event, data);
};
