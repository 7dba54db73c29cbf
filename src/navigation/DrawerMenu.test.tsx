/*
 * Renders the drawer menu against the real store, with the navigation and the opening of links
 * mocked. The first cases check which sections and entries a guest sees, the later ones what a
 * press does and when. Pages open only after a delay, so those cases run on fake timers and step
 * through the delay by hand.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { openURL } from '../../platform/links';
import { SIGNED_OUT } from '../app/constants/ownActionTypes';
import type { DrawerMenuSection, NavigationMenuEntry } from '../app/records/settings';
import { getStore } from '../app/store/StoreHolder';
import { startSignedIn } from '../testing/actions';
import { DrawerMenu } from './DrawerMenu';
import { SecondTouchGuard } from './SecondTouchGuard';

// The mock returns a promise because the menu attaches a catch to the result.
jest.mock('../../platform/links', () => ({ openURL: jest.fn(async () => {}) }));
const navigation = { closeDrawer: jest.fn(), dispatch: jest.fn(), goBack: jest.fn() };

beforeEach(() => jest.clearAllMocks());

/**
 * Signs a guest in and renders the menu. The sections are typed loosely so that cases can pass
 * malformed ones, and undefined stands for settings without a menu. The extra state is spread last
 * and can override the settings.
 */
async function show(drawerMenu: unknown[] | undefined, state: object = {}) {
  startSignedIn({
    common: {
      selectedSettingsAction: { siteCode: 'SVR', drawerMenu: drawerMenu as DrawerMenuSection[] },
      ...state,
    },
  });
  await render(
    <Provider store={getStore()}>
      <SecondTouchGuard front="Home">
        <DrawerMenu navigation={navigation} />
      </SecondTouchGuard>
    </Provider>,
  );
}

/**
 * An entry that is visible to everyone, unless the case overrides a field.
 */
const entry = (text: string, more: Partial<NavigationMenuEntry> = {}) => ({
  text,
  navigation: 'favorites',
  show_navigation: true,
  sign_in_required: false,
  ...more,
});

it('shows what is set for the guest, whatever the settings look like', async () => {
  // Each section tests one rule: hidden entries go, the FAQ section needs its flag, and sections
  // without a visible entry, without menus or without a target vanish. NAMELESS keeps its title,
  // because an entry without text still counts as visible and is only left out when drawn.
  await show([
    { title: 'MIXED', menus: [entry('Hidden', { show_navigation: false }), entry('Shown')] },
    { title: 'FAQ', menus: [entry('Off')] },
    { title: 'NOTHING', menus: [entry('Hidden', { show_navigation: false })] },
    { title: 'BROKEN' },
    { title: 'NOWHERE', menus: [{ text: 'No target', show_navigation: true }] },
    { title: 'NAMELESS', menus: [entry('')] },
    { title: null, menus: [entry('Mine', { sign_in_required: true })] },
  ]);
  const texts = (id: RegExp) => screen.queryAllByTestId(id).map((node) => node.props.children);
  expect(texts(/title_section/)).toEqual(['MIXED', 'NAMELESS']);
  expect(texts(/menu_text/)).toEqual(['Shown', 'Mine']);
});

it('shows a guest who is not signed in nothing that needs an account', async () => {
  await show(undefined);
  expect(screen.getByText('My Account')).toBeTruthy();
  // There is no inbox on a phone without the engagement service's SDK.
  expect(screen.queryByText('Inbox')).toBeNull();
  // The menu is already on the screen here, so this also shows that it follows the store without
  // being mounted again.
  await act(() => getStore().dispatch({ type: SIGNED_OUT, payload: { dropEndPoints: false } }));
  expect(screen.queryByText('My Account')).toBeNull();
});

it('falls back to the built-in menu', async () => {
  await show(undefined, { featureFlags: { faq: true } });
  expect(screen.getByText('Digital Key')).toBeTruthy();
});

// One row for each way of opening a page. The FAQ target is the odd one: its own name travels as
// data, and the screen is always faq_screen.
it.each([
  ['favorites', 'favorites', { extra: { fromHamburgerMenu: true, subMenus: [] } }],
  ['terms_of_use', 'terms_of_use', { extra: { fromHamburgerMenu: true, isFromDrawerScreen: true } }],
  ['Checkin_FAQ', 'faq_screen', { data: 'Checkin_FAQ' }],
  ['air_hotel', 'web_view', { extra: { fromHamburgerMenu: true, headerTitle: 'AIR & HOTEL' } }],
])('%s opens %s once the drawer has closed', async (target, name, params) => {
  // The fake timers have to be in place before the press, or the delay would run on the real
  // clock.
  jest.useFakeTimers();
  await show([{ title: '', menus: [entry('Go', { navigation: target, sub_menus: [] })] }]);
  // userEvent waits between its steps, so it must be able to advance the fake clock itself.
  // Otherwise the press would never finish.
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText('Go'));
  expect(navigation.closeDrawer).toHaveBeenCalled();
  expect(navigation.dispatch).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTime(1000));
  expect(navigation.dispatch.mock.lastCall[0].payload).toMatchObject({ name, params });
  jest.useRealTimers();
});

it('lets no touch through to Home before the page has opened', async () => {
  jest.useFakeTimers();
  await show([{ title: '', menus: [entry('Go')] }]);
  // After this wait no guard is up, so the one found below can only come from the press.
  await act(() => jest.advanceTimersByTime(350));
  expect(screen.queryByTestId('second_touch_guard')).toBeNull();
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText('Go'));
  // Stops one millisecond short of the delay of 1000: the guard must still be there. The next
  // millisecond opens the page.
  await act(() => jest.advanceTimersByTime(999));
  expect(screen.getByTestId('second_touch_guard')).toBeTruthy();
  await act(() => jest.advanceTimersByTime(1));
  expect(navigation.dispatch).toHaveBeenCalled();
  // The guard may outlast the opening of the page, but by no more than 350 ms.
  await act(() => jest.advanceTimersByTime(350));
  expect(screen.queryByTestId('second_touch_guard')).toBeNull();
  jest.useRealTimers();
});

it('opens nothing for an entry that was pressed just before the property changed', async () => {
  jest.useFakeTimers();
  await show([{ title: '', menus: [entry('Go')] }]);
  await userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(screen.getByText('Go'));
  // Each property has its own screens.
  await screen.unmount();
  // The time at which the page would have opened passes after unmounting. A timer left running
  // would dispatch here.
  jest.advanceTimersByTime(1000);
  expect(navigation.dispatch).not.toHaveBeenCalled();
  jest.useRealTimers();
});

it('leaves the drawer open behind a web page', async () => {
  await show([{ title: '', menus: [entry('Go', { navigation: 'https://resort.example/about' })] }]);
  await userEvent.press(screen.getByText('Go'));
  expect(openURL).toHaveBeenCalledWith('https://resort.example/about');
  expect(navigation.closeDrawer).not.toHaveBeenCalled();
});
