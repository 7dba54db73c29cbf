import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigationRef } from '../utils/navigation';
import { isDrawerOpen } from './mainStackState';

/** The second touch of an impatient guest comes within this time. */
const SECOND_TOUCH = 350;

/**
 * Takes the touches for a moment after a screen or the menu has opened or closed: a second one on the same button
 * would hit what has come up there.
 */
export function SecondTouchGuard() {
  const [isOn, setOn] = useState(false);

  useEffect(() => {
    let layers = 0;
    let timer: ReturnType<typeof setTimeout>;
    const end = navigationRef.addListener('state', ({ data: { state } }) => {
      const before = layers;
      layers = state ? state.routes.length + Number(isDrawerOpen(state)) : 0;
      if (layers === before) return;
      setOn(true);
      clearTimeout(timer);
      timer = setTimeout(() => setOn(false), SECOND_TOUCH);
    });
    return () => {
      end();
      clearTimeout(timer);
    };
  }, []);

  return isOn && <View style={StyleSheet.absoluteFill} />;
}
