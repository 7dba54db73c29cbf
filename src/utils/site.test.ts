/*
 * Runs the helpers of `./site` against a real store and values written through `setValueDB`, since
 * most of them read one or both. The store outranks the stored values, and the property found this
 * way decides the site id and the time zone. Calling `init` again swaps the store, so a test can
 * change it midway.
 */
import { accessStore } from '../../platform/accessStore';
import { keyValueStore } from '../../platform/keyValueStore';
import * as network from '../../platform/network';
import * as preferences from '../../platform/preferences';
import { getValueDB, setValueDB } from '../app/preferences/PrefManager';
import type { PropertySettings } from '../app/records/settings';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import {
  getCurrentTime,
  getSelectedAppSettingsById,
  getSiteCode,
  getSiteId,
  isNetworkConnected,
  isUserLoggedIn,
  setPersistenceKey,
} from './site';

jest.mock('../../platform/credentials');

/**
 * The cast hides that every field but `siteCode` is undefined.
 */
const settings = (siteCode: string) => ({ siteCode }) as PropertySettings;

/**
 * A table row that passes `undefined` as `change` gets this default, whose code is ignored because
 * `isChange` is false.
 */
const open = (selected: PropertySettings | null = null, change = { siteCode: 'SVR', isChange: false }) =>
  init(() =>
    createAppStore({
      common: { selectedSettingsAction: selected },
      itinerary: { change_location: change as never },
    }),
  );

beforeEach(async () => {
  await setValueDB('selectedSiteCode', '', 1);
  open();
});
afterEach(() => jest.useRealTimers());

// A pending change outranks the selected settings, and these outrank the stored choice. Codes are
// compared exactly, so "mcr" is returned as it stands but gets id "1".
it.each([
  ['nothing chosen yet', null, '', undefined, 'SVR', '1'],
  ['the stored choice', null, 'MCR', undefined, 'MCR', '2'],
  ['settings without a code', settings(''), 'MCR', undefined, 'MCR', '2'],
  ['the selected settings', settings('MCR'), 'SVR', undefined, 'MCR', '2'],
  ['a pending change', settings('MCR'), 'MCR', { siteCode: 'SVR', isChange: true }, 'SVR', '1'],
  ['a pending change to nothing', settings('MCR'), 'MCR', { siteCode: '', isChange: true }, 'SVR', '1'],
  ['a code in small letters', settings('mcr'), '', undefined, 'mcr', '1'],
])('takes the property from %s', async (_from, selected, stored, change, siteCode, siteId) => {
  await setValueDB('selectedSiteCode', stored, 1);
  open(selected, change);
  expect([getSiteCode(), getSiteId()]).toEqual([siteCode, siteId]);
});

// Daylight saving time has begun by this date, so 06:30 UTC is 23:30 the day before in Los Angeles
// (UTC-7) and 02:30 in New York (UTC-4).
it.each([
  ['SVR', ['20260308', '23:30']],
  ['MCR', ['20260309', '02:30']],
])('tells the time at %s', (siteCode, expected) => {
  jest.useFakeTimers({ now: new Date('2026-03-09T06:30:00Z') });
  open(settings(siteCode));
  const [date, time, now] = getCurrentTime();
  expect([date, time]).toEqual(expected);
  expect(now.format('YYYYMMDD HH:mm')).toBe(expected.join(' '));
});

// The ids are compared strictly: "2" does not find the number 2.
it('finds settings by an id that is text', () => {
  const list = [{ siteId: '1' }, { siteId: 2 as never }];
  expect(getSelectedAppSettingsById(list, '1')).toBe(list[0]);
  expect(getSelectedAppSettingsById(list, '2')).toBeUndefined();
});

it('flips the screen-persistence key and then empties the key-value store', async () => {
  await setValueDB('screenPersistenceKey', 'screenPersistenceKey1', 1);
  await keyValueStore.set('sdk.token', 'x');
  await accessStore.set({ USER_TOKEN: 'x' });

  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'));
  // Makes writing the new key fail. The stores are cleared only after that write, so the token
  // must survive.
  const locked = jest.spyOn(preferences, 'openPreferences').mockImplementation(() => {
    throw new Error('No key');
  });
  await expect(setPersistenceKey()).rejects.toThrow('No key');
  expect(await keyValueStore.get('sdk.token')).toBe('x');
  locked.mockRestore();

  // The failed attempt left the first key in place, so this call still moves to the second.
  expect(await setPersistenceKey()).toBe('screenPersistenceKey2');
  expect(getValueDB('screenPersistenceKey')).toBe('screenPersistenceKey2');
  expect(await keyValueStore.get('sdk.token')).toBeNull();
  expect(await accessStore.get('USER_TOKEN')).toBeNull();
  expect(await setPersistenceKey()).toBe('screenPersistenceKey1');
});

// The default store holds a login without a token, which is enough to keep the stored one from
// being read. Only a null login falls through to it.
it('takes the sign-in from the store before the stored one', async () => {
  await setValueDB('loginInfo', JSON.stringify({ access_token: 'x', status: true }), 1);
  expect(isUserLoggedIn()).toBe(false);
  init(() => createAppStore({ auth: { login: null as never } }));
  expect(isUserLoggedIn()).toBe(true);
  await setValueDB('loginInfo', '', 1);
  expect(isUserLoggedIn()).toBe(false);
});

// The rejection value is `false` itself, not an Error.
it('rejects with false when the network cannot be asked', async () => {
  jest.spyOn(network, 'fetchNetworkState').mockRejectedValue(new Error('no module'));
  await expect(isNetworkConnected()).rejects.toBe(false);
});
