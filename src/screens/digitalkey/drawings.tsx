/*
 * Draws the key illustrations as vector scenes that share one coordinate system and one palette.
 * Each drawing passes its size to `Scene`, which scales the fixed coordinates to fit, and most
 * build on `Ground` and `Key`. `PhoneAtReader` is the one that moves: it lays a second scene over
 * the first and slides it into place after mounting.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { NATIVE_DRIVER } from '../../../platform/nativeDriver';
import { PHONE_WIDTH } from '../../../platform/window';
import { Colors } from '../../styles/Colors';

/** Each drawing is fitted into its size. */
type Size = { width: number | '100%'; height: number | '100%' };

const GREEN = Colors.POLYCHROME_1;
const WHITE = Colors.MONOCHROME_7;
const INK = Colors.MONOCHROME_2;
const SAND = '#F3ECDF';
const GOLD = '#C9A45C';
/**
 * Shared by the open strokes. `as const` keeps the literal types that the SVG props expect, where
 * plain strings would be rejected.
 */
const line = { fill: 'none', strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/**
 * All coordinates below are in a 300 by 300 space, whatever the size on screen. A size that is not
 * square keeps the proportions and centres the drawing.
 */
const Scene = ({ children, ...size }: Size & { children: ReactNode }) => (
  <Svg {...size} viewBox="0 0 300 300">
    {children}
  </Svg>
);

const Ground = () => <Circle cx={150} cy={150} r={140} fill={SAND} />;

/**
 * `x` and `y` are the middle of the key. At x 170, the ring spans 172 to 182 and the shaft runs
 * from 172 back to 158, so the outline reaches 12 units to either side.
 */
const Key = ({ x, y }: { x: number; y: number }) => (
  <G {...line} stroke={WHITE} strokeWidth={2.5}>
    <Circle cx={x + 7} cy={y} r={5} />
    <Path d={`M${x + 2} ${y}h-14v5m5-5v4`} />
  </G>
);

/** The key button on the phone's screen. */
export const TapKey = (size: Size) => (
  <Scene {...size}>
    <Ground />
    <Rect x={92} y={40} width={116} height={220} rx={18} fill={WHITE} stroke={INK} strokeWidth={4} />
    <Rect x={104} y={62} width={92} height={62} rx={6} fill={SAND} />
    <Path {...line} d="M107 142h70M107 158h48" stroke={Colors.MONOCHROME_5} strokeWidth={6} />
    <Circle cx={170} cy={218} r={44} fill={GREEN} opacity={0.12} />
    <Circle cx={170} cy={218} r={33} fill={GREEN} opacity={0.2} />
    <Circle cx={170} cy={218} r={23} fill={GREEN} />
    <Key x={170} y={218} />
  </Scene>
);

/** A phone that comes up to a door's reader. */
export function PhoneAtReader(size: Size) {
  // Runs from 0 to 1 and drives both the opacity and the position of the upper layer, so the phone
  // fades in as it approaches.
  const [progress] = useState(() => new Animated.Value(0));
  // `progress` never changes identity, so the approach plays once per mount.
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    const approach = Animated.timing(progress, {
      toValue: 1,
      duration: 1200,
      easing,
      useNativeDriver: NATIVE_DRIVER,
    });
    approach.start();
    // Stops the animation if the drawing is removed before the 1.2 seconds are over.
    return () => approach.stop();
  }, [progress]);
  // The shift is computed in points, so a percentage cannot be used. A full-width drawing is taken
  // to be as wide as the phone.
  const width = size.width === '100%' ? PHONE_WIDTH : size.width;
  // At a width of 300, the phone starts 50 points to the right and ends at 0, where the two scenes
  // line up.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [width / 6, 0] });

  return (
    <View style={size}>
      <Scene {...size}>
        <Ground />
        <Rect x={58} y={72} width={62} height={156} rx={14} fill={INK} />
        <Circle {...line} cx={89} cy={116} r={17} stroke={WHITE} strokeWidth={3} />
        <Circle cx={89} cy={116} r={5} fill="#6FD08C" />
        <Path {...line} d="M89 188H38" stroke={GOLD} strokeWidth={13} />
        <Path {...line} d="M152 104q-8 12 0 24M141 95q-14 21 0 42" stroke={GREEN} strokeWidth={4} />
      </Scene>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: progress, transform: [{ translateX }] }]}>
        <Scene {...size}>
          <Rect x={166} y={80} width={78} height={146} rx={14} fill={WHITE} stroke={INK} strokeWidth={4} />
          <Circle cx={205} cy={150} r={23} fill={GREEN} />
          <Key x={205} y={150} />
        </Scene>
      </Animated.View>
    </View>
  );
}

/** A door that stands open, in the colour of its hotel. */
export const OpenDoor = ({ isMarivel = false, ...size }: Size & { isMarivel?: boolean }) => (
  <Scene {...size}>
    <Ground />
    <Rect x={98} y={58} width={104} height={178} fill="#FFE9B0" stroke={INK} strokeWidth={4} />
    <Path d="M98 58l68 20v178l-68-20z" fill={isMarivel ? GREEN : Colors.MONOCHROME_13} />
    <Path {...line} d="M154 170l-16-4" stroke={GOLD} strokeWidth={6} />
    <Path {...line} d="M62 236h36M202 236h36" stroke={INK} strokeWidth={4} />
  </Scene>
);

/**
 * The dome is a half circle of radius 68 around x 150, so it spans 82 to 218. The base plate
 * starts 4 units below it.
 */
export const DeskBell = (size: Size) => (
  <Scene {...size}>
    <Ground />
    <Path d="M82 188a68 68 0 0 1 136 0z" fill={GOLD} />
    <Path {...line} d="M150 118v-16M134 100h32" stroke={INK} strokeWidth={7} />
    <Path {...line} d="M104 170a48 48 0 0 1 26-30" stroke={WHITE} strokeWidth={5} />
    <Rect x={66} y={192} width={168} height={18} rx={6} fill={INK} />
  </Scene>
);
