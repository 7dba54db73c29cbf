import { SERIF_FONT } from '../../platform/fonts';
import { Colors } from './Colors';

/** The heading with which a page begins. */
export const pageTitle = {
  fontFamily: SERIF_FONT,
  fontSize: 26,
  lineHeight: 32,
  color: Colors.BROWN,
} as const;

/** Lifts a white card off the page. */
export const cardShadow = { boxShadow: '0 4px 16px rgba(66, 40, 11, 0.16)' } as const;

/** Lies over the colour of the light tier. It runs sideways, so that header and band show no edge. */
export const pearlSheen = {
  backgroundImage:
    'linear-gradient(90deg, rgba(255, 255, 255, 0.4), rgba(255, 255, 255, 0.8), rgba(255, 255, 255, 0.4))',
} as const;
