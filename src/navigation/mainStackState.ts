import type { NavigationState, PartialState } from '@react-navigation/native';

/** After a reset, as on sign-out, a navigator's state is partial until the navigator renders. */
type State = NavigationState | PartialState<NavigationState>;

/** The state of the navigator in a route; none before it was first shown. */
const stateOf = (name: string, parent: State | undefined): State | undefined =>
  parent?.routes.find((route) => route.name === name)?.state;

export const drawerOf = (mainStack: State | undefined) => stateOf('drawerNav', mainStack);

export function isDrawerOpen(mainStack: State) {
  const history = (drawerOf(mainStack)?.history ?? []) as { type: string; status?: string }[];
  return history.some(({ type, status }) => type === 'drawer' && status === 'open');
}

/** Whether the footer tab in front is Home, as it is at the start. */
export function isOnHomeTab(mainStack: State) {
  const tabs = stateOf('MainTab', drawerOf(mainStack));
  return !tabs || tabs.routes[tabs.index ?? 0].name === 'Home';
}
