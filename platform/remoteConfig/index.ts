import { firebase } from '../firebase';
import { readHttp } from '../http';
import { fromFirebase } from './fromFirebase';
import type { RemoteConfig, Values } from './types';

const UPDATE_CHECK_INTERVAL = 60_000;

/** Uses Firebase when it is linked, else the JSON document at `url`, which must contain one of `knownNames`. */
export const createRemoteConfig = (url: string, knownNames: string[]): RemoteConfig =>
  firebase ? fromFirebase(firebase) : fromDocument(url, knownNames);

/** One JSON document of strings by name, polled every minute. An outage is reported once. */
function fromDocument(url: string, knownNames: string[]): RemoteConfig {
  let fetched: Values = {};
  let active: Values = {};

  async function fetchValues() {
    const { status, body } = await readHttp({ url });
    if (status !== 200) throw new Error(`Remote configuration answered with status ${status}`);
    const values = JSON.parse(body);
    // Unrelated JSON at this URL, from a gateway for instance, must not be taken for an empty configuration.
    if (typeof values !== 'object' || !values || !knownNames.some((name) => name in values))
      throw new Error('Remote configuration answered without values');
    fetched = values;
  }

  return {
    fetch: fetchValues,
    async activate() {
      active = fetched;
    },
    getAll: () => active,
    onUpdate(listener) {
      let isFailing = false;
      const timer = setInterval(async () => {
        try {
          await fetchValues();
          isFailing = false;
          const names = Object.keys({ ...active, ...fetched });
          const changedKeys = names.filter((name) => fetched[name] !== active[name]);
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
