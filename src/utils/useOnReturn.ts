import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { onAppState } from '../../platform/appState';

/** A permission question, which pauses the app on Android, takes less. */
const SHORTEST_ABSENCE = 60_000;

/** Calls back when the guest returns to the app after a while and finds this screen in front. */
export function useOnReturn(reload: () => void) {
  const onReturn = useEffectEvent(reload);
  useFocusEffect(
    useCallback(() => {
      let leftAt = Number.POSITIVE_INFINITY;
      return onAppState((state) => {
        if (state === 'background') leftAt = Date.now();
        if (state !== 'active') return;
        if (Date.now() - leftAt >= SHORTEST_ABSENCE) onReturn();
        leftAt = Number.POSITIVE_INFINITY;
      });
    }, []),
  );
}
