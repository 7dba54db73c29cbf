import type { ViewStyle } from 'react-native';

/** For what has slid out of the window: nothing in there can be reached until it slides in again. */
export const offscreen: ViewStyle = {};

/** For the frame of what slides: it stays where it is, whatever lies beyond its edges. */
export const clipped: ViewStyle = { overflow: 'hidden' };
