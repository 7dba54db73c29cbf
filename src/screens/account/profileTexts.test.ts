/*
 * Checks the one-line address: missing parts leave no stray commas, the second address line is
 * omitted, and an unknown country adds nothing.
 */
import { getFullAddress } from './profileTexts';

it.each([
  [[{ address1: '1 Road', city: 'Graz', countryCode: '40' }], '1 Road, Graz, Austria'],
  [
    [{ address1: '1 Road', address2: 'B', stateProvince: 'NV', postalCode: '89', countryCode: '840' }],
    '1 Road, NV, United States - 89',
  ],
  [[{ city: 'Graz', countryCode: '999' }], 'Graz'],
  [[], ''],
])('writes %j in one line', (addresses, line) => {
  expect(getFullAddress(addresses)).toBe(line);
});
