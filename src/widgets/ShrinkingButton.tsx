import { type ReactNode, useState } from 'react';
import { Animated, Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';

type Props = {
  testID: string;
  /** Without it the area can't be pressed. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  timing?: Pick<Animated.TimingAnimationConfig, 'duration' | 'easing'>;
  children: ReactNode;
};

/** A large pressable area that shrinks slightly while pressed. */
export function ShrinkingButton({ testID, onPress, style, timing, children }: Props) {
  const [pressure] = useState(() => new Animated.Value(0));
  const press = (toValue: number) =>
    Animated.timing(pressure, { toValue, duration: 200, ...timing, useNativeDriver: NATIVE_DRIVER }).start();
  const scale = pressure.interpolate({ inputRange: [0, 1], outputRange: [1, 0.95] });

  return (
    <Pressable
      testID={testID}
      // A screen reader has to reach the buttons inside.
      accessible={false}
      accessibilityRole="link"
      disabled={!onPress}
      onPress={onPress}
      onPressIn={() => press(1)}
      onPressOut={() => press(0)}
    >
      <Animated.View style={[style, { transform: [{ scale }] }]}>{children}</Animated.View>
    </Pressable>
  );
}
