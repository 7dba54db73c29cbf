import type { Animated } from 'react-native';
import { PHONE_WIDTH } from '../../../platform/window';
import { AppConstants } from '../../app/constants/AppConstants';

/** The height of the banner at the head of a details page. */
export const IMAGE_HEIGHT = PHONE_WIDTH * AppConstants.IMAGE_RATIO;

const follow = (scrollY: Animated.Value, inputRange: number[], outputRange: number[]) =>
  scrollY.interpolate({ inputRange, outputRange, extrapolateRight: 'clamp' });

const shift = (scrollY: Animated.Value, pulled: number, scrolled: number) =>
  follow(scrollY, [-IMAGE_HEIGHT, 0, IMAGE_HEIGHT], [pulled, 0, scrolled]);

/** The style of a banner that runs ahead of the scrolling, and grows when the page is pulled down. */
export const bannerMotion = (scrollY: Animated.Value) => ({
  transform: [
    { translateY: shift(scrollY, -200, -IMAGE_HEIGHT / 2) },
    { scale: follow(scrollY, [-IMAGE_HEIGHT, 0], [1.5, 1]) },
  ],
});

/** The style of the content that follows such a banner. */
export const contentMotion = (scrollY: Animated.Value) => ({
  transform: [{ translateY: shift(scrollY, -IMAGE_HEIGHT / 2, -IMAGE_HEIGHT / 2.7) }],
});
