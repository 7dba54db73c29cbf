import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { blockHardwareBack, onHardwareBack } from '../hardwareBack';

/** The back key calls `press` instead of going back, unless another screen covers the calling one. */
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

/** For what takes all touches: while it is mounted, the back key goes to nothing beneath it either. */
export const useBlockedBackKey = () => useEffect(() => blockHardwareBack(), []);
