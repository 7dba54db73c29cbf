import type { Firebase } from '../firebase/types';
import type { RemoteConfig } from './types';

export function fromFirebase(firebase: Firebase): RemoteConfig {
  const kit = firebase.remoteConfig();
  const config = kit.getRemoteConfig();
  // The app itself decides how often it asks.
  config.settings = { ...config.settings, minimumFetchIntervalMillis: 0 };
  let isActivated = false;
  return {
    fetch: () => kit.fetchConfig(config),
    async activate() {
      await kit.activate(config);
      isActivated = true;
    },
    getAll() {
      const values = Object.entries(kit.getAll(config)).map(([name, value]) => [name, value.asString()]);
      return values.length || isActivated ? Object.fromEntries(values) : null;
    },
    onUpdate: (listener) =>
      kit.onConfigUpdate(config, {
        next: (update) => listener({ changedKeys: [...update.getUpdatedKeys()] }),
        error: (error) => listener({ error }),
        complete: () => {},
      }),
  };
}
