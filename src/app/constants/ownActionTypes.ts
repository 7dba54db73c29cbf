/** The guest signed out: every slice lets go of what belonged to that guest. */
export const SIGNED_OUT = 'SIGNED_OUT';
/** The guest chose the other property. */
export const PROPERTY_CHANGED = 'PROPERTY_CHANGED';
export const IS_FROM_CORAL_CARD_SCREEN = 'IS_FROM_CORAL_CARD_SCREEN';
/** The maintenance notice of the property that the guest has not chosen. */
export const OTHER_MAINTENANCE = 'OTHER_MAINTENANCE';
export const STOP_VIDEO_ACTION = 'STOP_VIDEO_ACTION';
export const IMAGE_CACHE_RESET_TIME = 'IMAGE_CACHE_RESET_TIME';
/** The bill of a stay is about to be read: a stored bill of another stay is cleared. */
export const BILL_REQUESTED = 'BILL_REQUESTED';
