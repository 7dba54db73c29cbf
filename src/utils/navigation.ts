import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
  useNavigation,
} from '@react-navigation/native';
import { logToCrashReport } from '../../platform/crashLog';
import type { NavigationMenuEntry } from '../app/records/settings';
import type { RouteName, RouteParams, ScreenNavigation } from '../app/routes/RouteParams';
import { getStore } from '../app/store/StoreHolder';

/** A screen's navigation object or the root container: whatever takes navigation actions. */
export type NavigationHandle = { dispatch: (action: NavigationAction) => void; goBack: () => void };

type Keyed = { routeKey?: string };
type Route = { key?: string; name: string; params?: object; state?: State };
type State = { key?: string; routeNames?: string[]; routes: Route[] };

export const navigationRef = createNavigationContainerRef<ParamListBase>();

const routeKeyOf = (params: object | undefined) => (params as Keyed | undefined)?.routeKey;

/** For every screen of a stack: two screens of one route with different keys are different screens. */
export const getId = ({ params }: { params?: object }) => routeKeyOf(params);

/** The navigator that has the route, wherever it sits in the mounted tree. */
function ownerOf(name: string, state?: State): State | undefined {
  if (state?.routeNames?.includes(name)) return state;
  return state?.routes.map((route) => ownerOf(name, route.state)).findLast(Boolean);
}

/** The navigation object of the screen that a widget is rendered in. */
export const useScreenNavigation = () => useNavigation<ScreenNavigation>();

type Dispatcher = Pick<NavigationHandle, 'dispatch'>;
type RouteKey = string | number;

const rootState = () => navigationRef.current?.getRootState() as State | undefined;

/** Whether the main stack holds the screen, in front or not. */
export const isRouteOpen = (name: RouteName) =>
  Boolean(rootState()?.routes.some((route) => route.name === name));

/** Goes back to the screen when its navigator holds it already, else opens it. */
function open(navigation: Dispatcher, name: string, params: unknown, key: RouteKey = 0) {
  logToCrashReport(name);
  const owner = ownerOf(name, rootState());
  const held = owner?.routes.filter((route) => route.name === name) ?? [];
  // Without a key, target the route's last screen. Navigating back replaces a screen's params, so its `routeKey` has to
  // be passed again.
  const meant = key ? held.find((route) => route.key === key) : held.at(-1);
  const given = typeof key === 'number' && key !== 0 ? `${name}${key}` : key || undefined;
  const routeKey = name === 'web_view' ? `web_view${Date.now()}` : meant ? routeKeyOf(meant.params) : given;
  // The tab navigator accepts only objects as params. Screens also look for a bare string under `extra`.
  const record = typeof params === 'string' ? { extra: params } : (params as object | undefined);
  navigation.dispatch({
    ...CommonActions.navigate(name, routeKey ? { ...record, routeKey } : record, { pop: true }),
    target: owner?.key,
  });
}

/** The ways to pass a route its params: under `extra` if it reads them there, as they are, or not at all. */
type Opening<Params> =
  | (Params extends { extra?: unknown }
      ? { extra: Params['extra'] } extends Params
        ? [extra: Params['extra'], asGiven?: false, key?: RouteKey]
        : never
      : never)
  | [params: Params, asGiven: true, key?: RouteKey]
  | (undefined extends Params ? [] : never);

/**
 * Opens a route with its params under `extra`, or as they are when `asGiven` is set. A `key` that is already in the
 * stack (a `route.key` works too) goes back to that screen. A numeric key is scoped to its route; 0 means no key.
 */
export function navigateToPage<Name extends RouteName>(
  navigation: Dispatcher,
  name: Name,
  ...opening: Opening<RouteParams[NoInfer<Name>]>
) {
  const [params, asGiven, key] = opening as [unknown?, boolean?, RouteKey?];
  open(navigation, name, asGiven ? params : { extra: params }, key);
}

/** The route of a footer tab, whatever the operator calls it: "Book" for "book". */
export const tabRouteOf = ({ navigation }: Pick<NavigationMenuEntry, 'navigation'>) =>
  navigation.charAt(0).toUpperCase() + navigation.slice(1);

/**
 * For route names from menus, links and settings, which may also name a footer tab by its label. A name that no
 * navigator knows is ignored.
 */
export function navigateToNamed(navigation: Dispatcher, name: string, params?: unknown, asGiven = false) {
  const root = rootState();
  const tab = getStore()
    ?.getState()
    .common.appFooterData.find(({ text }) => text === name);
  const route = tab && !ownerOf(name, root) ? tabRouteOf(tab) : name;
  // While the first screen mounts there is no root state yet; the navigators then reject an unknown name themselves.
  if (!root || ownerOf(route, root)) open(navigation, route, asGiven ? params : { extra: params });
}

/** Opens the target of a link on the next tick. */
export function deeplinkNavigate(name: string, params?: unknown) {
  setTimeout(() => navigateToNamed(navigationRef, name, params, true), 0);
}

/** Pops `count` screens off the stack of `navigation`, by default that of the focused screen. */
export function pop(count = 1, navigation: Dispatcher = navigationRef) {
  navigation.dispatch(StackActions.pop(count));
}

/** Removes exactly this screen from its stack, even from under another. Does nothing if it is already gone. */
export function removeScreen(
  navigation: Pick<ScreenNavigation, 'dispatch' | 'getState'>,
  route: { key: string },
) {
  const { key, routes } = navigation.getState();
  if (routes.some((one) => one.key === route.key))
    navigation.dispatch({ ...StackActions.pop(), source: route.key, target: key });
}
