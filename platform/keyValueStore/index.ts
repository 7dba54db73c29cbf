import { createMMKV } from 'react-native-mmkv';

let opened: ReturnType<typeof createMMKV> | undefined;
const area = () => {
  opened ??= createMMKV({ id: 'store' });
  return opened;
};

/** Simple texts by key. It has an area of its own: clearing it leaves the preference record alone. */
export const keyValueStore = {
  get: async (key: string) => area().getString(key) ?? null,
  set: async (key: string, value: string) => area().set(key, value),
  remove: async (key: string) => {
    area().remove(key);
  },
  clear: async () => area().clearAll(),
};
