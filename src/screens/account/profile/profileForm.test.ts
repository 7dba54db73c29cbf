/*
 * Exercises the form's pure functions: loading, changing the country, merging looked-up address
 * details, deciding on a suggestion and checking the age. They return new forms instead of
 * changing the one given, which lets the cases share `loaded`.
 */
import { janesProfile } from '../../../testing/account';
import {
  applyDetails,
  changeText,
  formOf,
  hasErrors,
  needsChoice,
  type ProfileForm,
  pickBirthDate,
  pickCountry,
  validateUserInput,
} from './profileForm';

const loaded = formOf(janesProfile);
const part = (type: string, short_name: string, long_name = short_name) => ({
  types: [type],
  short_name,
  long_name,
});
const mexico = { name: 'Mexico', alpha2Code: 'MX' };

// The missing state becomes "NA" because the field is hidden for Albania, and validation counts
// only an empty string as missing.
it('loads a foreign address without a state so that it can be sent', () => {
  const form = formOf({
    ...janesProfile,
    addresses: [{ address1: 'A', city: 'B', postalCode: '1', countryCode: '8' }],
  });
  expect(form).toMatchObject({ country: 'Albania', alpha2Code: 'AL', state: 'NA' });
  expect(hasErrors(validateUserInput(form))).toBe(false);
});

it('asks for a state in the United States alone', () => {
  // Leaving the United States puts "NA" in the state and clears its error; coming back empties it
  // and flags it again.
  const abroad = pickCountry(loaded, mexico);
  expect([abroad.state, hasErrors(abroad)]).toEqual(['NA', false]);
  const home = pickCountry(abroad, { name: 'United States', alpha2Code: 'US' });
  expect([home.state, hasErrors(home)]).toEqual(['', true]);
});

const canada = [part('country', 'CA', 'Canada'), part('postal_code', 'K1A')];

// `loaded` serves as the form at the time of the lookup. In the Mexico row the country differs
// from it and is kept, yet the untouched zip is still filled. In the last row "postal_code" is
// only the second type, so no zip is found.
it.each<[string, ProfileForm, typeof canada | null, Partial<ProfileForm>]>([
  ['fill zip and country', loaded, canada, { zip: 'K1A', alpha2Code: 'CA', state: 'NA' }],
  [
    'fill a city that the suggestion has not told',
    { ...loaded, city: '' },
    [...canada, part('locality', 'Ottawa')],
    { city: 'Ottawa' },
  ],
  ['leave a city typed since', loaded, [...canada, part('locality', 'Ottawa')], { city: loaded.city }],
  ['leave a zip typed since', changeText(loaded, 'zip', '7'), canada, { zip: '7', alpha2Code: 'CA' }],
  ['leave a country chosen since', pickCountry(loaded, mexico), canada, { zip: 'K1A', country: 'Mexico' }],
  ['empty the zip when they cannot be read', loaded, null, { zip: '', state: 'NV' }],
  ['count by their first type', loaded, [{ ...part('', '1'), types: ['route', 'postal_code'] }], { zip: '' }],
])("an address's details %s", (_name, form, parts, expected) => {
  expect(applyDetails(form, loaded, parts)).toMatchObject(expected);
});

const address = { addrLine1: 'A', city: 'B', stateProvince: 'C', postalCode: 'D', countryCode: 'US' };

// The last row changes only fields that are not compared; the second lacks a state, so the
// suggestion is incomplete.
it.each([
  [{ city: 'Reno' }, address, true],
  [{ city: 'Reno' }, { ...address, stateProvince: '' }, false],
  [{ city: 'Reno' }, undefined, false],
  [{ address2: 'B', alpha2Code: 'MX', phone: '1' }, address, false],
])(
  'after the change %j with the suggestion %j the guest has to choose: %s',
  (change, suggested, expected) => {
    expect(needsChoice({ ...loaded, ...change }, loaded, { address: suggested })).toBe(expected);
  },
);

it.each([
  ['2005-06-10', false],
  ['2005-06-11', true],
])('late on June 10, 2026, who was born on %s is too young: %s', (day, isTooYoung) => {
  // Month 5 is June. The limit is then "2005-06-10", and the next day is greater as a string. At
  // 23:30, a limit reckoned in UTC would already be a day later in American time zones.
  jest.useFakeTimers({ now: new Date(2026, 5, 10, 23, 30) });
  expect(hasErrors(pickBirthDate(loaded, day))).toBe(isTooYoung);
  jest.useRealTimers();
});
