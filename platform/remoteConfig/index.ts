import { sendHttp } from '../http';

/** The texts that the operator set, by parameter name. */
type Values = Record<string, string>;

type Notice = { changedKeys: string[]; error?: undefined } | { error: unknown };

const UPDATE_CHECK_INTERVAL = 60_000;

/**
 * Settings that the operator changes without a new release: one JSON document of named texts. What was
 * fetched takes effect only when it is activated, so that the app chooses the moment.
 */
export function createRemoteConfig(url: string, knownNames: string[]) {
  let fetched: Values = {};
  let active: Values = {};

  async function fetchValues() {
    const { status, body } = await sendHttp({ method: 'GET', url });
    if (status !== 200) throw new Error(`Remote configuration answered with status ${status}`);
    const values = JSON.parse(body);
    // Whatever else answers under the address, a gateway for one, must not pass for an operator who set nothing.
    if (typeof values !== 'object' || !values || !knownNames.some((name) => name in values))
      throw new Error('Remote configuration answered without values');
    fetched = values;
  }

  return {
    fetch: fetchValues,
    activate() {
      active = fetched;
    },
    /** The active values; none before the first activation of the run. */
    getAll: () => active,
    /** Tells of newly fetched values that differ from the active ones. An outage is told once. */
    onUpdate(listener: (notice: Notice) => void) {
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
