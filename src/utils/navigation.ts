import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type ParamListBase,
  StackActions,
} from '@react-navigation/native';
import { logToCrashReport } from '../../platform/crashLog';

/** A screen's navigation object or the root container: whatever takes navigation actions. */
export type NavigationHandle = { dispatch: (action: NavigationAction) => void; goBack: () => void };

type Keyed = { routeKey?: string };
type Route = { name: string; params?: object; state?: State };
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

/** Goes back to the screen when its navigator holds it already, else opens it. */
function open(navigation: Pick<NavigationHandle, 'dispatch'>, name: string, params: unknown, key?: string) {
  const owner = ownerOf(name, navigationRef.current?.getRootState() as State | undefined);
  // Without a key the last screen of the route is meant. Going back replaces its params, so it gets
  // the key it has once more.
  const routeKey = key ?? routeKeyOf(owner?.routes.findLast((route) => route.name === name)?.params);
  // The tab bar takes nothing but records as params. Screens look for a bare text under `extra` too.
  const record = typeof params === 'string' ? { extra: params } : (params as object | undefined);
  navigation.dispatch({
    ...CommonActions.navigate(name, routeKey ? { ...record, routeKey } : record, { pop: true }),
    target: owner?.key,
  });
}

/**
 * Opens a route with its params under `extra`, or as they are when `asGiven` is set. A key that is in
 * the stack already leads back to its screen; a number counts for its route only, and 0 is no key.
 */
export function navigateToPage(
  navigation: Pick<NavigationHandle, 'dispatch'>,
  name: string,
  params?: unknown,
  asGiven = false,
  key: string | number = 0,
) {
  logToCrashReport(name);
  const routeKey = typeof key === 'number' && key !== 0 ? `${name}${key}` : key || undefined;
  open(
    navigation,
    name,
    asGiven ? params : { extra: params },
    name === 'web_view' ? `web_view${Date.now()}` : routeKey,
  );
}

/** Opens the target of a link once the running work is done. */
export function deeplinkNavigate(name: string, params?: unknown) {
  setTimeout(() => open(navigationRef, name, params), 0);
}

/** Leaves the last screens of the stack that the navigation object, or the focused screen, is in. */
export function pop(count = 1, navigation: Pick<NavigationHandle, 'dispatch'> = navigationRef) {
  navigation.dispatch(StackActions.pop(count));
}
