import { createMMKV } from 'react-native-mmkv';

let opened: ReturnType<typeof createMMKV> | undefined;
const area = () => {
  opened ??= createMMKV({ id: 'store' });
  return opened;
};

/** Strings by key. It is stored apart from the preferences, so clearing it leaves them alone. */
export const keyValueStore = {
  get: async (key: string) => area().getString(key) ?? null,
  set: async (key: string, value: string) => area().set(key, value),
  remove: async (key: string) => {
    area().remove(key);
  },
  clear: async () => area().clearAll(),
};
