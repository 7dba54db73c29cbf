/*
 * Checks the form's pure rules from tables of cases: field messages, the list of party sizes and
 * the slots of a day.
 */
import { startAtVelmora } from '../../../testing/book';
import { errorOf } from './fieldRules';
import { partySizesOf, timeSlotsOf } from './timeSlots';

it.each([
  ['firstName', ' Mary-Ann ', ''],
  ['firstName', 'Mary Ann Lee', 'Please enter a valid first name.'],
  ['firstName', 'José-María', ''],
  ['lastName', 'O’Connell', ''],
  ['lastName', "O'", 'Please enter a valid last name.'],
  ['lastName', '', 'Please enter your last name.'],
  ['email', 'mary@home', 'Please enter a valid email address.'],
  ['phoneNumber', '(702) 555', ''],
  ['phoneNumber', '7025', 'Please enter a valid phone number.'],
  ['phoneNumber', '', 'This field is required.'],
] as const)('the %s "%s" gives "%s"', (field, text, error) => {
  expect(errorOf(field, text)).toBe(error);
});

// A numeric string works like a number, and anything that is not a number falls back to 20.
it.each([
  ['8', '8 Guests'],
  [1, '1 Guest'],
  ['eight', '20 Guests'],
  [null, '20 Guests'],
])('a restaurant for %j seats up to %s', (largest, label) => {
  expect(partySizesOf(largest).at(-1)?.label).toBe(label);
});

/**
 * The repeats are deliberate. The second 19:30 follows its twin and is dropped; the third comes
 * after 20:00 and stays.
 */
const slots = ['03 0900', '04 1930', '04 1930', '04 2000', '04 1930', '05 1215'].map((text) => ({
  slotDate: `2025-03-${text.slice(0, 2)}`,
  timeFrom: text.slice(3),
}));

it.each([
  [{ label: '' }, ['9:00 am', '7:30 pm', '8:00 pm', '7:30 pm']],
  [{ label: 'Wednesday', date: '20250305' }, ['12:15 pm']],
])('on the evening of the 4th at the property, %j has the times %j', (chosen, times) => {
  startAtVelmora();
  // In UTC it is already the 5th, so a day taken from UTC instead of the property's clock would
  // fail the first case.
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2025-03-05T03:00:00Z'));
  expect(timeSlotsOf(slots, chosen).map(({ time }) => time)).toEqual(times);
});
