import * as alerts from '../../platform/alert';
import { credentials as secureStore } from '../../platform/credentials';
import { SignInCancelled } from '../../platform/signIn';
import { resort } from '../../sandbox/resort.ts';
import { SIGNED_OUT } from '../app/constants/ownActionTypes';
import { getRecordDB, getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { LoginInfo } from '../app/records/account';
import { getStore } from '../app/store/StoreHolder';
import { AuthService } from '../services/AuthService';
import { jane, received, startSignedIn, turn } from '../testing/actions';
import { decryptText } from '../utils/encryption';
import {
  fetchLogin,
  fetchSignUp,
  fetchUserProfile,
  fetchUserProfileOnly,
  updateLoginStatusAction,
  updateUserProfile,
} from './account';
import { updateFromConfirmation } from './home';

jest.mock('../../platform/credentials');

const PROFILE = 'GET /gateway/accounts/v3.1/users';
const john = { ...jane, playerId: '70000002' };
const state = () => getStore().getState();
const signedOut: LoginInfo = { userName: '', status: false };
const signOut = () => getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } });

/** Waits until everything that an action has started is finished. */
const settle = async () => {
  do await new Promise((resolve) => setTimeout(resolve, 10));
  while (state().common.overlayCount > 0 || state().home.isLoadReservation);
};

const accessToken = (playerId: string) =>
  `.${btoa(JSON.stringify({ sub: playerId, exp: Date.now() / 1000 + 60 }))}.`;
const credentials = (playerId = jane.playerId) => ({
  accessToken: accessToken(playerId),
  expiresAt: 1_900_000_000,
  tokenType: 'Bearer',
  refreshToken: 'the refresh token',
  scope: 'openid',
  idToken: 'id',
});

describe('signing in', () => {
  const onSuccess = jest.fn();
  const onError = jest.fn();
  const signIn = (...rest: [Parameters<typeof fetchLogin>[2]?]) =>
    getStore().dispatch(fetchLogin(onSuccess, onError, ...rest));

  beforeEach(async () => {
    startSignedIn({ auth: { login: signedOut }, common: { guestResponse: { access_token: 'everyones' } } });
    await setValueDB(PREF_KEYS.LOGIN_INFO, '');
    await secureStore.remove('identity');
    jest.clearAllMocks();
  });
  afterEach(settle);

  it('keeps who has signed in, and loads what belongs to them', async () => {
    jest.spyOn(AuthService, 'login').mockResolvedValue(credentials());
    await signIn();
    const { login } = state().auth;
    expect(login).toMatchObject({ playerId: jane.playerId, profileName: 'Jane', expires_in: 1_900_000_000 });
    expect(await decryptText(login.refresh_token)).toBe('the refresh token');
    expect(JSON.parse(String(getValueDB(PREF_KEYS.LOGIN_INFO)))).toEqual(login);
    expect(onSuccess).toHaveBeenCalledWith(login);
    expect(state().common.guestResponse).toBeNull();
    await settle();
    expect(state().auth.userProfile?.lastName).toBe('Doe');
    expect(state().home.homeReservations?.room_reservations).toHaveLength(3);
    expect(state().wallet.pointBalanceProgressBar).toMatchObject({ playerId: jane.playerId });
  });

  it.each([
    ['the guest closes the page', () => Promise.reject(new SignInCancelled()), 0],
    ['the provider does not say who it is', async () => ({ ...credentials(), accessToken: '' }), 1],
  ])('changes nothing when %s', async (_case, login, alertCount) => {
    const alert = jest.spyOn(alerts, 'showAlert').mockImplementation();
    jest.spyOn(AuthService, 'login').mockImplementation(login);
    await expect(signIn()).rejects.toThrow();
    expect(onError).toHaveBeenCalled();
    expect(onSuccess).not.toHaveBeenCalled();
    expect(state().auth.login).toEqual(signedOut);
    expect(getValueDB(PREF_KEYS.LOGIN_INFO)).toBe(false);
    expect(await secureStore.get('identity')).toBeNull();
    expect(state().common).toMatchObject({ guestResponse: { access_token: 'everyones' }, overlayCount: 0 });
    expect(alert).toHaveBeenCalledTimes(alertCount);
  });

  describe('while the token of the guest before has run out', () => {
    const owner = (token = '') => JSON.parse(atob(token.split('.')[1])).sub;
    const held = async () => JSON.parse((await secureStore.get('identity')) ?? '{}');

    beforeEach(async () => {
      startSignedIn();
      await secureStore.set('identity', JSON.stringify({ refreshToken: 'janes', expiresAt: 0 }));
      resort.refreshTokens.set('janes', { playerId: jane.playerId, scope: 'offline_access' });
    });

    it.each([
      ['renews only their login when nobody knows who the new one is', 500, jane.playerId],
      ['keeps the tokens of the new one alone', undefined, john.playerId],
    ])('%s', async (_case, status, playerId) => {
      jest.spyOn(AuthService, 'login').mockResolvedValue(credentials(john.playerId));
      await turn('/identity/userinfo', { status, delay: 100 });
      await turn(PROFILE, { status: 401, times: 1 });
      const signingIn = signIn().catch(() => {});
      await getStore().dispatch(fetchUserProfileOnly(jane.playerId, ''));
      expect(owner(state().auth.login.access_token)).toBe(jane.playerId);
      await signingIn;
      expect(state().auth.login.playerId).toBe(playerId);
      expect(owner(state().auth.login.access_token)).toBe(playerId);
      expect(owner((await held()).accessToken)).toBe(playerId);
    });

    it('leaves the next guest no tokens of theirs when the new ones cannot be kept', async () => {
      jest.spyOn(AuthService, 'login').mockResolvedValue(credentials(john.playerId));
      jest.spyOn(AuthService, 'storeCredentials').mockResolvedValue();
      await signIn();
      expect(await secureStore.get('identity')).toBeNull();
    });

    it('outlasts the refusal to renew it, as the same guest', async () => {
      const renewed = credentials();
      jest.spyOn(AuthService, 'login').mockResolvedValue(renewed);
      await turn('POST /identity/oauth/token', { status: 403, delay: 100 });
      await turn(PROFILE, { status: 401, times: 1 });
      const request = getStore().dispatch(fetchUserProfileOnly(jane.playerId, ''));
      await received('/identity/oauth/token');
      await signIn();
      await request;
      expect(state().auth.login.access_token).toBe(renewed.accessToken);
    });
  });

  it('as another guest leaves nothing of the one before, also when no new data comes', async () => {
    startSignedIn({
      auth: { userProfile: { firstName: 'Jane' }, encryptedCookie: { encryptedString: 'janes' } },
      home: { homeReservations: { room_reservations: [] } },
    });
    await setValueDB(PREF_KEYS.ID_VERIFIED_TIME, Date.now());
    await turn('/gateway', { status: 404 });
    await turn('/integration', { status: 404 });
    jest.spyOn(AuthService, 'login').mockResolvedValue(credentials(john.playerId));
    await signIn();
    await settle();
    expect(state().auth.login).toMatchObject({ playerId: john.playerId });
    expect(JSON.parse(String(getValueDB(PREF_KEYS.LOGIN_INFO)))).toEqual(state().auth.login);
    expect(state().auth.encryptedCookie).toBeNull();
    expect(state().home.homeReservations).toBeNull();
    expect(getValueDB(PREF_KEYS.ID_VERIFIED_TIME)).toBe(false);
  });

  it('follows a sign-up without a second page', async () => {
    const login = jest.spyOn(AuthService, 'login');
    jest.spyOn(AuthService, 'signup').mockResolvedValue(credentials(john.playerId));
    await getStore().dispatch(fetchSignUp());
    await settle();
    expect(state().auth.login).toMatchObject({ playerId: john.playerId });
    expect(login).not.toHaveBeenCalled();
  });
});

describe('the profile', () => {
  const read = (options?: Parameters<typeof fetchUserProfile>[2]) =>
    getStore().dispatch(fetchUserProfile(state().auth.login.playerId ?? '', 'Bearer token', options));

  beforeEach(async () => {
    startSignedIn();
    await setValueDB(PREF_KEYS.USER_PROFILE, '');
  });
  afterEach(settle);

  it('is kept for the next start, without the token that comes with it', async () => {
    await turn(PROFILE, {
      status: 200,
      body: { lastName: 'Doe', onlineEmail: 'a@b.c', authorization: 'secret' },
    });
    await read();
    await settle();
    expect(JSON.parse(String(getValueDB(PREF_KEYS.USER_PROFILE)))).toEqual({
      lastName: 'Doe',
      onlineEmail: 'a@b.c',
    });
    expect(getValueDB(PREF_KEYS.EMAIL_BIOMETRIC_LOGIN)).toBe('a@b.c');
  });

  it.each([
    ['with the reservations', fetchUserProfile],
    ['alone', fetchUserProfileOnly],
  ])('that is read %s reaches the store without that token', async (_name, fetchProfile) => {
    await turn(PROFILE, { status: 200, body: { lastName: 'Doe', authorization: 'secret' } });
    await getStore().dispatch(fetchProfile(jane.playerId, ''));
    expect(state().auth.userProfile).toEqual({ lastName: 'Doe' });
  });

  it.each([
    ['cannot be read', { status: 500, body: { message: 'Out of order' } }, 2, { message: 'Out of order' }],
    ['is refused', { status: 200, body: { status: 'error' } }, 1, { status: 'error' }],
  ])('that %s does not hinder the reservations', async (_case, change, requests, userProfile) => {
    await turn(PROFILE, change);
    await read({ showLoader: false });
    await settle();
    expect(state().auth.userProfile).toMatchObject(userProfile);
    expect(getValueDB(PREF_KEYS.USER_PROFILE)).toBe(false);
    expect(state().home.homeReservations).not.toBeNull();
    expect(await received('/gateway/accounts')).toHaveLength(requests);
  });

  it.each([
    ['a failure', { status: 500 }],
    ['a lost answer', { drop: 'answer' }],
    ['a refusal', { status: 200, body: { status: 'error' } }],
    ['an empty answer', { status: 200, body: {} }],
    ['a list', { status: 200, body: [] }],
    ['a malformed name', { status: 200, body: { firstName: { text: 'Jane' }, lastName: 'Roe' } }],
  ])('that is held and saved outlasts %s of either read', async (_case, change) => {
    await read();
    await settle();
    await turn(PROFILE, change);
    await read({ isAfresh: true });
    await getStore().dispatch(fetchUserProfileOnly(jane.playerId, ''));
    await settle();
    const janes = expect.objectContaining({ playerId: jane.playerId, firstName: 'Jane', lastName: 'Doe' });
    expect(state().auth.userProfile).toEqual(janes);
    expect(getRecordDB(PREF_KEYS.USER_PROFILE)).toEqual(janes);
  });

  it('is kept when it comes with null for a token, and lifts the veil of a confirmation', async () => {
    await turn(PROFILE, { status: 200, body: { lastName: 'Doe', authorization: null } });
    getStore().dispatch(updateFromConfirmation(true));
    await read({ fromConfirmation: true });
    await settle();
    expect(state().auth.userProfile).toMatchObject({ lastName: 'Doe' });
    expect(state().home.isFromConfirmation).toBe(false);
  });

  it('is that of the guest who signed in last', async () => {
    await turn(`${PROFILE}/${jane.playerId}`, { delay: 50 });
    const first = read();
    signOut();
    expect(state().home.isLoadReservation).toBe(false);
    getStore().dispatch(updateLoginStatusAction(john));
    await read();
    await first;
    await settle();
    expect(state().auth.userProfile).toMatchObject({ firstName: 'John' });
    expect(JSON.parse(String(getValueDB(PREF_KEYS.USER_PROFILE)))).toMatchObject({ firstName: 'John' });
  });

  it('lets an invitation go on that waited for the guest', async () => {
    startSignedIn({
      shareWith: {
        dynamicLink: 'link',
        shareWithLinkingState: 'LINK_VALIDATION',
        validationLink: { primaryFirstName: 'John' },
      },
    });
    await read();
    expect(state().shareWith.shareWithLinkingState).toBe('CHECK_RESERVATION_IS_LINKED');
  });

  it('shows a change at once, also while an older one is being read', async () => {
    const address = { ...resort.guests[0].address, city: 'Shelbyville', countryCode: 'CA' };
    await turn(PROFILE, { delay: 50, times: 1 });
    const older = read();
    await getStore().dispatch(updateUserProfile(jane.playerId, '', { phoneCell: '7025550100', address }));
    expect(state().auth.updateProfileStatus).toEqual({ success: true });
    await older;
    await settle();
    expect(state().auth.userProfile).toMatchObject({
      phoneCell: '7025550100',
      addresses: [{ city: 'Shelbyville', countryCode: '124' }],
    });
  });

  it('that could not be changed is told to the screen that asked for a new address', async () => {
    await turn('PUT /gateway/accounts', { status: 500, body: { message: 'Out of order' } });
    await getStore().dispatch(updateUserProfile(jane.playerId, '', { phoneCell: '1' }));
    expect(state().auth.updateProfileStatus).toBeNull();
    await getStore().dispatch(updateUserProfile(jane.playerId, '', { address: {} }));
    expect(state().auth.updateProfileStatus).toMatchObject({ message: 'Out of order' });
    expect(state().common.overlayCount).toBe(0);
  });

  it('can be read alone', async () => {
    await getStore().dispatch(fetchUserProfileOnly(jane.playerId, ''));
    expect(state().auth.userProfile).toMatchObject({ firstName: 'Jane' });
    expect(state().home.homeReservations).toBeNull();
  });
});
