/*
 * Shows a modal that slides or zooms in and out over a fading backdrop. One animated value runs
 * from 0 (hidden) to 1 (shown) and drives both the backdrop's opacity and the content's motion.
 * `isOnScreen` trails `isVisible` on closing, so the modal stays mounted until the closing motion
 * has finished.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { Modal } from '../../../../platform/Modal';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';

export type AnimatedModalProps = PropsWithChildren<{
  isVisible?: boolean;
  /** The phone's back key does the same. */
  onBackdropPress?: () => void;
  animationIn?: 'zoomIn' | 'slideInUp';
  animationOut?: 'zoomOut' | 'slideOutDown';
  backdropOpacity?: number;
  style?: StyleProp<ViewStyle>;
}>;

export function AnimatedModal({
  isVisible = false,
  onBackdropPress,
  animationIn = 'slideInUp',
  animationOut = 'slideOutDown',
  backdropOpacity = 0.7,
  style,
  children,
}: AnimatedModalProps) {
  const { height } = useWindowDimensions();
  const [shown] = useState(() => new Animated.Value(0));
  const [isOnScreen, setIsOnScreen] = useState(isVisible);
  // Set while rendering, so an opening modal is mounted before the effect below starts its motion.
  if (isVisible && !isOnScreen) setIsOnScreen(true);

  useEffect(() => {
    if (!isOnScreen) return;
    const move = Animated.timing(shown, {
      toValue: Number(isVisible),
      duration: 300,
      useNativeDriver: NATIVE_DRIVER,
    });
    // Stopping a motion calls back with `finished` false, so a modal reopened while it closes is
    // not taken off the screen by the interrupted closing.
    move.start(({ finished }) => finished && setIsOnScreen(isVisible));
    return () => move.stop();
  }, [isVisible, isOnScreen, shown]);

  const between = (hidden: number, visible: number) =>
    shown.interpolate({ inputRange: [0, 1], outputRange: [hidden, visible] });
  // Halfway, at 0.5, a zoom has scale 0.65 and a slide in a window 800 high is still 400 down.
  const motion = (isVisible ? animationIn === 'zoomIn' : animationOut === 'zoomOut')
    ? { opacity: shown, transform: [{ scale: between(0.3, 1) }] }
    : { transform: [{ translateY: between(height, 0) }] };

  return (
    <Modal
      visible={isOnScreen}
      isOpen={isVisible}
      transparent
      statusBarTranslucent
      onRequestClose={() => onBackdropPress?.()}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: between(0, backdropOpacity) }]}
      >
        <Pressable testID="modal_backdrop" accessible={false} style={styles.fill} onPress={onBackdropPress} />
      </Animated.View>
      <Animated.View style={[styles.content, style, motion]}>{children}</Animated.View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { backgroundColor: '#000' },
  content: { flex: 1, pointerEvents: 'box-none' },
});
