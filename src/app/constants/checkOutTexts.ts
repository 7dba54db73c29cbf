/**
 * Holds the labels of check-out. `PLEASE_READ`, `PRIVACY_POLICY` and `DETAILS_PRIVACY_POLICY` are
 * pieces of one sentence with no spaces at their ends, so whatever joins them must put spaces
 * between.
 */
export const CHECKOUT_SUMMARY = {
  RESERVATION_DETAILS: 'Reservation Details',
  ROOM_TYPE: 'Room Type',
  ROOM_NUMBER: 'Room No.',
  CONF_NUMBER: 'Conf. No.',
  CHECK_IN: 'Check In',
  CHECK_OUT: 'Check Out',
  GUEST: 'Guests',
  NO_OF_NIGHT: 'No. of Nights',
  PLEASE_READ: 'Please read our',
  PRIVACY_POLICY: 'Privacy Policy',
  DETAILS_PRIVACY_POLICY:
    'for details regarding how we will use your information. By tapping CHECK OUT, you indicate that you have vacated your room, your room keys will be deactivated, and the final payment for your room charges and incidentals will be processed.',
} as const;

export const CHECKED_OUT = 'Checked Out';
export const NOT_YET_ASSIGNED = 'Not Yet Assigned';
