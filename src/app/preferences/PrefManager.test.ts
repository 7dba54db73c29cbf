import { createMMKV } from 'react-native-mmkv';
import { sendHttp } from '../../../platform/http';
import { openPreferences } from '../../../platform/preferences';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from './PrefManager';

jest.mock('../../../platform/http', () => ({ sendHttp: jest.fn() }));
jest.mock('../../../platform/preferences', () => ({ openPreferences: jest.fn() }));

const open = jest.mocked(openPreferences);
const locked = () => {
  throw new Error('locked');
};

async function loggedServices() {
  await new Promise(setImmediate);
  return jest
    .mocked(sendHttp)
    .mock.calls.map(([{ body }]) => JSON.parse(String(body))[0].common.attributes.service);
}

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  jest.mocked(sendHttp).mockReset().mockResolvedValue({ status: 202, body: '{"requestId":"1"}' });
  open.mockReset().mockReturnValue(createMMKV({ id: 'test' }));
});

it('shows the defaults only after the first write of any key', async () => {
  expect(getValueDB(PREF_KEYS.SELECTED_SITE_CODE)).toBe(false);
  await setValueDB('isRCForceFetched', true);
  expect(getValueDB('isRCForceFetched')).toBe(true);
  expect(getValueDB(PREF_KEYS.SELECTED_SITE_CODE)).toBe('SVR');
  expect(getValueDB(PREF_KEYS.SCREEN_PERSISTENCE_KEY)).toBe('screenPersistenceKey1');
});

it.each([
  [PREF_KEYS.USER_PROFILE, '{"firstName":"Ada"}', '{"firstName":"Ada"}'],
  [PREF_KEYS.SELECTED_LOCATION, '0', '0'],
  [PREF_KEYS.LOGIN_INFO, '', false],
  [PREF_KEYS.CONNECT_TO_WIFI_ATTEMPT, 0, false],
  [PREF_KEYS.RESET_WEBVIEW, false, false],
])('%s written as %p reads as %p', async (key, value, read) => {
  await setValueDB(key, value);
  expect(getValueDB(key)).toBe(read);
});

it('refuses a value of another kind and keeps the old one', async () => {
  await setValueDB(PREF_KEYS.ID_VERIFIED_TIME, 5);
  await expect(setValueDB(PREF_KEYS.ID_VERIFIED_TIME, '6' as never)).rejects.toThrow(TypeError);
  expect(getValueDB(PREF_KEYS.ID_VERIFIED_TIME)).toBe(5);
  expect(await loggedServices()).toEqual([
    'DBManager-setValue-Open-idVerifiedTime',
    'PrefManager-setValueDB-idVerifiedTime',
  ]);
});

const jane = { firstName: 'Jane', lastName: 'Doe' };
const spa = { category_title: 'Spa', products_list: [{ sitecore_id: '1' }] };

it.each([
  [PREF_KEYS.USER_PROFILE, jane, {}],
  [PREF_KEYS.USER_PROFILE, jane, []],
  [PREF_KEYS.USER_PROFILE, jane, { ...jane, firstName: {} }],
  [PREF_KEYS.LOGIN_INFO, { status: true, playerId: '1' }, { playerId: '1' }],
  [PREF_KEYS.FAVORITE_LIST, [spa], { 0: spa }],
  [PREF_KEYS.FAVORITE_LIST_ID, ['1'], '1'],
  [PREF_KEYS.DATA_CHECKIN_FAIL_PAYMENT, ['1'], 1],
  [PREF_KEYS.NOTIFICATION_PROMPT_COOLDOWN, { count: 1, time: '' }, 'soon'],
  [PREF_KEYS.LIVE_ACTIVITY_DATA, { playerId: '1' }, null],
])('the record %s can be saved as %j, but neither saved nor read as %j', async (key, good, bad) => {
  await setValueDB(key, JSON.stringify(good));
  await expect(setValueDB(key, JSON.stringify(bad))).rejects.toThrow(TypeError);
  expect(getRecordDB(key)).toEqual(good);
  // As an earlier version of the app may have left it.
  open().set(key, JSON.stringify(bad));
  expect(getRecordDB(key)).toBeNull();
});

it('reads what can be used of a record', () => {
  open().set(PREF_KEYS.FAVORITE_LIST, JSON.stringify([null, { category_title: 'Shows' }, spa]));
  open().set(
    PREF_KEYS.USER_PROFILE,
    JSON.stringify({ ...jane, phoneCell: {}, addresses: [null, { city: [], postalCode: 89000 }] }),
  );
  expect(getRecordDB(PREF_KEYS.FAVORITE_LIST)).toEqual([spa]);
  expect(getRecordDB(PREF_KEYS.USER_PROFILE)).toEqual({ ...jane, addresses: [{ postalCode: '89000' }] });
});

it.each([
  [undefined, 3, true],
  [undefined, 4, false],
  [2, 1, true],
  [2, 2, false],
])('from attempt %p, a store found locked %i times: stored %p', async (attempt, times, stored) => {
  for (let time = 0; time < times; time++) open.mockImplementationOnce(locked);
  const done = setValueDB(PREF_KEYS.HOME_PROPERTY, 'MCR', attempt);
  await (stored ? done : expect(done).rejects.toThrow('locked'));
  expect(getValueDB(PREF_KEYS.HOME_PROPERTY)).toBe(stored && 'MCR');
});

it('reads a store that opens at the fourth try', async () => {
  await setValueDB(PREF_KEYS.HOME_PROPERTY, 'MCR');
  for (let time = 0; time < 3; time++) open.mockImplementationOnce(locked);
  expect(getValueDB(PREF_KEYS.HOME_PROPERTY)).toBe('MCR');
});

it('reads a store that does not open as false and logs it', async () => {
  open.mockImplementation(locked);
  expect(getValueDB(PREF_KEYS.LOGIN_INFO)).toBe(false);
  expect(await loggedServices()).toEqual(['PrefManager-getValueDB-loginInfo']);
});
