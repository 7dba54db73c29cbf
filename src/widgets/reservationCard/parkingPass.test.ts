/*
 * Fixes the clock and checks that each name enters the QR content as Latin-1.
 */
import { encodeQrData } from './parkingPass';

afterEach(() => jest.useRealTimers());

it.each([
  ['Doe', 'Doe'],
  ['Müller', 'Müller'],
  ['Dvořák', 'Dvorák'],
  ['李😀', '??'],
  [null, ''],
])('writes the name %s with one byte a character', (lastName, written) => {
  jest.useFakeTimers({ now: Date.parse('2024-05-03T14:25:30Z') });
  // 'ü' is one byte in `latin1` but two in UTF-8.
  const bytes = Buffer.from(`GN:123456|LN:${written}|DT:2024-05-03T142530`, 'latin1');
  expect(encodeQrData('123456', lastName)).toBe(`SVRSP|TT:B|${bytes.toString('base64')}`);
});
