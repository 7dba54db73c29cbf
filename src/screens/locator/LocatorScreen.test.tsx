import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { switchOnLocationServices } from '../../../platform/locationServices';
import { requestPermission } from '../../../platform/permissions';
import { isAndroid, isIOS } from '../../../platform/system';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { startSignedIn } from '../../testing/actions';
import { allowUpdatesBetweenSteps } from '../../testing/updates';
import { getId, navigateToPage, navigationRef } from '../../utils/navigation';
import { LocatorScreen } from './LocatorScreen';

const alert = jest.requireMock<{ showAlert: jest.Mock }>('../../../platform/alert');
jest.mock('../../../platform/alert', () => ({ showAlert: jest.fn() }));
jest.mock('../../../platform/locationServices');
jest.mock('../../../platform/permissions');
jest.mock('../../../platform/system', () => ({
  ...jest.requireActual('../../../platform/system'),
  isAndroid: jest.fn(),
  isIOS: jest.fn(),
}));

const Stack = createStackNavigator();
const Plain = () => <Text>Plain</Text>;
const route = () => navigationRef.getCurrentRoute();

async function open(system: 'ios' | 'android', permission: string, params?: object) {
  jest.mocked(isAndroid).mockReturnValue(system === 'android');
  jest.mocked(isIOS).mockReturnValue(system === 'ios');
  jest.mocked(requestPermission).mockResolvedValue(permission as never);
  startSignedIn({
    common: { selectedSettingsAction: appSettingsDefaults[0], appSettingsAction: appSettingsDefaults },
  });
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="Home" component={Plain} />
        <Stack.Screen name="locator" component={LocatorScreen as never} />
        <Stack.Screen name="web_view" component={Plain} getId={getId} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => navigateToPage(navigationRef, 'locator', params, true));
}

beforeAll(allowUpdatesBetweenSteps);
beforeEach(() => jest.clearAllMocks());

it('leads from the map back to the current tab', async () => {
  await open('android', 'granted', { siteId: '2', isFromHomeScreen: true });
  expect(route()).toMatchObject({
    name: 'web_view',
    params: { extra: { targetUrl: expect.stringContaining('maps/mcr.pdf') } },
  });
  await act(() => navigationRef.goBack());
  expect(route()?.name).toBe('Home');
});

it.each([
  ['ios', 'blocked', 'Allow'],
  ['ios', 'unavailable', 'Turn On'],
  ['android', 'unavailable', 'Allow'],
] as const)('shows the map on %s to a guest whose location is %s', async (system, permission, question) => {
  await open(system, permission);
  expect(route()?.name).toBe('Home');
  const [title, , [, cancel], { onDismiss }] = alert.showAlert.mock.lastCall;
  expect(title).toMatch(question);
  // On Android a tap beside the alert closes it, too.
  await act(() => (system === 'android' ? onDismiss() : cancel.onPress()));
  expect(route()?.name).toBe('web_view');
});

it('leaves no blank screen when the location services stay off', async () => {
  jest.mocked(switchOnLocationServices).mockRejectedValueOnce(new Error('declined'));
  await open('android', 'granted');
  expect(route()?.name).toBe('Home');
});

it('asks a guest once who presses twice', async () => {
  await open('ios', 'granted');
  let answer: (status: 'blocked') => void = () => {};
  jest.mocked(requestPermission).mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  for (const _press of [1, 2]) await act(() => navigateToPage(navigationRef, 'locator'));
  await act(() => answer('blocked'));
  expect(alert.showAlert).toHaveBeenCalledTimes(1);
});
