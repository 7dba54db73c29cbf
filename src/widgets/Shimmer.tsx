import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { PHONE_WIDTH } from '../../platform/window';

type Props = {
  isLoading?: boolean;
  /** Width and height must be numbers: the sliding band uses them too. */
  containerStyle?: ViewStyle & { width?: number; height?: number };
  children?: ReactNode;
};

/** A grey box with a light band sliding across it, until the content is there. */
export const Shimmer = ({ isLoading = false, containerStyle, children }: Props) =>
  isLoading ? (
    <View style={[styles.container, containerStyle]}>
      <Band width={containerStyle?.width ?? PHONE_WIDTH} height={containerStyle?.height ?? 20} />
    </View>
  ) : (
    children
  );

function Band({ width, height }: { width: number; height: number }) {
  // A loop resets to the animated value's initial value, so animate from 0 to 1 and interpolate the offset.
  const [way] = useState(() => new Animated.Value(0));
  const translateX = way.interpolate({ inputRange: [0, 1], outputRange: [-width, width] });

  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(way, { toValue: 1, duration: 800, useNativeDriver: NATIVE_DRIVER }),
    );
    loop.start();
    return () => loop.stop();
  }, [way]);

  return <Animated.View style={[styles.band, { width, height, transform: [{ translateX }] }]} />;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden', borderRadius: 4, backgroundColor: '#e0e0e0' },
  band: { position: 'absolute', top: 0, left: 0, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
