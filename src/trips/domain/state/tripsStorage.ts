import { createSessionStore } from '../../../common/createSessionStore';
import { deviceStore } from '../../../platform/deviceStore';

export {
  readLocal as getDataFromLocalStorage,
  saveLocal as saveInLocalStorage,
} from '../../../common/localStore';

/** Whether there was a key to remove. */
export async function removeDataFromLocalStorage(key?: string | null): Promise<boolean> {
  if (!key) return false;
  await deviceStore.removeItem(key);
  return true;
}

// The Trips app's own values: other parts of the app have stores of theirs, and may use the same keys.
const session = createSessionStore();

/** Nothing for a key that was never saved, null without a key. */
export const getDataFromSessionStorage = <Value = unknown>(key?: string | null): Value | null | undefined =>
  !key || session.has(key) ? session.read<Value>(key) : undefined;

export const saveInSessionStorage = session.save;
