/** "{checkInTime}" is put in by whoever shows the text. */
export const DefaultFormatGraphQLError = Object.freeze({
  CONFIRMATION_CODE_NOT_FOUND:
    'We cannot locate this Confirmation Code in our system. Please retry or try another method.',
  LAST_NAME_NOT_FOUND: 'We cannot locate this Last Name in our system. Please retry or try another method.',
  ROOM_NOT_READY:
    'We cannot assign a room for you at this time. Please contact the Front Desk or Remote Assistance.',
  NO_CHECK_IN_AHEAD_OF_TIME: 'It is too early to check-in. Check-in time is at {checkInTime}.',
  QR_CODE_NOT_FOUND: 'We cannot locate this QR Code in our system. Please retry or try another method.',
  QR_CODE_EXPIRED: 'This QR Code has expired. Please retry or try another method.',
  ID_VERIFICATION_FAILED: 'We were unable to verify your ID.',
  AGE_VERIFICATION_FAILED: 'You do not meet the minimum age to check-in.',
  NO_DOCUMENT: 'Uploaded images do not contain any document.',
  FACE_VERIFICATION_FAILED: 'The photo on your ID does not match the photo you just took.',
  NAME_VERIFICATION_FAILED: 'The name on your ID does not match the name on your reservation.',
  MULTIPLE_RESULTS_FOUND:
    'We found multiple guests with the same name. Please try another log-in method or contact Remote Assistance.',
  ACCESS_GRANT_CANCELED:
    'The reservation associated with the QR code scanned has been canceled. Please try another log-in method or contact Remote Assistance.',
} as const);

/**
 * A complete text without a placeholder, unlike `NO_CHECK_IN_AHEAD_OF_TIME` above, so it needs no
 * step that fills in a value. If any code compares against this string, a change to its wording
 * changes that comparison as well.
 */
export const openLockSuccessString = 'Succesfully unlocked a lock';
/**
 * Carries no cause: whoever uses it has to pass on the reason for the failure separately.
 */
export const openLockFailString = 'Error unlocking a lock';
