import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { createMMKV } from 'react-native-mmkv';
import { accessStore } from '../../platform/accessStore';
import { createEngagement } from '../../platform/engagement';
import { kit } from '../../platform/engagement/kit';
import { openPreferences } from '../../platform/preferences';
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { allowUpdatesBetweenSteps } from '../testing/updates';
import { getLiveActivityData, setLiveActivityData } from '../utils/liveActivity';
import { navigateToPage, navigationRef } from '../utils/navigation';
import { doLogout } from './session';

jest.mock('../../platform/credentials');
jest.mock('../../platform/preferences', () => ({ openPreferences: jest.fn() }));

const store = createMMKV({ id: 'test' });
const Stack = createStackNavigator<ParamListBase>();
const Tab = createBottomTabNavigator<ParamListBase>();
const Blank = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Blank} />
    <Tab.Screen name="Offers" component={Blank} />
  </Tab.Navigator>
);
const Drawer = () => (
  <Stack.Navigator screenOptions={{ animation: 'none' }}>
    <Stack.Screen name="MainTab" component={Tabs} />
  </Stack.Navigator>
);

/** Does a step and waits until its screens have come to rest. */
const settled = (step: () => unknown) =>
  act(async () => {
    await step();
    await new Promise((resolve) => setTimeout(resolve, 30));
  });

beforeAll(allowUpdatesBetweenSteps);
beforeEach(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{"requestId":"1"}'));
  jest.mocked(openPreferences).mockReturnValue(store);
  init(() => createAppStore({ auth: { login: { status: true, playerId: '7' } } }));
  await setValueDB(PREF_KEYS.LOGIN_INFO, '{"status":true}');
  await setValueDB(PREF_KEYS.USER_PROFILE, '{"lastName":"Doe"}');
  await setValueDB(PREF_KEYS.ID_ME_DATA, '{}');
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="drawerNav" component={Drawer} />
        <Stack.Screen name="my_account" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await settled(() => navigateToPage(navigationRef, 'Offers'));
  await settled(() => navigateToPage(navigationRef, 'my_account'));
});

it('leaves the guest’s screens and shows the home tab', async () => {
  await settled(() => doLogout('', 'Logout'));
  expect(getStore().getState().auth.login).toEqual({ userName: '', status: false });
  expect(navigationRef.getCurrentRoute()?.name).toBe('Home');
  expect(navigationRef.getRootState()?.routes).toHaveLength(1);
});

it('forgets the tokens with which room keys are made, and whose key was the last', async () => {
  const held = { USER_TOKEN: 'user', REFRESH_TOKEN: 'refresh', PORTAVO_ASSA_ABLOY_DATA: '{"userId":"jane"}' };
  await accessStore.set(held);
  await settled(() => doLogout('', 'Logout'));
  expect(await Promise.all(Object.keys(held).map(accessStore.get))).toEqual([null, null, null]);
});

it('does not tie the phone to the guest at the next start, when that failed at the sign-in', async () => {
  const changeUser = jest.fn().mockRejectedValue(new Error('offline'));
  kit.changeUser = changeUser;
  await expect(createEngagement('').changeUser('7')).rejects.toThrow('offline');
  await settled(() => doLogout('', 'Logout'));
  await createEngagement('').resumeChangeOfUser();
  expect(changeUser).toHaveBeenCalledTimes(1);
});

it('forgets what the key link opens', async () => {
  await setLiveActivityData(
    'grant',
    'jane',
    { room_number: '1204' },
    { reservation: { reservation_id: '1' } },
    0,
  );
  await settled(() => doLogout('', 'Logout'));
  expect(getLiveActivityData()).toEqual({ liveActivityData: {}, reservationData: {} });
});

it('changes nothing when nobody is signed in', async () => {
  init(createAppStore);
  await settled(() => doLogout('', 'Logout'));
  expect(getValueDB(PREF_KEYS.LOGIN_INFO)).toBeTruthy();
  expect(navigationRef.getCurrentRoute()?.name).toBe('my_account');
});

it('clears every stored value that it can', async () => {
  const set = store.set.bind(store);
  jest.spyOn(store, 'set').mockImplementation((key, value) => {
    if (key === PREF_KEYS.LOGIN_INFO) throw new Error('full');
    set(key, value);
  });
  await settled(() => doLogout('', 'Logout'));
  expect([PREF_KEYS.USER_PROFILE, PREF_KEYS.ID_ME_DATA].map(getValueDB)).toEqual([false, false]);
});
