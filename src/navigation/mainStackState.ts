import { getDrawerStatusFromState } from '@react-navigation/drawer';
import type { DrawerNavigationState, NavigationState, ParamListBase } from '@react-navigation/native';

type Routes = NavigationState['routes'];

/** The state of the navigator in a route; none before it was first shown. */
const stateOf = (name: string, routes: Routes | undefined) =>
  routes?.find((route) => route.name === name)?.state as NavigationState | undefined;

export const drawerOf = (mainStack: NavigationState | undefined) =>
  stateOf('drawerNav', mainStack?.routes) as DrawerNavigationState<ParamListBase> | undefined;

export function isDrawerOpen(mainStack: NavigationState) {
  const drawer = drawerOf(mainStack);
  return drawer !== undefined && getDrawerStatusFromState(drawer) === 'open';
}

/** Whether the footer tab in front is Home, as it is at the start. */
export function isOnHomeTab(mainStack: NavigationState) {
  const tabs = stateOf('MainTab', stateOf('drawerNav', mainStack.routes)?.routes);
  return !tabs || tabs.routes[tabs.index].name === 'Home';
}
