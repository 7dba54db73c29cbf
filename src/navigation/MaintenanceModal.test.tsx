import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import * as system from '../../platform/system';
import { getValueDB, PREF_KEYS, setValueDB } from '../app/preferences/PrefManager';
import type { SiteCode } from '../app/records/settings';
import { dispatchAppMaintenanceData } from '../app/store/commonActions';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { appSettingsDefaults } from '../config/appSettingsDefaults';
import { getSavedRemoteConfigData, remoteConfig, updateRemoteConfigStore } from '../services/remoteConfig';
import { startSignedIn } from '../testing/actions';
import { showScreens } from '../testing/screens';
import { guardCheckin } from '../utils/checkinGuard';
import { MaintenanceModal } from './MaintenanceModal';

const notice = { enableAppMaintenance: true, maintenanceTitle: 'Back soon' };

async function show(prepare = () => init(() => createAppStore({ common: { appUnderMaintenance: notice } }))) {
  prepare();
  await render(
    <Provider store={getStore()}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <MaintenanceModal />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  await screen.findByText('Back soon');
}

// iOS refuses a modal while a sheet is open; on Android only a modal lies over one.
it.each([
  ['iOS', 'RNSFullWindowOverlay'],
  ['Android', 'Modal'],
])('lies over an open sheet on %s, as a %s', async (name, host) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'iOS');
  await show();
  expect(screen.root?.type).toBe(host);
  expect(screen.root).toHaveTextContent('Back soon');
});

it.each([null, '  '])('has no button without a label: %j', async (textForCTA) => {
  const labelled = { ...notice, enableCTA: true, textForCTA: 'OKAY' };
  await show(() => init(() => createAppStore({ common: { appUnderMaintenance: labelled } })));
  expect(screen.getByTestId('maintenance_modal_cta_btn')).toBeTruthy();
  await act(() => void dispatchAppMaintenanceData({ ...labelled, textForCTA }));
  expect(screen.queryByTestId('maintenance_modal_cta_btn')).toBeNull();
});

it('holds the app again after a sheet that was dismissed', async () => {
  await show();
  await fireEvent.press(screen.getByTestId('maintenance_modal_header_close_btn'));
  expect(screen.queryByText('Back soon')).toBeNull();
  await act(() => void dispatchAppMaintenanceData({ ...notice, isFullScreen: true }));
  expect(screen.getByText('Back soon')).toBeTruthy();
});

it.each<[SiteCode, SiteCode, string]>([
  ['SVR', 'MCR', 'Change to Marivel Castamer'],
  ['MCR', 'SVR', 'Change to Solmere and Marivel Velmora'],
])('leads from the page of %s to %s while that is open', async (here, there, label) => {
  const page = { ...notice, isFullScreen: true };
  const keyOf = (site: SiteCode) => `app_under_maintenance_${site.toLowerCase()}`;
  await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, here);
  jest.spyOn(remoteConfig, 'getAll').mockReturnValue({ [keyOf(here)]: JSON.stringify(page) });
  await show(() => {
    startSignedIn({}, here);
    updateRemoteConfigStore([], {
      ...getSavedRemoteConfigData(),
      [keyOf(here)]: page,
      [keyOf(there)]: page,
    });
  });
  expect(screen.queryByText(label)).toBeNull();
  await act(() => updateRemoteConfigStore([keyOf(there)], { [keyOf(there)]: notice }));
  await fireEvent.press(screen.getByText(label));
  await waitFor(() => expect(screen.queryByText('Back soon')).toBeNull());
  expect(getStore().getState().common.selectedSettingsAction?.siteCode).toBe(there);
});

it('does not lead away from a check-in that has paid since the page came', async () => {
  const page = { ...notice, isFullScreen: true };
  await setValueDB(PREF_KEYS.SELECTED_SITE_CODE, 'SVR');
  startSignedIn({ common: { appUnderMaintenance: page, appSettingsAction: appSettingsDefaults } });
  await showScreens({ payment_summary_screen: MaintenanceModal }, ['payment_summary_screen']);
  const button = await screen.findByText('Change to Marivel Castamer');
  guardCheckin();
  await fireEvent.press(button);
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getValueDB(PREF_KEYS.SELECTED_SITE_CODE)).toBe('SVR');
});
