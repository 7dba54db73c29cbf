/*
 * Draws a gauge from three layers: a grey upper half disc, a coloured half disc that turns over
 * it, and a smaller half disc on top that leaves just the ring visible and holds the children. A
 * change of percentage starts a one-second animation towards the new share.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';

type Props = {
  /** The filled share, 0 to 100. What is no number counts as 0. */
  percentage: number;
  circleRadius?: number;
  progressWidth?: number;
  progressColor?: string;
  /** Empties the ring at once. */
  resetAnimationRange?: boolean;
  exteriorCircleStyle?: StyleProp<ViewStyle>;
  interiorCircleStyle?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

const EMPTY_RING = '#E0E1E2';

const upperHalf = (radius: number, backgroundColor: string) => ({
  width: 2 * radius,
  height: radius,
  borderTopLeftRadius: radius,
  borderTopRightRadius: radius,
  backgroundColor,
});

/** Half a ring that fills from the left, by rotating the lower half of a disc up into view. */
export function SemiCircleProgress({
  percentage,
  circleRadius: radius = 110,
  progressWidth = 10,
  progressColor = 'green',
  resetAnimationRange = false,
  exteriorCircleStyle,
  interiorCircleStyle,
  testID,
  children,
}: Props) {
  // NaN turns into 0 before the clamping, which it would otherwise survive. 120 ends at 100.
  const share = Math.min(Math.max(percentage || 0, 0), 100);
  const [shown] = useState(() => new Animated.Value(0));
  // A share of 25 turns the disc by 45 degrees. With the reset both ends are 0deg, so the ring is
  // empty whatever value the animation has reached.
  const rotate = shown.interpolate({
    inputRange: [0, 100],
    outputRange: ['0deg', resetAnimationRange ? '0deg' : '180deg'],
  });

  // The animated value outlives renders, so a new share continues from where the stopped run
  // stood.
  useEffect(() => {
    const filling = Animated.timing(shown, {
      toValue: share,
      duration: 1000,
      useNativeDriver: NATIVE_DRIVER,
    });
    filling.start();
    return () => filling.stop();
  }, [shown, share]);

  const lowerHalf = {
    top: radius,
    width: 2 * radius,
    height: radius,
    borderBottomLeftRadius: radius,
    borderBottomRightRadius: radius,
    backgroundColor: progressColor,
  };
  return (
    <View
      testID={testID}
      aria-valuenow={Math.round(share)}
      style={[SharedStyles.exteriorCircle, upperHalf(radius, EMPTY_RING), exteriorCircleStyle]}
    >
      <Animated.View
        style={[
          SharedStyles.rotatingCircleWrap,
          { top: 0, width: 2 * radius, height: 2 * radius, transform: [{ rotate }] },
        ]}
      >
        <View style={[SharedStyles.rotatingCircle, lowerHalf]} />
      </Animated.View>
      <View
        style={[
          SharedStyles.interiorCircle,
          upperHalf(radius - progressWidth, Colors.MONOCHROME_7),
          { top: progressWidth },
          interiorCircleStyle,
        ]}
      >
        {children}
      </View>
    </View>
  );
}
