import { firebase } from '../firebase';
import { readHttp } from '../http';
import { fromFirebase } from './fromFirebase';
import type { RemoteConfig, Values } from './types';

const UPDATE_CHECK_INTERVAL = 60_000;

/** Uses Firebase when it is linked, else the JSON document at `url`: an empty one, or with one of `knownNames`. */
export const createRemoteConfig = (url: string, knownNames: string[]): RemoteConfig =>
  firebase ? fromFirebase(firebase) : fromDocument(url, knownNames);

/** One JSON document of strings by name, polled every minute. An outage is reported once. */
function fromDocument(url: string, knownNames: string[]): RemoteConfig {
  let fetched: Values | null = null;
  let active: Values | null = null;

  async function fetchValues(): Promise<Values> {
    const { status, body } = await readHttp({ url });
    if (status !== 200) throw new Error(`Remote configuration answered with status ${status}`);
    const values = JSON.parse(body);
    // Unrelated JSON at this URL, from a gateway for instance, must not be taken for an empty configuration.
    if (JSON.stringify(values) !== '{}' && !knownNames.some((name) => name in Object(values)))
      throw new Error('Remote configuration answered without values');
    fetched = values;
    return values;
  }

  return {
    fetch: async () => void (await fetchValues()),
    async activate() {
      active = fetched;
    },
    getAll: () => active,
    onUpdate(listener) {
      let isFailing = false;
      const timer = setInterval(async () => {
        try {
          const latest = await fetchValues();
          isFailing = false;
          const names = Object.keys({ ...active, ...latest });
          // Until then the app has what an earlier run saved, and any of that may have been withdrawn.
          const changedKeys = active
            ? names.filter((name) => latest[name] !== active?.[name])
            : [...new Set([...knownNames, ...names])];
          if (changedKeys.length) listener({ changedKeys });
        } catch (error) {
          if (!isFailing) listener({ error });
          isFailing = true;
        }
      }, UPDATE_CHECK_INTERVAL);
      return () => clearInterval(timer);
    },
  };
}
