import { createMMKV } from 'react-native-mmkv';
import type { OpenPreferences, PreferenceStore } from './types';

let store: PreferenceStore | undefined;

export const openPreferences: OpenPreferences = () => {
  store ??= createMMKV({ id: 'preferences' });
  return store;
};
