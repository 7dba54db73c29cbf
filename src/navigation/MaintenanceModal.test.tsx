import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import * as system from '../../platform/system';
import { dispatchAppMaintenanceData } from '../app/store/commonActions';
import { getStore, init } from '../app/store/StoreHolder';
import { createAppStore } from '../app/store/store';
import { MaintenanceModal } from './MaintenanceModal';

const notice = { enableAppMaintenance: true, maintenanceTitle: 'Back soon' };

async function show() {
  init(() => createAppStore({ common: { appUnderMaintenance: notice } }));
  await render(
    <Provider store={getStore()}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <MaintenanceModal />
      </SafeAreaInsetsContext>
    </Provider>,
  );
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

it('holds the app again after a sheet that was dismissed', async () => {
  await show();
  await fireEvent.press(screen.getByTestId('maintenance_modal_header_close_btn'));
  expect(screen.queryByText('Back soon')).toBeNull();
  await act(() => void dispatchAppMaintenanceData({ ...notice, isFullScreen: true }));
  expect(screen.getByText('Back soon')).toBeTruthy();
});
