import type { ReservationRecord } from '../app/records/reservation';
import type { PropertySettings } from '../app/records/settings';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { moment } from './moment';
import { getRoomReservationStatus } from './reservationStatus';

const zones = { SVR: 'America/Los_Angeles', MCR: 'America/New_York' };
type SiteCode = keyof typeof zones;

function atProperty(siteCode: SiteCode, clock: string, settings: PropertySettings = {}) {
  init(() => createAppStore({ common: { selectedSettingsAction: { siteCode, ...settings } } }));
  jest.useFakeTimers({ now: moment.tz(clock, zones[siteCode]).valueOf() });
}

const statusOf = (reservation: Partial<ReservationRecord>, isCheckInEnabled = true) =>
  getRoomReservationStatus({ reservation_id: '1', ...reservation }, { isCheckInEnabled });

afterEach(() => {
  jest.useRealTimers();
  moment.tz.setDefault();
});

const reserved = { status: 'RESERVED' };
const inHouse = { status: 'INHOUSE' };
const queued = { ...reserved, checkin_queued: true };
const registered = { ...reserved, preCheckinComplete: true };

// Two nights around the night in which the clocks change: 7 to 9 March forward, 31 October to 2 November back.
const stays = [
  ['2026-03-07', '2026-03-08', '2026-03-09'],
  ['2026-10-31', '2026-11-01', '2026-11-02'],
  ['2026-06-10', '2026-06-11', '2026-06-12'],
];
const phones = ['America/Los_Angeles', 'America/New_York', 'Test/Tokyo'];
moment.tz.add('Test/Tokyo|JST|-90|0|');

const wholeStay: [day: number, time: string, record: Partial<ReservationRecord>, expected: string][] = [
  [0, '00:00:00', reserved, 'UPCOMING_RESERVATION'],
  [0, '07:59:58', reserved, 'UPCOMING_RESERVATION'],
  [0, '07:59:59.500', reserved, 'CHECKIN_ROOM_NOT_READY'],
  [0, '10:59:58', reserved, 'CHECKIN_ROOM_NOT_READY'],
  [0, '11:00:00', reserved, 'CHECKIN_RESERVATION'],
  [1, '14:59:59', reserved, 'CHECKIN_RESERVATION'],
  [1, '15:00:00', reserved, 'OTHER'],
  [0, '07:59:58', queued, 'UPCOMING_RESERVATION'],
  [0, '08:00:00', queued, 'WAITING_ROOM_READY'],
  [1, '14:59:59', queued, 'WAITING_ROOM_READY'],
  [0, '07:59:58', registered, 'UPCOMING_RESERVATION'],
  [0, '08:00:00', registered, 'PRECHECKEDIN'],
  [1, '20:00:00', registered, 'PRECHECKEDIN'],
  [0, '12:00:00', { ...registered, checkin_queued: true }, 'WAITING_ROOM_READY'],
  [0, '12:00:00', { ...inHouse, checkin_queued: true }, 'ONGOING_RESERVATION'],
  [2, '04:59:58', inHouse, 'ONGOING_RESERVATION'],
  [2, '05:00:00', inHouse, 'CHECKOUT_RESERVATION'],
  [2, '05:00:00', { status: 'CHECKEDOUT', preCheckinComplete: true }, 'ALREADY_CHECKOUT_RESERVATION'],
];

describe.each(['SVR', 'MCR'] as const)('a whole stay at %s', (siteCode) => {
  it.each(wholeStay)('day %i at %s, %j: %s', (day, time, record, expected) => {
    for (const days of stays) {
      atProperty(siteCode, `${days[day]}T${time}`);
      const dates = { check_in_date: `${days[0]}T15:00:00`, check_out_date: `${days[2]}T11:00:00` };
      for (const phone of phones) {
        moment.tz.setDefault(phone);
        expect([days[0], phone, statusOf({ ...dates, ...record })]).toEqual([days[0], phone, expected]);
      }
    }
  });
});

const oneNight = { check_in_date: '2026-06-10T15:00:00', check_out_date: '2026-06-11T11:00:00' };

it('calls a stay upcoming that is weeks ahead', () => {
  atProperty('SVR', '2026-05-20T12:00:00');
  expect(statusOf({ ...oneNight, ...reserved })).toBe('UPCOMING_RESERVATION');
});

it('stops offering check-in when the departure day has reached the check-out time', () => {
  atProperty('SVR', '2026-06-11T04:59:58');
  expect(statusOf({ ...oneNight, ...reserved })).toBe('CHECKIN_RESERVATION');
  atProperty('SVR', '2026-06-11T05:00:00');
  expect(statusOf({ ...oneNight, ...reserved })).toBe('OTHER');
});

it('offers no check-in while it is switched off', () => {
  atProperty('SVR', '2026-06-10T09:00:00');
  expect(statusOf({ ...oneNight, ...reserved }, false)).toBe('UPCOMING_RESERVATION');
  atProperty('SVR', '2026-06-10T12:00:00');
  expect(statusOf({ ...oneNight, ...reserved }, false)).toBe('UPCOMING_RESERVATION');
});

it('takes the times of day from the settings, and its own where they cannot be read', () => {
  const settings = (checkinCTAtime: string) => ({ checkIn: { checkinCTAtime, roomNotReadyModal: '9:30' } });
  atProperty('MCR', '2026-06-10T09:15:00', settings('09:00'));
  expect(statusOf({ ...oneNight, ...reserved })).toBe('CHECKIN_ROOM_NOT_READY');
  atProperty('MCR', '2026-06-10T09:45:00', settings('10:00'));
  expect(statusOf({ ...oneNight, ...reserved })).toBe('UPCOMING_RESERVATION');
  atProperty('MCR', '2026-06-10T08:15:00', settings('8 o’clock'));
  expect(statusOf({ ...oneNight, ...reserved })).toBe('CHECKIN_ROOM_NOT_READY');
});

it.each<[string, Partial<ReservationRecord>, string | null]>([
  ['a show, even with the dates of a stay', { ...oneNight, show_start_date_time: 'x' }, 'SHOW_RESERVATION'],
  ['a restaurant', { status: 'ROOM_IS_READY', booked_date_time: 'x' }, 'DINING_RESERVATION'],
  ['a ready room without dates', { status: 'ROOM_IS_READY' }, 'ROOM_READY'],
  ['a stay without its departure', { ...reserved, check_in_date: '2026-06-10' }, null],
  ['a stay with an unreadable arrival', { ...oneNight, ...reserved, check_in_date: 'soon' }, null],
  [
    'dates that carry an offset',
    { ...inHouse, ...oneNight, check_out_date: '2026-06-10T19:00:00Z' },
    'CHECKOUT_RESERVATION',
  ],
])('tells %s', (_name, record, expected) => {
  atProperty('SVR', '2026-06-10T12:00:00');
  expect(statusOf(record)).toBe(expected);
});
