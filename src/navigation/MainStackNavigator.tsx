import { StackActions } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, type ReactElement } from 'react';
import type { NavigationMenuEntry } from '../app/records/settings';
import { getId, navigationRef } from '../utils/navigation';
import { ErrorBoundary, ErrorPage } from '../widgets/ErrorBoundary';
import type { ScreenComponent } from '../widgets/lazyScreen';
import { MainStackRoutes } from './mainStackRoutes';
import { stackScreenOptions } from './stackScreenOptions';
import { TabContext } from './TabContext';

type Props = {
  tabList: NavigationMenuEntry[];
  currentTab: string;
  /** The site code that the footer entries belong to. Changing it remounts every screen. */
  location: string;
};

const Stack = createStackNavigator();

type SceneProps = { route: { name: string }; options: StackNavigationOptions; children: ReactElement };

/** Contains a screen's errors. The tabs contain their own. */
function Scene({ route: { name }, options: { headerShown, headerLeft }, children }: SceneProps) {
  if (name === 'drawerNav') return children;
  // Without the navigator's own header, the way out was among the controls that cannot be drawn.
  const close =
    headerShown === false || headerLeft ? () => navigationRef.dispatch(StackActions.popToTop()) : undefined;
  return (
    <ErrorBoundary name={name} fallback={(retry) => <ErrorPage onRetry={retry} onClose={close} />}>
      {children}
    </ErrorBoundary>
  );
}

/** All screens of a guest who has accepted the terms and chosen a property. */
export const MainStackNavigator = memo(function MainStackNavigator({ tabList, currentTab, location }: Props) {
  const tabParams = { tabList, currentTab: /^(Book|Rewards|Casino)$/.test(currentTab) ? currentTab : '' };
  return (
    <TabContext value={tabList}>
      <Stack.Navigator key={location} screenOptions={stackScreenOptions} screenLayout={Scene}>
        {Object.entries(MainStackRoutes).map(([name, { component, options }]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={component as ScreenComponent}
            options={options}
            getId={getId}
            initialParams={name === 'drawerNav' || name === 'home' ? tabParams : undefined}
          />
        ))}
      </Stack.Navigator>
    </TabContext>
  );
});
