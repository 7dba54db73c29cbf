import { useEffect } from 'react';
import { Provider } from 'react-redux';
import { DeviceInfoModule } from '../../../platform/appTermination';
import { appVersion } from '../../../platform/device';
import { KeyboardProvider } from '../../../platform/keyboard';
import { setPersistenceKey } from '../../utils/site';
import { getStore, init } from '../store/StoreHolder';
import { createAppStore } from '../store/store';
import { HotelApp } from './HotelApp';

// Before anything renders: code outside components reaches the store through `getStore`.
init(createAppStore);
const store = getStore();

type LaunchProperties = {
  /** The app's version, when the launcher gives it; otherwise the installed one counts. */
  version?: string;
};

export function App({ version = appVersion }: LaunchProperties) {
  useEffect(() => {
    DeviceInfoModule.getAppTerminatedStatus((wasTerminated) => {
      if (!wasTerminated) return;
      // If the write fails, the key-value store stays as it was. The failure has been logged.
      setPersistenceKey().catch(() => {});
      DeviceInfoModule.setAppTerminatedStatus(() => {});
    });
  }, []);

  return (
    <Provider store={store}>
      <KeyboardProvider>
        <HotelApp version={version} />
      </KeyboardProvider>
    </Provider>
  );
}
