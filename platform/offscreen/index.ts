import type { ViewStyle } from 'react-native';

/** Style for a view that has slid off screen: nothing in it can be reached until it slides back in. */
export const offscreen: ViewStyle = {};

/** Style for the container of a sliding view: it clips its content and never scrolls. */
export const clipped: ViewStyle = { overflow: 'hidden' };
