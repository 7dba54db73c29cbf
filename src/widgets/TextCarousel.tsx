import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { NATIVE_DRIVER } from '../../platform/nativeDriver';
import { clipped } from '../../platform/offscreen';
import { PHONE_WIDTH } from '../../platform/window';
import { SharedStyles } from '../styles/SharedStyles';

const STEP_MS = 5000;

/** One line that shows its texts in turn, as long as its screen is in front. */
export function TextCarousel({ data, color }: { data: ReactNode[]; color?: string }) {
  const [index, setIndex] = useState(0);
  const [translateX] = useState(() => new Animated.Value(0));

  useFocusEffect(
    useCallback(() => {
      const timer = setInterval(() => setIndex((shown) => (shown + 1) % data.length), STEP_MS);
      return () => clearInterval(timer);
    }, [data.length]),
  );
  useEffect(() => {
    const toValue = -index * PHONE_WIDTH;
    const slide = Animated.timing(translateX, { toValue, duration: 300, useNativeDriver: NATIVE_DRIVER });
    slide.start();
    return () => slide.stop();
  }, [index, translateX]);

  return (
    <View style={styles.window}>
      <Animated.View style={[styles.strip, { transform: [{ translateX }] }]}>
        {data.map((text, position) => (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: the texts keep their places.
            key={position}
            testID={`text_carousel_item_${position}`}
            aria-hidden={position !== index}
            numberOfLines={1}
            maxFontSizeMultiplier={1.2}
            style={[SharedStyles.carouselText, color ? { color } : null]}
          >
            {text}
          </Text>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flexGrow: 1, height: 24, justifyContent: 'center', ...clipped },
  strip: { position: 'absolute', flexDirection: 'row' },
});
