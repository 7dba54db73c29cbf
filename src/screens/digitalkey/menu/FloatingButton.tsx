/*
 * Renders a pill of two buttons, one for the key and one for the list of keys. The scroll state in
 * the store drives two animated values, the width of the key part and the scale of its label,
 * which run in parallel. `hasKey` changes the text, the colour and the unfolded width, while the
 * presses are left to the parent.
 */
import { useEffect, useState } from 'react';
import { Animated, Image, Pressable, StyleSheet, View } from 'react-native';
import { NATIVE_DRIVER } from '../../../../platform/nativeDriver';
import { useAppSelector } from '../../../app/store/hooks';
import { images } from '../../../assets/images';
import { Colors } from '../../../styles/Colors';
import { SharedStyles } from '../../../styles/SharedStyles';

const WIDTH = 240;
/**
 * Comes to 72 points, the width of the arrow part and of the folded key part alike.
 */
const NARROW = 0.3 * WIDTH;
const FOLD_TIME = 200;

type Props = { hasKey: boolean; onPressKey: () => void; onPressArrow: () => void };

/** The pill at the lower right. It folds its label away while Home is scrolled. */
export function FloatingButton({ hasKey, onPressKey, onPressArrow }: Props) {
  const isScrolled = useAppSelector((state) => state.home.statusScroll === 'mini');
  // Both values start from the current scroll state, so a pill mounted while Home is scrolled
  // appears folded without an animation. They run in opposite directions: folded is 1 for the
  // width and 0 for the scale.
  const [floatingButtonWidthFirst] = useState(() => new Animated.Value(Number(isScrolled)));
  const [scaleValue] = useState(() => new Animated.Value(Number(!isScrolled)));

  // The width stays off the native driver, which cannot animate layout properties. The scale is a
  // transform and can use it, and this is why the two need separate values.
  useEffect(() => {
    const folding = Animated.parallel([
      Animated.timing(floatingButtonWidthFirst, {
        toValue: Number(isScrolled),
        duration: FOLD_TIME,
        useNativeDriver: false,
      }),
      Animated.timing(scaleValue, {
        toValue: Number(!isScrolled),
        duration: FOLD_TIME,
        useNativeDriver: NATIVE_DRIVER,
      }),
    ]);
    folding.start();
    // A change of scroll direction in the middle of folding stops both animations, and the new
    // pair continues from the values reached.
    return () => folding.stop();
  }, [isScrolled, floatingButtonWidthFirst, scaleValue]);

  // Also serves as the accessibility label, so the button keeps its name when the visible text is
  // gone. That text is removed as soon as scrolling starts, and on return it is mounted again and
  // grows with `scaleValue`.
  const label = hasKey ? 'Use Digital Key' : 'Digital Key';
  const colour = { backgroundColor: hasKey ? Colors.POLYCHROME_1 : Colors.MONOCHROME_3 };
  // With a key, the part shrinks from 192 to 72 points, and without one from 168, since the
  // shorter label needs less room. Halfway through, the widths are 132 and 120.
  const width = floatingButtonWidthFirst.interpolate({
    inputRange: [0, 1],
    outputRange: [(hasKey ? 0.8 : 0.7) * WIDTH, NARROW],
  });

  return (
    <View testID="floating_menu_button_floating_container" style={SharedStyles.containerFloatingButton}>
      <View style={SharedStyles.containerFloatingButtonAnimated}>
        <Animated.View style={{ width }}>
          <Pressable
            testID="floating_menu_button_floating_btn"
            accessibilityRole="button"
            accessibilityLabel={label}
            style={[SharedStyles.buttonKeyFloating, colour]}
            onPress={onPressKey}
          >
            <View style={SharedStyles.containerKeyButtonFloating}>
              <Image source={images.key} style={SharedStyles.imageKeyFloating} />
              {!isScrolled && (
                <Animated.Text
                  testID="floating_menu_button_floating_digital_key"
                  numberOfLines={1}
                  adjustsFontSizeToFit
                  style={[SharedStyles.titleButtonFloating, { transform: [{ scale: scaleValue }] }]}
                >
                  {label}
                </Animated.Text>
              )}
            </View>
          </Pressable>
        </Animated.View>
        <Pressable
          testID="floating_menu_button_floating_show_hide_digital_key_btn"
          accessibilityRole="button"
          accessibilityLabel="Show all keys"
          style={[SharedStyles.buttonArrowFloating, styles.arrowPart, colour]}
          onPress={onPressArrow}
        >
          <View style={SharedStyles.deviderButtonFloating} />
          <Image
            source={images.arrow_left_white}
            style={[SharedStyles.imageArrowFloating, styles.upwards]}
            resizeMode="contain"
          />
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The arrow part keeps its width in both states, so only the key part folds.
 */
const styles = StyleSheet.create({
  arrowPart: { width: NARROW },
  upwards: { transform: [{ rotate: '90deg' }] },
});
