import type { Moment } from 'moment-timezone';
import { moment } from './moment';

/** For names: capitalizes each word and lowercases the rest. Hyphens become spaces. */
export function capitalizeFirstLetter(text: string | null | undefined): string {
  const words = (text ?? '').split(/[\s-]+/).filter(Boolean);
  return words.map((word) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase()).join(' ');
}

export function fullNameOf(guest?: { firstName?: string | null; lastName?: string | null } | null): string {
  return `${guest?.firstName ?? ''} ${guest?.lastName ?? ''}`;
}

/** The initials of the first two words. */
export function getInitialEveryWords(text: string): string {
  // Normalized, so that an accent is no character of its own.
  const words = text.normalize().match(/[\p{L}\p{M}\p{N}_]+/gu) ?? [];
  return words
    .slice(0, 2)
    .map(([initial]) => initial)
    .join('');
}

/** Strips leading zeros. A room number that is not all digits is returned unchanged. */
export function formatRoomNumber(roomNumber: string | number): string {
  return String(roomNumber).replace(/^0+(?=\d+$)/, '');
}

export function cleanPhoneNumber(text: string): string {
  return text.replace(/\D/g, '');
}

/** For display only: a number from abroad loses digits. */
export function formatPhoneNumber(text: string, mode: 'normal' | 'plus' = 'normal'): string {
  const digits = cleanPhoneNumber(text).replace(/^1/, '').slice(-10);
  if (!digits) return '';
  const [area, exchange, line] = [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)];
  return mode === 'plus' ? `${area}-${exchange}-${line}` : `(${area}) ${exchange}-${line}`;
}

/** An absent or unreadable amount counts as 0. */
export function currencyFormat(value: number | string | null | undefined, withCents = true): string {
  return withCommas((Number(value) || 0).toFixed(withCents ? 2 : 0));
}

/** Also inserts commas into a fractional part of more than three digits. */
export function numberWithCommas<Value extends number | string | null | undefined>(value: Value) {
  return value === null || value === undefined ? value : withCommas(String(value));
}

const withCommas = (text: string) => text.replace(/(\d)(?=(\d{3})+(?!\d))/g, '$1,');

export function getCreditsValue({ key, credits }: { key: string; credits: number | string }): string {
  return key === 'SLOT_POINTS' ? withCommas(String(credits)) : `$${currencyFormat(Number(credits))}`;
}

/** "3:05 p.m.", in the zone of the date. */
export function formatTime(date: Moment): string {
  return date.format(date.hour() < 12 ? 'h:mm [a.m.]' : 'h:mm [p.m.]');
}

/** Opening hours: "09:30" reads "09:30 a.m", "23:00" reads "11:00 p.m" and "24:00" reads "12:00 a.m". */
export function convertTo12(time: string | null | undefined): string {
  if (!time) return '';
  const hour = Number(time.slice(0, 2));
  const shownHour = hour > 12 ? hour - 12 : time.slice(0, 2);
  return `${shownHour}${time.slice(2)} ${hour < 12 || hour === 24 ? 'a.m' : 'p.m'}`;
}

/** Whether time b is earlier in the day than time a. */
export function compareStartTime(a: string, b: string): boolean {
  return minutesOfDay(b) < minutesOfDay(a);
}

/** Whether time b is later in the day than time a. */
export function compareEndTime(a: string, b: string): boolean {
  return minutesOfDay(b) > minutesOfDay(a);
}

/** "24:00" is the end of the day. An invalid time returns NaN, which makes every comparison false. */
function minutesOfDay(time: string): number {
  if (!/^(([01]?\d|2[0-3]):[0-5]\d|24:00)$/.test(time)) return Number.NaN;
  const [hours, minutes] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

export function convertMiutesToHour(minutes: number): { hour: number; minute: number } {
  return { hour: Math.trunc(minutes / 60), minute: Math.trunc(minutes % 60) };
}

/** Date and time of a promotion in New York. A string without an offset is local time there; the default is now. */
export function getDateTimeObj(text?: string | null): { date: string; time: string } {
  const zone = 'America/New_York';
  const date = text ? moment.tz(text, moment.ISO_8601, zone) : moment.tz(zone);
  return date.isValid()
    ? { date: date.format('MMMM D, YYYY'), time: formatTime(date) }
    : { date: '', time: '' };
}
