/*
 * Renders chosen screens inside a real navigator, so that a test can follow navigation without
 * loading the whole app. `showScreens` builds the initial route stack and ties the shared
 * `navigationRef` to the container, through which `openRoutes` later reads the stack. The store is
 * fetched during that call, so a test has to set it up first.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { render } from '@testing-library/react-native';
import type { FunctionComponent } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { RouteName, RouteParams, ScreenProps } from '../app/routes/RouteParams';
import { getStore } from '../app/store/StoreHolder';
import { MainStackRoutes } from '../navigation/mainStackRoutes';
import { SlideUpModal } from '../navigation/SlideUpModal';
import { resumeAfterCheckin } from '../utils/checkinGuard';
import { getId, navigationRef } from '../utils/navigation';
import type { ScreenComponent } from '../widgets/lazyScreen';
import { allowUpdatesBetweenSteps } from './updates';

type Screens = { [Name in RouteName]?: FunctionComponent<ScreenProps<Name>> };
/**
 * A union of one tuple per route, so the params are checked against the name they stand beside.
 */
type Opened = { [Name in RouteName]: [name: Name, params?: RouteParams[Name]] }[RouteName];

const Stack = createStackNavigator();
const Blank = () => null;
/**
 * The footer tabs are added by hand, because they are registered here beside the main stack's
 * routes.
 */
const names = [...Object.keys(MainStackRoutes), 'Home', 'Book', 'Rewards', 'Offers', 'Casino'] as RouteName[];
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/**
 * Renders a stack with the current store: the opened routes lie over the drawer, and every route without a given screen
 * is blank. Footer tabs are routes of the same stack here.
 */
export function showScreens(screens: Screens, ...opened: Opened[]) {
  allowUpdatesBetweenSteps();
  // The drawer takes index 0, which makes `opened.length` the index of the topmost route: two
  // opened routes give three entries and index 2. With none opened, the drawer itself is on top.
  const routes = [{ name: 'drawerNav' }, ...opened.map(([name, params]) => ({ name, params }))];
  return render(
    <SafeAreaProvider initialMetrics={phone}>
      <Provider store={getStore()}>
        <NavigationContainer
          ref={navigationRef}
          initialState={{ index: opened.length, routes }}
          onStateChange={resumeAfterCheckin}
        >
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            {names.map((name) => (
              <Stack.Screen
                key={name}
                name={name}
                component={(screens[name] ?? Blank) as ScreenComponent}
                getId={getId}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
        <SlideUpModal />
      </Provider>
    </SafeAreaProvider>,
  );
}

/** The names of the open routes, the lowest first. */
export const openRoutes = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
