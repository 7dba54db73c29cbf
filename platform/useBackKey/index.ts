import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '../hardwareBack';

/** The back key does this and nothing else, unless another screen lies over the one that asked for it. */
export function useBackKey(press: () => void, isActive = true) {
  const isFocused = useIsFocused();
  const onBackKey = useEffectEvent(() => {
    if (isFocused) press();
    return isFocused;
  });
  useEffect(() => {
    if (isActive) return onHardwareBack(() => onBackKey());
  }, [isActive]);
}
