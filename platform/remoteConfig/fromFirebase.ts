import type { Firebase } from '../firebase/types';
import type { RemoteConfig } from './types';

export function fromFirebase(firebase: Firebase): RemoteConfig {
  const kit = firebase.remoteConfig();
  const config = kit.getRemoteConfig();
  // The app itself decides how often it asks.
  config.settings = { ...config.settings, minimumFetchIntervalMillis: 0 };
  return {
    fetch: () => kit.fetchConfig(config),
    activate: async () => void (await kit.activate(config)),
    getAll: () =>
      Object.fromEntries(Object.entries(kit.getAll(config)).map(([name, value]) => [name, value.asString()])),
    onUpdate: (listener) =>
      kit.onConfigUpdate(config, {
        next: (update) => listener({ changedKeys: [...update.getUpdatedKeys()] }),
        error: (error) => listener({ error }),
        complete: () => {},
      }),
  };
}
