import type { ViewStyle } from 'react-native';

// Browsers have no `snapToInterval`: they snap to the start of each item.
export const snapInset = (left: number) => ({ scrollPaddingLeft: left }) as ViewStyle;
