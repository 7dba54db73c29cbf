import { firebase } from '../firebase';
import { readHttp } from '../http';
import { fromFirebase } from './fromFirebase';
import type { RemoteConfig, Values } from './types';

const UPDATE_CHECK_INTERVAL = 60_000;

/** Firebase's where it is linked, else those of the document at `url`, which has at least one of the known names. */
export const createRemoteConfig = (url: string, knownNames: string[]): RemoteConfig =>
  firebase ? fromFirebase(firebase) : fromDocument(url, knownNames);

/** One JSON document of named texts, which is looked at every minute. An outage is told once. */
function fromDocument(url: string, knownNames: string[]): RemoteConfig {
  let fetched: Values = {};
  let active: Values = {};

  async function fetchValues() {
    const { status, body } = await readHttp({ url });
    if (status !== 200) throw new Error(`Remote configuration answered with status ${status}`);
    const values = JSON.parse(body);
    // Whatever else answers under the address, a gateway for one, must not pass for an operator who set nothing.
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
