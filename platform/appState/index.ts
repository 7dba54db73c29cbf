import { AppState, type AppStateStatus } from 'react-native';

export type { AppStateStatus };
export const currentAppState = (): AppStateStatus => (AppState.currentState ?? 'unknown') as AppStateStatus;

/** Returns an unsubscribe function. */
export const onAppState = (handler: (state: AppStateStatus) => void) => {
  const subscription = AppState.addEventListener('change', handler);
  return () => subscription.remove();
};
