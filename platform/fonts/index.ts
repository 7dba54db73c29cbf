import { isIOS } from '../system';

/** The system's own family, for what is not drawn as plain text. */
export const SANS_FONT = isIOS() ? 'System' : 'sans-serif';
