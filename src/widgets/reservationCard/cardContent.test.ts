/*
 * Checks `setDataCardType` with tables of cases, each laying a few changes over one sample stay.
 * The first table covers dates, times and the room number, the second the buttons and the
 * information text under various flags and sites, and the third the heading. Every case flattens
 * the card into short strings, so that an expected value reads much like the card itself.
 */
import type { ReservationRecord } from '../../app/records/reservation';
import type { FeatureFlags } from '../../app/records/settings';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import type { ReservationStatus } from '../../utils/reservationStatus';
import { setDataCardType } from './cardContent';

/**
 * Its leading zero in `room_number` matters: the room number is expected to appear as 512. The two
 * dates fall on a Monday and a Friday, which the expected texts spell out.
 */
const stay: ReservationRecord = {
  reservation_id: '1',
  confirmation_id: '11',
  room_name: 'King',
  room_number: '0512',
  number_of_adults: '2',
  check_in_date: '2027-05-03T15:00:00',
  check_out_date: '2027-06-04T11:00:00',
};
/**
 * The patterns for the information text in the second table match these default texts, so changing
 * the defaults can break them.
 */
const texts = appSettingsDefaults[0].checkIn;

type Given = { record?: Partial<ReservationRecord>; flags?: FeatureFlags; siteCode?: string };
/**
 * `record` is laid over the sample stay, so a case blanks a field by passing an empty string.
 * Without flags, every feature is off, and the site is SVR.
 */
const contentOf = (status: ReservationStatus | null, { record, flags = {}, siteCode = 'SVR' }: Given = {}) =>
  setDataCardType({ ...stay, ...record }, status, { flags, texts, siteCode });

/**
 * What the card shows before arrival: day and time of check-in, with no room number.
 */
const ARRIVAL = 'Check In Date: Mon, May 03 | Check In Time: 3:00 p.m.';
/**
 * What it shows when both ends of the stay matter; the date on the right replaces the time.
 */
const WHOLE = 'Check In Date: Mon, May 03 | Check Out Date: Fri, Jun. 04';
const evening = '2027-05-05T19:30:00';

// Each row gives the status, the changes to the stay, the expected details and the expected room.
// A row without a room expects `RoomNumber` to be undefined. '07B' keeps its zero, unlike '0512'.
// Dining and show rows blank `room_name`, since it decides whether the captions speak of a stay or
// of a plain date and time.
it.each<[ReservationStatus | null, Given['record'], string, string?]>([
  ['UPCOMING_RESERVATION', {}, WHOLE],
  ['ONGOING_RESERVATION', {}, WHOLE, 'Room 512'],
  ['ONGOING_RESERVATION', { room_number: '07B' }, WHOLE, 'Room 07B'],
  ['ONGOING_RESERVATION', { room_number: '' }, WHOLE],
  ['CHECKIN_RESERVATION', {}, ARRIVAL],
  ['PRECHECKEDIN', {}, ARRIVAL],
  ['WAITING_ROOM_READY', {}, ARRIVAL],
  ['ROOM_READY', {}, ARRIVAL],
  ['CHECKOUT_RESERVATION', {}, 'Check Out Date: Fri, Jun. 04 | Check Out Time: 11:00 a.m.', 'Room 512'],
  ['ALREADY_CHECKOUT_RESERVATION', {}, 'Checked Out: Fri, Jun. 04'],
  ['OTHER', {}, 'Check In Time: Mon, May 03 | Check Out Date: Fri, Jun. 04', 'Room 512'],
  ['OTHER', { status: 'RESERVED' }, 'Check In Time: Mon, May 03 | Check Out Date: Fri, Jun. 04'],
  ['DINING_RESERVATION', { room_name: '', booked_date_time: evening }, 'Date: Wed, May 05 | Time: 7:30 p.m.'],
  [
    'SHOW_RESERVATION',
    { room_name: '', show_start_date_time: evening },
    'Date: Wed, May 05 | Time: 7:30 p.m.',
  ],
  [null, {}, 'Check In Time: '],
])('%s %j has its details', (status, record, ...[details, room]) => {
  const {
    titleImgLeft,
    dateLeft = '',
    titleImgRight,
    dateRight,
    timeRight,
    RoomNumber,
  } = contentOf(status, { record });
  // A date on the right is shown instead of a time, so it is taken first here too.
  const right = dateRight || timeRight;
  // With nothing on the right, its caption is dropped as well: a null status has neither value and
  // comes out as 'Check In Time: '.
  expect(`${titleImgLeft}: ${dateLeft}${right ? ` | ${titleImgRight}: ${right}` : ''}`).toBe(details);
  expect(RoomNumber).toBe(room);
});

const parking = { paidParking: true };
const preReg = { preReg: true, isCheckInEnabled: true };
/**
 * No adults on the record. At SVR checkout is still offered, while at MCR the count must be above
 * zero, so the button falls back to ROOM DETAILS.
 */
const shared = { record: { number_of_adults: '0' }, flags: { checkOut: true } };
const ready = { preCheckinRoomReady: true };

// Columns are the status, the given setting, the buttons and a pattern for the information. `/^$/`
// means that the card has no information text.
it.each<[ReservationStatus, Given, string, RegExp]>([
  ['UPCOMING_RESERVATION', { flags: parking }, 'ROOM DETAILS', /^$/],
  ['ONGOING_RESERVATION', {}, 'ROOM DETAILS', /^$/],
  ['ONGOING_RESERVATION', { flags: parking }, 'parking + ', /^$/],
  ['CHECKIN_RESERVATION', {}, 'CHECK IN', /your ID/],
  [
    'CHECKIN_ROOM_NOT_READY',
    { flags: { adaptiveCheckin: true }, record: { mobileCheckinAllowed: true } },
    'CHECK IN',
    /your ID/,
  ],
  [
    'CHECKIN_RESERVATION',
    { flags: { adaptiveCheckin: true } },
    'ROOM DETAILS',
    /^Check in at the front desk\.$/,
  ],
  [
    'CHECKIN_RESERVATION',
    { flags: { adaptiveCheckin: true, digitalKey: true } },
    'ROOM DETAILS',
    /, then manage your Digital Key here\.$/,
  ],
  ['PRECHECKEDIN', { flags: preReg, record: ready }, 'COMPLETE YOUR CHECK IN', /^Your room is ready!/],
  ['PRECHECKEDIN', { flags: preReg }, 'ROOM DETAILS', /^Thank you for pre-registering/],
  [
    'PRECHECKEDIN',
    { flags: { preReg: true }, record: ready },
    'ROOM DETAILS',
    /^Thank you for pre-registering/,
  ],
  ['PRECHECKEDIN', { flags: { isCheckInEnabled: true }, record: ready }, 'ROOM DETAILS', /^$/],
  ['WAITING_ROOM_READY', {}, 'ROOM DETAILS', /^We are preparing your room/],
  ['ROOM_READY', { flags: parking }, 'parking + YOUR ROOM IS READY', /^$/],
  ['CHECKOUT_RESERVATION', {}, 'ROOM DETAILS', /^$/],
  [
    'CHECKOUT_RESERVATION',
    { flags: { ...parking, checkOut: true }, siteCode: 'MCR' },
    'parking + CHECK OUT',
    /^$/,
  ],
  ['CHECKOUT_RESERVATION', shared, 'CHECK OUT', /^$/],
  ['CHECKOUT_RESERVATION', { ...shared, siteCode: 'MCR' }, 'ROOM DETAILS', /^$/],
  ['ALREADY_CHECKOUT_RESERVATION', {}, '', /^$/],
  ['ALREADY_CHECKOUT_RESERVATION', { flags: parking }, 'parking + ', /^$/],
])('%s %j offers "%s"', (status, given, buttons, information) => {
  const content = contentOf(status, given);
  // 'parking + ' with nothing after it means the parking button stands alone. `buttonRight` comes
  // first, as it does when the card is tapped.
  expect((content.hasParking ? 'parking + ' : '') + (content.buttonRight ?? content.textButton)).toBe(
    buttons,
  );
  // A missing text becomes an empty string, because `toMatch` needs a string.
  expect(content.informationRoomStatus ?? '').toMatch(information);
});

// A name of any kind is needed for a heading: the last row has none and gets undefined. The middle
// row expects the external number 12 rather than the confirmation id 11.
it.each<[Given, string | undefined]>([
  [{ record: { room_name: '', show_name: 'Songs' } }, 'ROOM RESERVATION - Conf. No. 11'],
  [{ record: { external_reservation_id: '12' }, siteCode: 'MCR' }, 'Confirmation Number 12'],
  [{ record: { room_name: '' } }, undefined],
])('%j is headed %s', (given, header) => {
  expect(contentOf(null, given).titleHeaderCard).toBe(header);
});
