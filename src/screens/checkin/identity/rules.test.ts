import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { startSignedIn } from '../../../testing/actions';
import { checkinProfileOf, isBeforeArrival, isVerified, maySkipProfile, webStepOf } from './rules';

const data = {
  first_name: 'Jane',
  last_name: 'Doe',
  address: '1 Main Street',
  birth_date: '1980-01-31',
  city: 'Springfield',
  state: 'NV',
  phone: '7025550143',
  zip: '89000',
};
const account = { phoneCell: data.phone, addresses: [{ address1: data.address }], credit: 'N' };
const moved = { ...account, addresses: [{ address1: '2 Lake Road' }] };

afterEach(() => jest.useRealTimers());

it('takes nobody as verified whose age is not', () => {
  expect(isVerified({ headers: { isVerified: true, isAgeVerified: false } })).toBe(false);
});

it.each([
  ['address and number agree', {}, true],
  ['the address differs', { account: moved }, false],
  ['the number differs', { account: { ...account, phoneCell: '(702) 555-0143' } }, false],
  ['the address differs, but the guest was verified before', { account: moved, hadStored: true }, true],
  ['no document is on file', { isOnFile: false, hadStored: true }, false],
  ['the zip is missing', { data: { ...data, zip: '' }, hadStored: true }, false],
  ['nothing is known of a guest with credit', { data: {}, isOnFile: false, account: { credit: 'Y' } }, true],
])('decides on skipping the profile when %s', (_name, known, isSkipped) => {
  expect(maySkipProfile({ data, account, isOnFile: true, hadStored: false, ...known })).toBe(isSkipped);
});

it('fills the profile from the account where the provider knows no address', () => {
  const home = { address1: '5 King St', address2: 'Apt 2', city: 'Toronto', countryCode: '124' };
  const live = { phone: '4165550100', city: 'Elsewhere', country: 'Mexico' };
  const identity = { live, data: live, names: { firstName: 'Jane', lastName: 'Doe' } };
  expect(
    checkinProfileOf(identity, { ...account, onlineEmail: 'j@example.com', addresses: [home] }),
  ).toMatchObject({
    name: 'Jane Doe',
    mobileNumber: '4165550100',
    emailAddress: 'j@example.com',
    address: '5 King St',
    secondAddress: 'Apt 2',
    city: 'Toronto',
    country: 'Canada',
    countryCode: 'CA',
  });
});

it('knows the country of a document by its two-letter code', () => {
  const identity = { live: { country: 'IE' }, data, names: { firstName: 'Jane', lastName: 'Doe' } };
  expect(checkinProfileOf(identity, null)).toMatchObject({ country: 'Ireland', countryCode: 'IE' });
});

it.each([
  [{}, 'P_7', 'End Check In?'],
  [{ origin: 'reservation_found_screen', confItem: '#12' }, 'C_#12', 'End Find My Reservation?'],
  [
    { origin: 'share_with_validators', validationLink: { primaryConfirmationId: '1&redirect_uri=x' } },
    'C_1&redirect_uri=x',
    'End Get Digital Key?',
  ],
])('names the guest to the provider by %j, and nothing in it changes the address', (params, eid, title) => {
  const step = webStepOf(params, true, '7', null);
  expect([...new URL(step.targetUrl).searchParams].slice(1)).toEqual([
    ['redirect_uri', step.idmeInterceptUrl],
    ['response_type', 'code'],
    ['scope', 'kba_replacement/telecom/whitelabel'],
    ['state', 'optional'],
    ['eid', eid],
  ]);
  expect(step.closeConfirmationTitle).toBe(title);
});

const june10 = { item: { checkinDate: '2026-06-10T15:00:00' } };

it.each([
  ['a second before five', 0, '2026-06-10T11:59:59Z', june10, true],
  ['at five', 0, '2026-06-10T12:00:00Z', june10, false],
  ['at five in the east', 1, '2026-06-10T09:00:00Z', june10, false],
  ['in house', 0, '2026-06-01T12:00:00Z', { item: { ...june10.item, itineraryStatus: 'INHOUSE' } }, false],
  ['with an unreadable date', 0, '2026-06-01T12:00:00Z', { item: { checkinDate: 'soon' } }, false],
  ['without a date at noon', 0, '2026-06-10T19:00:00Z', {}, false],
  ['without a date once the next day has begun in UTC', 0, '2026-06-11T01:00:00Z', {}, true],
  ['after a search by days', 0, '2026-06-10T19:00:00Z', { origin: 'interstitial_screen' }, true],
])('tells whether a guest has yet to arrive: %s', (_name, property, now, params, expected) => {
  startSignedIn({ common: { selectedSettingsAction: appSettingsDefaults[property] } });
  jest.useFakeTimers({ now: new Date(now) });
  expect(isBeforeArrival(params)).toBe(expected);
});
