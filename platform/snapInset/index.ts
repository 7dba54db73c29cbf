import type { ViewStyle } from 'react-native';

/** Style for a paged list whose items snap this far from its edge. Phones do that with `snapToInterval`. */
export const snapInset = (_left: number): ViewStyle => ({});
