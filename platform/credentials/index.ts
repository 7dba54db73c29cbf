import * as SecureStore from 'expo-secure-store';
import type { Credentials } from './types';

// Readable after the first unlock, so that a start in the background finds them.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const credentials: Credentials = {
  get: (key) => SecureStore.getItemAsync(key, options),
  set: (key, value) => SecureStore.setItemAsync(key, value, options),
  remove: (key) => SecureStore.deleteItemAsync(key, options),
};
