/*
 * Checks that the repeated afternoon falls on the arrivals' date in both time zones, whatever the
 * moment and zone of the start. The machine's time is mocked before `repeatAfternoon` runs,
 * because the clock remembers when it was set.
 */
import { repeatAfternoon } from './afternoon.ts';
import { now } from './clock.ts';
import { resort } from './resort.ts';

const HOUR = 3_600_000;

/**
 * The Swedish locale writes dates as `2026-06-10 12:00:00`, which is easy to compare.
 */
const clockIn = (timeZone: string) => new Date(now()).toLocaleString('sv-SE', { timeZone });
const clocks = () => [clockIn('America/Los_Angeles'), clockIn('America/New_York')];
const arrivals = () =>
  ['500002', '600001'].map((id) => resort.findStay(id)?.record.check_in_date.slice(0, 10));

// The expected day is the one in Los Angeles: 01:30 in New York on January 15 is still 22:30 on
// January 14 there.
it.each([
  ['morning in Berlin', '2026-06-10T10:00+02:00', '2026-06-10'],
  ['midnight between the properties', '2026-01-15T01:30-05:00', '2026-01-14'],
  ['the night before summer time', '2026-03-08T01:00-08:00', '2026-03-08'],
  ['the night before winter time', '2026-11-01T00:30-07:00', '2026-11-01'],
  ['noon in Auckland', '2027-01-01T12:00+13:00', '2026-12-31'],
])('stays on the afternoon of the arrivals when started at %s', (_name, time, day) => {
  const start = Date.parse(time);
  const machine = jest.spyOn(Date, 'now').mockReturnValue(start);
  repeatAfternoon();
  expect(arrivals()).toEqual([day, day]);
  expect(clocks()).toEqual([`${day} 12:00:00`, `${day} 15:00:00`]);

  machine.mockReturnValue(start + 2.5 * HOUR);
  expect(clocks()).toEqual([`${day} 14:30:00`, `${day} 17:30:00`]);
  // Sixteen hours are five rounds of three and one hour more, so the clock shows 13:00.
  machine.mockReturnValue(start + 16 * HOUR);
  expect(clocks()).toEqual([`${day} 13:00:00`, `${day} 16:00:00`]);
});
