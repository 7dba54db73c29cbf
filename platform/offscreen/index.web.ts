import type { ViewStyle } from 'react-native';

// Otherwise Tab would focus the view and the browser would scroll it into sight. The delay lets it slide out first.
export const offscreen = {
  visibility: 'hidden',
  transitionProperty: 'visibility',
  transitionDelay: '300ms',
} as ViewStyle;

// A browser scrolls even an `overflow: hidden` container to bring an element into view.
export const clipped = { overflow: 'clip' } as unknown as ViewStyle;
