/*
 * Renders the screen against the real store and presses its confirm button. The cases cover links
 * that must change nothing and a link that reverts a change still in progress. `show` prepares the
 * signed-in state and the route, and `agree` does the press, so `show` has to come first.
 */
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import type { SiteCode } from '../../app/records/settings';
import { getStore } from '../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../config/appSettingsDefaults';
import { startSignedIn } from '../../testing/actions';
import { getSiteCode } from '../../utils/site';
import { ChangePropertyScreen } from './ChangePropertyScreen';

const noInsets = { x: 0, y: 0, top: 0, right: 0, bottom: 0, left: 0 };
const navigation = { goBack: jest.fn(), popToTop: jest.fn() };

async function show(siteId: string, state: Parameters<typeof startSignedIn>[0] = {}) {
  // `common` is merged after the spread of `state`, so a test can override one setting and still
  // keep the default property list.
  startSignedIn({
    ...state,
    common: {
      selectedSettingsAction: appSettingsDefaults[0],
      appSettingsAction: appSettingsDefaults,
      ...state.common,
    },
  });
  const params = { extra: { data: { siteId, url: 'any://link' }, screen: 'home' } };
  const route = { key: 'any', name: 'change_property_screen', params };
  // The provider renders its children only once it knows the insets, and no native side measures
  // them in a test, hence the initial metrics.
  await render(
    <SafeAreaProvider initialMetrics={{ frame: { ...noInsets, width: 390, height: 844 }, insets: noInsets }}>
      <Provider store={getStore()}>
        <ChangePropertyScreen navigation={navigation as never} route={route} />
      </Provider>
    </SafeAreaProvider>,
  );
}
const agree = () => userEvent.press(screen.getByTestId('change_property_done_btn'));

it.each(['1', '3', ''])('changes nothing for a link with the property %p', async (siteId) => {
  await show(siteId);
  const before = getStore().getState();
  await agree();
  // Comparing by identity shows that no action altered the store: the press returns before
  // dispatching.
  expect(getStore().getState()).toBe(before);
});

it('takes back a change that is still under way, and leaves the screens that it began on', async () => {
  const change_location = { siteCode: 'MCR' as SiteCode, isChange: true };
  // Until the home screen completes the change, the new settings keep the old site id.
  const selectedSettingsAction = { ...appSettingsDefaults[1], siteId: '1' };
  // The selected settings are already the second property's, so the link back to "1" counts as a
  // real change.
  await show('1', { itinerary: { change_location }, common: { selectedSettingsAction } });
  expect(screen.getByText('Stay on Marivel Castamer')).toBeTruthy();
  await agree();
  // The pop comes from an effect after the asynchronous change has reached the store, so it has to
  // be awaited.
  await waitFor(() => expect(navigation.popToTop).toHaveBeenCalled());
  expect(getSiteCode()).toBe('SVR');
});
