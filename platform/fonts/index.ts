import { isIOS } from '../system';

/** The system font, for places that need a family name, such as the navigation theme. */
export const SANS_FONT = isIOS() ? 'System' : 'sans-serif';
