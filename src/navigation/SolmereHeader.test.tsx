/*
 * Renders SolmereHeader as the header of a small stack and checks which bar styles it pushes to
 * React Native's StatusBar. The guest is signed out, so only the route state differs between the
 * cases. The last case puts a second screen on top, where the mounted header must push nothing.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render } from '@testing-library/react-native';
import { StatusBar } from 'react-native';
import { Provider } from 'react-redux';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn } from '../testing/actions';
import { allowUpdatesBetweenSteps } from '../testing/updates';
import { SolmereHeader } from './SolmereHeader';

const Stack = createStackNavigator();
const Blank = () => null;

/**
 * Blank mounts no navigator of its own, so the nested tab state the header reads comes from here
 * alone.
 */
const onTab = (name: string) => ({
  name: 'drawerNav',
  state: { routes: [{ name: 'MainTab', state: { routes: [{ name }] } }] },
});

beforeAll(allowUpdatesBetweenSteps);

it.each([
  ['light over the picture of Home', [onTab('Home')], ['light-content']],
  ['dark over the white bar of another tab', [onTab('Book')], ['dark-content']],
  ['to a screen that lies over it', [onTab('Home'), { name: 'shops' }], []],
])("leaves the phone's own bar %s", async (_name, routes, styles) => {
  startSignedIn({ auth: { login: { status: false } } });
  // A StatusBar element pushes its props as an entry when it mounts, so the recorded calls show
  // what was asked for, and an extra push fails too.
  const asked = jest.spyOn(StatusBar, 'pushStackEntry');
  await render(
    <Provider store={getStore()}>
      <NavigationContainer initialState={{ index: routes.length - 1, routes }}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="drawerNav" component={Blank} options={{ header: () => <SolmereHeader /> }} />
          <Stack.Screen name="shops" component={Blank} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  expect(asked.mock.calls.map(([{ barStyle }]) => barStyle)).toEqual(styles);
});
