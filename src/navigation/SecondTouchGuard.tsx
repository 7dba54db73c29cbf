import { createContext, type ReactNode, useContext, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The second touch of an impatient guest comes within this time. */
const SECOND_TOUCH = 350;

const HoldContext = createContext((_isHeld: boolean) => {});

/** For what opens a while after its press: `hold(true)` blocks touches until a moment after `hold(false)`. */
export const useHoldTouches = () => useContext(HoldContext);

type Props = {
  /** Whatever changes when something else comes up under the finger. */
  front: unknown;
  /** How long that takes to slide into place. */
  slidingTime?: number;
  children: ReactNode;
};

/**
 * Blocks touches until what has come to the front has stood still for a moment. Otherwise the second tap of a double
 * tap would hit whatever has appeared in that spot.
 */
export function SecondTouchGuard({ front, slidingTime = 0, children }: Props) {
  const [isHeld, hold] = useState(false);
  const scene = useMemo(() => ({ front, isHeld }), [front, isHeld]);
  const [settled, setSettled] = useState<object>();

  useEffect(() => {
    if (scene.isHeld) return;
    const timer = setTimeout(() => setSettled(scene), slidingTime + SECOND_TOUCH);
    return () => clearTimeout(timer);
  }, [scene, slidingTime]);

  return (
    <HoldContext value={hold}>
      {children}
      {/* Phones leave out a view that draws nothing, unless told not to. */}
      {settled !== scene && (
        <View testID="second_touch_guard" collapsable={false} style={StyleSheet.absoluteFill} />
      )}
    </HoldContext>
  );
}
