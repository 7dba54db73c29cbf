import { Dimensions, PixelRatio } from 'react-native';

const window = Dimensions.get('window');
const screen = Dimensions.get('screen');

/**
 * Sizes of the device at the start of the app: the layout is made for one phone held upright. The window can change
 * nevertheless, so what holds buttons uses percentages or `useWindowDimensions`.
 */
export const PHONE_WIDTH = window.width;
export const PHONE_HEIGHT = window.height;
export const SCREEN_WIDTH = screen.width;
export const SCREEN_HEIGHT = screen.height;

/** The window's width in device pixels. */
export const pixelWidth = () => Math.round(Dimensions.get('window').width * PixelRatio.get());
