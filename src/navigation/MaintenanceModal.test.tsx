import { render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import * as system from '../../platform/system';
import { createAppStore } from '../app/store/store';
import { MaintenanceModal } from './MaintenanceModal';

// iOS refuses a modal while a sheet is open; on Android only a modal lies over one.
it.each([
  ['iOS', 'RNSFullWindowOverlay'],
  ['Android', 'Modal'],
])('lies over an open sheet on %s, as a %s', async (name, host) => {
  jest.spyOn(system, 'isIOS').mockReturnValue(name === 'iOS');
  const appUnderMaintenance = { enableAppMaintenance: true, maintenanceTitle: 'Back soon' };
  await render(
    <Provider store={createAppStore({ common: { appUnderMaintenance } })}>
      <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
        <MaintenanceModal />
      </SafeAreaInsetsContext>
    </Provider>,
  );
  expect(screen.root?.type).toBe(host);
  expect(screen.root).toHaveTextContent('Back soon');
});
