import { bytesToHex } from '@noble/hashes/utils.js';
import * as SecureStore from 'expo-secure-store';
import { createMMKV, deleteMMKV } from 'react-native-mmkv';
import { randomBytes } from '../random';
import type { OpenPreferences, PreferenceStore } from './types';

const id = 'preferences';
const keyName = 'preferences.key';
// Readable after the first unlock, so that a start in the background finds the key instead of making a new one.
const keyOptions = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

function encryptionKey() {
  const known = SecureStore.getItem(keyName, keyOptions);
  if (known) return known;
  // A file without its key came with the backup of another phone and can't be read.
  deleteMMKV(id);
  const made = bytesToHex(randomBytes(16));
  SecureStore.setItem(keyName, made, keyOptions);
  return made;
}

let store: PreferenceStore | undefined;

export const openPreferences: OpenPreferences = () => {
  store ??= createMMKV({ id, encryptionKey: encryptionKey(), encryptionType: 'AES-256' });
  return store;
};
