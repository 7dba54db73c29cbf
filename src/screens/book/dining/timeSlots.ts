import type { DiningAvailability } from '../../../app/records/book';
import type { BookDates } from '../../../app/reducers/book';
import { moment } from '../../../utils/moment';
import { atResortTime, getCurrentTime } from '../../../utils/site';
import { isValidNumber } from '../../../utils/validation';
import { DAY_FORMAT, diningRecordOf } from '../dates/days';

/** `key` is the time as "HHmm". */
export type DiningTimeSlot = { key: string; time: string; holdRequired?: boolean; date: string };

/** Days and times are those of the restaurant's wall clock, whatever the phone's zone. */
export const wallClock = (text: string, format?: string) => moment.parseZone(text, format);

export const dayOf = (date: string) => wallClock(date).format('YYYYMMDD');

export const withPeriods = (time: string) => time.replace(/[a-z]/g, '$&.');

/** The slots of the chosen day, by default today. Today's list also includes slots with an earlier date. */
export function timeSlotsOf(availabilities: DiningAvailability[], chosen: BookDates): DiningTimeSlot[] {
  const [today] = getCurrentTime();
  const day = (chosen.label && chosen.date) || today;
  return availabilities
    .filter(({ slotDate, timeFrom }, index) => {
      const isOnDay = day === today ? dayOf(slotDate) <= today : dayOf(slotDate) === day;
      return isOnDay && timeFrom !== availabilities[index - 1]?.timeFrom;
    })
    .map(({ slotDate, timeFrom, holdRequired }) => ({
      key: timeFrom,
      time: wallClock(timeFrom, 'HHmm').format('h:mm a'),
      holdRequired,
      date: slotDate,
    }));
}

export function partySizesOf(largest: number | string | null | undefined) {
  const length = isValidNumber(String(largest)) ? Number(largest) : 20;
  return Array.from({ length }, (_, index) => ({
    value: index + 1,
    label: `${index + 1} ${index === 0 ? 'Guest' : 'Guests'}`,
  }));
}

/** The day of a reservation, as the date screen would have stored it. */
export const diningDayOf = (bookedDateTime: string) =>
  diningRecordOf(atResortTime(bookedDateTime).format(DAY_FORMAT));
