/*
 * Keeps a JSON record of the last key's grant and user in the access store.
 */
import { accessStore } from '../../../../platform/accessStore';
import { ASYNC_STORAGE_KEY } from '../../api/constants/storageKeys';

const { PORTAVO_ASSA_ABLOY_DATA } = ASYNC_STORAGE_KEY;

/** Whose key this phone was given last. */
type LastKey = { accessGrantId?: string; userId?: string };

export async function getAssaAbloyStorageData(): Promise<LastKey | null> {
  try {
    return JSON.parse((await accessStore.get(PORTAVO_ASSA_ABLOY_DATA)) ?? 'null');
  } catch {
    // Malformed data reads as null, just like a missing record.
    return null;
  }
}

export async function setAssaAbloyStorageData(data: LastKey) {
  // Merging keeps stored fields that `data` leaves out.
  const text = JSON.stringify({ ...(await getAssaAbloyStorageData()), ...data });
  await accessStore.set({ [PORTAVO_ASSA_ABLOY_DATA]: text });
}
