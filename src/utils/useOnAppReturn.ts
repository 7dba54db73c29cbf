import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { onAppState } from '../../platform/appState';
import { pause } from './pause';
import { isNetworkConnected } from './site';

/** A permission question, which pauses the app on Android, takes less. */
const SHORTEST_ABSENCE = 60_000;

/** A phone that wakes up may take some seconds to find its network. */
const CONNECTION_CHECKS = 20;
const CHECK_INTERVAL = 1000;

/** Calls back when the guest returns to the app after a while. Returns an unsubscribe function. */
export function onAppReturn(callBack: () => void) {
  let leftAt = Number.POSITIVE_INFINITY;
  return onAppState((state) => {
    if (state === 'background') leftAt = Date.now();
    if (state !== 'active') return;
    if (Date.now() - leftAt >= SHORTEST_ABSENCE) callBack();
    leftAt = Number.POSITIVE_INFINITY;
  });
}

/**
 * Calls back when the guest returns to the app after a while and finds this screen in front. Without a connection
 * nothing happens: she has asked for nothing, and may be on her way to her room.
 */
export function useOnAppReturn(reload: () => void) {
  const onReturn = useEffectEvent(reload);
  useFocusEffect(
    useCallback(() => {
      let isInFront = true;
      /** Until it is done: she may leave again to switch the Wi-Fi on. */
      let isDue = false;

      async function reloadOnceConnected() {
        for (let checks = 0; checks < CONNECTION_CHECKS && isInFront && isDue; checks++) {
          const isConnected = (await isNetworkConnected().catch(() => false)) !== false;
          if (isConnected && isDue) {
            isDue = false;
            onReturn();
          } else await pause(CHECK_INTERVAL);
        }
      }

      const ends = [
        onAppReturn(() => {
          isDue = true;
        }),
        onAppState((state) => {
          isInFront = state === 'active';
          if (isInFront) reloadOnceConnected();
        }),
      ];
      return () => {
        isInFront = false;
        for (const end of ends) end();
      };
    }, []),
  );
}
