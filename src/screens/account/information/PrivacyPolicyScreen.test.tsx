/*
 * Checks that the privacy screen follows the address in the selected settings while it is open,
 * and that its header button closes it.
 */
import { act, screen } from '@testing-library/react-native';
import { updateSelectedSettings } from '../../../app/store/commonActions';
import { getStore } from '../../../app/store/StoreHolder';
import { appSettingsDefaults } from '../../../config/appSettingsDefaults';
import { startAccount } from '../../../testing/account';
import { press } from '../../../testing/payment';
import { openRoutes, showScreens } from '../../../testing/screens';
import { PrivacyPolicyScreen } from './PrivacyPolicyScreen';

// The web view becomes a plain text showing its address, which the test can search for. `Text` is
// required inside the factory because jest hoists the mock above the imports.
jest.mock('react-native-webview', () => ({
  WebView: ({ source }: { source: { uri: string } }) => {
    const { Text } = jest.requireActual('react-native');
    return <Text>{source.uri}</Text>;
  },
}));

/**
 * Builds the settings from the first default and changes only the address. `act` applies the
 * resulting render before the test goes on.
 */
const select = (privacyPolicy: string) =>
  act(() => void getStore().dispatch(updateSelectedSettings({ ...appSettingsDefaults[0], privacyPolicy })));

it("shows the selected property's notice, none without an address, and closes", async () => {
  await startAccount();
  await showScreens({ privacy_policy: PrivacyPolicyScreen }, ['privacy_policy']);
  await select('https://example.com/privacy');
  await screen.findByText('https://example.com/privacy');
  await select('');
  expect(screen.getByTestId('privacy_policy_container')).toBeEmptyElement();
  await press('back_navigation_header_right_btn');
  expect(openRoutes()).toEqual(['drawerNav']);
});
