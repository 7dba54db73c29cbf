import type { PropertySettings } from '../../../app/records/settings';
import type { BookDates } from '../../../app/reducers/book';
import { moment } from '../../../utils/moment';

/** A calendar day as "2026-12-24". These strings sort chronologically and have no time zone. */
export type Day = string;
export type DayRange = { start: Day; end: Day };

export const DAY_FORMAT = 'YYYY-MM-DD';
const LONGEST_STAY = 14;

/** Today in the phone's time zone or, given a property's settings, in that of its restaurants. */
export function todayOf(settings?: PropertySettings | null): Day {
  const now = moment();
  const offset = now.isDST() ? settings?.dining?.timeZoneDST : settings?.dining?.timeZone;
  return (offset ? now.utcOffset(offset) : now).format(DAY_FORMAT);
}

export const storedRangeOf = ({ startDate, endDate }: BookDates): DayRange | null =>
  startDate && endDate ? { start: startDate, end: endDate } : null;

/** The app may have been open for days, so a selected stay can start in the past and no longer be bookable. */
export function hasBegun(stay: BookDates, today = todayOf()) {
  const range = storedRangeOf(stay);
  return range !== null && range.start < today;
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
