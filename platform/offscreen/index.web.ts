import type { ViewStyle } from 'react-native';

// The tab key would lead there, and the browser would then drag it into view. It goes once it has slid out.
export const offscreen = {
  visibility: 'hidden',
  transitionProperty: 'visibility',
  transitionDelay: '300ms',
} as ViewStyle;

// A browser scrolls even a frame whose overflow is "hidden", to bring something into view.
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
