import { createSessionStore } from '../../../common/storage/createSessionStore';
import { deviceStore } from '../../../platform/deviceStore';

export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../../common/storage/localStore';

export async function removeDataFromLocalStorage(key?: string | null): Promise<boolean> {
  if (!key) return false;
  await deviceStore.removeItem(key);
  return true;
}

// Values of the Trips app only. Other parts of the app have their own session stores, which may use the same keys.
const session = createSessionStore();

/** Returns undefined for a key that was never saved, and null if no key is given. */
export const getDataFromSessionStorage = <Value = unknown>(key?: string | null): Value | null | undefined =>
  !key || session.has(key) ? session.read<Value>(key) : undefined;

export const saveInSessionStorage = session.save;
