/*
 * Moves a bar between full width (1) and nothing (0), and tells when it is busy. `isAnimating`
 * covers the shrinking, any hold and the way back.
 */
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { NATIVE_DRIVER } from '../../../../../../platform/nativeDriver';

const RETURN_TIME = 300;

/** Animates the bar. It shrinks by a scale transform, which the native driver can run off the JS thread. */
export function useCountDownAnimation({ duration = 10_000, isHeld = false }) {
  const [share] = useState(() => new Animated.Value(1));
  const [isAnimating, setIsAnimating] = useState(false);
  const returning = useRef<ReturnType<typeof setTimeout>>(undefined);
  const animatedStyles = useMemo(
    () => ({ transformOrigin: 'left', transform: [{ scaleX: share }] }),
    [share],
  );

  useEffect(() => () => clearTimeout(returning.current), []);

  const move = (toValue: number, time: number) =>
    Animated.timing(share, { toValue, duration: time, useNativeDriver: NATIVE_DRIVER }).start();

  // While held, the bar does not begin to shrink; when the hold ends it gets the whole `duration`.
  const isShrinking = isAnimating && !isHeld;
  const shrink = useEffectEvent(() => move(0, duration));
  useEffect(() => {
    if (isShrinking) shrink();
  }, [isShrinking]);

  return {
    animatedStyles,
    isAnimating,
    startAnimation: () => setIsAnimating(true),
    // The new timing on `share` takes over from the shrinking one. `isAnimating` turns false and
    // `onFull` runs after 300 ms, unless the component unmounts first.
    stopAnimation: (onFull: () => void) => {
      move(1, RETURN_TIME);
      returning.current = setTimeout(() => {
        setIsAnimating(false);
        onFull();
      }, RETURN_TIME);
    },
  };
}
