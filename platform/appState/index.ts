import { AppState, type AppStateStatus } from 'react-native';

export type { AppStateStatus };
export const currentAppState = (): AppStateStatus => (AppState.currentState ?? 'unknown') as AppStateStatus;

/** Returns an unsubscribe function. */
export const onAppState = (handler: (state: AppStateStatus) => void) => {
  const subscription = AppState.addEventListener('change', handler);
  return () => subscription.remove();
};

/** Calls back at once, or when the guest is back if the app is in the background. Returns a function to call it off. */
export function onceInFront(callBack: () => void) {
  if (currentAppState() !== 'background') {
    callBack();
    return () => {};
  }
  const stop = onAppState((state) => {
    if (state !== 'active') return;
    stop();
    callBack();
  });
  return stop;
}
