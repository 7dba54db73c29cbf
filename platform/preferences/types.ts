import type { MMKV } from 'react-native-mmkv';

export type PreferenceStore = Pick<MMKV, 'getString' | 'getNumber' | 'getBoolean' | 'contains' | 'set'>;

/** Opens the persistent store, whose reads and writes are synchronous. Throws while it cannot be opened. */
export type OpenPreferences = () => PreferenceStore;
