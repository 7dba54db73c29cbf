import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { PHONE_WIDTH } from '../../platform/window';

type Props = {
  isLoading?: boolean;
  /** The size is in points: the light band takes it over. */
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
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    offset.setValue(-width);
    // The loop goes back to the first offset before each turn.
    const loop = Animated.loop(
      Animated.timing(offset, { toValue: width, duration: 800, useNativeDriver: NATIVE_DRIVER }),
    );
    loop.start();
    return () => loop.stop();
  }, [offset, width]);

  return <Animated.View style={[styles.band, { width, height, transform: [{ translateX: offset }] }]} />;
}

const styles = StyleSheet.create({
  container: { overflow: 'hidden', borderRadius: 4, backgroundColor: '#e0e0e0' },
  band: { position: 'absolute', top: 0, left: 0, backgroundColor: 'rgba(255, 255, 255, 0.5)' },
});
