import { createStackNavigator } from '@react-navigation/stack';
import { memo } from 'react';
import type { NavigationMenuEntry } from '../app/records/settings';
import { getId } from '../utils/navigation';
import type { ScreenComponent } from '../widgets/lazyScreen';
import { MainStackRoutes } from './mainStackRoutes';
import { isDrawerOpen } from './mainStackState';
import { SecondTouchGuard } from './SecondTouchGuard';
import { stackScreenOptions } from './stackScreenOptions';
import { TabContext } from './TabContext';

type Props = {
  tabList: NavigationMenuEntry[];
  currentTab: string;
  /** The site code that the footer entries belong to. Changing it remounts every screen. */
  location: string;
};

const Stack = createStackNavigator();

/** All screens of a guest who has accepted the terms and chosen a property. */
export const MainStackNavigator = memo(function MainStackNavigator({ tabList, currentTab, location }: Props) {
  const tabParams = { tabList, currentTab: /^(Book|Rewards|Casino)$/.test(currentTab) ? currentTab : '' };
  return (
    <TabContext value={tabList}>
      <Stack.Navigator
        key={location}
        screenOptions={stackScreenOptions}
        layout={({ state, children }) => (
          <SecondTouchGuard layers={state.routes.length + Number(isDrawerOpen(state))}>
            {children}
          </SecondTouchGuard>
        )}
      >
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
