export const SHAREWITH = {
  urlNotValid: {
    title: 'The link has expired',
    body: 'Please contact the primary guest to resend the link.',
    button: 'OKAY',
  },
  digitalKeyUnavailable: {
    title: 'We are unable to proceed with the Digital Key request',
    body: 'Only one Digital Key can be shared at a time. Please reach out to the front desk for assistance. We apologize for any inconvenience.',
    button: 'DONE',
  },
  restrictDigitalKey: {
    title: 'Digital Key Unavailable',
    body: 'Please visit Front Desk so we may process your Digital Key request. We apologize for any inconvenience.',
    button: 'DONE',
  },
  verifyIdFailSharewith: {
    title: 'We are unable to verify your identity',
    body: 'Please contact the Front Desk so we may process your request.',
    button: 'DONE',
  },
  shareWithFeatureDisabled: {
    title: 'Digital Key Not Enabled',
    body: 'Your Digital Key is not enabled. Please enable the Digital Key feature so we may process your Digital Key request.',
    button: 'OKAY',
  },
  unableCancelDigitalKey: {
    title: 'We are unable to cancel your Share Digital Key request',
    body: 'Your guest has already accepted your Share Digital Key request. We apologize for any inconvenience.',
    button: 'DONE',
  },
  shareWithPastCheckIn: {
    title: 'We are unable to proceed with the Digital Key request',
    body: 'The link is only available on the day of check in. Please contact the Front Desk so we may process your Digital Key request. We apologize for any inconvenience.',
    button: 'DONE',
  },
  reservationNotEligibleForShareWith: {
    title: 'We are unable to proceed with the Digital Key request',
    body: 'Please contact the Front Desk so we may process your Digital Key request. We apologize for any inconvenience.',
    button: 'DONE',
  },
  STATUS_PATCH_RESERVATION: {
    STATUS_1: 'Please wait while we add you to the reservation.',
    STATUS_2: 'Thank you for your patience. Please continue to wait as we add you to the reservation.',
  },
} as const;
