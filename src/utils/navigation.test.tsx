/*
 * Drives the navigation helpers against a real stack whose first screen holds a tab navigator,
 * then compares the routes that remain and the params of the focused one. `navigationRef` is
 * shared with the code under test, which reads the mounted tree through it to decide between going
 * back and opening. The container is rendered before each test, so each begins with only the tabs
 * in the stack.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { allowUpdatesBetweenSteps } from '../testing/updates';
import { deeplinkNavigate, getId, navigateToNamed, navigateToPage, navigationRef, pop } from './navigation';

const Tab = createBottomTabNavigator<ParamListBase>();
const Stack = createStackNavigator<ParamListBase>();
const Blank = () => null;
const Tabs = () => (
  <Tab.Navigator>
    <Tab.Screen name="Home" component={Blank} />
    <Tab.Screen name="Offers" component={Blank} />
  </Tab.Navigator>
);

beforeAll(allowUpdatesBetweenSteps);
beforeEach(async () => {
  // `getId` on the stack's screens is what lets one route be open several times under different
  // keys. Without animation, a change of screen does not have to wait for a transition.
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        <Stack.Screen name="drawerNav" component={Tabs} getId={getId} />
        {['book_details', 'faq_screen', 'web_view'].map((name) => (
          <Stack.Screen key={name} name={name} component={Blank} getId={getId} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

/**
 * Passes the params as they are. The casts switch off the route types, so a test can open a route
 * without the params its real screen needs.
 */
const go = (name: string, key?: string | number, params?: unknown) =>
  act(async () => navigateToPage(navigationRef, name as 'Home', params as never, true, key));
/**
 * Lists the main stack only; the tabs inside `drawerNav` do not appear in it.
 */
const stack = () => navigationRef.getRootState()?.routes.map((route) => route.name);
/**
 * The innermost focused route, which may be a tab.
 */
const current = () => navigationRef.getCurrentRoute();

test('a screen that is in the stack is gone back to, by its name or by its key', async () => {
  await go('book_details', 'a', { id: 1 });
  await go('book_details', 'b', { id: 2 });
  await go('faq_screen');
  expect(stack()).toEqual(['drawerNav', 'book_details', 'book_details', 'faq_screen']);

  // Without a key the last `book_details` is meant, the one with key b, and the screen above it is
  // popped. The new params replace the old ones, yet `routeKey` must survive, or the screen would
  // lose its identity.
  await go('book_details', undefined, { id: 3 });
  expect(stack()).toEqual(['drawerNav', 'book_details', 'book_details']);
  expect(current()?.params).toEqual({ id: 3, routeKey: 'b' });

  // Key a belongs to the lower screen, so going back to it removes b as well.
  await go('book_details', 'a', { id: 4 });
  expect(stack()).toEqual(['drawerNav', 'book_details']);
  expect(current()?.params).toEqual({ id: 4, routeKey: 'a' });
});

// The number is joined to the route name, giving `book_details1` and `faq_screen1`, so the same 1
// on two routes does not clash. The 0 counts as no key and stays on the last `book_details`.
test('a number is a key of its own route only, and 0 is none', async () => {
  await go('book_details', 1);
  await go('faq_screen', 1);
  await go('book_details', 2);
  expect(stack()).toEqual(['drawerNav', 'book_details', 'faq_screen', 'book_details']);
  await go('book_details', 1);
  await go('book_details', 0);
  expect(stack()).toEqual(['drawerNav', 'book_details']);
});

test('every web page is a screen of its own', async () => {
  // A web page's key is made from the clock and the passed key 1 is ignored. The two times must
  // differ, as they yield `web_view1000` and `web_view1001`.
  const clock = jest.spyOn(Date, 'now');
  for (const now of [1000, 1001]) {
    clock.mockReturnValue(now);
    await go('web_view', 1);
  }
  expect(stack()).toEqual(['drawerNav', 'web_view', 'web_view']);
});

test('a tab is reached by its bare name, also with a bare text for its params', async () => {
  await go('book_details');
  await act(async () => {
    deeplinkNavigate('Offers', 'promotions');
    // The link is opened by a timer of its own, so the test waits inside `act` until that has
    // fired.
    await new Promise((done) => setTimeout(done, 1));
  });
  // Reaching a tab also leaves the screen that covered the tabs.
  expect(stack()).toEqual(['drawerNav']);
  // The tab navigator takes only objects as params, so the bare text arrives wrapped under
  // `extra`.
  expect(current()).toMatchObject({ name: 'Offers', params: { extra: 'promotions' } });
});

test('several screens are left at once', async () => {
  for (const key of ['a', 'b', 'c']) await go('book_details', key);
  await act(async () => pop(2));
  expect(current()?.params).toEqual({ routeKey: 'a' });
  // Asking for more screens than there are stops at the first one, which stays.
  await act(async () => pop(5));
  expect(stack()).toEqual(['drawerNav']);
});

test("a route's own key renews its screen", async () => {
  await go('book_details', 3, { id: 1 });
  // This is the key the navigator generated, not the `routeKey` 3 was turned into. The helper
  // finds the open screen by it and reuses that screen's `routeKey`, so no second screen is
  // pushed.
  await go('book_details', current()?.key, { id: 2 });
  expect(stack()).toEqual(['drawerNav', 'book_details']);
  expect(current()?.params).toMatchObject({ id: 2 });
});

// The name is looked up in the mounted tree before anything is dispatched, so the navigator has no
// unhandled action to complain about.
test('an unknown name from outside leads nowhere', async () => {
  const complaint = jest.spyOn(console, 'error');
  await act(async () => navigateToNamed(navigationRef, 'spa_screen', {}));
  expect(stack()).toEqual(['drawerNav']);
  expect(complaint).not.toHaveBeenCalled();
});

test("a tab is also reached by the operator's label", async () => {
  // "Deals" is no route, so the footer entry with that text is used and its `offers` is
  // capitalised into the route name `Offers`.
  init(() => createAppStore({ common: { appFooterData: [{ navigation: 'offers', text: 'Deals' }] } }));
  await act(async () => navigateToNamed(navigationRef, 'Deals', {}));
  expect(current()?.name).toBe('Offers');
});

/** Never run: the compiler is the test. */
function _wrongOpenings() {
  // @ts-expect-error: there is no such route
  navigateToPage(navigationRef, 'spa_screen');
  // @ts-expect-error: the page needs its address
  navigateToPage(navigationRef, 'web_view', { headerTitle: 'Menu' });
  // @ts-expect-error: the page reads its params under `extra`
  navigateToPage(navigationRef, 'web_view', { targetUrl: 'https://example.com' }, true);
  // @ts-expect-error: the page does not open without params
  navigateToPage(navigationRef, 'web_view');
}
