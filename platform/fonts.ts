import { isIOS } from './system';

/** The family of headlines: one that every phone brings along. */
export const SERIF_FONT = isIOS() ? 'Georgia' : 'serif';
