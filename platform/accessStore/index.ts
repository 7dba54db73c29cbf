import { credentials } from '../credentials';
import { ACCESS_SECRETS } from '../credentials/names';
import { keyValueStore } from '../keyValueStore';
import { oneAtATime } from '../oneAtATime';

/** Names the grant and the user of the last key. */
const LAST_KEY = 'PORTAVO_ASSA_ABLOY_DATA';

type Texts = Record<string, string>;

type Place = Pick<typeof keyValueStore, 'get' | 'set' | 'remove'>;

const placeOf = (key: string) =>
  ACCESS_SECRETS.some((name) => name === key) ? (credentials as Place) : keyValueStore;

// The secure store writes one value at a time; the queue keeps a reader from seeing half a set of tokens.
const inTurn = oneAtATime();

async function write(texts: Texts) {
  await Promise.all(Object.entries(texts).map(([key, text]) => placeOf(key).set(key, text)));
}

/** What the access SDK keeps on the phone: its tokens in the secure store, the rest in the key-value store. */
export const accessStore = {
  get: (key: string) => inTurn(() => placeOf(key).get(key)),
  set: (texts: Texts) => inTurn(() => write(texts)),
  /** Writes only while `key` still holds `expected`. */
  setWhile: (key: string, expected: string | null, texts: Texts) =>
    inTurn(async () => {
      if ((await placeOf(key).get(key)) === expected) await write(texts);
    }),
  remove: (...keys: string[]) =>
    inTurn(async () => {
      await Promise.all(keys.map((key) => placeOf(key).remove(key)));
    }),
};

/** Lets the app clear a guest's tokens without loading the SDK. */
export const clearAccessTokens = () => accessStore.remove(...ACCESS_SECRETS, LAST_KEY);
