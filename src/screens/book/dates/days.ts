import type { PropertySettings } from '../../../app/records/settings';
import type { BookDates } from '../../../app/reducers/book';
import { moment } from '../../../utils/moment';

/** A day of the calendar as "2026-12-24". Such texts compare as their days do, in whatever zone. */
export type Day = string;
export type DayRange = { start: Day; end: Day };

export const DAY_FORMAT = 'YYYY-MM-DD';
const LONGEST_STAY = 14;

/** The phone's day, or that of the restaurants of a property. */
export function todayOf(settings?: PropertySettings | null): Day {
  const now = moment();
  const offset = now.isDST() ? settings?.dining?.timeZoneDST : settings?.dining?.timeZone;
  return (offset ? now.utcOffset(offset) : now).format(DAY_FORMAT);
}

export const storedRangeOf = ({ startDate, endDate }: BookDates): DayRange | null =>
  startDate && endDate ? { start: startDate, end: endDate } : null;

/** The app may have been open for days: a stay that would have begun by now cannot be asked for. */
export function hasBegun(stay: BookDates) {
  const range = storedRangeOf(stay);
  return range !== null && range.start < todayOf();
}

export const isTooLong = ({ start, end }: DayRange) =>
  moment.utc(end).diff(moment.utc(start), 'days') > LONGEST_STAY;

export function stayRecordOf({ start, end }: DayRange): BookDates {
  const [first, last] = [moment(start), moment(end)];
  return {
    label: `${first.format('MMM D, YYYY')} - ${last.format('MMM D, YYYY')}`.toUpperCase(),
    startDate: start,
    endDate: end,
  };
}

export function diningRecordOf(chosen: Day): BookDates {
  const day = moment(chosen);
  return {
    label: day.format('dddd, MMM DD YYYY'),
    date: day.format('YYYYMMDD'),
    startDate: chosen,
    endDate: chosen,
  };
}
