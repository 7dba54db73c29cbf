// The rewards tiers as a guest's profile names them.
export const CORAL_TIER = 'Coral';
export const PEARL_TIER = 'Pearl';
export const ONYX_TIER = 'Onyx';
export const FOUNDER_TIER = 'Founder';
export const PRIVATE_TIER = 'INNER_CIRCLE';
