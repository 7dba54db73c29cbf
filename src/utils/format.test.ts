/*
 * Checks the texts shown for telephone numbers, names, amounts, opening hours and promotion times,
 * including the answers for empty or unreadable input. Most cases are tables of input and expected
 * text. The promotion times also run under different default time zones, since a phone's zone must
 * not change them.
 */
import {
  capitalizeFirstLetter,
  compareEndTime,
  compareStartTime,
  convertTo12,
  currencyFormat,
  formatPhoneNumber,
  getCreditsValue,
  getDateTimeObj,
  getInitialEveryWords,
  numberWithCommas,
} from './format';
import { moment } from './moment';

// The default zone is global to moment, so a zone set in one test would otherwise reach the next.
afterEach(() => moment.tz.setDefault());

// A leading 1 is cut off, then the last ten digits are kept, which is how the 44 disappears.
it.each([
  ['1 (702) 555-0143', '(702) 555-0143', '702-555-0143'],
  ['+44 7025550143', '(702) 555-0143', '702-555-0143'],
  ['none', '', ''],
])('writes the telephone number %s', (text, normal, plus) => {
  expect([formatPhoneNumber(text), formatPhoneNumber(text, 'plus')]).toEqual([normal, plus]);
});

it('writes names with one capital a word', () => {
  // The hyphen and the double space both separate words, but the apostrophe doesn't, so the N in
  // O'neill becomes small.
  expect(capitalizeFirstLetter("ANNE-marie  O'NEILL ")).toBe("Anne Marie O'neill");
  expect(capitalizeFirstLetter(null)).toBe('');
});

// The third name spells É as a letter plus a combining accent; normalizing joins them, so the
// initial keeps its accent.
it.each([
  ['Ann Mary Lee', 'AM'],
  ["Élodie O'Neill", 'ÉO'],
  ['E\u0301lodie Durand', 'ÉD'],
  ['Łukasz Żak', 'ŁŻ'],
  ['陳 大文', '陳大'],
  ['', ''],
])('abbreviates the name "%s" to "%s"', (name, initials) => {
  expect(getInitialEveryWords(name)).toBe(initials);
});

it('writes money and points', () => {
  expect(currencyFormat(-2500.5)).toBe('-2,500.50');
  expect(currencyFormat(1234567.5, false)).toBe('1,234,568');
  expect(numberWithCommas(2500.5)).toBe('2,500.5');
  expect(numberWithCommas(null)).toBeNull();
  expect(getCreditsValue({ key: 'SLOT_POINTS', credits: '10000' })).toBe('10,000');
  expect(getCreditsValue({ key: 'FREE_PLAY', credits: '10000' })).toBe('$10,000.00');
});

// Hours up to 12 keep their two digits, and later ones lose 12: 23 becomes 11, and 24 becomes 12
// with a.m.
it.each([
  ['09:30', '09:30 a.m'],
  ['12:30', '12:30 p.m'],
  ['23:00', '11:00 p.m'],
  ['24:00', '12:00 a.m'],
  ['', ''],
])('writes the opening hour "%s" as "%s"', (time, expected) => {
  expect(convertTo12(time)).toBe(expected);
});

it('compares opening hours, with midnight as the end of the day', () => {
  expect(compareStartTime('10:00', '9:30')).toBe(true);
  expect(compareEndTime('23:59', '24:00')).toBe(true);
  // An unreadable time counts as NaN, so the comparison is false whichever side it stands on.
  expect(compareStartTime('10:00', '')).toBe(false);
  expect(compareEndTime('closed', '10:00')).toBe(false);
});

// New York is four hours behind UTC in June: 20:05 UTC is 4:05 p.m., and 02:05 UTC falls on the
// evening before. The first text has no offset and keeps its hour.
it.each([
  ['2026-06-10T20:05:00', { date: 'June 10, 2026', time: '8:05 p.m.' }],
  ['2026-06-10T20:05:00+00:00', { date: 'June 10, 2026', time: '4:05 p.m.' }],
  ['2026-06-10T02:05:00Z', { date: 'June 9, 2026', time: '10:05 p.m.' }],
  ['soon', { date: '', time: '' }],
])('shows the promotion time %s in New York on every phone', (text, expected) => {
  for (const phone of ['America/New_York', 'America/Los_Angeles']) {
    moment.tz.setDefault(phone);
    expect(getDateTimeObj(text)).toEqual(expected);
  }
});
