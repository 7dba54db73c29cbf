import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { moment } from './moment';
import {
  calculateTotalNight,
  createReservationData,
  getDataReservationCategory,
  getFormattedItineraryDate,
  getFormattedItineraryTime,
} from './reservations';

const stay = (reservation_id: string, status: string, check_in_date: string, check_out_date: string) => ({
  reservation_id,
  status,
  check_in_date,
  check_out_date,
});
const reservations = {
  room_reservations: [
    stay('missed', 'RESERVED', '2026-06-09T15:00:00', '2026-06-12T11:00:00'),
    stay('today', 'RESERVED', '2026-06-10T15:00:00', '2026-06-12T11:00:00'),
    stay('without a time', 'RESERVED', '2026-06-10', '2026-06-12'),
    stay('leaving', 'INHOUSE', '2026-06-08T15:00:00', '2026-06-10T11:00:00'),
    stay('left', 'CHECKEDOUT', '2026-06-01T15:00:00', '2026-06-02T11:00:00'),
  ],
  dining_reservations: [{ reservation_id: 'dinner' }],
  entertainment_reservations: [{ reservation_id: 'show' }],
};

afterEach(() => moment.tz.setDefault());

describe('the current reservations', () => {
  const idsAt = (siteCode: string, clock: string, zone: string, checkOutCardRemove?: string) => {
    const selectedSettingsAction = { siteCode, checkOut: { checkOutCardRemove } };
    init(() => createAppStore({ common: { selectedSettingsAction } }));
    return createReservationData(reservations, moment.tz(clock, zone)).map((one) => one.reservation_id);
  };

  it.each([
    ['2026-06-10T14:59:59', ['missed', 'today', 'without a time']],
    ['2026-06-10T15:00', ['today', 'without a time']],
    ['2026-06-11T00:00', ['today']],
    ['2026-06-11T15:00', []],
  ])('lose a stay a whole day after an arrival that did not happen: %s', (clock, reserved) => {
    const ids = idsAt('SVR', clock, 'America/Los_Angeles');
    expect(ids).toEqual([...reserved, 'leaving', 'left', 'dinner', 'show']);
  });

  it('lose a stay on its departure day at the removal time of the second property', () => {
    const zone = 'America/New_York';
    expect(idsAt('MCR', '2026-06-10T16:00:00.000', zone)).toContain('leaving');
    expect(idsAt('MCR', '2026-06-10T16:00:00.001', zone)).not.toContain('leaving');
    expect(idsAt('MCR', '2026-06-10T20:59', zone, '21:00')).toContain('leaving');
  });

  it('come split in two for the list, also when there are none', () => {
    const now = moment.tz('2026-06-10T12:00', 'America/Los_Angeles');
    const split = createReservationData({ ...reservations, room_reservations: undefined }, now, true);
    expect(split).toEqual({
      room: [],
      entertaiment: [{ reservation_id: 'dinner' }, { reservation_id: 'show' }],
    });
    expect(createReservationData(null, now)).toEqual([]);
  });
});

it('counts the nights between the afternoon of arrival and the morning of departure', () => {
  expect(calculateTotalNight('2026-06-10T15:00:00', '2026-06-13T11:00:00')).toBe(3);
});

it.each([
  ['2026-05-02T00:00:00', 'Sat, May 02', '12:00 a.m.'],
  ['2026-06-01T15:05:00', 'Mon, Jun. 01', '3:05 p.m.'],
  ['2027-01-05T15:00:00-08:00', 'Tue, Jan. 05', '3:00 p.m.'],
  ['2027-01-06T03:00:00Z', 'Tue, Jan. 05', '7:00 p.m.'],
])('writes %s on its card, also on a phone far from the resort', (value, date, time) => {
  init(createAppStore);
  moment.tz.setDefault('America/New_York');
  expect([getFormattedItineraryDate(value), getFormattedItineraryTime(value)]).toEqual([date, time]);
});

describe('the way to the room', () => {
  it('is told by the built-in texts without settings', () => {
    const { textHeader, textBody } = getDataReservationCategory(' Solmere Resort', null);
    expect(textHeader).toContain('How do I get to my room?');
    expect(textBody).toMatch(/^From Solmere Main Registration:\nTo reach .+\n\n\* For security/);
  });

  it('takes single lines from the settings, but title and button only as a whole', () => {
    const checkinModal = { roomDirectionTooltipModalSM: { descLine1: 'Turn left.', title: 'This way' } };
    const directions = getDataReservationCategory('solmere resort', { checkIn: { checkinModal } });
    expect(directions).toMatchObject({ textHeader: 'This way', buttonDone: '', imageContent: '' });
    expect(directions.textBody).toMatch(/^From Solmere Main Registration:\nTurn left\.\n\n\*/);
  });

  it('is not told for any other category', () => {
    for (const category of ['solmere resort ', 'constructor', undefined])
      expect(getDataReservationCategory(category, null).textBody).toBe('');
  });
});
