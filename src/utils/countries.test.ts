import { getCountryDetails } from './countries';

it.each([
  ['name', 'austria', 'AT'],
  ['numericCode', '36', 'Australia'],
  ['numericCode', '036', 'Australia'],
  ['numericCode', '8', 'Albania'],
  ['alpha2Code', 'IE', 'Ireland'],
  ['name', 'Atlantis', ''],
] as const)('looks a country up by its %s %s', (field, value, expected) => {
  expect(getCountryDetails(field, value)).toBe(expected);
});
