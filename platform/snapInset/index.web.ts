import type { ViewStyle } from 'react-native';

// Browsers know no "snapToInterval": they rest at the start of each item.
export const snapInset = (left: number) => ({ scrollPaddingLeft: left }) as ViewStyle;
