import type { ViewStyle } from 'react-native';

/** For what has slid out of the window: nothing in there can be reached until it slides in again. */
export const offscreen: ViewStyle = {};
