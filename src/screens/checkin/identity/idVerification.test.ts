import { openPreferences } from '../../../../platform/preferences';
import { PREF_KEYS } from '../../../app/preferences/PrefManager';
import {
  getStoredIdmeData,
  getStoredIdVerification,
  hasStoredIdVerification,
  storeIdVerification,
} from './idVerification';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test('before the first verification nothing is stored', () => {
  expect(getStoredIdVerification()).toEqual({ time: '', firstName: '', lastName: '' });
  expect(hasStoredIdVerification()).toBe(false);
});

test.each<[string, number, number | string | undefined, boolean]>([
  ['29 days ago', 29 * DAY, undefined, true],
  ['31 days ago', 31 * DAY, '', false],
  ['59 minutes ago, for an hour', 59 * MINUTE, '3600', true],
  ['an hour ago, for an hour', 60 * MINUTE, 3600, false],
])('verified %s', async (_name, age, seconds, isValid) => {
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  await storeIdVerification(now - age, 'Ada', 'Moss');
  expect(hasStoredIdVerification(seconds)).toBe(isValid);
});

test('a stored profile that cannot be read counts as none', () => {
  jest.spyOn(console, 'log').mockImplementation();
  openPreferences().set(PREF_KEYS.ID_ME_DATA, '{"first_name":');
  expect(getStoredIdmeData()).toEqual({});
});
