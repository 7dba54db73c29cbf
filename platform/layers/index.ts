import { useEffect, useSyncExternalStore } from 'react';

let changes = 0;
const listeners = new Set<() => void>();

function tell() {
  changes++;
  for (const listener of listeners) listener();
}

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** To be called by whatever opens over a page without being one: the guard against second touches heeds both ends. */
export function useLayer(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    tell();
    return tell;
  }, [isOpen]);
}

/** Another number whenever a layer has opened or closed. */
export const useLayerChanges = () => useSyncExternalStore(listen, () => changes);
