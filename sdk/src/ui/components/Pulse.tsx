/*
 * Draws circles that grow and fade in an endless loop. `Pulse` gives each `Circle` a start delay
 * of its position times `duration`, and from then on each loops by itself. The layer ignores
 * touches, so what lies under it can still be pressed.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';

type Props = {
  color: string;
  numPulses: number;
  diameter: number;
  initialDiameter: number;
  /** Milliseconds that a circle takes to grow by two units. */
  speed: number;
  /** Milliseconds from one circle's start to the next one's. */
  duration: number;
};

function Circle({
  color,
  diameter,
  initialDiameter,
  speed,
  delay,
}: Omit<Props, 'numPulses'> & { delay: number }) {
  const [progress] = useState(() => new Animated.Value(0));
  // From 20 to 100 at speed 10 takes 80 / 2 * 10 = 400 ms, which is raised to the minimum of 500.
  const growthTime = Math.max(500, ((diameter - initialDiameter) / 2) * speed);

  useEffect(() => {
    const growth = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: growthTime,
        easing: Easing.linear,
        useNativeDriver: NATIVE_DRIVER,
      }),
    );
    const timer = setTimeout(() => growth.start(), delay);
    // Unmounting during the delay must clear the timer, or the loop would start after its circle
    // is gone.
    return () => {
      clearTimeout(timer);
      growth.stop();
    };
  }, [progress, growthTime, delay]);

  // The view has its final size and is scaled down, from 0.2 for 20 of 100; at zero opacity it
  // stays unseen until its delay is over.
  return (
    <Animated.View
      style={{
        position: 'absolute',
        width: diameter,
        height: diameter,
        borderRadius: diameter / 2,
        backgroundColor: color,
        opacity: progress.interpolate({ inputRange: [0, 0.05, 1], outputRange: [0, 0.5, 0] }),
        transform: [
          {
            scale: progress.interpolate({
              inputRange: [0, 1],
              outputRange: [initialDiameter / (diameter || 1), 1],
            }),
          },
        ],
      }}
    />
  );
}

/** Circles that spread from the centre of the view that holds it. */
export function Pulse({ numPulses, ...props }: Props) {
  const circles = Array.from({ length: numPulses }, (_, position) => position);
  return (
    <View testID="pulse" style={[StyleSheet.absoluteFill, styles.centre]}>
      {circles.map((position) => (
        <Circle key={position} {...props} delay={position * props.duration} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
});
