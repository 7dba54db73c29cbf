import type { MMKV } from 'react-native-mmkv';

export type PreferenceStore = Pick<MMKV, 'getString' | 'getNumber' | 'getBoolean' | 'contains' | 'set'>;

/** The store of what the app remembers, read and written at once. Throws while it cannot be opened. */
export type OpenPreferences = () => PreferenceStore;
