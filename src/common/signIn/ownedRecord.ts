import { readLocal, saveLocal } from '../localStore';
import { type Owner, presentOwner } from '../person';
import { logFailure } from '../safeLog';
import { isOwnHere } from './presentSession';

type DeviceStorage = {
  getDataFromLocalStorage<Value>(key: string): Promise<Value | null | undefined>;
  saveInLocalStorage(key: string, value: unknown): Promise<void>;
};

const device: DeviceStorage = { getDataFromLocalStorage: readLocal, saveInLocalStorage: saveLocal };

/**
 * Gives access to a record that the device keeps for one traveller. The owner is stored with the record. What a guest
 * has saved is available to everyone.
 */
export function ownedRecord<Value extends object>(key: string, storage = device) {
  type Kept = Value & { owner: Owner };

  /**
   * Reads the record regardless of its owner. Older versions stored the owner as a string that can no longer be matched
   * to a traveller. Such records are ignored.
   */
  const readAny = async (): Promise<Kept | undefined> => {
    const kept = await storage.getDataFromLocalStorage<Value & { owner?: Owner | string }>(key);
    if (!kept || (typeof kept.owner === 'string' && kept.owner)) return undefined;
    return { ...kept, owner: kept.owner || {} };
  };

  return {
    readAny,
    /**
     * Reads the record if it belongs to the current traveller. Their session may have ended while the app was closed.
     */
    async read(): Promise<Kept | undefined> {
      const kept = await readAny().catch((error) => logFailure(`"${key}" could not be read`, error));
      return kept && (await isOwnHere(kept.owner)) ? kept : undefined;
    },
    save: (value: Value, owner: Owner = presentOwner()): Promise<void> =>
      storage.saveInLocalStorage(key, { ...value, owner }),
    forget: (): void => void storage.saveInLocalStorage(key, undefined),
  };
}
