/*
 * Sets up the drawer around the footer tabs, with the menu inside its own error boundary so that a
 * failure there leaves the tabs standing.
 */
import { createDrawerNavigator } from '@react-navigation/drawer';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { ErrorBoundary } from '../widgets/ErrorBoundary';
import { DrawerScreen } from './DrawerScreen';
import { TabNav } from './TabNav';

/**
 * Created once for the module: a navigator created during rendering would be a new component each
 * time and lose its state.
 */
const Drawer = createDrawerNavigator();

const drawerStyle = { width: '100%', borderTopLeftRadius: 0, borderBottomLeftRadius: 0 };

/** The footer tabs, with the menu that slides in from the right over the whole window. */
export function DrawerNavigator() {
  // The params given to this route are handed down as the initial ones of the tabs.
  const { params } = useRoute<RouteProp<Record<string, object | undefined>>>();
  return (
    <Drawer.Navigator
      drawerContent={({ navigation }) => (
        <ErrorBoundary name="drawer">
          <DrawerScreen navigation={navigation} />
        </ErrorBoundary>
      )}
      screenOptions={{ drawerPosition: 'right', drawerType: 'slide', drawerStyle, headerShown: false }}
    >
      <Drawer.Screen name="MainTab" component={TabNav} initialParams={params} />
    </Drawer.Navigator>
  );
}
