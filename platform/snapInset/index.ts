import type { ViewStyle } from 'react-native';

/** For a paged list whose items are to rest this far from its edge. Phones get there by `snapToInterval`. */
export const snapInset = (_left: number): ViewStyle => ({});
