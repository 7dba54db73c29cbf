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
