import { isIOS } from '../system';

/** The family of headlines: one that every phone brings along. */
export const SERIF_FONT = isIOS() ? 'Georgia' : 'serif';

/** The system's own family, for what is not drawn as plain text. */
export const SANS_FONT = isIOS() ? 'System' : 'sans-serif';
