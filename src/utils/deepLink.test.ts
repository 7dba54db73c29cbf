import * as device from '../../platform/device';
import { AppConstants } from '../app/constants/AppConstants';
import type { PushEndpointEntry } from '../app/records/settings';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { type DeepLinkTarget, doChangeProperty, getParamsFromUrl, navigateDeepLink } from './deepLink';
import { setLiveActivityData } from './liveActivity';
import { navigationRef } from './navigation';

const APP = AppConstants.LIVE_ACTIVITY.HOST;
const HOME: DeepLinkTarget = ['home', {}];
const extra = { isFromHomeScreen: true, siteCode: 'SVR' };

const entry = (
  component: string,
  navigation: string,
  more: Partial<PushEndpointEntry>,
): PushEndpointEntry => ({
  component,
  navigation,
  type: 'parameter',
  tab: '',
  params: {},
  internalParams: {},
  isExtra: false,
  ...more,
});
const pushEndpoints = [
  entry('offers', 'Offers', { type: 'simple' }),
  entry('dining', 'Book', { type: 'simple', tab: 'Dining' }),
  entry('book', 'book_details', { params: { url: 'onClickImageUrl' }, internalParams: { title: 'Rooms' } }),
  entry('precheckindetails', 'home', {
    params: { id: 'reservation_id' },
    internalParams: { notification: 'precheckindetails' },
    isExtra: true,
  }),
  entry('digitalkey', 'digital_key', { params: { id: 'confirmationId' } }),
];

const start = (playerId = '7') =>
  init(() =>
    createAppStore({
      auth: { login: playerId ? { access_token: 'token', status: true, playerId } : { status: false } },
      common: { selectedSettingsAction: { siteCode: 'SVR', pushEndpoints } },
    }),
  );

beforeEach(() => {
  jest.replaceProperty(device, 'bundleId', APP.replace('://', ''));
  start();
});

describe('a link leads to its screen or home', () => {
  it.each<[string, DeepLinkTarget]>([
    [`${APP}offers`, ['Offers', 'offers']],
    [`${APP}dining?siteId=2`, ['Book', 'Dining']],
    [`${APP}dining?siteId=2&`, ['Book', 'Dining']],
    [
      `${APP}book?img=%2Frooms%2Fsuite.jpg`,
      ['book_details', { data: { onClickImageUrl: '/rooms/suite.jpg', title: 'Rooms' } }],
    ],
    [
      `${APP}book?img=%E2%80%9CThe%20suite%E2%80%9D%20`,
      ['book_details', { data: { onClickImageUrl: 'The suite', title: 'Rooms' } }],
    ],
    [
      `${APP}precheckindetails?reservation_id=ABC123`,
      ['home', { extra: { data: { reservation_id: 'ABC123', notification: 'precheckindetails' } } }],
    ],
    [
      'https://resort.example/Account/Activate?code=X&email=a%40b',
      ['activate_account', { code: 'X', email: 'a%40b', ...extra }],
    ],
    [
      'https://resort.example/about-us?module=wayfinding&poi=12',
      ['locator', { module: 'wayfinding', poi: '12', ...extra }],
    ],
    ['https://resort.example/about-us', HOME],
    // Links that somebody made up.
    ['', HOME],
    [APP, HOME],
    [`${APP}unknown`, HOME],
    [`${APP}digitalkey`, HOME],
    [`${APP}constructor?a=1`, HOME],
    [`${APP}book?img=x&siteId=2`, ['book_details', { data: { onClickImageUrl: 'x', title: 'Rooms' } }]],
    // A site parameter takes up a position in the query, too.
    [`${APP}book?siteId=2&img=x`, ['book_details', { data: { onClickImageUrl: '2', title: 'Rooms' } }]],
    [`${APP}book?img=%E0%A4%A`, ['book_details', { data: { onClickImageUrl: '%E0%A4%A', title: 'Rooms' } }]],
    [`${APP}book?title=x&title=y`, ['book_details', { data: { onClickImageUrl: 'x', title: 'Rooms' } }]],
    ['https://resort.example/Account/Activate?isFromHomeScreen=&siteCode=MCR', ['activate_account', extra]],
  ])('%s', async (url, target) => {
    expect(await navigateDeepLink(url, extra)).toEqual(target);
  });

  test('a link of any length is read at once', async () => {
    expect(await navigateDeepLink(`https://evil.example/${'&'.repeat(200_000)}`)).toEqual(HOME);
  });

  test('names from outside change nothing but the params', async () => {
    const url = 'https://resort.example/about-us?__proto__=x&constructor=y&module=wayfinding';
    const [, params] = (await navigateDeepLink(url)) ?? [];
    expect(Object.getPrototypeOf(params)).toBe(Object.prototype);
    expect(getParamsFromUrl('a?b=1').toString).toBeUndefined();
  });

  test('another build of the app does not take the production links', async () => {
    jest.replaceProperty(device, 'bundleId', 'com.solmere.other');
    expect(await navigateDeepLink(`${APP}offers`)).toEqual(HOME);
    expect(await navigateDeepLink(`${AppConstants.LIVE_ACTIVITY.HOST_STG}offers`)).toEqual([
      'Offers',
      'offers',
    ]);
  });
});

test('a key link opens the stored key once, and for its own guest only', async () => {
  const reservation = { reservation_id: '1', room_number: '1204' };
  await setLiveActivityData('grant', 'user', reservation, { reservation }, 5000);
  const open = () => navigateDeepLink(`${APP}digitalkey?confirmationId=ABC`);
  const key = { accessGrantId: 'grant', userId: 'user', resource: { name: '1204' } };
  expect(await open()).toEqual(['digital_key_screen', { ...key, reservation: { reservation } }]);

  start('8');
  expect(await open()).toEqual(['digital_key_screen', {}]);

  start('');
  expect(await open()).toBeNull();

  start();
  navigationRef.current = { getRootState: () => ({ routes: [{ name: 'digital_key_screen' }] }) } as never;
  expect(await open()).toBeNull();
  navigationRef.current = null;
});

test.each([
  ['siteCode=mcr', '2', true],
  ['siteId=2', '2', true],
  ['siteId=1', '1', false],
  ['siteCode=XYZ', '', false],
  ['siteId=5', '5', false],
  ['siteId=1&siteCode=MCR', '1', false],
  ['siteId=5&siteCode=MCR', '5', false],
  ['a=siteId', null, false],
])('at the first property %s names the property %s', (query, siteId, isNavigate) => {
  expect(doChangeProperty(`${APP}home?${query}`)).toEqual({ siteId, isNavigate });
});

test('query values end at a second "="; empty names and values are left out', () => {
  expect(getParamsFromUrl('a?x=1&y=&=3&z=4=5&w=%')).toEqual({ x: '1', z: '4', w: '%' });
  expect(getParamsFromUrl('a')).toEqual({});
});
