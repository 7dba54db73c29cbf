/*
 * Follows links to the second property through the real store and checks where each one ends up.
 * The cases differ in the link's target and in whether the guest is signed in. Each test starts
 * from the signed-in state of `beforeEach`, and some replace parts of it before following the
 * link.
 */
import { InboxModule } from '../../app/analytics/engagement';
import { PREF_KEYS, setValueDB } from '../../app/preferences/PrefManager';
import { getStore } from '../../app/store/StoreHolder';
import { AuthService } from '../../services/AuthService';
import { startSignedIn } from '../../testing/actions';
import { getSiteCode } from '../../utils/site';
import { followLinkToProperty } from './linkedScreen';

const url = 'solmere://any?siteId=2';
/**
 * The property is passed as an argument; the url is only carried along and stored for an
 * invitation.
 */
const follow = (screen?: string, param?: object) =>
  getStore().dispatch(followLinkToProperty('MCR', { url, screen, param }));

// The login record lets "sharewith" and "Offers" go on without a sign-in, and the selected flag is
// what allows the invitation to set its linking state.
beforeEach(async () => {
  startSignedIn();
  await setValueDB(PREF_KEYS.LOGIN_INFO, '{"status":true}');
  await setValueDB(PREF_KEYS.IS_PROPERTY_SELECTED, true);
});

// Only the listed fields are compared. "Offers" is handed over through `navigateFromDeeplink`
// because no sign-in took place on the way.
it.each([
  ['the home screen', 'home', { home: { navigateFromDeeplink: null }, shareWith: { dynamicLink: null } }],
  [
    'an invitation',
    'sharewith',
    { shareWith: { dynamicLink: url, shareWithLinkingState: 'CHECK_FEATURE_ENABLED' } },
  ],
  [
    'another screen',
    'Offers',
    {
      common: { isDeeplinkReloadPromo: true },
      home: { navigateFromDeeplink: { screen: 'Offers', params: { id: 1 } } },
    },
  ],
])('goes on to %s at the other property', async (_name, screen, expected) => {
  await follow(screen, { id: 1 });
  expect(getSiteCode()).toBe('MCR');
  expect(getStore().getState()).toMatchObject(expected);
});

it.each([
  ['opens', 'token', 1],
  ['keeps closed', undefined, 0],
])('%s the inbox for a guest with the access token %p', async (_name, access_token, times) => {
  startSignedIn({ auth: { login: { status: Boolean(access_token), access_token } } });
  const open = jest.spyOn(InboxModule, 'openInboxScreen').mockReturnValue();
  await follow('inbox');
  // With `times` at 0 this expects no calls at all. The argument MCR shows that the inbox opens
  // after the property has changed.
  expect(open.mock.calls).toEqual(Array(times).fill(['MCR']));
});

it('stays at the first screen when the guest does not sign in for the offers', async () => {
  startSignedIn({ auth: { login: { status: false } } });
  await setValueDB(PREF_KEYS.LOGIN_INFO, '');
  // The rejected login means the callback that opens the screen does not run. The property change
  // came earlier and stays.
  const signIn = jest.spyOn(AuthService, 'login').mockRejectedValue(new Error('cancelled'));
  await follow('OFFERS');
  expect(signIn).toHaveBeenCalled();
  expect(getSiteCode()).toBe('MCR');
  expect(getStore().getState().home.navigateFromDeeplink).toBeNull();
});
