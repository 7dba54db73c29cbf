import { openPreferences } from '../../../platform/preferences';
import type { PreferenceStore } from '../../../platform/preferences/types';
import { LOG_TYPE, sendNewRelicLog } from '../log/NewRelicLogger';
import { AppSchema, type PreferenceKey, type PreferenceValue } from './AppSchema';
import { isRecordKey, parseRecord } from './storedRecords';

/** This key exists once anything has been written. From then on, unset preferences return their defaults. */
const VERSION = 'schemaVersion';

/** The phone's key store fails now and then, and a retry helps. Starting from attempt 0, there are four tries. */
function open(attempt: number): PreferenceStore {
  try {
    return openPreferences();
  } catch (error) {
    if (attempt > 2) throw error;
    return open(attempt + 1);
  }
}

export async function setValue<Key extends PreferenceKey>(
  key: Key,
  value: PreferenceValue<Key>,
  attempt = 0,
) {
  try {
    const kind = typeof AppSchema.properties[key];
    if (typeof value !== kind) throw new TypeError(`${key} holds a ${kind}, not a ${typeof value}`);
    if (value && isRecordKey(key) && !parseRecord(key, String(value)))
      throw new TypeError(`${key} cannot be used in this form`);
    const store = open(attempt);
    store.set(key, value);
    store.set(VERSION, AppSchema.version);
  } catch (error) {
    console.log(key, error);
    sendNewRelicLog(error, `DBManager-setValue-Open-${key}`, {}, '', LOG_TYPE.REALM_ERROR);
    throw error;
  }
}

const READERS = { string: 'getString', number: 'getNumber', boolean: 'getBoolean' } as const;

/** Undefined as long as nothing at all was written. */
export function getValueSynch<Key extends PreferenceKey>(key: Key): PreferenceValue<Key> | undefined {
  const store = open(0);
  const initial = AppSchema.properties[key];
  const stored = store[READERS[typeof initial as keyof typeof READERS]](key);
  return (stored ?? (store.contains(VERSION) ? initial : undefined)) as PreferenceValue<Key> | undefined;
}
