import { currentOwner, type Owner } from '../person';
import { logFailure } from '../safeLog';
import { readLocal, saveLocal } from '../storage/localStore';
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
    const record = await storage.getDataFromLocalStorage<Value & { owner?: Owner | string }>(key);
    if (!record || (typeof record.owner === 'string' && record.owner)) return undefined;
    return { ...record, owner: record.owner || {} };
  };

  return {
    readAny,
    /**
     * Returns the record if it belongs to the current traveller or to a guest. Returns undefined if it belongs to
     * another traveller or cannot be read.
     */
    async read(): Promise<Kept | undefined> {
      const record = await readAny().catch((error) => logFailure(`"${key}" could not be read`, error));
      return record && (await isOwnHere(record.owner)) ? record : undefined;
    },
    save: (value: Value, owner: Owner = currentOwner()): Promise<void> =>
      storage.saveInLocalStorage(key, { ...value, owner }),
    forget: (): void => void storage.saveInLocalStorage(key, undefined),
  };
}
