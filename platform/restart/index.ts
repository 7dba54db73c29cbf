import { reloadAppAsync } from 'expo';
import { keyValueStore } from '../keyValueStore';

const NOTE = 'restarted';

/** Runs the app's code from the beginning, as after closing and opening the app. */
export async function restartApp() {
  await keyValueStore.set(NOTE, 'true');
  await reloadAppAsync();
}

/** Whether `restartApp` began this run. Only the first call can tell. */
export async function wasRestarted(): Promise<boolean> {
  const note = await keyValueStore.get(NOTE);
  if (note) await keyValueStore.remove(NOTE);
  return Boolean(note);
}
