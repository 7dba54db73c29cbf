import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { DeviceInfoModule } from '../../../platform/appTermination';
import { appVersion } from '../../../platform/device';
import { KeyboardProvider } from '../../../platform/keyboard';
import { restartApp } from '../../../platform/restart';
import { forgetRemoteConfig } from '../../services/remoteConfig';
import { setPersistenceKey } from '../../utils/site';
import { ErrorBoundary, ErrorPage } from '../../widgets/ErrorBoundary';
import { getValueDB, PREF_KEYS } from '../preferences/PrefManager';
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
  const [hadSettings] = useState(() => Boolean(getValueDB(PREF_KEYS.APP_SETTINGS)));

  /**
   * Starts without the saved remote settings, which may be what cannot be rendered. If this run began without them too,
   * the ones that it has loaded may be, so the next start does not load them at once.
   */
  async function startAnew() {
    await forgetRemoteConfig(hadSettings ? 0 : Date.now());
    await restartApp();
  }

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
      <ErrorBoundary name="App" fallback={(retry) => <ErrorPage onRetry={() => startAnew().catch(retry)} />}>
        <KeyboardProvider>
          <HotelApp version={version} />
        </KeyboardProvider>
      </ErrorBoundary>
    </Provider>
  );
}
