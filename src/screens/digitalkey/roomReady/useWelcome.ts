import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';

const LOGO_RISES = 5000;
const DOOR_FADES = 6000;
const ROOM_APPEARS = 7000;

/** The welcome animation: first the logo, then a door, then the room. `isOver` shows the room at once. */
export function useWelcome(isOver: boolean) {
  const [values] = useState(() => ({
    logo: new Animated.Value(Number(isOver)),
    door: new Animated.Value(0),
    content: new Animated.Value(Number(isOver)),
  }));
  const [isDoorHidden, setIsDoorHidden] = useState(isOver);

  useEffect(() => {
    if (isOver) return;
    const { logo, door, content } = values;
    const run = (value: Animated.Value, toValue: number, duration = 1000) =>
      Animated.timing(value, {
        toValue,
        duration,
        easing: Easing.ease,
        useNativeDriver: NATIVE_DRIVER,
      }).start();
    const timers = [
      setTimeout(() => {
        run(logo, 1);
        run(door, 1);
      }, LOGO_RISES),
      setTimeout(() => run(door, 0), DOOR_FADES),
      setTimeout(() => {
        setIsDoorHidden(true);
        run(content, 1, 2000);
      }, ROOM_APPEARS),
    ];
    return () => {
      for (const timer of timers) clearTimeout(timer);
      for (const value of [logo, door, content]) value.stopAnimation();
    };
  }, [values, isOver]);

  const logoMotion = {
    transform: [
      { translateY: values.logo.interpolate({ inputRange: [0, 1], outputRange: [240, 0] }) },
      { scale: values.logo.interpolate({ inputRange: [0, 1], outputRange: [2.3, 1] }) },
    ],
  };
  return {
    isDoorHidden,
    logoMotion,
    doorFade: { opacity: values.door },
    contentFade: { opacity: values.content },
  };
}
