import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { credentials } from '../../platform/credentials';
import { getRecordDB, PREF_KEYS } from '../app/preferences/PrefManager';
import { getStore } from '../app/store/StoreHolder';
import { AuthService } from '../services/AuthService';
import { forgetGuest } from '../services/session';
import { jane, received, startSignedIn, turn } from '../testing/actions';
import { openRoutes, showScreens } from '../testing/screens';
import * as encryption from '../utils/encryption';
import { navigationRef } from '../utils/navigation';
import { VYOBanner } from './VYOBanner';

jest.mock('../../platform/credentials');

const vyoBanner = {
  bannerButtonText: 'RESERVE NOW',
  vyoPersonalizeEndPoint: 'https://stay.example/{_siteCode}/personalize?{_vyo-session}',
};
const Home = () => <VYOBanner />;
const TOKENS = 'POST /identity/oauth/token';

async function show(secondsLeft?: number, tokenExpiration?: string, VYO = true) {
  const expires_in = secondsLeft && Math.floor(Date.now() / 1000) + secondsLeft;
  startSignedIn({
    auth: { login: { ...jane, access_token: 'a-null-token', refresh_token: 'encrypted before', expires_in } },
    common: {
      featureFlags: { VYO },
      selectedSettingsAction: { siteCode: 'SVR', vyoBanner: { ...vyoBanner, tokenExpiration } },
    },
  });
  await credentials.set('identity', JSON.stringify({ refreshToken: 'old-secret' }));
  await turn(TOKENS, {
    status: 200,
    body: { access_token: 'renewed', refresh_token: 'new-secret', expires_in: 7200 },
  });
  await showScreens({ Home }, ['Home']);
}

async function press() {
  await fireEvent.press(screen.getByText('RESERVE NOW'));
  await waitFor(() => expect(getStore().getState().common.overlayCount).toBe(0));
  await received();
}
const expectPageWith = (token: string) =>
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'vyo_web_content_screen',
    params: { extra: { targetUrl: `https://stay.example/SVR/personalize?vyo-session=${token}` } },
  });

it.each([
  [7200, '3600', 'a-null-token'],
  [undefined, '3600', 'a-null-token'],
  [1800, '600', 'a-null-token'],
  [1800, '3600', 'renewed'],
  [1800, 'abc', 'renewed'],
  [1800, '0', 'renewed'],
  [-5, '3600', 'renewed'],
])('with %s seconds left and the margin "%s" opens the page with "%s"', async (left, margin, token) => {
  await show(left, margin);
  await press();
  expectPageWith(token);
  expect(getStore().getState().auth.login).toMatchObject({ access_token: token, playerId: jane.playerId });
});

it('opens the page and keeps no secret in the clear when the new one cannot be encrypted', async () => {
  await show(60);
  jest.spyOn(encryption, 'encryptText').mockRejectedValue('new-secret');
  await press();
  expectPageWith('renewed');
  expect(getRecordDB(PREF_KEYS.LOGIN_INFO)).toMatchObject({
    access_token: 'renewed',
    refresh_token: 'encrypted before',
  });
  expect(JSON.stringify(await received())).not.toContain('new-secret');
});

it('opens nothing without a refresh token', async () => {
  await show(60);
  await credentials.remove('identity');
  await press();
  expect(openRoutes()?.at(-1)).toBe('Home');
});

it('does not bring back a guest who signed out during the renewal', async () => {
  await show(60);
  jest.spyOn(encryption, 'encryptText').mockImplementation(async () => {
    forgetGuest();
    return 'encrypted';
  });
  await press();
  expect(openRoutes()?.at(-1)).toBe('Home');
  expect(getStore().getState().auth.login.access_token).toBeUndefined();
});

it('stays where it is when the sign-in is cancelled', async () => {
  startSignedIn({
    auth: { login: { status: false } },
    common: { featureFlags: { VYO: true }, selectedSettingsAction: { siteCode: 'SVR', vyoBanner } },
  });
  const login = jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('Cancelled'));
  await showScreens({ Home }, ['Home']);
  await press();
  expect(login).toHaveBeenCalledWith({ screenName: 'VYO_BANNER' });
  expect(openRoutes()?.at(-1)).toBe('Home');
});

it('is absent while its flag is off', async () => {
  await show(7200, '3600', false);
  expect(screen.queryByTestId('vyo_banner')).toBeNull();
});
