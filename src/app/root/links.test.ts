import { DeviceEventEmitter } from 'react-native';
import * as alerts from '../../../platform/alert';
import * as crashLog from '../../../platform/crashLog';
import * as links from '../../../platform/links';
import { restartApp } from '../../../platform/restart';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { remoteConfigDefaults } from '../../config/remoteConfigDefaults';
import { MainStackRoutes } from '../../navigation/mainStackRoutes';
import { AuthService } from '../../services/AuthService';
import { startSignedIn } from '../../testing/actions';
import * as navigation from '../../utils/navigation';
import { engagement, InboxModule } from '../analytics/engagement';
import { AppConstants } from '../constants/AppConstants';
import { SIGNED_OUT } from '../constants/ownActionTypes';
import { PREF_KEYS, setValueDB } from '../preferences/PrefManager';
import { getStore } from '../store/StoreHolder';
import { followLinks, handleOpenURL } from './links';

const APP = AppConstants.LIVE_ACTIVITY.HOST_STG;
const opened = jest.fn();

beforeEach(async () => {
  await setValueDB(PREF_KEYS.IS_TC_ACCEPTED, true);
  await setValueDB(PREF_KEYS.IS_PROPERTY_SELECTED, true);
  startSignedIn({ common: { selectedSettingsAction: appSettingsDefaults[0] } });
  opened.mockReset();
  jest.spyOn(navigation, 'deeplinkNavigate').mockImplementation(opened);
  jest.spyOn(navigation, 'navigateToPage').mockImplementation((_, ...target) => opened(...target));
  jest.spyOn(InboxModule, 'openInboxScreen').mockImplementation((siteCode) => opened('inbox of', siteCode));
});

const url = `${APP}rooms?siteCode=MCR`;

it.each<[string, string, unknown[]]>([
  ['a tab', `${APP}dining`, ['Book', 'Dining']],
  [
    'a product, which is told that a link opened it',
    `${APP}dining?onClickImageUrl=steak`,
    [
      'book_details',
      {
        data: expect.objectContaining({
          onClickImageUrl: 'steak',
          product_type: 'Dining',
          isFromDeepLink: true,
        }),
      },
    ],
  ],
  ['the inbox', `${APP}inbox`, ['inbox of', 'SVR']],
  [
    'the question whether to change the property',
    url,
    ['change_property_screen', { data: { siteId: '2', url }, param: 'Book', screen: 'Book' }],
  ],
])('leads to %s', async (_, link, target) => {
  await handleOpenURL({ url: link });
  expect(opened.mock.calls).toEqual([target]);
});

it.each([
  ['SVR', appSettingsDefaults[0], remoteConfigDefaults.footer_navigation_svr],
  ['MCR', appSettingsDefaults[1], remoteConfigDefaults.footer_navigation_mcr],
] as const)('leads every built-in link of %s to a screen that exists', async (siteCode, settings, footer) => {
  startSignedIn({ common: { selectedSettingsAction: settings } }, siteCode);
  const rows = settings.pushEndpoints ?? [];
  for (const { component, type } of rows)
    await handleOpenURL({ url: `${APP}${component}${type === 'simple' ? '' : '?id=1'}` });
  const screens = [...Object.keys(MainStackRoutes), ...footer.map(({ text }) => text), 'inbox of'];
  const targets = opened.mock.calls.map(([name]) => name);
  expect(targets.filter((name) => !screens.includes(name))).toEqual([]);
  expect(targets).toHaveLength(rows.filter(({ navigation }) => navigation !== 'home').length);
});

it.each([
  'https://solmere.page.link/dining',
  'https://resort.example/Account/Activate?code=1',
  'https://resort.example/about-us?module=wayfinding&from=idme',
  `${APP}home`,
])('leaves %s to others', async (link) => {
  await handleOpenURL({ url: link });
  expect(opened).not.toHaveBeenCalled();
});

it.each([
  [`${AppConstants.DYNAMIC_LINK_PREFIX}/secondary_sharewith?token=a`, true],
  [`${AppConstants.DYNAMIC_LINK_PREFIX}/idme?code=1`, false],
  [`${AppConstants.DYNAMIC_LINK_PREFIX}.other.example/sharewith?token=a`, false],
])('takes %s for an invitation: %s', async (address, isInvitation) => {
  await handleOpenURL({ url: `https://${address}` });
  expect(getStore().getState().shareWith.dynamicLink).toBe(isInvitation ? `https://${address}` : null);
  expect(opened).not.toHaveBeenCalled();
});

it.each([
  ['after the guest has signed in', true],
  ['not at all when the guest does not', false],
])('opens the offers %s', async (_, signsIn) => {
  getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
  const credentials = { accessToken: 'a', idToken: 'i', refreshToken: '', tokenType: 'Bearer', expiresAt: 1 };
  jest.spyOn(AuthService, 'getUserInfo').mockResolvedValue({ firstName: 'Jane', playerId: '70000001' });
  const login = jest.spyOn(AuthService, 'login');
  if (signsIn) login.mockResolvedValue(credentials as never);
  else login.mockRejectedValue(new Error('The user cancelled the Web Auth operation.'));
  await handleOpenURL({ url: `${APP}offers` });
  expect(opened.mock.calls).toEqual(signsIn ? [['Offers', 'offers']] : []);
});

it('asks for no sign-in over the terms of the first run', async () => {
  getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
  await setValueDB(PREF_KEYS.IS_TC_ACCEPTED, false);
  const login = jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('cancelled'));
  await handleOpenURL({ url: `${APP}offers` });
  expect(login).not.toHaveBeenCalled();
});

it.each([
  ['a guest who has not signed in', false, 'code=1&state=2', 1],
  ['a guest who has pressed Cancel', false, 'error=access_denied&state=2', 0],
  ['a guest who has signed in by now', true, 'code=1&state=2', 0],
])('follows no late redirect of a sign-in, and asks %s to sign in again: %s', async (...one) => {
  const [_name, isSignedIn, query, told] = one;
  const alert = jest.spyOn(alerts, 'showAlert').mockClear().mockImplementation();
  if (!isSignedIn) getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });
  await handleOpenURL({ url: `com.solmere.mobileapp://signed-in?${query}` });
  expect(alert.mock.calls.map(([, text]) => text)).toEqual(Array(told).fill(AppConstants.SIGN_IN_LOST));
  expect(opened).not.toHaveBeenCalled();
});

it('tells the crash report which link it was, without its codes', async () => {
  const log = jest.spyOn(crashLog, 'logToCrashReport').mockImplementation();
  await handleOpenURL({
    url: 'https://resort.example/Account/Activate?code=4711&email=jane%40example.com#key=8',
  });
  expect(log).toHaveBeenCalledWith('Link https://resort.example/Account/Activate?code=***&email=***#key=***');
});

it('follows a push message once the guest has opened it', async () => {
  const stop = followLinks();
  DeviceEventEmitter.emit('pushEvent', { type: 'push_received', url: `${APP}shows` });
  DeviceEventEmitter.emit('pushEvent', { type: 'push_opened', url: `${APP}dining` });
  await new Promise((resolve) => setTimeout(resolve, 100));
  stop();
  expect(opened.mock.calls).toEqual([['Book', 'Dining']]);
});

it.each([
  ['link', () => jest.spyOn(links, 'getInitialURL')],
  ['push message', () => jest.spyOn(engagement, 'getInitialPushURL')],
])('follows the %s that started the app, but not again after a restart of its own', async (_, spy) => {
  spy().mockResolvedValue(`${APP}dining`);
  const start = async () => {
    const stop = followLinks();
    await new Promise((resolve) => setTimeout(resolve, 100));
    stop();
    return opened.mock.calls.length;
  };
  expect(await start()).toBe(1);
  // Jest has no native app to reload.
  await restartApp().catch(() => {});
  expect(await start()).toBe(1);
  expect(await start()).toBe(2);
});
